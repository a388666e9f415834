/*
 * Keeps one module's packages in step with the server and the device. Load or LoadAhead fills the
 * records from the stored file, Merge takes the server's entries one by one, and CheckVersion then
 * compares version numbers. Both Merge and CheckVersion call MarkOutdated, which makes a package
 * wait for a new download but notes in UpdateLevel if old unpacked files can still be used. The
 * stored list has to be loaded before a merge, because Load returns early once there are records.
 */
#include "resources/lists/ResService.h"

#include <unordered_set>

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "engine/files/Saving.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"
#include "resources/download/DownloadHandler.h"
#include "resources/queues/Unpacking.h"

namespace sprout {
namespace {

// Converts a version to a number, so that versions can be compared. They are decimal numbers: 1.10 equals 1.1
// and is older than 1.9. An invalid version counts as the oldest.
float VersionNumber(const std::string& version) {
  // A package without a local version counts as 0.1, so a server version of 1 is newer, but 0.1 is
  // not.
  constexpr float Oldest = 0.1f;
  return std::max(Oldest, DataConverter::ToFloat(version, Oldest));
}

}  // namespace

std::string PackageList::GetModulePath() const {
  return fmt::format("{}{}/", PathHelper::GetSaveDirectory(app), ModuleName);
}
std::string PackageList::GetItemPath(int itemId) const {
  return itemId == 0 ? GetModulePath() : fmt::format("{}Item{}/", GetModulePath(), itemId);
}
std::string PackageList::GetAssetBundleFilePath(int itemId, std::string_view fileName) const {
  return GetAssetBundlePath(itemId).append(fileName);
}
std::string PackageList::GetAssetBundleThumbnailFilePath(int itemId, std::string_view fileName) const {
  return (GetItemPath(itemId) + "thumbnail_android/").append(fileName);
}
std::string PackageList::GetDownloadSavePath(std::string_view fileUrl) const {
  // Without a separator, find_last_of returns npos, and npos + 1 is 0, so the whole text is the
  // name.
  const std::string_view name = fileUrl.substr(fileUrl.find_last_of("/\\") + 1);
  // A URL that ends with "/", "/." or "/.." names a folder and not a file.
  if (name.empty() || name == "." || name == "..") return {};
  return GetModulePath().append(name);
}
void PackageList::CreateResPath(int itemId) const {
  if (auto made = CreateFolder(GetItemPath(itemId)); !made) LogError("{}", made.error().detail);
}

const PackageList::Records& PackageList::Load() {
  if (!records.empty()) return records;
  const std::string path = GetConfigFile();
  if (FileSize(path) <= 0) return records;
  Saving::Finish(path);
  Take(GetReader()(FileUtil::LoadFile(path)));
  return records;
}

void PackageList::LoadAhead() {
  const std::string path = GetConfigFile();
  if (!records.empty() || FileSize(path) <= 0) return;
  // The worker gets only the reader and the path, not the list. When its result arrives, the list
  // may be gone or already filled by Load or a merge; those records must not be replaced.
  Work([read = GetReader(), path] { return read(FileUtil::LoadFile(path)); },
       [this, life = std::weak_ptr(life)](Result<Records> read) {
         if (!life.expired() && records.empty()) Take(std::move(read));
       });
}

// After a failed read, `exists` stays as it was, so SaveConfig can't overwrite the unread file
// until a server list has been merged.
void PackageList::Take(Result<Records> read) {
  if (!read) return LogError("{}: {}", GetConfigFile(), read.error().detail);
  records = std::move(*read);
  exists = true;
  indexed = 0;
}

std::span<const std::shared_ptr<PackageRecord>> PackageList::OfLevel(int levelId) {
  Load();
  // Comparing the counts is enough because records are only appended or replaced as a whole. A
  // record whose LevelId changes later stays under its old level, and a rebuild invalidates spans
  // returned before.
  if (indexed != records.size()) {
    levels.clear();
    for (auto& record : records) levels[record->LevelId].push_back(record);
    indexed = records.size();
  }
  auto found = levels.find(levelId);
  return found == levels.end() ? std::span<const std::shared_ptr<PackageRecord>>() : std::span(found->second);
}
std::shared_ptr<PackageRecord> PackageList::Find(int levelId) {
  auto found = OfLevel(levelId);
  return found.empty() ? nullptr : found.front();
}

PackageList::Merge::Merge(PackageList& list) : list(list), wasEmpty(list.records.empty()) {
  list.exists = true;
  // The keys are views of the records' own ResId strings, so a ResId must not change during a
  // merge.
  for (auto& record : list.records) known.try_emplace(record->ResId, record.get());
}

PackageRecord& PackageList::Merge::Take(const PackageRecord& server) {
  // If the list was empty at the start, each server entry is added, even one with a repeated
  // ResId. Otherwise a repeated id updates the record found first.
  auto found = wasEmpty ? known.end() : known.find(server.ResId);
  isNew = found == known.end();
  if (isNew) list.records.push_back(list.NewRecord());
  PackageRecord& local = isNew ? *list.records.back() : *found->second;
  if (isNew) {
    local.PackageId = server.PackageId;
    local.ResId = server.ResId;
    local.LevelId = server.LevelId;
    local.ModuleName = list.ModuleName;
    known.try_emplace(local.ResId, &local);
  }
  // The name of the package file on this device. If nothing was downloaded yet, it is the name from the last
  // list. If the server's file has another name, the package has changed.
  const std::string& here = local.SavePath.empty() ? local.LevelFile : local.SavePath;
  const std::string name = Paths::Name(server.LevelFile);
  // Suppose a.zip is unpacked and the server names b.zip: the package becomes outdated, but
  // SavePath still names a.zip. If the server returns to a.zip before the update starts, the names
  // match again and the unpacked files are kept without a download. These tests need the old
  // LevelFile, so they come before it is overwritten.
  if (!isNew && !list.IsBuiltIn(local)) {
    if (Paths::Name(here) != name) list.MarkOutdated(local);
    else if (local.UpdateLevel && Paths::Name(local.LevelFile) != name) local.KeepUnpacked();
  }
  // A new record has an empty LevelFile, so adding a package with a URL also triggers the cleanup.
  hasRenamed |= local.LevelFile != server.LevelFile;
  local.LevelFile = server.LevelFile;
  local.Version = server.Version;
  local.SizeByte = server.SizeByte;
  return local;
}

// The cleanup waits until the merge ends, when the records hold the URLs from the server.
PackageList::Merge::~Merge() {
  if (hasRenamed) list.DeleteOldFiles();
}

void PackageList::DeleteOldFiles() const {
  std::unordered_set<std::string> listed;
  for (auto& record : records) listed.insert(Paths::Name(GetDownloadSavePath(record->LevelFile)));
  std::vector<std::string> old;
  for (const std::string& folder : DownloadFolders())
    for (const std::string& name : ListFolder(folder)) {
      // An interrupted download has left a file "<package>.temp".
      const std::string package = name.ends_with(".temp") ? Paths::Stem(name) : name;
      // For example, "a.zip.temp" is judged as "a.zip" and stays if the list names that package.
      if (package.ends_with(".zip") && !listed.contains(package) && !WillBeUnpacked(folder + package) &&
          !DownloadHandler::IsWriting(folder + name))
        old.push_back(folder + name);
    }
  if (old.empty()) return;
  RunOnWorker([old = std::move(old)] {
    for (const std::string& file : old)
      if (auto gone = Delete(file); !gone) LogWarning("{}", gone.error().detail);
  });
}

void PackageList::CheckVersion() {
  for (auto& record : Load()) {
    const bool isNewer = VersionNumber(record->Version) > VersionNumber(record->LocalVersion);
    if (isNewer && !IsBuiltIn(*record)) MarkOutdated(*record);
  }
}

void PackageList::MarkOutdated(PackageRecord& package) const {
  // If the last update was begun but not unpacked, `SavePath` doesn't tell which package is on the device.
  if (package.UpdateLevel && Paths::Name(package.SavePath) == Paths::Name(package.LevelFile))
    package.SavePath.clear();
  // This test must come before IsUnZiped is cleared below. Afterwards UpdateLevel alone tells that
  // the old files can be used.
  if (package.IsUnZiped) {
    package.UpdateLevel = true;
  } else if (const std::string old = GetDownloadSavePath(package.PreLevelFile); FileExists(old)) {
    if (auto gone = Delete(old); !gone) LogWarning("Delete {} error:{}", old, gone.error().detail);
  }
  package.DownloadStatus = DownloadStatus::WaitDownload;
  if (ForgetsUnpacked()) package.IsUnZiped = false;
}

void PackageList::Forget(const std::shared_ptr<PackageRecord>& package) {
  if (!package) return;
  package->Forget();
  SaveConfig();
}

void PackageList::SaveConfig() const {
  if (!exists) return;
  const std::string resPath = GetConfigFile();
  LogInfo("正在保存。。。 resPath={}", resPath);
  // The function uses this list and must not run after its end, so the destructor of ResService
  // calls FinishSaving.
  FileUtil::SaveSoon(resPath, [this] { return Copy(records); });
}

}  // namespace sprout
