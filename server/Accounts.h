#pragma once
// Handles logins, profiles and real names.
#include "Call.h"

namespace sprout::server {

Answer LoginAsGuest(Call& call);
Answer LoginByMobile(Call& call);  // a login with a phone number and the code from a text message
Answer LoginByOtherApp(Call& call);
Answer LoginByProvider(Call& call);  // a login with an account of a social network or a partner tablet
Answer LoginByCarrier(Call& call);
Answer LoginByApple(Call& call);
Answer VerifyToken(Call& call);
// The device's token becomes invalid, and the device no longer counts towards the account's limit.
Answer LogOut(Call& call);

Answer BindMobile(Call& call);
Answer VerifyRealName(Call& call);

Answer GetProfile(Call& call);
Answer UpdateProfile(Call& call);
Answer UpdateAvatar(Call& call);
Answer GetWordProgress(Call& call);
Answer SaveWordProgress(Call& call);

Answer CloseAccount(Call& call);  // deletes all data about the learner, at every back end

Record ProfileOf(Call& call, int64_t account);  // an account's profile, including coins and counters
void ChangeProfile(Call& call, int64_t account, const Record& changes);

}  // namespace sprout::server
