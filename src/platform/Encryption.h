#pragma once
// Encrypts and decrypts texts that nobody else may read or change, such as the server's replies to a login
// and the files with the child's progress.
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

namespace ApplicationUtil {
inline constexpr std::string_view DecryptErrorMsg = "信息获取失败，请联系客服！";

// AESDecrypt decrypts a text that comes from a server. AESEncrypt is the counterpart for the local server.
Result<std::string> AESDecrypt(std::string_view text);
std::string AESEncrypt(std::string_view text);

// Decrypts a reply of the server. If the reply isn't encrypted, it is returned unchanged. If its time differs
// from the server's clock by more than a day, the result is empty, because somebody may have recorded an old
// reply and sent it again.
std::optional<std::string> AESCallBackJson(const std::string& reply);
}  // namespace ApplicationUtil

// Encrypts and decrypts files that are stored on the device.
namespace DataUtil {
std::string AesEncrypt(std::string_view text);
Result<std::string> AesDecrypt(std::string_view text);
}  // namespace DataUtil

}  // namespace sprout
