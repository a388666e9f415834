#pragma once
// The client of all back ends: it adds what every request carries, signs it, sends it and hands over the
// reply. Each call is answered exactly once, whatever happens to the screen that asked.
//
//   MathNetworkService().CallAPI(MathAppConst::ApiHost + "v1/level/list", [](ApiReply reply) { … });
//   ApiReply reply = co_await MathNetworkService().Get(url);   // in a task
//
// A reply counts as answered also when its `err_code` is not 0: see net/Reply.h.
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

// The body of a post: named values, and files if there are any.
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

  // With `sealed`, an encrypted reply is opened first; one that is too old is a failure.
  void CallAPI(std::string url, ApiCallback callback = {}, bool sealed = false) const;
  void PostAPI(std::string url, ApiForm form, ApiCallback callback = {}, bool sealed = false) const;
  // Addresses of others: nothing is added, nothing signed.
  void CallThird(std::string url, ApiCallback callback = {}) const;
  // Signed over the address as it is.
  void PostUploadAPI(std::string url, ApiForm form, ApiCallback callback) const;
  // One file to an object store, unsigned.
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

inline bool isServerShared = false;  // it is a family's own, on another device
// For people, by the HTTP status; 0 when no reply came.
std::string GetErrMsg(int64_t errCode);

// The clients by the names that callers know.
struct ChineseNetworkService : ApiClient {
  ChineseNetworkService();
};
struct NetworkService : ApiClient {
  NetworkService();
};  // of the application in use; literacy for pinyin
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
