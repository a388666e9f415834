#pragma once
// Converts texts to escaped UTF-16 and back, converts between UTF-8 and GB2312, and computes MD5 hashes.
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout::EngineStringEncryptUtil {

// Writes each UTF-16 unit of the text as a backslash, "u" and four hexadecimal digits.
std::string StringToUnicode(std::string_view inputText);
// Reverses StringToUnicode; an incomplete escape sequence at the end is ignored.
Result<std::string> UnicodeToString(std::string_view srcText);
std::string GB2312ToUTF8(std::string_view srcText);  // replaces characters that don't exist in GB2312 by "?"
inline constexpr auto& UTF8ToGB2312 = GB2312ToUTF8;
// Returns the MD5 hash of a text in capital hexadecimal digits.
std::string GetMD532(std::string_view content);

}  // namespace sprout::EngineStringEncryptUtil
