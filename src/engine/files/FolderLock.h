#pragma once
// Locks a folder for one program, because two that save into it would overwrite each other's changes.
#include <memory>
#include <string>

#include "engine/core/Result.h"

namespace sprout {

// Locks a folder. It fails while another program holds the lock. The lock ends with its last copy or with the
// program, even if that is killed.
using FolderLock = std::shared_ptr<const void>;
Result<FolderLock> LockFolder(const std::string& folder);

}  // namespace sprout
