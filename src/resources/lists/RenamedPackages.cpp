/*
 * Resets the download state of a stored package whose file name differs from the server's.
 */
#include "resources/lists/RenamedPackages.h"

namespace sprout {

static std::string_view FileName(std::string_view path) { return path.substr(path.rfind('/') + 1); }

void ForgetIfRenamed(PackageRecord& local, const PackageRecord& server) {
  if (FileName(local.SavePath) == FileName(server.LevelFile)) return;
  // A waiting package keeps its flags; otherwise a second merge would clear UpdateLevel.
  if (local.DownloadStatus == DownloadStatus::WaitDownload) return;
  const bool isHere = local.IsUnZiped;
  local.Forget();
  local.UpdateLevel = isHere;
  local.IsNoBgDownload = true;
  local.SavePath.clear();
}

}  // namespace sprout
