#pragma once
// Sends codes by text message, with which callers prove that a phone number is theirs. The codes have only
// four digits. So the numbers of messages and of wrong codes are limited for each day.
#include "Call.h"

namespace sprout::server {

bool IsMobile(std::string_view text);
Answer SendCaptcha(Call& call);
// Checks the code that the caller has typed. The phone number is in the form field "mobile", the code in
// "captcha".
Answer CheckCode(Call& call);
// Deletes a code after its use, so that it can't be used again.
void ForgetCode(Call& call);
// Deletes what is stored about text messages to the phone number of an account.
void ForgetMessages(Call& call, int64_t account);

}  // namespace sprout::server
