#pragma once
#include "resources/lists/ResInfo.h"

namespace sprout {

// What is here of it is damaged or gone.
void Forget(PackageRecord& package);
// For merging lists: a package whose file has another name on the server is fetched again, and not in the
// background. Until then, what is here is played.
void ForgetIfRenamed(PackageRecord& local, const PackageRecord& server);

}  // namespace sprout
