#pragma once
// Checks whether phone numbers and verification codes are valid, and hides a part of a phone number.
#include <string>
#include <string_view>

namespace sprout::ApplicationUtil {

bool IsValidPhoneNumber(std::string_view phoneNumber);
// True if the text has the form of a verification code, as it is sent in a text message.
bool IsValidCodeNumber(std::string_view input);
// Returns the phone number with its middle digits replaced by "*".
std::string ReturnPhoneNO(std::string_view phoneNo);

}  // namespace sprout::ApplicationUtil
