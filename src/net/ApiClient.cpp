#include "net/ApiClient.h"

#include "net/ApiProfile.h"
#include "net/FailedCalls.h"
#include "net/Pinning.h"
#include "platform/ApplicationUtil.h"
#include "platform/Encryption.h"

namespace sprout {
namespace {

constexpr double ThirdTimeout = 20;

std::string AddParameters(const ApiRequest& request) {
  std::string url = request.url;
  if (url.find('?') == url.npos) url += request.profile.emptyQuery;
  for (const ApiField& field : request.profile.parameters) {
    if (field.unlessMentioned && url.find(field.name) != url.npos) continue;
    std::string value = field.value(request);
    if (!value.empty()) url += fmt::format("{}{}={}", url.ends_with('?') ? "" : "&", field.name, value);
  }
  return url;
}

}  // namespace

// By what the operations differ.
struct ApiClient::Call {
  ApiCallback callback;
  WebRequest web;
  bool addsParameters = false, isSigned = false;
  bool sealed = false;            // the reply is encrypted
  bool anyStatusIsGood = false;   // only a lost connection is a failure
  const char* service = nullptr;  // under which failures are reported; none for those that are not
};

void ApiClient::Run(Call call) const {
  if (!call.callback) call.callback = [](ApiReply) {};
  ApiRequest request{*profile, ApplicationUtil::SetDomainApi(std::move(call.web.url)), {}, {}, 0};
  if (call.isSigned) {
    request.channel = profile->channel();
    request.learner = profile->learner();
    request.time = ApplicationUtil::ServerTime();
    if (call.addsParameters) request.url = AddParameters(request);
    for (const ApiField& field : profile->headers)
      if (std::string value = field.value(request); !value.empty())
        call.web.headers.emplace_back(field.name, value);
    if (profile->pinned) Pinning::Check(call.web);
  }
  call.web.url = std::move(request.url);

  auto answer = std::make_shared<ApiReply>();
  call.web.prepare = [answer](const WebReply& reply) {
    *answer = {true, reply.body};
    answer->Json();
  };

  FailedCall failure{call.service ? call.service : "", call.web.url, call.web.headers, call.web.form, {}};
  WebRequest web = std::move(call.web);
  Send(std::move(web),
       [call = std::move(call), failure = std::move(failure), answer](const WebReply& reply) mutable {
         auto report = [&](std::string error) {
           failure.error = std::move(error);
           if (call.service) ReportFailedCall(failure);
         };
         bool lost = !reply.error.empty() || reply.status == 0;
         if (lost || (reply.status >= 400 && !call.anyStatusIsGood)) {
           report(lost ? reply.error : fmt::format("HTTP {}", reply.status));
           return call.callback({false, GetErrMsg(lost ? 0 : reply.status)});
         }
         // What is no envelope at all counts as a failed one, too; the caller finds out by itself.
         int code = JsonDataConverter::GetInt(answer->Json(), "err_code", -1);
         if (code != 0 && call.isSigned)
           report(fmt::format("{} {}", code, JsonDataConverter::GetString(answer->Json(), "err_msg")));
         if (!call.sealed) return call.callback(std::move(*answer));
         auto opened = ApplicationUtil::AESCallBackJson(answer->text);
         call.callback(opened ? ApiReply{true, std::move(*opened)}
                              : ApiReply{false, std::string(ApplicationUtil::DecryptErrorMsg)});
       });
}

ApiClient::Call ApiClient::SignedCall(std::string url, ApiCallback callback) const {
  return {.callback = std::move(callback),
          .web = {.url = std::move(url), .timeout = profile->timeout},
          .addsParameters = true,
          .isSigned = true,
          .service = profile->service};
}
ApiClient::Call ApiClient::SignedPost(std::string url, ApiForm form, ApiCallback callback) const {
  Call call = SignedCall(std::move(url), std::move(callback));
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
       .service = profile->thirdService});
}

void ApiClient::PostUploadAPI(std::string url, ApiForm form, ApiCallback callback) const {
  Call call = SignedPost(std::move(url), std::move(form), std::move(callback));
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
      return "连接服务器失败，请检查网络连接是否正常";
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
