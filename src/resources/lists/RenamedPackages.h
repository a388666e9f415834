#pragma once
#include "resources/lists/ResInfo.h"

namespace sprout {

// For merging lists: a package whose file has another name on the server is fetched again, and not in the
// background. Until then, what is here is played.
void ForgetIfRenamed(PackageRecord& local, const PackageRecord& server);

}  // namespace sprout
