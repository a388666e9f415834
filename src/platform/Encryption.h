#pragma once
// Encrypts and decrypts texts that nobody may read or change on their way or on the device, such as replies
// to logins and progress files.
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

namespace ApplicationUtil {
inline constexpr std::string_view DecryptErrorMsg = "信息获取失败，请联系客服！";

// Decrypts a text from a server; AESEncrypt is the server's part.
Result<std::string> AESDecrypt(std::string_view text);
std::string AESEncrypt(std::string_view text);

// Decrypts a reply and returns its envelope. Unencrypted replies come back unchanged. Empty if the reply is
// more than a day older or newer than the server's clock, because somebody could replay an old one.
std::optional<std::string> AESCallBackJson(const std::string& reply);
}  // namespace ApplicationUtil

// Encryption for the device's own files.
namespace DataUtil {
std::string AesEncrypt(std::string_view text);
Result<std::string> AesDecrypt(std::string_view text);
}  // namespace DataUtil

}  // namespace sprout
