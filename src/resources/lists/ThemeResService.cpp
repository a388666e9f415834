/*
 * Keeps the list of themes and builds the paths of their files. A theme comes either with the
 * application or from a downloaded package, and BaseFolder picks the folder for both cases.
 * UpdateList merges the server's data first and then recomputes InBundle, on which the paths
 * depend.
 */
#include "resources/lists/ThemeResService.h"

#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

DESCRIBE(ThemeResInfo, Base(ResInfo), Field(CategoryId), Field(BundleVersion), Field(InBundle));

using namespace JsonDataConverter;

void ThemeResInfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  // This replaces the "item_id" that the base has read, so merging matches themes by package id.
  ResId = GetString(data, "package_id");
  // LevelId repeats the category so that GetResInfo can find a theme by it.
  CategoryId = LevelId = GetInt(data, "category_id");
  BundleVersion = GetString(data, "framework_ver");
}

ThemeResService::ThemeResService() : ResService(AppType::Chinese, AppConst::ThemeModuleName) {}

void ThemeResService::UpdateList(const std::vector<ThemeResInfo>& apiLevelList) {
  // The merge itself copies only the common fields. This handler runs for new and known themes
  // alike, because ThemeResInfo derives from ResInfo.
  ResService::UpdateList(apiLevelList, [](ThemeResInfo& local, const ThemeResInfo& server) {
    local.CategoryId = server.CategoryId;
    local.BundleVersion = server.BundleVersion;
  });
  CheckInBundle();
}

void ThemeResService::CheckInBundle() {
  const float version = DataConverter::ToFloat(HostDevice::Get().Version(), 1);
  for (auto&& theme : GetList()) {
    const float since = DataConverter::ToFloat(theme->BundleVersion, 0);
    // A theme since 2.5 is built in for version 2.5 but not for 2.4. A missing version gives 0 and
    // never counts as built in.
    theme->InBundle = since != 0 && since <= version;
  }
  SaveConfig();
}

// Returns the folder with the theme, which means the pictures and sounds, of a category of literacy levels.
// Empty if the category has no theme of its own on this device.
std::string ThemeResService::BaseFolder(int categoryId) {
  auto theme = GetResInfo(categoryId);
  if (!theme) return {};
  if (theme->InBundle) return fmt::format("{}/{}/{}/", Folders::BuiltIn(), ModuleName, categoryId);
  LogInfo("audioPath >>> 主题已下载，读取下载包");
  return theme->IsComplete() && theme->IsUnZiped ? GetItemPath(categoryId) : "";
}

std::string ThemeResService::GetResPath(int categoryId) {
  if (!IsNotCurrency(categoryId)) return GetCommonThemePath(categoryId);
  return fmt::format("{}resource_android/{}{}", BaseFolder(categoryId), AssetBundleName, categoryId);
}
std::string ThemeResService::GetCommonThemePath(int categoryId) const {
  // Category 7 gives 7 % 3 + 1 = 2, the folder "Common/2".
  const int common = categoryId % 3 + 1;
  return fmt::format("{}/{}/Common/{}/resource_android/{}_common{}", Folders::BuiltIn(), ModuleName, common,
                     AssetBundleName, common);
}
std::string ThemeResService::GetLevelAudioResPath(int pages, int itemIndex) {
  return GetResInfo(pages) ? fmt::format("{}level_audio/{}", BaseFolder(pages), itemIndex) : "";
}
std::string ThemeResService::GetLevelDbResPath(int pages, int itemIndex) {
  if (!GetResInfo(pages)) return {};
  return fmt::format("{}dblevel/dblevel{}/resource_android/{}", BaseFolder(pages), itemIndex,
                     AssetBundleName);
}
bool ThemeResService::IsNotCurrency(int categoryId) {
  auto theme = GetResInfo(categoryId);
  // These conditions must match those in BaseFolder, or GetResPath would build a path without a
  // folder.
  return theme && (theme->InBundle || (theme->IsComplete() && theme->IsUnZiped));
}

}  // namespace sprout
