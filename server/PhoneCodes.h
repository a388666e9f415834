#pragma once
// Codes sent by text message, which prove that a phone number belongs to the caller. They have only four
// digits, so messages and wrong guesses are limited for each day.
#include "Call.h"

namespace sprout::server {

bool IsMobile(std::string_view text);
Answer SendCaptcha(Call& call);
Answer CheckCode(Call& call);  // checks the form fields "mobile" and "captcha"; refuses a wrong code
void ForgetCode(Call& call);   // makes a code invalid after its use
// Deletes the code and the message counters of the account's phone number.
void ForgetMessages(Call& call, int64_t account);

}  // namespace sprout::server
