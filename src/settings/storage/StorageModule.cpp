/*
 * Turns downloads into rows for the storage page and into Cleanup plans. Nothing is deleted here:
 * the methods only list paths, the records to reset and the way to save them, and Cleanup::Run
 * does the work later. PackageModule handles any list of packages with the help of its profile,
 * while FishTankModule joins the single fish tank package with files that have no record of their
 * own.
 */
#include "settings/storage/StorageModule.h"

#include "fish_tank/FishModule.h"
#include "platform/PathHelper.h"
#include "platform/SubApp.h"
#include "platform/TextFormats.h"
#include "resources/lists/SingleResService.h"

namespace sprout {
namespace {

// Composes numbers up to 999 from digits: 105 gives 一百零五, 120 gives 一百二十 and 300 gives 三百.
std::string chineseNum(int number) {
  using ApplicationUtil::GetChineseNum;
  const int hundreds = number / 100, tens = number / 10 % 10, units = number % 10;
  // Numbers below 20 are left to GetChineseNum, because the steps below would write 15 as 一十五.
  if (number < 20) return GetChineseNum(number);
  std::string text = hundreds > 0 ? GetChineseNum(hundreds) + "百" : "";
  if (tens > 0) text += GetChineseNum(tens) + "十";
  else if (units > 0) text += "零";
  return units > 0 ? text + GetChineseNum(units) : text;
}

// Returns the folder of a downloaded item. The function GetItemPath of the package list can't be used,
// because for the literacy sub-app's first levels it returns a folder that is built into the application.
std::string ItemFolder(const std::string& module, int id) { return fmt::format("{}Item{}/", module, id); }

std::shared_ptr<ModuleResInfo> FishTankPackage() {
  return SingleResService::getInstance().GetResInfo(FishModule::FishModuleId);
}

// Describes a file or folder of the fish tank that is to be deleted. Log messages call it `logName`.
Cleanup::Target FishTarget(const std::string& path, std::string_view logName) {
  return {path, fmt::format("鱼缸{}不存在", logName), "删除资源文件失败，文件路径="};
}

Cleanup DeleteDirFishView(const std::shared_ptr<PackageRecord>& package) {
  SingleResService& list = SingleResService::getInstance();
  const std::string folder = ItemFolder(list.GetModulePath(), package->LevelId);
  // There is just one package, so folderOf ignores its argument and returns the very path that is
  // deleted.
  return {{{folder, "鱼缸模块路径不存在", "删除鱼缸模块文件失败，文件路径="}},
          {{{package}, [folder](const PackageRecord&) { return folder; }, [&list] { list.SaveConfig(); }}}};
}

// The list of records is empty, because no package is marked by these files. The same holds for
// DelFishDir.
Cleanup DeleteFishConfig() {
  const std::string config = PathHelper::GetConfigPath(AppType::Chinese);
  return {
      {FishTarget(config + "FishRes.txt", "FishRes.txt"), FishTarget(config + "TankRes.txt", "TankRes.txt"),
       FishTarget(config + "decorateRes.txt", "decorate.txt"),
       FishTarget(config + "FishBackpack.txt", "fishBackpack.txt"),
       FishTarget(config + "DecorateBackpack.txt", "decorateBackpack.txt"),
       FishTarget(config + "FishBowlBackpack.txt", "fishBowlBackpack.txt")},
      {}};
}

Cleanup DelFishDir() {
  const std::string home = PathHelper::GetSaveDirectory(AppType::Chinese);
  return {{FishTarget(home + "Fish", "fishPath文件夹"), FishTarget(home + "Decorate", "decorate文件夹"),
           FishTarget(home + "Tank", "tank文件夹")},
          {}};
}

}  // namespace

std::string LevelCaption(int number) {
  // From 301 on digits are used, so 300 gives 第三百关 and 301 gives 第301关.
  return fmt::format("第{}关", number <= 300 ? chineseNum(number) : std::to_string(number));
}

// ---- Downloads that have a list of packages ----

std::vector<StorageRow> PackageModule::Rows() const {
  std::vector<StorageRow> rows = profile.rows ? profile.rows() : RowsOfPackages();
  if (rows.empty() && !profile.logName.empty()) LogInfo("获取{}列表失败", profile.logName);
  return rows;
}

std::vector<StorageRow> PackageModule::RowsOfPackages() const {
  // The set merges packages that share a level and sorts them, so levels 3, 1, 3 give two rows, 1
  // and 3.
  std::set<int> levels;
  for (const auto& package : packages()) levels.insert(package->LevelId);
  std::vector<StorageRow> rows;
  for (int level : levels) rows.push_back({level, level, profile.nameOf ? profile.nameOf(level) : ""});
  return rows;
}

std::vector<int> PackageModule::Downloaded() const {
  std::vector<int> ids;
  for (const auto& package : packages())
    if (package->IsOnDevice()) ids.push_back(package->LevelId);
  return ids;
}

void PackageModule::StopDownloads() const {
  if (profile.stopDownloads) profile.stopDownloads();
}

// The module path is copied, but the package list is held by reference and must live until the
// cleanup has finished. folderOf builds its path with ItemFolder just as DeleteRow does, which
// lets Cleanup match a folder that couldn't be deleted with its records.
Cleanup::Records PackageModule::Resetting(Packages records) const {
  return {
      std::move(records),
      [module = list.GetModulePath()](const PackageRecord& one) { return ItemFolder(module, one.LevelId); },
      [&list = list] { list.SaveConfig(); }};
}

Cleanup PackageModule::DeleteRow(int id) const {
  Packages records = packages();
  // Keeps all records of this level, not just the first, since several packages may share it.
  std::erase_if(records, [id](const auto& package) { return package->LevelId != id; });
  return {{{ItemFolder(list.GetModulePath(), id)}}, {Resetting(std::move(records))}};
}

std::optional<Cleanup> PackageModule::DeleteAll() const {
  const bool isNamed = !profile.logName.empty();
  Packages records = packages();
  // Only a module with a logName gives up on an empty list. One without a name goes on and still
  // deletes the content of its folder.
  if (records.empty() && isNamed) {
    LogInfo("获取{}列表失败", profile.logName);
    return {};
  }
  // Records of the kept level are left out of the reset and keep their marks; 0 means that there
  // is no such level.
  if (profile.keptLevel > 0)
    std::erase_if(records, [this](const auto& package) { return package->LevelId == profile.keptLevel; });
  return Cleanup{{Cleanup::Module(list.GetModulePath(), profile.folderMissing)},
                 {Resetting(std::move(records))},
                 isNamed ? fmt::format("所有{}资源删除成功", profile.logName) : ""};
}

// ---- The download of the fish tank ----

std::vector<int> FishTankModule::Downloaded() const {
  const auto package = FishTankPackage();
  if (package && package->IsOnDevice()) return {FishModule::FishModuleId};
  return {};
}

// Without the package record nothing is planned at all, not even the deletion of the other fish
// tank files.
std::optional<Cleanup> FishTankModule::DeleteAll() const {
  const auto package = FishTankPackage();
  if (!package) {
    LogInfo("获取鱼缸资源失败");
    return {};
  }
  Cleanup cleanup = DeleteDirFishView(package);
  cleanup.Add(DeleteFishConfig());
  cleanup.Add(DelFishDir());
  // Set on the joined plan, so it is logged only if none of the ten targets failed: one package
  // folder, six files and three folders. A missing target isn't a failure.
  cleanup.doneLog = "所有鱼缸资源删除成功";
  return cleanup;
}

}  // namespace sprout
