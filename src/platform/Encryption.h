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

// AESDecrypt decrypts a text from a server. AESEncrypt is what servers use.
Result<std::string> AESDecrypt(std::string_view text);
std::string AESEncrypt(std::string_view text);

// Decrypts a reply. One that is not encrypted is returned unchanged. Empty if the reply differs by more than
// a day from the server's clock, because somebody could be sending an old one again.
std::optional<std::string> AESCallBackJson(const std::string& reply);
}  // namespace ApplicationUtil

// Encrypts and decrypts files that stay on the device.
namespace DataUtil {
std::string AesEncrypt(std::string_view text);
Result<std::string> AesDecrypt(std::string_view text);
}  // namespace DataUtil

}  // namespace sprout
