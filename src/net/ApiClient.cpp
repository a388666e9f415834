#include "net/ApiClient.h"

#include "net/ApiProfile.h"
#include "net/FailedCalls.h"
#include "net/Pinning.h"
#include "platform/ApplicationUtil.h"
#include "platform/Encryption.h"
#include "platform/PreferenceKeys.h"

namespace sprout {
namespace {

constexpr double ThirdTimeout = 20;
// The error code with which a back end refuses a request because of a wrong signature, a wrong time or an
// invalid login.
constexpr int Refused = 403;

std::string GetCommonParam(const ApiRequest& request) {
  std::string url = request.url;
  if (url.find('?') == url.npos) url += request.profile.emptyQuery;
  for (const ApiField& field : request.profile.parameters) {
    if (field.unlessMentioned && url.find(field.name) != url.npos) continue;
    std::string value = field.value(request);
    if (!value.empty()) url += fmt::format("{}{}={}", url.ends_with('?') ? "" : "&", field.name, value);
  }
  return url;
}

void AddHeader(WebRequest& web, const ApiRequest& request) {
  for (const ApiField& field : request.profile.headers)
    if (std::string value = field.value(request); !value.empty()) web.headers.emplace_back(field.name, value);
}

void ResponseDecrypt(const ApiCallback& callback, const std::string& response) {
  auto opened = ApplicationUtil::AESCallBackJson(response);
  callback(opened ? ApiReply{true, std::move(*opened)}
                  : ApiReply{false, std::string(ApplicationUtil::DecryptErrorMsg)});
}

}  // namespace

// One request to a server, with the options in which the functions of ApiClient differ.
struct ApiClient::Call {
  ApiCallback callback;
  WebRequest web;
  bool addsParameters = false, isSigned = false, isPinned = false;
  // The protocol for this request; if null, the client's own protocol is used.
  const ApiProfile* as = nullptr;
  bool sealed = false;  // true if the server will encrypt its reply
  // If true, a reply counts as success even if it has the status of an HTTP error. Only a failed connection
  // counts as failure.
  bool anyStatusIsGood = false;
  bool isRepeated = false;
  // The difference in seconds between the device's clock and the server's, as it was when the request was
  // signed.
  int timespan = 0;
  // The name of the client in reports about failed requests. If it is null, failures are not reported.
  const char* service = nullptr;

  static void AskServerTime(Action then);
  void RepeatInTime(ApiClient client, const ApiReply& refusal);
};

// Asks the back end of the literacy sub-app for the server's time. If a request for the time is already
// running, `then` waits for its answer.
void ApiClient::Call::AskServerTime(Action then) {
  static std::vector<Action> waiting;
  waiting.push_back(std::move(then));
  if (waiting.size() > 1) return;
  const ChineseNetworkService client;
  Call call = client.SignedCall(SubApps::Chinese.host + "v1/server/setting", [](const ApiReply& reply) {
    if (int64_t time = JsonDataConverter::GetInt64(reply.Json()["data"], "server_time"); time > 0)
      ApplicationUtil::SetServerTime(UserDefaultKey::TimeSpan, time);
    for (const Action& each : std::exchange(waiting, {})) each();
  });
  call.isRepeated = true;
  client.Run(std::move(call));
}

// Called when a back end has refused a signed request. The usual cause is a changed clock on this device,
// because the signature contains the time. So the time is corrected and the request sent again.
void ApiClient::Call::RepeatInTime(ApiClient client, const ApiReply& refusal) {
  constexpr int Noticeable = 60;
  isRepeated = true;
  const auto wasWrong = [before = timespan] {
    return std::abs(int64_t(ApplicationUtil::ServerTimespan()) - before) > Noticeable;
  };
  // If another request has already corrected the time, this one is sent again immediately.
  if (wasWrong()) return client.Run(std::move(*this));
  AskServerTime([call = std::move(*this), client, refusal, wasWrong]() mutable {
    if (wasWrong()) client.Run(std::move(call));
    else call.callback(refusal);
  });
}

void ApiClient::Run(Call call) const {
  if (!call.callback) call.callback = [](ApiReply) {};
  std::optional<Call> again;
  if (call.isSigned && !call.isRepeated) {
    again = call;
    again->timespan = ApplicationUtil::ServerTimespan();
  }
  const ApiProfile& speaker = call.as ? *call.as : *profile;
  ApiRequest request{speaker, ApplicationUtil::SetDomainApi(std::move(call.web.url)), {}, {}, 0};
  if (call.isSigned) {
    request.channel = speaker.channel();
    request.learner = speaker.learner();
    request.time = ApplicationUtil::ServerTime();
    if (call.addsParameters) request.url = GetCommonParam(request);
    AddHeader(call.web, request);
  }
  if (call.isPinned) Pinning::DealCertificateHandler(call.web);
  call.web.url = std::move(request.url);

  auto answer = std::make_shared<ApiReply>();
  call.web.prepare = [answer](const WebReply& reply) {
    *answer = {true, reply.body};
    answer->Json();
  };

  FailedCall failure{call.service ? call.service : "", call.web.url, call.web.headers, call.web.form, {}};
  WebRequest web = std::move(call.web);
  Send(std::move(web), [client = *this, call = std::move(call), again = std::move(again),
                        failure = std::move(failure), answer](const WebReply& reply) mutable {
    auto report = [&](std::string error) {
      failure.error = std::move(error);
      if (call.service) BmobLoggerManager::Instance().BmobLoggerReport(failure);
    };
    bool lost = !reply.error.empty() || reply.status == 0;
    if (lost || (reply.status >= 400 && !call.anyStatusIsGood)) {
      if (call.anyStatusIsGood) LogInfo("post: “{}” error={}", WithoutPersonalData(failure.url), reply.error);
      call.callback({false, GetErrMsg(lost ? 0 : reply.status)});
      return report(lost ? reply.error : fmt::format("HTTP {}", reply.status));
    }
    // Every valid reply contains an error code, which is 0 after success. A reply without one can't be used,
    // so it counts as a failure.
    int code = JsonDataConverter::GetInt(answer->Json(), "err_code", -1);
    if (code != 0)
      report(fmt::format("{} {}", code, JsonDataConverter::GetString(answer->Json(), "err_msg")));
    if (code == Refused && again) return again->RepeatInTime(client, *answer);
    if (!call.sealed) return call.callback(std::move(*answer));
    ResponseDecrypt(call.callback, answer->text);
  });
}

ApiClient::Call ApiClient::SignedCall(std::string url, ApiCallback callback) const {
  return {.callback = std::move(callback),
          .web = {.url = std::move(url), .timeout = profile->timeout},
          .addsParameters = true,
          .isSigned = true,
          .isPinned = profile->pinned,
          .service = profile->service};
}
ApiClient::Call ApiClient::SignedPost(std::string url, ApiForm form, ApiCallback callback) const {
  Call call = SignedCall(std::move(url), std::move(callback));
  call.as = profile->poster;
  if (call.as) call.service = nullptr;
  call.web.method = "POST";
  call.web.form = std::move(form.fields);
  call.web.files = std::move(form.files);
  return call;
}

void ApiClient::CallAPI(std::string url, ApiCallback callback, bool sealed) const {
  Call call = SignedCall(std::move(url), std::move(callback));
  call.sealed = sealed;
  Run(std::move(call));
}

void ApiClient::PostAPI(std::string url, ApiForm form, ApiCallback callback, bool sealed) const {
  Call call = SignedPost(std::move(url), std::move(form), std::move(callback));
  call.sealed = sealed;
  Run(std::move(call));
}

void ApiClient::CallThird(std::string url, ApiCallback callback) const {
  Run({.callback = std::move(callback),
       .web = {.url = std::move(url), .timeout = ThirdTimeout},
       .isPinned = profile->pinsThird,
       .service = profile->thirdService});
}

void ApiClient::PostUploadAPI(std::string url, ApiForm form, ApiCallback callback) const {
  Call call = SignedPost(std::move(url), std::move(form), std::move(callback));
  LogInfo("fullUrl=({})", WithoutPersonalData(call.web.url));
  call.addsParameters = false;
  call.anyStatusIsGood = true;
  Run(std::move(call));
}

void ApiClient::PostUploadFile(std::string url, TextPairs fields, std::string fileName, std::string fileData,
                               ApiCallback callback) const {
  Run({.callback = std::move(callback),
       .web = {.url = std::move(url),
               .method = "POST",
               .form = std::move(fields),
               .files = {{"file", std::move(fileName), "audio/wave", std::move(fileData)}}},
       .anyStatusIsGood = true,
       .service = profile->reportsUploads ? profile->service : nullptr});
}

Awaited<ApiReply> ApiClient::Get(std::string url, bool sealed) const {
  Awaited<ApiReply> answer;
  CallAPI(std::move(url), answer, sealed);
  return answer;
}

Awaited<ApiReply> ApiClient::Post(std::string url, ApiForm form, bool sealed) const {
  Awaited<ApiReply> answer;
  PostAPI(std::move(url), std::move(form), answer, sealed);
  return answer;
}

std::string GetErrMsg(int64_t errCode) {
  switch (errCode) {
    case 0:
      return isServerShared ? "连接服务器失败，请检查网络连接是否正常，家里的服务器是否开着"
                            : "连接服务器失败，请检查网络连接是否正常";
    case -1009:
      return "网络无法访问互联网，错误码：-1009";
    case -1004:
      return "连接服务器失败，错误码：-1004";
    case -1003:
      return "请求服务器失败，错误码：-1003";
    case -1001:
      return "网络连接超时，错误码：-1001";
    default:
      return fmt::format("网络连接异常，错误码：{}", errCode);
  }
}

}  // namespace sprout
