#include "Storage.h"

#include <openssl/rand.h>

#include <ctime>

#include "Catalogue.h"
#include "Store.h"
#include "engine/core/Json.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"
#include "platform/QrPixels.h"

namespace sprout::server {
namespace {

// An upload must begin within so many seconds after it was permitted.
constexpr int PermitLasts = 3600;
constexpr int MostFiles = 100;
constexpr int64_t LogSize = 1 << 20;
// The name of an uploaded file begins with this text and the learner's number.
constexpr std::string_view KeyBegin = "book/";

// Returns the secret with which permissions for uploads are signed. It is created when it is needed for the
// first time.
std::string StorageSecret(Call& call) {
  std::string secret = call.store.Recall("storage secret");
  if (!secret.empty()) return secret;
  char bytes[20];
  RAND_bytes(reinterpret_cast<unsigned char*>(bytes), sizeof bytes);
  secret = Hex({bytes, sizeof bytes});
  call.store.Remember("storage secret", secret);
  return secret;
}

std::string Sign(Call& call, std::string_view policy) {
  return EncodeBase64(HmacSha1(StorageSecret(call), policy));
}

}  // namespace

Answer GetUploadPermits(Call& call) {
  // The address for the upload contains the learner's login, because the server accepts long requests only
  // from learners who are logged in.
  const std::string address = "~/storage/?user_token=" + EscapeUrl(call.Text("user_token"));
  Value::List permits;
  const int64_t files = std::min<int64_t>(call.Int("quantity"), MostFiles);
  for (int64_t i = 1; i <= files; ++i) {
    const std::string key =
        fmt::format("{}{}/{}/{}.wav", KeyBegin, UserId(call.backEnd, call.account), call.Int("book_id"), i);
    const std::string policy =
        EncodeBase64(WriteJson(Fields({{"expires", time(nullptr) + PermitLasts}, {"key", key}})));
    permits.push_back(Fields({{"policy", policy},
                              {"url", address},
                              {"host", address},
                              {"Signature", Sign(call, policy)},
                              {"OSSAccessKeyId", "local"},
                              {"key", key},
                              {"callback", ""}}));
  }
  constexpr int Side = 256;
  const auto code = QrPixels(fmt::format("https://{}/h5/share.htm", call.host), Side, Side);
  const std::string picture = code.empty() ? "" : EncodeBase64(Picture::EncodePng(Side, Side, code));
  return {.data = Fields({{"policy", std::move(permits)}, {"buffer", picture}})};
}

Answer TakeUpload(Call& call) {
  const std::string policy = call.Text("policy");
  if (policy.empty() || call.Text("Signature") != Sign(call, policy)) return Refuse(403, "上传凭证无效");
  const auto permit = ParseJson(DecodeBase64(policy).ValueOr(""));
  if (!permit || *(*permit)["expires"].AsInt() < time(nullptr) || (*permit)["key"] != Value(call.Text("key")))
    return Refuse(403, "上传凭证已过期");
  if (call.files.empty()) return Refuse(422, "没有文件");
  const int64_t account = AccountOf(English, atoll(call.Text("key").substr(KeyBegin.size()).c_str()));
  const auto address = call.catalogue.Keep(call, account, call.files[0]);
  if (!address) return Refuse(500, address.error().message);
  return {.data = Fields({{"ret", "success"}, {"url", *address}})};
}

Answer TakePackage(Call& call) {
  if (call.files.empty() || !call.Int("package_id")) return Refuse(422, "没有文件");
  const auto address = call.catalogue.Keep(call, call.account, call.files[0]);
  if (!address) return Refuse(500, address.error().message);
  return {.data = *address};
}

// Stores a client's report on a failed request as a line in a log file. If the file is too long, a new one is
// started.
Answer KeepFailedCall(Call& call) {
  if (!call.sent.AsRecord())
    return {.data = Fields({{"code", 107}, {"error", "not an object"}}), .code = 107};
  const std::string file = Paths::Join(call.rules.dataFolder, "failed-calls.txt");
  if (FileSize(file) > LogSize) (void)MoveFile(file, file + ".old");
  const std::string row = WriteJson(call.sent);
  if (!AppendFile(file, row + "\n")) return Refuse(500, "cannot write");
  return {.data = Fields({{"createdAt", fmt::format("{}", time(nullptr))}, {"objectId", Md5(row)}})};
}

Answer GetPublishedVersion(Call&) {
  return {.data = Fields({{"resultCount", 1}, {"results", Value::List{Fields({{"version", "1.0"}})}}})};
}

}  // namespace sprout::server
