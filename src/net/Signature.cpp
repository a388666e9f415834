#include "net/Signature.h"

#include "engine/core/Words.h"
#include "engine/files/Digest.h"

namespace sprout {
namespace {

// If an address contains this text, the pinyin back end computes the signature from the escaped values of the
// parameters.
constexpr std::string_view EscapingMarker = "app-startup-for-kestrom";
constexpr std::string_view Escapable = "@&;:<>=?\"'/\\!#%+$,{}|^[]`";

std::vector<std::string_view> Pieces(std::string_view text, char separator) {
  auto pieces = Split(text, separator);
  std::erase(pieces, "");
  return pieces;
}

std::string Escaped(std::string_view value) {
  std::string text;
  for (unsigned char c : value) {
    if (c == ' ') text += '+';
    else if (c < 0x20 || c > 0x7E || Escapable.find(c) != Escapable.npos) text += fmt::format("%{:02x}", c);
    else text += c;
  }
  return text;
}

void Change(std::string& text, int (*change)(int)) {
  for (char& c : text)
    if (static_cast<unsigned char>(c) < 0x80) c = static_cast<char>(change(c));
}

std::string Digest(const std::string& text) {
  std::string digest = Md5(text);
  Change(digest, std::toupper);
  return digest;
}

}  // namespace

std::string_view QueryOf(std::string_view url) {
  auto pieces = Pieces(url, '?');
  return pieces.size() == 2 ? pieces[1] : std::string_view();
}

std::string getOrderString(std::string_view query, bool escaped) {
  std::vector<std::pair<std::string_view, std::string>> pairs;
  for (std::string_view entry : Pieces(query, '&'))
    if (auto pieces = Pieces(entry, '='); pieces.size() == 2)
      pairs.emplace_back(pieces[0], escaped ? Escaped(pieces[1]) : std::string(pieces[1]));
  std::ranges::sort(pairs);
  std::string text;
  for (auto& [key, value] : pairs) text += fmt::format("{}{}={}", text.empty() ? "" : "&", key, value);
  return text;
}

std::string SignatureOf(std::string_view url, std::string_view salt) {
  std::string text = getOrderString(QueryOf(url), true);
  Change(text, std::tolower);
  return Digest(text.append(salt));
}

std::string PinyinSignatureOf(std::string_view url, int channel, int64_t timestamp, std::string_view salt) {
  std::string query(QueryOf(url));
  if (query.find("channel_id") == query.npos)
    query += fmt::format("{}channel_id={}", query.empty() ? "" : "&", channel);
  query += fmt::format("&ts={}", timestamp);
  return Digest(getOrderString(query, url.find(EscapingMarker) != url.npos).append(salt));
}

std::string AsWritten(std::string_view target) {
  std::string text;
  for (size_t i = 0; i < target.size(); ++i) {
    std::string byte = target[i] == '%' ? UnescapeUrl(target.substr(i, 3)) : std::string();
    bool escaped = byte.size() == 1 && (byte[0] == ' ' || static_cast<unsigned char>(byte[0]) >= 0x80);
    text += escaped ? byte[0] : target[i];
    if (escaped) i += 2;
  }
  return text;
}

}  // namespace sprout
