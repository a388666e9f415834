#include "platform/PhoneNumbers.h"

#include <regex>

#include "engine/text/Characters.h"

namespace sprout::ApplicationUtil {

// True if the character is a digit. Arabic, Persian and Hindi digits count, too, and so do the full-width
// digits that Chinese input methods can write.
static bool IsDigit(char32_t c) {
  for (char32_t zero : {U'0', U'０', U'\x0660', U'\x06F0', U'\x0966'})
    if (c >= zero && c < zero + 10) return true;
  return false;
}

bool IsValidPhoneNumber(std::string_view phoneNumber) {
  static const std::regex form(R"(1\d{10})");
  return std::regex_match(phoneNumber.begin(), phoneNumber.end(), form);
}

bool IsValidCodeNumber(std::string_view input) {
  std::u32string characters = ToCharacters(input);
  return characters.size() == 4 && std::ranges::all_of(characters, IsDigit);
}

std::string ReturnPhoneNO(std::string_view phoneNo) {
  static const std::regex parts(R"((\d{3})(\d{4})(\d{4}))");
  return std::regex_replace(std::string(phoneNo), parts, "$1****$3");
}

}  // namespace sprout::ApplicationUtil
