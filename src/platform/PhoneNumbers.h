#pragma once
// Checks and masks phone numbers and their verification codes.
#include <string>
#include <string_view>

namespace sprout::ApplicationUtil {

bool IsValidPhoneNumber(std::string_view phoneNumber);
bool IsValidCodeNumber(std::string_view input);       // as it comes by text message
std::string ReturnPhoneNO(std::string_view phoneNo);  // without its middle digits

}  // namespace sprout::ApplicationUtil
