#pragma once
// Logins, profiles and real names.
#include "Call.h"

namespace sprout::server {

Answer LoginAsGuest(Call& call);
Answer LoginByMobile(Call& call);  // with the code of a text message
Answer LoginByOtherApp(Call& call);
Answer LoginByProvider(Call& call);  // a social network or a partner tablet
Answer LoginByCarrier(Call& call);
Answer LoginByApple(Call& call);
Answer VerifyToken(Call& call);
Answer LogOut(Call& call);  // frees the device's place; its token opens nothing any more

Answer BindMobile(Call& call);
Answer VerifyRealName(Call& call);

Answer GetProfile(Call& call);
Answer UpdateProfile(Call& call);
Answer UpdateAvatar(Call& call);
Answer GetWordProgress(Call& call);
Answer SaveWordProgress(Call& call);

Answer CloseAccount(Call& call);  // deletes all that is known of the learner, at every back end

Record ProfileOf(Call& call, int64_t account);  // with coins and counters
void ChangeProfile(Call& call, int64_t account, const Record& changes);

}  // namespace sprout::server
