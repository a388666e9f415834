#include "net/FailedCalls.h"

#include "engine/core/Clock.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "platform/ApplicationUtil.h"
#include "platform/BuildSettings.h"
#include "platform/DataConverter.h"
#include "platform/SubApp.h"

namespace sprout {
namespace {

constexpr size_t MostWaiting = 100;
constexpr double Timeout = 10;
constexpr const char* Hidden = "***";

// The values that a report may show. All others may be names, numbers of phones or identity cards, codes,
// tokens.
constexpr std::string_view Open[] = {
    "abc",     "category_id", "channel_id", "device", "framework_ver", "from_app",  "id",
    "item_id", "level",       "level_id",   "module", "page",          "page_size", "platform",
    "res_id",  "scene",       "source",     "star",   "type",          "ver",       "version"};

// Mistakes of people rather than of programs: phone number or code not right, asked too often, saved already.
constexpr std::string_view Expected[] = {"手机号码格式", "验证码", "发送太频繁", "Unknown", "记录已存在"};

std::string Pair(std::string_view name, std::string_view value) {
  return fmt::format("{}={}", name, std::ranges::find(Open, name) == std::end(Open) ? Hidden : value);
}

// Works on the address as it was sent: once unescaped, a value could end too early.
std::string HideQuery(std::string_view url) {
  size_t query = std::min(url.find('?'), url.size());
  std::string text(url.substr(0, query));
  for (char separator = '?'; query < url.size(); separator = '&') {
    size_t end = std::min(url.find('&', query + 1), url.size());
    std::string_view entry = url.substr(query + 1, end - query - 1);
    size_t equals = std::min(entry.find('='), entry.size());
    text += separator;
    if (!entry.empty())
      text += Pair(entry.substr(0, equals), entry.substr(std::min(equals + 1, entry.size())));
    query = end;
  }
  return text;
}

std::string HideForm(const TextPairs& form) {
  std::string text;
  for (auto& [name, value] : form) text += (text.empty() ? "" : "&") + Pair(name, value);
  return text.empty() ? "get请求无body参数" : text;
}

// A message of the server may repeat a number that was typed.
std::string HideNumbers(std::string_view text) {
  std::string shown;
  for (size_t at = 0; at < text.size();) {
    size_t end = std::min(text.find_first_not_of("0123456789", at), text.size());
    if (end == at)
      end = std::min(text.find_first_of("0123456789", at), text.size()), shown += text.substr(at, end - at);
    else shown += end - at > 5 ? Hidden : text.substr(at, end - at);
    at = end;
  }
  return shown;
}

std::string ChineseTime() {  // whatever the device's zone
  time_t time = static_cast<time_t>(Clock::Unix()) + 8 * 3600;
  std::tm parts{};
  gmtime_r(&time, &parts);
  return fmt::format("{:04}-{:02}-{:02} {:02}:{:02}:{:02}", parts.tm_year + 1900, parts.tm_mon + 1,
                     parts.tm_mday, parts.tm_hour, parts.tm_min, parts.tm_sec);
}

std::string Circumstances(const FailedCall& call, const std::string& time) {
  auto header = [&](std::string_view name) {
    auto found = std::ranges::find(call.headers, name, &TextPairs::value_type::first);
    return found == call.headers.end() ? std::string() : found->second;
  };
  std::string text = "time=" + time;
  for (auto& [label, name] :
       std::initializer_list<std::pair<const char*, const char*>>{{"ts", "ts"},
                                                                  {"app-sign", "app-sign"},
                                                                  {"platform", "platform"},
                                                                  {"clientType", "client-type"},
                                                                  {"channelId", "channel-id"},
                                                                  {"clientType", "client-type"},
                                                                  {"device", "device"},
                                                                  {"encrypt", "encrypt"},
                                                                  {"packageName", "package-name"},
                                                                  {"fromApp", "from-app"}})
    text += fmt::format(" | {}={}", label, header(name));
  return text + fmt::format(" | MyfromApp={} | version={} | serviceName={} | appType={}",
                            ApplicationUtil::GetFromAppForPackage(), HostDevice::Get().Version(),
                            call.service, SubApps::Current().name);
}

bool MayReport(const FailedCall& call) {
  auto says = [&](std::string_view phrase) { return call.error.find(phrase) != call.error.npos; };
  return MayTellFaults() && std::ranges::none_of(Expected, says) &&
         !(call.service == "KnowledgeNetworkService" && says("resolve"));
}

// Rows that could not be delivered, in memory as in their file.
class WaitingRows {
 public:
  void Add(const Value& row) {
    if (std::ranges::any_of(rows, [&](auto& other) { return other["requestTime"] == row["requestTime"]; }))
      return;
    if (rows.size() >= MostWaiting) rows.erase(rows.begin());
    rows.push_back(row);
    Save();
  }
  void Remove(const Value& row) {
    if (std::erase(rows, row)) Save();
  }
  const Value::List& All() const { return rows; }

  static WaitingRows& Get() {
    static WaitingRows rows;
    if (rows.path != Path()) rows = WaitingRows();
    return rows;
  }

 private:
  WaitingRows() {
    auto text = ReadFile(path);
    auto json = text ? ParseJson(*text) : Result<Value>(Error());
    if (json && json->AsList()) rows = *json->AsList();
  }
  // One file at a time, so that the last one written is the newest.
  void Save() {
    if (std::exchange(isSaving, true)) {
      hasChanged = true;
      return;
    }
    Work([path = path, text = WriteJson(rows)] { return WriteFile(path, text, true); },
         [this](Result<void> written) {
           if (!written) LogWarning("reports cannot be kept: {}", written.error().detail);
           isSaving = false;
           if (std::exchange(hasChanged, false)) Save();
         });
  }
  static std::string Path() { return Folders::Data() + "/Config/FailedCalls.txt"; }
  std::string path = Path();
  Value::List rows;
  bool isSaving = false, hasChanged = false;
};

// `then` hears whether anybody answered.
void Post(const Value& row, std::function<void(bool)> then = {}) {
  std::string host = Setting{"hosts.log"};
  if (!host.starts_with("https://")) return LogOnce(LogKind::Warning, "reports are only sent over HTTPS");
  WebRequest request;
  request.url = host + "/1/classes/TableName";
  request.method = "POST";
  request.headers = {{"X-Log-Application-Id", Setting{"keys.logApplication"}},
                     {"X-Log-Key", Setting{"keys.logRest"}},
                     {"Content-Type", "application/json"}};
  request.body = WriteJson(row);
  request.timeout = Timeout;
  Send(std::move(request), [row, then = std::move(then)](WebReply reply) {
    auto json = reply.Good() ? ParseJson(reply.body) : Result<Value>(Error());
    bool stored = json && !DataConverter::ToString((*json)["createdAt"]).empty();
    stored ? WaitingRows::Get().Remove(row) : WaitingRows::Get().Add(row);
    if (then) then(reply.status > 0);
  });
}

void PostAll(Value::List rows) {
  if (rows.empty()) return;
  Value last = rows.back();
  rows.pop_back();
  Post(last, [rows = std::move(rows)](bool answered) {
    if (answered) PostAll(rows);
  });
}

}  // namespace

bool MayTellFaults() {
  return ApplicationUtil::IsAgreementAccepted() &&
         UserDefaultKey::DoMainApi.Get() == Setting{"domain"}.Text();
}

std::string WithoutPersonalData(std::string_view text) {
  std::string shown;
  while (!text.empty()) {
    size_t address = std::min(text.find("http"), text.size());
    shown += text.substr(0, address);
    text.remove_prefix(address);
    size_t end = std::min(text.find_first_of(" \t\n\"'<>()"), text.size());
    shown += HideQuery(text.substr(0, end));
    text.remove_prefix(end);
  }
  return HideNumbers(shown);
}

void ReportFailedCall(const FailedCall& call) {
  if (!MayReport(call)) return;
  std::string time = ChineseTime();
  Record row;
  row["userId"] = LearnerOf(SubApps::Installed().type).id;
  row["urlApi"] = HideQuery(call.url);
  row["responseEror"] = WithoutPersonalData(call.error);
  row["requestTime"] = time;
  row["requestBody"] = HideForm(call.form);
  row["requestHeater"] = Circumstances(call, time);
  Post(row);
}

void SendWaitingReports() { PostAll(WaitingRows::Get().All()); }

}  // namespace sprout
