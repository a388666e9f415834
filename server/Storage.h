#pragma once
// Services besides the back ends: uploads, the log of failed calls, and the public app store.
#include "Call.h"

namespace sprout::server {

Answer GetUploadPermits(Call& call);
Answer TakeUpload(Call& call);
Answer TakePackage(Call& call);  // receives a package from the makers' upload screen
Answer KeepFailedCall(Call& call);
Answer GetPublishedVersion(Call& call);

}  // namespace sprout::server
