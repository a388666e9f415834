#pragma once
// Texts that are not to be read or changed on their way or on the device: replies of logins, progress files.
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

namespace ApplicationUtil {
inline constexpr std::string_view DecryptErrorMsg = "信息获取失败，请联系客服！";

// AESDecrypt reads texts that a server has encrypted; AESEncrypt is the server's side of it.
Result<std::string> AESDecrypt(std::string_view text);
std::string AESEncrypt(std::string_view text);

// The envelope inside an encrypted reply; replies that are not encrypted come back unchanged. Nothing when it
// was not made within a day of now by the server's clock: somebody may be playing back an old one.
std::optional<std::string> AESCallBackJson(const std::string& reply);
}  // namespace ApplicationUtil

// For the device's own files.
namespace DataUtil {
std::string AesEncrypt(std::string_view text);
Result<std::string> AesDecrypt(std::string_view text);
}  // namespace DataUtil

}  // namespace sprout
