#pragma once
// Handles invitations and advertisements.
#include "Call.h"

namespace sprout::server {

Answer GetInvitationCode(Call& call);  // returns a QR code as a PNG file in Base64
Answer GetSplashAdvert(Call& call);    // returns no advertisement unless the setting "splash_ad_enable" is 1

}  // namespace sprout::server
