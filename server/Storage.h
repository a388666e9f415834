#pragma once
// Handles requests to services that don't belong to a sub-app: file uploads, reports on failed requests, and
// the version in the public app store.
#include "Call.h"

namespace sprout::server {

Answer GetUploadPermits(Call& call);
Answer TakeUpload(Call& call);
// Receives a download package that a developer uploads.
Answer TakePackage(Call& call);
Answer KeepFailedCall(Call& call);
Answer GetPublishedVersion(Call& call);

}  // namespace sprout::server
