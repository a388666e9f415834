#pragma once
// Sends requests to the back ends. The client adds the parameters that all requests need, signs the request
// and passes the reply to a callback. The callback is called exactly once, even if the screen was closed in
// the meantime.
//
//   MathNetworkService().CallAPI(MathAppConst::ApiHost + "v1/level/list", [](ApiReply reply) { … });
//   ApiReply reply = co_await MathNetworkService().Get(url);   // in a task
//
// `ApiReply::ok` is true as soon as the server has replied. The reply can still report an error in its
// `err_code`; see net/Reply.h.
#include <functional>
#include <initializer_list>
#include <string>

#include "engine/core/Task.h"
#include "engine/web/Web.h"
#include "net/Reply.h"
#include "platform/SubApp.h"

namespace sprout {

struct ApiProfile;
using ApiCallback = std::function<void(ApiReply)>;

// The body of a POST request: named values, and optionally files.
struct ApiForm {
  TextPairs fields;
  std::vector<WebRequest::Part> files;
  ApiForm() = default;
  ApiForm(TextPairs fields, std::vector<WebRequest::Part> files = {})
      : fields(std::move(fields)), files(std::move(files)) {}
  ApiForm(std::initializer_list<TextPairs::value_type> fields) : fields(fields) {}
};

class ApiClient {
 public:
  explicit ApiClient(const ApiProfile& profile) : profile(&profile) {}

  // Send a GET or a POST request to a back end. If `sealed` is true, the reply is encrypted: it is decrypted
  // before `callback` receives it, and a reply that is too old counts as a failure.
  void CallAPI(std::string url, ApiCallback callback = {}, bool sealed = false) const;
  void PostAPI(std::string url, ApiForm form, ApiCallback callback = {}, bool sealed = false) const;
  // Sends a GET request to a server of another provider. The request isn't signed, and no parameters are
  // added.
  void CallThird(std::string url, ApiCallback callback = {}) const;
  // Posts a form to a back end. The address is signed, but no parameters are added.
  void PostUploadAPI(std::string url, ApiForm form, ApiCallback callback) const;
  // Uploads a file to a storage service. The request isn't signed.
  void PostUploadFile(std::string url, TextPairs fields, std::string fileName, std::string fileData,
                      ApiCallback callback) const;

  Awaited<ApiReply> Get(std::string url, bool sealed = false) const;
  Awaited<ApiReply> Post(std::string url, ApiForm form, bool sealed = false) const;

 private:
  struct Call;
  Call SignedCall(std::string url, ApiCallback callback) const;
  Call SignedPost(std::string url, ApiForm form, ApiCallback callback) const;
  void Run(Call call) const;
  const ApiProfile* profile;
};

// True if the local server runs on another device of the family, and not on this one.
inline bool isServerShared = false;
// Returns an error message for the user. `errCode` is the HTTP status. If the server has not replied, it is
// 0.
std::string GetErrMsg(int64_t errCode);

// One client for each back end.
struct ChineseNetworkService : ApiClient {
  ChineseNetworkService();
};
struct NetworkService : ApiClient {
  NetworkService();
};  // a client for the current sub-app's back end; the pinyin sub-app uses that of the literacy sub-app
struct MathNetworkService : ApiClient {
  MathNetworkService();
};
struct KnowledgeNetworkService : ApiClient {
  KnowledgeNetworkService();
};
struct EnglishNetworkService : ApiClient {
  EnglishNetworkService();
};
struct CenterkService : ApiClient {
  CenterkService();
};
struct CenterkServiceForSong : ApiClient {
  CenterkServiceForSong();
};
struct NetworkServiceSpell : ApiClient {
  NetworkServiceSpell();
};
struct CommonNetworkSpell : ApiClient {
  explicit CommonNetworkSpell(bool isApiCenter);
};
ApiClient ClientOf(AppType app);

}  // namespace sprout
