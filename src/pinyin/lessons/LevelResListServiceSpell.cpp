/*
 * Merges the server's package rows into the stored records and works out where a package's files
 * lie. The path functions build a path relative to the root, and most of them pass it to Locate,
 * which chooses between the download folder and the built-in folder. For a built-in lesson this
 * choice depends on the version in the package's record, so Locate goes through GetResInfo. SetUp
 * gives new records their first state, which for built-in packages is already complete.
 */
#include "pinyin/lessons/LevelResListServiceSpell.h"

#include "engine/files/Files.h"
#include "pinyin/lessons/LevelManager.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"

namespace sprout {
namespace {

using Service = LevelResListServiceSpell;

// The result is relative and ends with "/", so a file name can be appended directly. For lesson 7
// it ends in "/Level7/".
std::string LessonFolder(int levelId, LevelResTypeSpell resType) {
  return fmt::format("{}/Level{}/", Service::GetLevelResDirectory(resType), levelId);
}

}  // namespace

std::string Service::SceneFile(int levelId, std::string_view sceneName) {
  return fmt::format("{}{}", sceneName, levelId == 1 ? "" : SceneEnding);
}

Service::LevelResListServiceSpell()
    : ResService(AppType::Spell, std::string_view()), shipsLevel1(AppConstSpell::Is_LoadRes_Local_Level1) {
  InitResPath();
}

std::string Service::GetConfigFile() const { return PathHelperSpell::GetConfigPath() + "LevelResList.txt"; }

void Service::InitResPath() const {
  // A folder that can't be created is only logged, so the remaining ones are still made and the
  // service still starts.
  for (const std::string& folder : DownloadFolders())
    if (auto made = CreateFolder(folder); !made) LogWarning("{}", made.error().detail);
}

std::vector<std::string> Service::DownloadFolders() const {
  std::vector<std::string> folders;
  for (Type type : {Type::Game, Type::Exam, Type::Read, Type::Spell, Type::Video, Type::Write, Type::Train})
    folders.push_back(GetLevelResPath(type));
  return folders;
}

bool Service::IsBuiltIn(const PackageRecord& package) const {
  // The cast relies on the list holding only LocalLevelResInfo records.
  return IsBuiltIn(package.LevelId) && static_cast<const LocalLevelResInfo&>(package).ResType != Type::Train;
}

void Service::SetUp(LocalLevelResInfo& package, Type resType) const {
  package.ResType = resType;
  package.LocalVersion = "0";
  // IsBuiltIn reads `LevelId` and `ResType`, so both must be set before this test. Other packages
  // keep version "0" until something else changes it.
  if (!IsBuiltIn(package)) return;
  package.LocalVersion = fmt::format("{}", GetLevelBundleResVersion(resType));
  package.IsUnZiped = true;
  package.DownloadStatus = package.CompleteStatus();
}

void Service::UpdateList(const std::vector<LevelResInfoSpell>& apiList) {
  // Comes before the test for an empty list, so the stored records are loaded even if the server
  // sent nothing.
  Load();
  if (apiList.empty()) return;
  Merge merge(*this);
  for (const LevelResInfoSpell& row : apiList) {
    auto& package = static_cast<LocalLevelResInfo&>(merge.Take(row));
    // SetUp resets the local version, so calling it for a known package would lose the record of
    // what is installed.
    if (merge.isNew) SetUp(package, row.ResType);
  }
  SaveConfig();
}

std::shared_ptr<LocalLevelResInfo> Service::GetResInfo(int levelId, Type resType) {
  for (auto& record : OfLevel(levelId))
    if (auto package = std::static_pointer_cast<LocalLevelResInfo>(record); package->ResType == resType)
      return package;
  if (!IsBuiltIn(levelId) || resType == Type::Train) return nullptr;
  // This stand-alone record isn't added to the list. Every such call creates a new one, and
  // changes made to it are not kept.
  auto package = std::make_shared<LocalLevelResInfo>();
  package->ResId = "0";
  package->LevelId = 1;
  // Has to run before the next line, because it also writes `LocalVersion`.
  SetUp(*package, resType);
  package->LocalVersion = package->Version = "1.0";
  return package;
}

float Service::GetLevelBundleResVersion(Type resType) {
  if (resType == Type::Write) return AppConstSpell::BundleRes_Level1_Write_Version_Android;
  if (resType == Type::Video) return AppConstSpell::BundleRes_Level1_Video_Version_Android;
  return AppConstSpell::BundleRes_Level1_Version_Android;
}

std::string Service::GetLevelResDirectory(Type resType) { return LocalLevelResInfo::FolderOf(resType); }

std::string Service::GetLevelResPath(Type resType) {
  return PathHelperSpell::GetSaveDirectory() + GetLevelResDirectory(resType) + "/";
}

std::string Service::Locate(int levelId, Type resType, const std::string& relative) {
  const std::string saved = PathHelperSpell::GetSaveDirectory() + relative;
  // Other lessons, and the training package, have no built-in copy to fall back on. Their path is
  // returned without checking that the file exists.
  if (!IsBuiltIn(levelId) || resType == Type::Train) return saved;
  // GetResInfo can't return null here, because it creates a record for a built-in package that
  // isn't in the list.
  const float version = DataConverter::ToFloat(GetResInfo(levelId, resType)->LocalVersion, 0);
  const bool isThere = relative.ends_with('/') ? FolderExists(saved) : FileExists(saved);
  // The downloaded copy must exist and be strictly newer. If both versions are 1.0, the built-in
  // copy is used; with a downloaded 1.1, the saved one is.
  return isThere && version > GetLevelBundleResVersion(resType)
             ? saved
             : Folders::BuiltIn() + "/PinYin/res/" + relative;
}

std::string Service::GetResourcePath(int levelId, Type resType, std::string_view fileName) {
  return Locate(levelId, resType,
                fmt::format("{}resource_android/{}", LessonFolder(levelId, resType), fileName));
}
std::string Service::GetLevelResourcePath(int levelId, std::string_view fileName) {
  return GetResourcePath(levelId, Type::Game, fileName);
}
std::string Service::GetResourceDir(int levelId, Type resType) {
  // The empty file name leaves a path that ends with "/", by which Locate knows to look for a
  // folder instead of a file.
  return GetResourcePath(levelId, resType, "");
}

std::string Service::GetVideoPath(int levelId, std::string_view videoName) {
  // Films lie directly in the lesson's folder, not in "resource_android" like other resources.
  return Locate(levelId, Type::Video, LessonFolder(levelId, Type::Video).append(videoName));
}

std::string Service::GetLevelDllPath(int levelId, Type resType) {
  const std::string relative =
      LessonFolder(levelId, resType == Type::Train ? Type::Train : Type::Game) + "dll/ZefProject.dll";
  return resType == Type::Game ? Locate(levelId, resType, relative)
                               : PathHelperSpell::GetSaveDirectory() + relative;
}

bool Service::CheckVideoInBundle(int levelId, std::string_view videoName) {
  // Tests the path that Locate chose, so the result becomes false once a newer downloaded film
  // replaces the built-in one.
  return IsBuiltIn(levelId) && GetVideoPath(levelId, videoName).starts_with(Folders::BuiltIn() + "/");
}

bool Service::NoCheckFileExist() const { return IsBuiltIn(LevelManager::getInstance().LevelId); }

}  // namespace sprout
