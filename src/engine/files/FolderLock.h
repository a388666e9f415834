#pragma once
// Locks a folder for one program, because two programs that save into it would overwrite each other's
// changes.
#include <memory>
#include <string>

#include "engine/core/Result.h"

namespace sprout {

// Fails if the user may not read and write the folder or a file in it, for example because a backup was
// copied back with sudo. Such files must not be taken for missing or damaged ones.
Result<void> CheckAccess(const std::string& folder);

// Locks a folder. Fails while another program holds the lock, or if CheckAccess fails. The lock is released
// with its last copy or at the program's end, even if the program is killed.
using FolderLock = std::shared_ptr<const void>;
Result<FolderLock> LockFolder(const std::string& folder);

}  // namespace sprout
