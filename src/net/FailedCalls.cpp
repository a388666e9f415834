/*
 * Sends a report about a failed request to a logging service and keeps the report on the device
 * until the service confirms it. BmobLoggerReport filters the call, hides personal values and
 * builds a row. BmobLogger then posts the row, and the reply decides whether it joins the waiting
 * list or leaves it. The list lives in memory and is written to a file as a whole after a change.
 * SupplementReportAsync sends the waiting rows again through the same BmobLogger, so a row that
 * fails once more simply stays in the list.
 */
#include "net/FailedCalls.h"

#include "engine/core/Clock.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "net/ApiClient.h"
#include "platform/ApplicationUtil.h"
#include "platform/BuildSettings.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"

namespace sprout {
namespace {

constexpr size_t MostWaiting = 100;
constexpr double Timeout = 10;
constexpr const char* Hidden = "***";

// The parameters whose values may appear in a report. The values of all others are hidden, because they could
// be names, phone numbers, identity card numbers, verification codes or login tokens.
constexpr std::string_view Open[] = {
    "abc",     "category_id", "channel_id", "device", "framework_ver", "from_app",  "id",
    "item_id", "level",       "level_id",   "module", "page",          "page_size", "platform",
    "res_id",  "scene",       "source",     "star",   "type",          "ver",       "version"};

// Errors that contain one of these texts are not reported, because the users cause them: a wrong phone number
// or verification code, too many attempts, or data that was already saved.
constexpr std::string_view Expected[] = {"手机号码格式", "验证码", "发送太频繁", "Unknown", "记录已存在"};

// The name stays readable even when the value is hidden, so a report still shows which parameters
// were sent. With these lists, "level=3" is kept and "phone=123" becomes "phone=***". A parameter
// that is not listed in Open is hidden by default.
std::string Pair(std::string_view name, std::string_view value) {
  return fmt::format("{}={}", name, std::ranges::find(Open, name) == std::end(Open) ? Hidden : value);
}

// Hides the values in the query of an address. The address must be percent-encoded: in a decoded one, a value
// could contain "&", and the part after it would not be hidden.
std::string HideQuery(std::string_view url) {
  // `query` is the position of the separator before the next entry: first the "?", then each "&".
  // For "/a?id=5&phone=123" the passes add "?id=5" and "&phone=***". Without a "?" it equals the
  // size, the loop is skipped and the address is returned unchanged.
  size_t query = std::min(url.find('?'), url.size());
  std::string text(url.substr(0, query));
  for (char separator = '?'; query < url.size(); separator = '&') {
    size_t end = std::min(url.find('&', query + 1), url.size());
    std::string_view entry = url.substr(query + 1, end - query - 1);
    size_t equals = std::min(entry.find('='), entry.size());
    text += separator;
    // An entry without "=" counts as a name with an empty value. The limit on `equals + 1` is
    // needed then, because substr throws if it starts beyond the end.
    if (!entry.empty())
      text += Pair(entry.substr(0, equals), entry.substr(std::min(equals + 1, entry.size())));
    query = end;
  }
  return text;
}

// Follows the same rule as the query of an address. An empty form gives a fixed text, so the field
// in the report is never blank.
std::string HideForm(const TextPairs& form) {
  std::string text;
  for (auto& [name, value] : form) text += (text.empty() ? "" : "&") + Pair(name, value);
  return text.empty() ? "get请求无body参数" : text;
}

// Hides long numbers in the error message of a server, because the message may repeat a phone number that the
// user has typed.
std::string HideNumbers(std::string_view text) {
  // Each pass takes either a run of digits or the text up to the next digit. Runs of up to five
  // digits stay, so that short codes remain readable: "code 40012, 13800000000" becomes "code
  // 40012, ***".
  std::string shown;
  for (size_t at = 0; at < text.size();) {
    size_t end = std::min(text.find_first_not_of("0123456789", at), text.size());
    if (end == at) {
      end = std::min(text.find_first_of("0123456789", at), text.size());
      shown += text.substr(at, end - at);
    } else shown += end - at > 5 ? Hidden : text.substr(at, end - at);
    at = end;
  }
  return shown;
}

// Header names must match exactly, and the first match counts. A header that the call did not have
// still appears, with an empty value.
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

// A call is only reported if the agreement is accepted, the stored API address equals the
// configured domain and the error is not an expected one. For KnowledgeNetworkService, errors that
// contain "resolve" are left out too.
bool MayReport(const FailedCall& call) {
  auto says = [&](std::string_view phrase) { return call.error.find(phrase) != call.error.npos; };
  return ApplicationUtil::IsAgreementAccepted() &&
         UserDefaultKey::DoMainApi.Get() == Setting{"domain"}.Text() &&
         std::ranges::none_of(Expected, says) &&
         !(call.service == "KnowledgeNetworkService" && says("resolve"));
}

std::string UserId() { return LearnerOf(SubApps::Installed().type).id; }

}  // namespace

DESCRIBE(BmobLoggerBean, Field(userId), Field(urlApi), Field(responseEror), Field(requestTime),
         Field(requestBody), Field(requestHeater));

// Splits the text into addresses, which start at "http" and end at a space, quote or bracket, and
// the text between them. Only addresses go through HideQuery, but HideNumbers runs over the whole
// result, so a long number is hidden even in a parameter that Open allows. ExceptionBehaviour
// compares the cleaned titles, so errors that differ only in such a number count as one.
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

// Replaces the whole header list, so other headers must be added after this call.
void BmobNetworkService::AddHeader(WebRequest& request) {
  request.headers = {{"X-Bmob-Application-Id", Setting{"keys.logApplication"}},
                     {"X-Bmob-REST-API-Key", Setting{"keys.logRest"}},
                     {"Content-Type", "application/json"}};
}

// On success the callback gets the body of the reply, otherwise a message made from the status.
void BmobNetworkService::Ask(WebRequest request, Callback callback) {
  request.timeout = Timeout;
  Send(std::move(request), [callback = std::move(callback)](const WebReply& reply) {
    const bool ok = IsResponseValid(reply);
    callback(ok, ok ? reply.body : GetErrMsg(reply.status));
  });
}

void BmobNetworkService::IRequestByJsonBodyPost(std::string url, std::string json, Callback callback) {
  WebRequest request{.url = std::move(url), .method = "POST", .body = std::move(json)};
  AddHeader(request);
  Ask(std::move(request), std::move(callback));
}

void BmobNetworkService::PostAPI(std::string url, TextPairs form, Callback callback) {
  WebRequest request{.url = std::move(url), .method = "POST", .form = std::move(form)};
  AddHeader(request);
  request.headers.emplace_back("Content-Type", "application/x-www-form-urlencoded");
  Ask(std::move(request), std::move(callback));
}

void BmobNetworkService::CallAPI(std::string url, Callback callback) {
  Ask({.url = std::move(url)}, std::move(callback));
}

BmobLoggerManager& BmobLoggerManager::Instance() {
  // The object is never destroyed, so the callbacks and tasks that hold `this` stay valid. When
  // the data folder changes, new contents are assigned to the same object, and its address stays
  // the same.
  static BmobLoggerManager& one = *new BmobLoggerManager;
  if (one.dataFolder != Folders::Data()) one = BmobLoggerManager();
  return one;
}

BmobLoggerManager::BmobLoggerManager() : dataFolder(Folders::Data()) {
  std::string learner = UserId();
  // The learner's id becomes a part of the file name. It comes from a server, so all characters except
  // letters and digits are removed.
  std::erase_if(learner, [](unsigned char c) { return !std::isalnum(c); });
  configPath =
      fmt::format("{}BmobLogger_{}.txt", PathHelper::GetConfigPath(LevelSceneHelper::appType), learner);
  // A file that is missing or cannot be parsed gives an empty list.
  rows = JsonHelper::getListForJson<BmobLoggerBean>(ReadFile(configPath).ValueOr({})).ValueOr({});
}

std::string BmobLoggerManager::GetDateTimeMilliseconds(int64_t milliseconds) {
  // Adding eight hours before gmtime_r gives the time in UTC+8, whatever time zone the device
  // uses. For example, 1500 becomes "1970-01-01 08:00:01"; the milliseconds are dropped.
  const time_t time = milliseconds / 1000 + 8 * 3600;
  std::tm parts{};
  gmtime_r(&time, &parts);
  return fmt::format("{:04}-{:02}-{:02} {:02}:{:02}:{:02}", parts.tm_year + 1900, parts.tm_mon + 1,
                     parts.tm_mday, parts.tm_hour, parts.tm_min, parts.tm_sec);
}

void BmobLoggerManager::BmobLoggerReport(const FailedCall& call) {
  if (!MayReport(call)) return;
  const std::string time = GetDateTimeMilliseconds(static_cast<int64_t>(Clock::Unix() * 1000));
  BmobLogger({UserId(), HideQuery(call.url), WithoutPersonalData(call.error), time, HideForm(call.form),
              Circumstances(call, time)});
}

void BmobLoggerManager::BmobLogger(const BmobLoggerBean& row) {
  const std::string host = Setting{"hosts.log"};
  if (!host.starts_with("https://")) return LogOnce(LogKind::Warning, "reports are only sent over HTTPS");
  BmobNetworkService::IRequestByJsonBodyPost(
      host + "/1/classes/TableName", JsonHelper::toJson(row), [this, row](bool, std::string text) {
        // Only a reply with "createdAt" counts as stored. An error message is not JSON with that
        // field, so it leads to AddList as well, and the bool is not needed. The row is captured
        // as a copy because the reply comes after the caller's row may be gone.
        if (JsonDataConverter::GetString(ParseJson(text).ValueOr({}), "createdAt").empty()) AddList(row);
        else if (std::ranges::count(rows, row)) StartGlobalTask(RemoveList(row));
      });
}

void BmobLoggerManager::AddList(const BmobLoggerBean& row) {
  // A row that was sent again and failed is already in the list and must not be added twice. When
  // 100 rows are waiting, the oldest one, at the front, makes room.
  if (std::ranges::count(rows, row)) return;
  if (rows.size() >= MostWaiting) rows.erase(rows.begin());
  rows.push_back(row);
  Save();
}

// Takes the row by value, because a reference could dangle after the wait. The row may have left
// the list in the meantime, and then nothing is saved.
Task BmobLoggerManager::RemoveList(BmobLoggerBean row) {
  co_await Seconds{2};
  if (std::erase(rows, row)) Save();
}

// Writes the waiting reports to their file. If a save is already running, the next one starts after it, so
// that the newest reports are written last.
void BmobLoggerManager::Save() {
  // If no save is running, `hasChanged` becomes false and the write starts. Otherwise it becomes
  // true and the call returns, so three changes during one write cause only one further write,
  // with all three.
  hasChanged = std::exchange(isSaving, true);
  if (hasChanged) return;
  // The text is made here, before the work starts, so the worker does not touch `rows` while they
  // may change.
  Work([path = configPath, text = JsonHelper::toJson(rows)] { return WriteFile(path, text, true); },
       [this](Result<void> written) {
         if (!written) LogWarning("reports cannot be kept: {}", written.error().detail);
         // This must come before the next Save, which would otherwise take the finished write for
         // a running one and return.
         isSaving = false;
         if (hasChanged) Save();
       });
}

void BmobLoggerManager::SupplementReportAsync() {
  if (rows.empty()) LogInfo("=== 无本地log ===");
  else StartGlobalTask(PostAll(rows));
}

// Works on its own copy of the list, because replies change `rows` while this task is waiting. The
// pause spreads the requests: 100 rows take about 20 seconds. It does not wait for the replies.
Task BmobLoggerManager::PostAll(std::vector<BmobLoggerBean> waiting) {
  for (const BmobLoggerBean& row : waiting) {
    co_await Seconds{0.2};
    BmobLogger(row);
  }
}

}  // namespace sprout
