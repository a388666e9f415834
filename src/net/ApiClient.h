#pragma once
// The client for all back ends. It adds the common parameters to a request, signs and sends it, and passes on
// the reply. Each call is answered exactly once, whatever happens to the screen that asked.
//
//   MathNetworkService().CallAPI(MathAppConst::ApiHost + "v1/level/list", [](ApiReply reply) { … });
//   ApiReply reply = co_await MathNetworkService().Get(url);   // in a task
//
// `ok` is true for any reply, even if its `err_code` reports an error: see net/Reply.h.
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

  // These two call a back end. If `sealed` is true, the reply is decrypted first, and a reply that is too old
  // counts as a failure.
  void CallAPI(std::string url, ApiCallback callback = {}, bool sealed = false) const;
  void PostAPI(std::string url, ApiForm form, ApiCallback callback = {}, bool sealed = false) const;
  // Calls an address of another provider, without common parameters and signature.
  void CallThird(std::string url, ApiCallback callback = {}) const;
  // Posts a form. The address is signed, but gets no common parameters.
  void PostUploadAPI(std::string url, ApiForm form, ApiCallback callback) const;
  // Uploads a file to an object store, without a signature.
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

inline bool isServerShared = false;  // true if the local server runs on another device of the family
// Returns an error message for the user. `errCode` is the HTTP status, or 0 if there was no reply.
std::string GetErrMsg(int64_t errCode);

// The clients for each back end.
struct ChineseNetworkService : ApiClient {
  ChineseNetworkService();
};
struct NetworkService : ApiClient {
  NetworkService();
};  // the client for the current sub-app; in pinyin, it calls literacy's back end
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
