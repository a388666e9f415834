/*
 * Parses the head and body of HTTP requests and writes the head of responses; it doesn't touch a
 * socket itself. ReadHead comes first and fills a Head, whose length tells how much body follows.
 * ReadBody then chooses by the content type whether the body is a form, a form with several parts
 * or a single file. For the response, ChooseRange has to run before WriteHead, because it sets the
 * status, range and length that WriteHead puts into the text.
 */
#include "Http.h"

#include <strings.h>
#include <zlib.h>

#include <charconv>

#include "Limits.h"
#include "engine/core/Words.h"
#include "engine/files/Digest.h"

namespace sprout::server {
namespace {

// Returns the text up to the next line break and moves `text` behind it. Without a line break it
// takes everything, so loops over the lines come to an end.
std::string_view TakeLine(std::string_view& text) {
  const size_t end = std::min(text.find("\r\n"), text.size());
  const std::string_view line = text.substr(0, end);
  text.remove_prefix(std::min(end + 2, text.size()));
  return line;
}

// Converts a text to a number; −1 if it contains anything but digits.
int64_t NumberIn(std::string_view text) {
  // An empty text or a number that is too large also gives −1. The error is checked first, so
  // text[0] is not read from an empty text.
  int64_t number = -1;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc() && end == text.data() + text.size() && text[0] != '-' ? number : -1;
}

bool ReadForm(std::string text, Values& values) {
  if (std::ssize(text) > LargestText) return false;
  // This has to happen before unescaping, or an escaped plus sign would become a space too:
  // "a+b%2Bc" stands for "a b+c".
  std::ranges::replace(text, '+', ' ');
  for (std::string_view rest = text; !rest.empty();) {
    if (values.size() >= MostFields) return false;
    const std::string_view pair = rest.substr(0, rest.find('&'));
    rest.remove_prefix(std::min(pair.size() + 1, rest.size()));
    const size_t at = std::min(pair.find('='), pair.size());
    values.emplace(UnescapeUrl(pair.substr(0, at)), UnescapeUrl(pair.substr(std::min(at + 1, pair.size()))));
  }
  return true;
}

using Header = std::pair<std::string, std::string>;
// Ignores upper and lower case. The sizes must be compared too, because strncasecmp would accept a
// longer header name that only begins with `name`.
bool IsNamed(const Header& header, std::string_view name) {
  return header.first.size() == name.size() && !strncasecmp(header.first.data(), name.data(), name.size());
}

// Returns the value of a parameter in an HTTP header, such as the text in name="…".
std::string Quoted(std::string_view header, std::string_view name) {
  const std::string begin = fmt::format("{}=\"", name);
  size_t at = header.find(begin);
  // Skips "filename" when "name" is searched, because it ends with the same letters.
  while (at != header.npos && at && header[at - 1] != ' ' && header[at - 1] != ';')
    at = header.find(begin, at + 1);
  if (at == header.npos) return "";
  header.remove_prefix(at + begin.size());
  return std::string(header.substr(0, header.find('"')));
}

// Parses the body of a form with several parts (multipart/form-data). Each part begins with a line that
// contains `boundary`, and has headers of its own.
bool ReadParts(std::string_view body, std::string_view boundary, Values& values, std::vector<Upload>& files) {
  // The line break before a boundary belongs to the boundary, not to the bytes of the part. Only
  // the first boundary has none, since the body begins with it.
  const std::string mark = fmt::format("\r\n--{}", boundary);
  const std::string_view first = std::string_view(mark).substr(2);
  if (boundary.empty() || boundary.size() > LongestBoundary || !body.starts_with(first)) return false;
  body.remove_prefix(first.size());
  int64_t room = LargestText;  // how many bytes all fields of the form may still have together
  // A line break after a boundary announces another part. The last boundary is followed by "--"
  // instead, which ends the loop.
  while (body.starts_with("\r\n")) {
    const size_t border = body.find(Border), begin = border + Border.size();
    const size_t end = border == body.npos ? border : body.find(mark, begin);
    if (end == body.npos || values.size() + files.size() >= MostFields) return false;
    const std::string_view head = body.substr(0, border), bytes = body.substr(begin, end - begin);
    std::string file = Quoted(head, "filename");
    // Files don't use up `room`; only their number is limited here, together with that of the
    // fields.
    if (!file.empty()) files.push_back({std::move(file), std::string(bytes)});
    else if ((room -= std::ssize(bytes)) >= 0) values.emplace(Quoted(head, "name"), bytes);
    else return false;
    body.remove_prefix(end + mark.size());
  }
  return true;
}

}  // namespace

std::string Head::Header(std::string_view name) const {
  for (const auto& header : headers)
    if (IsNamed(header, name)) return header.second;
  return "";
}

// Returns 0, or the HTTP status with which the request has to be refused; `head` may then be
// filled only in part. The text must end before the empty line that closes the head, because a
// line without a colon gives 400.
int ReadHead(std::string_view text, Head& head) {
  const std::string_view line = TakeLine(text);
  const std::vector<std::string_view> words = Split(line, ' ');
  if (words.size() != 3 || !words[2].starts_with("HTTP/1.")) return 400;
  head.method = words[0];
  if (head.method != "GET" && head.method != "POST" && head.method != "HEAD") return 405;
  head.target = words[1];
  const size_t query = std::min(head.target.find('?'), head.target.size());
  head.path = UnescapeUrl(std::string_view(head.target).substr(0, query));
  if (head.path.size() > LongestPath || head.target.size() > LongestTarget ||
      !ReadForm(head.target.substr(std::min(query + 1, head.target.size())), head.query))
    return 414;
  while (!text.empty()) {
    const std::string_view header = TakeLine(text);
    const size_t colon = header.find(':');
    if (colon == header.npos) return 400;
    head.headers.emplace_back(header.substr(0, colon), Trimmed(header.substr(colon + 1)));
  }
  // Refuses requests with a compressed body, because a few bytes can unpack to gigabytes.
  if (!head.Header("Content-Encoding").empty()) return 415;
  // The end of the body is known only from Content-Length, so a body sent in chunks is refused.
  if (!head.Header("Transfer-Encoding").empty()) return 411;
  if (head.Header("Host").size() > LongestHost) return 400;
  // Refuses a request with two headers "Content-Length", because it would be unclear where the request ends.
  const auto isLength = [](const Header& header) { return IsNamed(header, "Content-Length"); };
  if (std::ranges::count_if(head.headers, isLength) > 1) return 400;
  // An invalid length becomes −1 here and leads to status 400 at the end.
  if (const std::string length = head.Header("Content-Length"); !length.empty())
    head.length = NumberIn(length);
  head.isLast = words[2] == "HTTP/1.0" || head.Header("Connection") == "close";
  return head.length < 0 ? 400 : 0;
}

bool ReadBody(std::string_view type, std::string body, Values& values, std::vector<Upload>& files) {
  constexpr std::string_view Form = "application/x-www-form-urlencoded", Parts = "multipart/form-data",
                             Boundary = "boundary=";
  if (type.starts_with(Form)) return ReadForm(std::move(body), values);
  if (type.starts_with(Parts)) {
    const size_t at = type.find(Boundary);
    if (at == type.npos) return false;
    std::string_view boundary = type.substr(at + Boundary.size());
    boundary = Trimmed(boundary.substr(0, boundary.find(';')));
    if (boundary.size() > 1 && boundary.starts_with('"')) boundary = boundary.substr(1, boundary.size() - 2);
    return ReadParts(body, boundary, values, files);
  }
  // A body of any other type, such as JSON, is passed on unchanged as one file without a name.
  files.push_back({"", std::move(body)});
  return true;
}

std::string Gzip(std::string text) {
  constexpr int GzipFormat = 16 + MAX_WBITS;
  z_stream stream{};
  deflateInit2(&stream, Z_BEST_SPEED, Z_DEFLATED, GzipFormat, MAX_MEM_LEVEL, Z_DEFAULT_STRATEGY);
  // The buffer has the greatest size that the result can need, so a single call of deflate
  // finishes the work. It is cut to the real size afterwards.
  std::string packed(deflateBound(&stream, text.size()), '\0');
  stream.next_in = reinterpret_cast<Bytef*>(text.data());
  stream.avail_in = static_cast<uInt>(text.size());
  stream.next_out = reinterpret_cast<Bytef*>(packed.data());
  stream.avail_out = static_cast<uInt>(packed.size());
  deflate(&stream, Z_FINISH);
  packed.resize(stream.total_out);
  deflateEnd(&stream);
  return packed;
}

// The status line has no reason phrase, but HTTP still requires the space after the number. The
// body isn't included.
std::string WriteHead(const Response& response, bool isLast) {
  std::string head = fmt::format(
      "HTTP/1.1 {} \r\nContent-Length: {}\r\nAccept-Ranges: bytes\r\nX-Content-Type-Options: nosniff\r\n",
      response.status, response.length);
  if (!response.type.empty()) head += fmt::format("Content-Type: {}\r\n", response.type);
  if (response.isCompressed) head += "Content-Encoding: gzip\r\n";
  if (!response.range.empty()) head += fmt::format("Content-Range: bytes {}\r\n", response.range);
  head += isLast ? "Connection: close\r\n" : fmt::format("Keep-Alive: timeout={}\r\n", SilenceSeconds);
  return head + "\r\n";
}

// Prepares the response for a whole file or for one range of it. With a size of 100, "bytes=10-19"
// gives the range "10-19/100" and the length 10, and "bytes=90-500" ends at the last byte, 99. A
// header that can't be used leaves the status as it was.
void ChooseRange(std::string_view range, int64_t size, Response& response) {
  constexpr std::string_view Bytes = "bytes=";
  response.length = size;
  const size_t dash = range.find('-');
  // If the client asks for several ranges of a file, it gets the whole file.
  if (!range.starts_with(Bytes) || dash == range.npos || range.find(',') != range.npos) return;
  const int64_t from = NumberIn(range.substr(Bytes.size(), dash - Bytes.size())),
                to = NumberIn(range.substr(dash + 1));
  if (!size || (from < 0 && to < 0)) return;
  // The range "-5" stands for the last five bytes of the file.
  const int64_t first = from < 0 ? std::max<int64_t>(size - to, 0) : from,
                end = from < 0 || to < 0 ? size : std::min(to, size - 1) + 1;
  // The range begins behind the end of the file, as "bytes=200-" does for 100 bytes. The whole
  // response is replaced, so the length and content set before are dropped.
  if (first >= end) {
    response = {.status = 416};
    return;
  }
  response.status = 206;
  response.range = fmt::format("{}-{}/{}", first, end - 1, size);
  response.length = end - first;
  response.content->seekg(first);
}

}  // namespace sprout::server
