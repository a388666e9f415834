// Lets level scripts send requests to the back ends and read the replies.
#include "engine/core/Json.h"
#include "engine/core/Type.h"
#include "engine/files/ScriptReach.h"
#include "net/ApiClient.h"
#include "net/Signature.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

// Lets level scripts read values from a server's reply. The reply can be given as text or as a part that was
// already parsed.
namespace ScriptReplies {
static Value Read(const Value& json) {
  if (!json.AsText()) return json;
  auto read = ParseJson(*json.AsText());
  return read ? *read : Value();
}
static Value GetValue(Value json, std::string key) { return Read(json)[key]; }
#define SPROUT_GET(Get, T)                                     \
  static T Get(Value json, std::string key, T otherwise) {     \
    return JsonDataConverter::Get(Read(json), key, otherwise); \
  }                                                            \
  static T Get(Value json, std::string key) { return Get(json, key, T{}); }
SPROUT_GET(GetInt, int)
SPROUT_GET(GetInt64, int64_t)
SPROUT_GET(GetFloat, float)
SPROUT_GET(GetDouble, double)
SPROUT_GET(GetBool, bool)
#undef SPROUT_GET
static std::string GetString(Value json, std::string key) {
  return JsonDataConverter::GetString(Read(json), key);
}
static bool ToBool(Value json) { return JsonDataConverter::ToBool(json); }
}  // namespace ScriptReplies
DESCRIBE_NAMESPACE(ScriptReplies, Alias(JsonDataConverter), Function(GetValue), Function(GetString),
                   Function(GetInt, int(Value, std::string), int(Value, std::string, int)),
                   Function(GetInt64, int64_t(Value, std::string), int64_t(Value, std::string, int64_t)),
                   Function(GetFloat, float(Value, std::string), float(Value, std::string, float)),
                   Function(GetDouble, double(Value, std::string), double(Value, std::string, double)),
                   Function(GetBool, bool(Value, std::string), bool(Value, std::string, bool)),
                   Function(ToBool));

// Lets level scripts send requests to the back ends:
//   NetworkService.CallAPI(AppConst.ApiHost .. "v1/word-new/all", function(isOk, text) … end)
// The requests contain the learner's login. So scripts can only use the addresses below, whose data is the
// same for all learners.
namespace ScriptRequests {
constexpr std::string_view PublicPaths[] = {
    "v1/book/list",  "v1/children-song/list", "v1/draw/list", "v1/scene-new/list",
    "v1/scene/list", "v1/stroke/list",        "v1/test/list", "v1/tongyinzi/list",
    "v1/video/list", "v1/word-new/all",       "v1/word/all"};

using Callback = std::function<void(bool isOk, std::string text)>;
static ApiCallback Tell(Callback callback) {
  return [callback = std::move(callback)](const ApiReply& reply) {
    if (callback) callback(reply.ok, reply.text);
  };
}
static std::string Public(std::string url) {
  const std::string_view address = std::string_view(url).substr(0, url.find('?'));
  for (const SubApp* app : SubApps::All())
    for (std::string_view path : PublicPaths)
      if (address == app->host + path) return url;
  throw std::invalid_argument("lessons do not ask for " + url);
}
static TextPairs Fields(const Record& form) {
  TextPairs fields;
  for (auto& [name, value] : form) fields.emplace_back(name, DataConverter::ToString(value));
  return fields;
}
static void CallAPI(std::string url, Callback callback) {
  NetworkService().CallAPI(Public(std::move(url)), Tell(std::move(callback)));
}
static void PostAPI(std::string url, Record form, Callback callback) {
  NetworkService().PostAPI(Public(std::move(url)), Fields(form), Tell(std::move(callback)));
}
static void PostUploadAPI(std::string url, Record form, Callback callback) {
  NetworkService().PostUploadAPI(Public(std::move(url)), Fields(form), Tell(std::move(callback)));
}
static std::string getOrderString(std::string urlParam) { return sprout::getOrderString(urlParam, true); }
static void CallThird(std::string url, Callback callback) {
  CheckScriptReads(url);
  NetworkService().CallThird(std::move(url), Tell(std::move(callback)));
}
}  // namespace ScriptRequests
DESCRIBE_NAMESPACE(ScriptRequests, Alias(NetworkService), Function(CallAPI), Function(PostAPI),
                   Function(PostUploadAPI), Function(CallThird), Function(getOrderString));

}  // namespace sprout
