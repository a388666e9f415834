#pragma once
// Converts texts to escaped UTF-16, to and from GB2312, and to hashes.
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout::EngineStringEncryptUtil {

// Each UTF-16 unit becomes a backslash, "u" and four digits.
std::string StringToUnicode(std::string_view inputText);
Result<std::string> UnicodeToString(std::string_view srcText);  // an incomplete group at the end is ignored
std::string GB2312ToUTF8(std::string_view srcText);  // characters that GB2312 doesn't have become "?"
inline constexpr auto& UTF8ToGB2312 = GB2312ToUTF8;
std::string GetMD532(std::string_view content);  // the MD5 hash in capital letters

}  // namespace sprout::EngineStringEncryptUtil
