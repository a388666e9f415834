#include "settings/storage/StorageModule.h"

#include "fish_tank/FishModule.h"
#include "platform/PathHelper.h"
#include "platform/TextFormats.h"
#include "resources/lists/SingleResService.h"

namespace sprout {
namespace {

std::string ChineseNumeral(int number) {
  using ApplicationUtil::GetChineseNum;
  const int hundreds = number / 100, tens = number / 10 % 10, units = number % 10;
  if (number < 20) return GetChineseNum(number);
  std::string text = hundreds > 0 ? GetChineseNum(hundreds) + "百" : "";
  if (tens > 0) text += GetChineseNum(tens) + "十";
  else if (units > 0) text += "零";
  return units > 0 ? text + GetChineseNum(units) : text;
}

// Not the list's own GetItemPath: that of literacy leads into the built-in folder for its first levels.
std::string ItemFolder(const std::string& module, int id) { return fmt::format("{}Item{}/", module, id); }

}  // namespace

std::string LevelCaption(int number) {
  return fmt::format("第{}关", number <= 300 ? ChineseNumeral(number) : std::to_string(number));
}

// ---- Package lists ----

std::vector<StorageRow> PackageModule::Rows() const {
  if (profile.rows) return profile.rows();
  std::set<int> levels;
  for (const auto& package : packages()) levels.insert(package->LevelId);
  std::vector<StorageRow> rows;
  for (int level : levels) rows.push_back({level, level, profile.nameOf ? profile.nameOf(level) : ""});
  return rows;
}

std::vector<int> PackageModule::Downloaded() const {
  std::vector<int> ids;
  for (const auto& package : packages())
    if (package->IsComplete()) ids.push_back(package->LevelId);
  return ids;
}

void PackageModule::StopDownloads() const {
  if (profile.stopDownloads) profile.stopDownloads();
}

Cleanup::Records PackageModule::Resetting(Packages records) const {
  return {
      std::move(records),
      [module = list.GetModulePath()](const PackageRecord& one) { return ItemFolder(module, one.LevelId); },
      [&list = list] { list.SaveConfig(); }};
}

Cleanup PackageModule::DeleteRow(int id) const {
  Packages records = packages();
  std::erase_if(records, [id](const auto& package) { return package->LevelId != id; });
  return {{{ItemFolder(list.GetModulePath(), id)}}, {Resetting(std::move(records))}};
}

std::optional<Cleanup> PackageModule::DeleteAll() const {
  const bool isNamed = !profile.logName.empty();
  Packages records = packages();
  if (records.empty() && isNamed) {
    LogInfo("获取{}列表失败", profile.logName);
    return {};
  }
  if (profile.keptLevel > 0)
    std::erase_if(records, [this](const auto& package) { return package->LevelId == profile.keptLevel; });
  return Cleanup{{Cleanup::Module(list.GetModulePath(), profile.folderMissing)},
                 {Resetting(std::move(records))},
                 isNamed ? fmt::format("所有{}资源删除成功", profile.logName) : ""};
}

// ---- The fish tank ----

std::vector<int> FishTankModule::Downloaded() const {
  const auto package = SingleResService::getInstance().GetResInfo(FishModule::FishModuleId);
  if (package && package->IsComplete()) return {FishModule::FishModuleId};
  return {};
}

std::optional<Cleanup> FishTankModule::DeleteAll() const {
  // Each with its name in the log.
  using Names = std::pair<const char*, const char*>;
  static constexpr Names Files[] = {{"FishRes.txt", "FishRes.txt"},
                                    {"TankRes.txt", "TankRes.txt"},
                                    {"decorateRes.txt", "decorate.txt"},
                                    {"FishBackpack.txt", "fishBackpack.txt"},
                                    {"DecorateBackpack.txt", "decorateBackpack.txt"},
                                    {"FishBowlBackpack.txt", "fishBowlBackpack.txt"}};
  static constexpr Names Folders[] = {
      {"Fish", "fishPath文件夹"}, {"Decorate", "decorate文件夹"}, {"Tank", "tank文件夹"}};

  SingleResService& list = SingleResService::getInstance();
  const auto package = list.GetResInfo(FishModule::FishModuleId);
  if (!package) {
    LogInfo("获取鱼缸资源失败");
    return {};
  }
  const std::string home = PathHelper::GetSaveDirectory(AppType::Chinese);
  const std::string folder = ItemFolder(home + list.ModuleName + "/", FishModule::FishModuleId);
  Cleanup cleanup{
      {{folder, "鱼缸模块路径不存在", "删除鱼缸模块文件失败，文件路径="}},
      {{{package}, [folder](const PackageRecord&) { return folder; }, [&list] { list.SaveConfig(); }}},
      "所有鱼缸资源删除成功"};
  const auto add = [&](const std::string& place, const Names& names) {
    cleanup.targets.push_back(
        {place + names.first, fmt::format("鱼缸{}不存在", names.second), "删除资源文件失败，文件路径="});
  };
  for (const Names& file : Files) add(PathHelper::GetConfigPath(AppType::Chinese), file);
  for (const Names& inner : Folders) add(home, inner);
  return cleanup;
}

}  // namespace sprout
