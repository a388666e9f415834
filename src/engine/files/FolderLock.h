#pragma once
// Locks a folder for one program, because two programs that save into it would overwrite each other's
// changes.
#include <memory>
#include <string>

#include "engine/core/Result.h"

namespace sprout {

// Locks a folder. Fails while another program holds the lock. The lock is released with its last copy or at
// the program's end, even if the program is killed.
using FolderLock = std::shared_ptr<const void>;
Result<FolderLock> LockFolder(const std::string& folder);

}  // namespace sprout
