#pragma once
// Logins, profiles, text message codes and real names.
#include "Call.h"

namespace sprout::server {

Answer LoginAsGuest(Call& call);
Answer LoginByMobile(Call& call);  // with the code of a text message
Answer LoginByOtherApp(Call& call);
Answer LoginByProvider(Call& call);  // `about` names the field that tells who it is
Answer VerifyToken(Call& call);

Answer SendCaptcha(Call& call);
Answer BindMobile(Call& call);
Answer VerifyRealName(Call& call);

Answer GetProfile(Call& call);
Answer UpdateProfile(Call& call);
Answer UpdateAvatar(Call& call);
Answer GetWordProgress(Call& call);
Answer SaveWordProgress(Call& call);

Record ProfileOf(Call& call, int64_t account);  // with coins and counters
void ChangeProfile(Call& call, int64_t account, const Record& changes);

}  // namespace sprout::server
