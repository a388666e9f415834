#pragma once
// Checks and masks phone numbers, and checks verification codes.
#include <string>
#include <string_view>

namespace sprout::ApplicationUtil {

bool IsValidPhoneNumber(std::string_view phoneNumber);
bool IsValidCodeNumber(std::string_view input);  // checks the form of a verification code from a text message
// Returns the phone number with its middle digits hidden.
std::string ReturnPhoneNO(std::string_view phoneNo);

}  // namespace sprout::ApplicationUtil
