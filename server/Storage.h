#pragma once
// The services beside the back ends: uploads, the log of failed calls, the public application store.
#include "Call.h"

namespace sprout::server {

Answer GetUploadPermits(Call& call);
Answer TakeUpload(Call& call);
Answer TakePackage(Call& call);  // from the makers' upload screen
Answer KeepFailedCall(Call& call);
Answer GetPublishedVersion(Call& call);

}  // namespace sprout::server
