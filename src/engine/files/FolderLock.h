#pragma once
// Keeps a folder for one program: two that save into it would undo each other's changes.
#include <memory>
#include <string>

#include "engine/core/Result.h"

namespace sprout {

// Fails while another program has the folder. It is free again when the last copy of the lock is gone or the
// program has ended, also by a kill.
using FolderLock = std::shared_ptr<const void>;
Result<FolderLock> LockFolder(const std::string& folder);

}  // namespace sprout
