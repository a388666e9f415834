#pragma once
// Handles requests about logins, learners' profiles and real names.
#include "Call.h"

namespace sprout::server {

Answer LoginAsGuest(Call& call);
Answer LoginByMobile(Call& call);  // a login with a phone number and a code from a text message
Answer LoginByOtherApp(Call& call);
// A login with an account of a social network or of a tablet's manufacturer.
Answer LoginByProvider(Call& call);
Answer LoginByCarrier(Call& call);
Answer LoginByApple(Call& call);
Answer VerifyToken(Call& call);
// Makes the device's login token invalid. The device then no longer counts as one that uses the account.
Answer LogOut(Call& call);

Answer BindMobile(Call& call);
Answer VerifyRealName(Call& call);

Answer GetProfile(Call& call);
Answer UpdateProfile(Call& call);
Answer UpdateAvatar(Call& call);
Answer GetWordProgress(Call& call);
Answer SaveWordProgress(Call& call);

// Deletes an account and all data about the learner, for every sub-app.
Answer CloseAccount(Call& call);

// Returns the profile of an account, such as the learner's nickname, profile picture and age.
Record ProfileOf(Call& call, int64_t account);
void ChangeProfile(Call& call, int64_t account, const Record& changes);

}  // namespace sprout::server
