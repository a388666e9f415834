#include "engine/files/FolderLock.h"

#include <fcntl.h>
#include <sys/file.h>

#include <cstring>

#include "engine/core/Log.h"
#include "engine/files/Descriptor.h"

namespace sprout {

Result<FolderLock> LockFolder(const std::string& folder) {
  auto held = std::make_shared<Descriptor>(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
  if (*held && flock(held->get(), LOCK_EX | LOCK_NB) == 0) return FolderLock(held);
  if (errno == EWOULDBLOCK)
    return Error{"应用已经在另一个窗口里打开了。请回到那个窗口，或者先把它关掉。",
                 folder + " is in use by another program"};
  // If the file system doesn't support locks, the folder is used without one.
  LogWarning("{} cannot be locked: {}", folder, std::strerror(errno));
  return FolderLock(held);
}

}  // namespace sprout
