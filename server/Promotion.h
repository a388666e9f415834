#pragma once
// Handles requests about invitations and adverts.
#include "Call.h"

namespace sprout::server {

// Returns the QR code of an invitation, as a PNG file in Base64.
Answer GetInvitationCode(Call& call);
// Returns the advert at the start of the application. There is one only if the server setting
// "splash_ad_enable" is 1.
Answer GetSplashAdvert(Call& call);

}  // namespace sprout::server
