/*
 * Claims a folder for one program by locking the folder itself, without a lock file. LockFolder
 * checks the permissions first, then opens the folder and hands out shared ownership of the
 * descriptor that holds the lock.
 */
#include "engine/files/FolderLock.h"

#include <fcntl.h>
#include <sys/file.h>

#include <cstring>

#include "engine/core/Log.h"
#include "engine/files/Descriptor.h"
#include "engine/files/Files.h"

namespace sprout {

Result<void> CheckAccess(const std::string& folder) {
  std::vector<std::string> paths{folder};
  // Only files directly in the folder are checked, not its subfolders.
  for (const std::string& name : ListFolder(folder))
    if (std::string path = Paths::Join(folder, name); !FolderExists(path)) paths.push_back(std::move(path));
  // Only a denied permission counts; a missing folder, for example, passes.
  for (const std::string& path : paths)
    if (euidaccess(path.c_str(), R_OK | W_OK) && errno == EACCES)
      return Error{
          fmt::format("没有权限读写这里，它可能属于另一个用户：\n{}\n启动应用的终端窗口里写着解决办法。",
                      path),
          fmt::format(
              "{0} can't be read and written. If {1} belongs to another user, choose another folder with "
              "--data. If it should be yours, this gives it back: "
              "sudo chown -R $(id -un) '{1}' && chmod -R u+rwX '{1}'",
              path, folder)};
  return {};
}

Result<FolderLock> LockFolder(const std::string& folder) {
  if (auto mayUse = CheckAccess(folder); !mayUse) return mayUse.error();
  auto held = std::make_shared<Descriptor>(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
  // LOCK_NB makes a held lock fail at once instead of waiting. If opening failed, errno still
  // comes from open.
  if (*held && flock(held->get(), LOCK_EX | LOCK_NB) == 0) return FolderLock(held);
  if (errno == EWOULDBLOCK)
    return Error{"应用已经在另一个窗口里打开了。请回到那个窗口，或者先把它关掉。",
                 folder + " is in use by another program"};
  // If the file system doesn't support locks, the folder is used without one.
  LogWarning("{} cannot be locked: {}", folder, std::strerror(errno));
  return FolderLock(held);
}

}  // namespace sprout
