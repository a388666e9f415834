/*
 * Wraps and unwraps texts with AES and Base64, with one key for server replies and another for
 * local texts. AESCallBackJson builds on AESDecrypt: it opens the outer JSON, decrypts its data
 * and checks the time inside before it hands out the plain text.
 */
#include "platform/Encryption.h"

#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/files/Digest.h"
#include "platform/ApplicationUtil.h"
#include "platform/BuildSettings.h"
#include "platform/DataConverter.h"

namespace sprout {
namespace {

constexpr Setting ReplyKey{"keys.reply"}, ReplyStart{"keys.replyStart"}, LocalTextKey{"keys.localText"};
constexpr int64_t Day = 86400;

}  // namespace

namespace ApplicationUtil {

Result<std::string> AESDecrypt(std::string_view text) {
  auto outer = DecodeBase64(text);
  // The text is wrapped in Base64 twice, as AESEncrypt does it, so both layers must come off
  // before decryption.
  auto cipher = outer ? DecodeBase64(*outer) : outer;
  if (!cipher) return cipher;
  auto plain = DecryptAes(*cipher, ReplyKey.Text(), ReplyStart.Text());
  if (!plain) LogError("CryptographicException === {}", plain.error().detail);
  // Removes a UTF-8 byte order mark, so that the text starts with its real content.
  if (plain && plain->starts_with("\xEF\xBB\xBF")) plain->erase(0, 3);
  return plain;
}

// If the encryption fails, an empty text is encoded; the caller gets no error.
std::string AESEncrypt(std::string_view text) {
  return EncodeBase64(EncodeBase64(EncryptAes(text, ReplyKey.Text(), ReplyStart.Text()).ValueOr({})));
}

std::optional<std::string> AESCallBackJson(const std::string& reply) {
  auto envelope = ParseJson(reply);
  // A missing err_code counts as -1, so such a reply is returned as it came.
  if (!envelope || DataConverter::ToInt((*envelope)["err_code"], -1) != 0) return reply;
  auto* sealed = (*envelope)["data"].AsText();
  auto plain = sealed ? AESDecrypt(*sealed) : Error();
  auto inner = plain ? ParseJson(*plain) : Error();
  if (!inner || !(*inner)["data"].AsRecord()) return reply;
  // A missing response_time counts as 0 and is then compared with the server's clock like any
  // other time.
  int64_t made = DataConverter::ToInt64((*inner)["data"]["response_time"]);
  if (std::abs(made - ServerTime()) > Day) return std::nullopt;
  return std::move(*plain);
}

}  // namespace ApplicationUtil

namespace DataUtil {

std::string AesEncrypt(std::string_view text) {
  return EncodeBase64(EncryptAes(text, LocalTextKey.Text(), {}, CipherMode::Ecb).ValueOr({}));
}

Result<std::string> AesDecrypt(std::string_view text) {
  auto cipher = DecodeBase64(text);
  return cipher ? DecryptAes(*cipher, LocalTextKey.Text(), {}, CipherMode::Ecb) : cipher;
}

}  // namespace DataUtil

}  // namespace sprout
