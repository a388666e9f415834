#pragma once
// Texts as escaped UTF-16 code units, within GB2312, and as digests.
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout::EngineStringEncryptUtil {

std::string StringToUnicode(std::string_view inputText);  // a backslash, "u" and four digits for each unit
Result<std::string> UnicodeToString(
    std::string_view srcText);                       // what follows the last whole group is ignored
std::string GB2312ToUTF8(std::string_view srcText);  // characters that GB2312 lacks become "?"
inline constexpr auto& UTF8ToGB2312 = GB2312ToUTF8;
std::string GetMD532(std::string_view content);  // in capitals

}  // namespace sprout::EngineStringEncryptUtil
