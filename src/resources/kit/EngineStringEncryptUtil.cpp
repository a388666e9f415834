#include "resources/kit/EngineStringEncryptUtil.h"

#include <iconv.h>

#include <charconv>

#include "engine/files/Digest.h"

namespace sprout::EngineStringEncryptUtil {

// Converts a text from one character encoding to another. The result ends before the first invalid character.
static std::string Convert(std::string text, const char* from, const char* to) {
  const iconv_t converter = iconv_open(to, from);
  if (converter == reinterpret_cast<iconv_t>(-1)) return {};
  std::string result(text.size() * 2, '\0');
  char *in = text.data(), *out = result.data();
  size_t inLeft = text.size(), outLeft = result.size();
  iconv(converter, &in, &inLeft, &out, &outLeft);
  iconv_close(converter);
  result.resize(result.size() - outLeft);
  return result;
}

std::string StringToUnicode(std::string_view inputText) {
  const std::string units = Convert(std::string(inputText), "UTF-8", "UTF-16BE");
  std::string escaped;
  for (size_t at = 0; at < units.size(); at += 2)
    escaped += fmt::format("\\u{:02X}{:02X}", uint8_t(units[at]), uint8_t(units[at + 1]));
  return escaped;
}

Result<std::string> UnicodeToString(std::string_view srcText) {
  std::string units;
  for (; srcText.size() >= 6; srcText.remove_prefix(6)) {
    uint16_t unit = 0;
    if (std::from_chars(srcText.data() + 2, srcText.data() + 6, unit, 16).ptr != srcText.data() + 6)
      return Error{"This text has another form than expected.", std::string(srcText.substr(0, 6))};
    units += {char(unit >> 8), char(unit)};
  }
  return Convert(units, "UTF-16BE", "UTF-8");
}

std::string GB2312ToUTF8(std::string_view srcText) {
  std::string kept;
  while (!srcText.empty()) {
    size_t length = 1;
    while (length < srcText.size() && (srcText[length] & 0xC0) == 0x80) ++length;
    const std::string character(srcText.substr(0, length));
    kept += Convert(character, "UTF-8", "GB2312").empty() ? "?" : character;
    srcText.remove_prefix(length);
  }
  return kept;
}

std::string GetMD532(std::string_view content) {
  std::string digest = Md5(content);
  for (char& digit : digest) digit = static_cast<char>(std::toupper(digit));
  return digest;
}

}  // namespace sprout::EngineStringEncryptUtil
