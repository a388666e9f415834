#pragma once
// Invitations and adverts.
#include "Call.h"

namespace sprout::server {

Answer GetInvitationCode(Call& call);  // a QR picture, as Base64 of a PNG file
Answer GetSplashAdvert(Call& call);    // none, unless the setting "splash_ad_enable" is 1

}  // namespace sprout::server
