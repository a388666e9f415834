#include "BackEnds.h"

#include <ctime>

#include "Limits.h"
#include "Server.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"
#include "resources/FileUtil.h"

namespace sprout::server {
namespace {

const Answer Busy = Refuse(500, "服务器繁忙，请稍后再试");
const Answer Full = Refuse(500, "保存学习记录的设备存储空间不足，请先释放存储空间！");

const Endpoint* Find(BackEnd backEnd, char method, std::string_view path) {
  for (const Endpoint& endpoint : Endpoints())
    if (endpoint.IsAt(backEnd) && endpoint.method == method &&
        (endpoint.path == path || (endpoint.path.ends_with('/') && path.starts_with(endpoint.path))))
      return &endpoint;
  return nullptr;
}

std::string ReplaceAll(std::string_view text, std::string_view from, std::string_view to) {
  std::string made;
  for (size_t at; (at = text.find(from)) != text.npos; text.remove_prefix(at + from.size()))
    made.append(text.substr(0, at)).append(to);
  return made.append(text);
}

// Prepares a text from a request for the log: shortens it and replaces line breaks and other special
// characters.
std::string Printable(std::string_view text) {
  std::string shown;
  for (const char c : text.substr(0, LongestLogged))
    if (c >= ' ' && c <= '~') shown += c;
    else shown += fmt::format("%{:02X}", static_cast<unsigned char>(c));
  return text.size() > LongestLogged ? shown + "…" : shown;
}

std::string TokenOf(const Request& request) {
  const auto token = request.values.find("user_token");
  return token != request.values.end() ? token->second : request.header("user-token");
}

int64_t SentAt(const Request& request) {
  const std::string ts = request.header("ts");
  return atoll((ts.empty() ? request.header("timestamp") : ts).c_str());
}

// Takes the JSON text out of a request. It is in the form field "data", or else it is the whole body. It is
// parsed before the database is locked.
std::string TakeJson(const Endpoint& endpoint, Request& request) {
  if (!request.files.empty() && !(endpoint.rules & Files)) return std::move(request.files[0].bytes);
  const auto [first, end] = request.values.equal_range("data");
  return first == end ? "" : std::move(std::prev(end)->second);
}

void PrintMessage(const std::string& mobile, const std::string& text) {
  fmt::print("text message for {}: {}\n", mobile, text);
  fflush(stdout);
}

}  // namespace

BackEnds::BackEnds(const ServerSetup& setup, Store opened, const std::string& certificate,
                   const std::string& port)
    : store(std::move(opened)),
      catalogue(setup.contentFolder, setup.dataFolder, port, store),
      rules{.askIdentity = setup.askIdentity,
            .pinnedCertificate = secrets.Encrypt(EncodeBase64(certificate)),
            .dataFolder = setup.dataFolder,
            .message = setup.message ? setup.message : PrintMessage},
      contentFolder(setup.contentFolder),
      encrypt(setup.encrypt) {}

const BackEndPlace* BackEnds::PlaceOf(std::string_view path) {
  for (const BackEndPlace& place : BackEndPlaces())
    if (path.starts_with(place.base)) return &place;
  return nullptr;
}

std::string BackEnds::Fault(const Endpoint& endpoint, BackEnd backEnd, const Request& request) const {
  if (endpoint.rules & Unsigned) return "";
  const std::string fault = secrets.Check(backEnd, request.target, request.header);
  if (!fault.empty() || endpoint.rules & AnyClock) return fault;
  return IsFresh(SentAt(request)) ? "" : "wrong time";
}

void BackEnds::LogRefusal(const std::string& what) {
  const int64_t now = time(nullptr) / 60;
  std::lock_guard hold(logMutex);
  if (now != logMinute) {
    if (refusals > MostLogged) LogWarning("the local server refused {} more requests", refusals - MostLogged);
    logMinute = now;
    refusals = 0;
  }
  if (++refusals <= MostLogged) LogWarning("the local server {}", what);
}

void BackEnds::LogMissing(std::string_view path) { LogRefusal("has no " + Printable(path)); }

int64_t BackEnds::RoomFor(const Request& head) {
  const BackEndPlace* place = PlaceOf(head.path);
  const Endpoint* endpoint =
      place ? Find(place->backEnd, head.method, std::string_view(head.path).substr(place->base.size()))
            : nullptr;
  if (!endpoint || !Fault(*endpoint, place->backEnd, head).empty()) return 0;
  if (endpoint->rules & Own) {
    const FairMutex::Lock hold(database, head.address);
    if (!store.AccountWithToken(TokenOf(head))) return 0;
  }
  return endpoint->rules & Files ? LargestUpload : LargestText;
}

Reply BackEnds::Ask(const BackEndPlace& place, Request request, bool refuse) {
  const std::string path = request.path;
  const Endpoint* endpoint =
      Find(place.backEnd, request.method, std::string_view(path).substr(place.base.size()));
  if (!endpoint) {
    LogRefusal(fmt::format("has no {} {}", request.method == 'G' ? "GET" : "POST", Printable(path)));
    return {WriteEnvelope(Refuse(404, "接口不存在")), false};
  }
  const std::string fault = refuse ? "as it was told" : Fault(*endpoint, place.backEnd, request);
  if (!fault.empty()) {
    LogRefusal(fmt::format("refuses {}: {}", Printable(path), fault));
    return {WriteEnvelope(Refuse(403, "签名验证失败"))};
  }

  std::optional<Turns::Turn> turn(std::in_place, turns, request.address);
  if (endpoint->rules & Files)
    for (Upload& file : request.files) file.hash = Sha256(file.bytes).substr(0, 32);
  const std::string json = TakeJson(*endpoint, request);
  size_t size = json.size();
  for (const auto& [name, text] : request.values) size += text.size();
  std::optional<FairMutex::Lock> slow;
  if (size > LargestParallelText || endpoint->rules & Slow) slow.emplace(slowRequest, request.address);
  // When the server is stopping, the request is refused without being parsed.
  Answer answer =
      refusesAll ? Busy : TryToHandle(*endpoint, place.backEnd, request, ParseJson(json).ValueOr({}));
  slow.reset();
  // Requests from the same network address are answered one after the other. If the reply is a ready-made
  // text, the next request may begin now. Other replies still have to be written as text, which needs much
  // memory, so the next request waits for that.
  if (answer.text) turn.reset();
  const bool seal = endpoint->rules & Sealed && encrypt && request.header("encrypt") == "1" && !answer.code &&
                    !answer.plain;
  if (seal) (*answer.data.AsRecord())["response_time"] = time(nullptr);
  std::string text = endpoint->rules & Bare ? WriteJson(answer.data) : WriteEnvelope(answer);
  text = ReplaceAll(text, "\"~/", "\"https://" + request.header("Host") + "/");
  if (text.size() > LargestReply) {
    LogError("the local server's reply to {} is too long", Printable(path));
    return {WriteEnvelope(Busy)};
  }
  return {seal ? WriteEnvelope({.data = secrets.Encrypt(text)}) : text};
}

Answer BackEnds::TryToHandle(const Endpoint& endpoint, BackEnd backEnd, Request& request, const Value& sent) {
  const FairMutex::Lock hold(database, request.address);
  // Skips a request if the client has closed the connection meanwhile, unless the request saves something.
  const bool isDropped = request.method == 'G' && !(endpoint.rules & Saves) && request.isGone();
  if (refusesAll || isDropped) return Busy;
  Answer answer;
  const auto handled = store.Together([&] { answer = Handle(endpoint, backEnd, request, sent); });
  if (handled) return answer;
  LogError("the local server failed at {}: {}", Printable(request.path), handled.error().detail);
  return FileUtil::CheckDiskFullException(handled.error()).empty() ? Busy : Full;
}

Answer BackEnds::Handle(const Endpoint& endpoint, BackEnd backEnd, Request& request, const Value& sent) {
  const int64_t account = store.AccountWithToken(TokenOf(request));
  Call call{.backEnd = backEnd,
            .endpoint = endpoint,
            .path = request.path,
            .values = std::move(request.values),
            .sent = sent,
            .files = std::move(request.files),
            .address = request.address,
            .host = request.header("Host"),
            .sentAt = SentAt(request),
            .store = store,
            .catalogue = catalogue,
            .rules = rules};
  call.device = call.Has("device_id") ? call.Text("device_id") : request.header("device-id");
  call.device.resize(std::min(call.device.size(), LongestDevice));
  const int64_t owner = AccountOf(backEnd, call.Int("user_id"));
  if (endpoint.rules & Own && (!account || (call.Has("user_id") && owner != account))) {
    LogRefusal(fmt::format("refuses {}: not this learner's login", Printable(request.path)));
    return Refuse(401, "登录已失效");
  }
  // The back end of the app centre, the screen on which the child chooses a sub-app, has no logins of its
  // own. The field "user_id" names the learner.
  call.account = backEnd == Centre ? owner : account;
  return endpoint.handle(call);
}

std::string BackEnds::FileAt(const Request& request) {
  constexpr std::string_view Files = "/files/", Pages = "/h5/";
  std::string_view path = request.path;
  if (path == "/h5/share" || path == "/o/simple.jsp") path = "/h5/share.htm";
  if (path == "/h5/service") path = "/h5/service.htm";
  // This server has its own page for reporting harmful content, in place of the one on the internet.
  if (path == "/jb/") path = "/h5/jb.htm";
  if (path.starts_with(Files)) {
    const FairMutex::Lock hold(database, request.address);
    return catalogue.PathOf(path.substr(Files.size()));
  }
  if (!path.starts_with(Pages) || !Paths::StaysInside(path.substr(Pages.size()))) return "";
  const std::string own = Paths::Join(contentFolder, path.substr(1));
  if (FileExists(own)) return own;
  // A web page that a sub-app doesn't have itself is taken from the pages that all sub-apps share.
  const std::string shared = Paths::Join(contentFolder, fmt::format("h5/{}", Paths::Name(path)));
  return FileExists(shared) ? shared : "";
}

}  // namespace sprout::server
