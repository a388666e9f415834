#pragma once
// The codes of text messages, which prove that a phone number is the caller's. They have four digits, so
// messages and guesses are limited for each day.
#include "Call.h"

namespace sprout::server {

bool IsMobile(std::string_view text);
Answer SendCaptcha(Call& call);
Answer CheckCode(Call& call);  // of the fields "mobile" and "captcha"; a refusal unless it is right
void ForgetCode(Call& call);   // a code serves once
void ForgetMessages(Call& call, int64_t account);  // its number's code, and how many were sent

}  // namespace sprout::server
