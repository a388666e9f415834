#include "resources/lists/ModuleLists.h"

#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"

namespace sprout {

DESCRIBE(GenericResInfo, Base(ResInfo), Field(GenericId));
DESCRIBE(ThemeResInfo, Base(ResInfo), Field(CategoryId), Field(BundleVersion), Field(InBundle));
DESCRIBE(ExamResInfo, Base(ResInfo), Field(ResType));
DESCRIBE(ExamplePackageinfo, Base(ResInfo));
DESCRIBE(ModuleResInfo, Base(ResInfo));
DESCRIBE(ExamListInfo, Base(ListItemInfo), Field(Name), Field(Thumb), Field(SceneId), Field(GenericId));
DESCRIBE(Exampleinfo, Base(ListItemInfo), Field(category_id), Field(name), Field(rank), Field(images1));

using namespace JsonDataConverter;

// Shared libraries

void GenericResInfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  GenericId = LevelId = GetInt(data, "library_id");
  ResId = std::to_string(GenericId);
}

GenericResService::GenericResService() : ResService(AppConst::GenericModuleName) {}
void GenericResService::UpdateList(const std::vector<GenericResInfo>& list) {
  ResService::UpdateList(list, [](auto& local, const auto& server) { local.GenericId = server.GenericId; });
}
void GenericResService::RequestResList() {
  RequestList<GenericResInfo>(CacheTimeService::getInstance(), &CacheTimeInfo::GenericResTime,
                              GetList().empty(), GenericResDal::GetResList,
                              [this](auto& list) { UpdateList(list); });
}
void GenericResDal::GetResList(ListCallback<GenericResInfo> callback) {
  FetchList(ChineseNetworkService(), AppConst::ApiHost + "v1/library/package", std::move(callback));
}

// Themes

void ThemeResInfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  ResId = GetString(data, "package_id");
  CategoryId = LevelId = GetInt(data, "category_id");
  BundleVersion = GetString(data, "framework_ver");
}

ThemeResService::ThemeResService() : ResService(AppConst::ThemeModuleName) {}

void ThemeResService::UpdateList(const std::vector<ThemeResInfo>& apiLevelList) {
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
    theme->InBundle = since != 0 && since <= version;
  }
  SaveConfig();
}

// Where a category's own theme lies; empty when it is not on this device.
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
  return theme && (theme->InBundle || (theme->IsComplete() && theme->IsUnZiped));
}

// Tests

void ExamResInfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  LevelId = GetInt(data, "item_id");
}
ExamResService::ExamResService() : ResService(AppConst::ExamModuleName) {}

void ExamListInfo::JsonMap(const Value& data) {
  LevelId = GetInt(data, "test_id");
  Name = GetString(data, "name");
  Thumb = GetString(data, "image");
  SceneId = GetInt(data, "scene_id");
  GenericId = GetInt(data, "library_id");
}
ExamListService::ExamListService() : PicturedListService(AppConst::ExamListModuleName) {}
std::string ExamListService::GetThumbPath() const { return PathHelper::GetSaveDirectory() + "ExamThumb/"; }
const ExamListInfo* ExamListService::GetInfoBySceneId(int sceneId) {
  for (const ExamListInfo& exam : GetList())
    if (exam.SceneId == sceneId) return &exam;
  return nullptr;
}

// Examples of the strokes course

bool Exampleinfo::JsonMap(const Value& data) {
  category_id = GetString(data, "category_id");
  name = GetString(data, "name");
  rank = GetString(data, "rank");
  const auto* images = data["images1"].AsList();
  if (!images) return false;
  for (const Value& image : *images) images1.push_back(DataConverter::ToString(image));
  return true;
}
ExampleService::ExampleService() : PicturedListService(AppConst::ChineseExampleName) {}
std::string ExampleService::GetThumbPath() const { return PathHelper::GetSaveDirectory() + "LiziThumb/"; }

void ExamplePackageinfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  ResId = GetString(data, "category_id");
  LevelId = GetInt(data, "category_id");
}
ExamplePackageService::ExamplePackageService() : ResService(AppConst::ChineseExamplePackageName) {}

std::vector<std::string> ExamplePackageService::GetConfig(int levelId) const {
  const std::string text = FileUtil::LoadFile(GetAssetBundlePath(levelId) + "config.txt");
  std::vector<std::string> parts;
  if (!text.empty())
    for (auto part : std::views::split(text, ',')) parts.emplace_back(part.begin(), part.end());
  return parts;
}
std::string ExamplePackageService::GetSceneName(int itemId, int position) const {
  const auto parts = GetConfig(itemId);
  const size_t index = std::max(position - 1, 0);
  return index < parts.size() ? "writescene_" + parts[index] : "";
}

// Single activities

void ModuleResInfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  LevelId = GetInt(data, "item_id");
}
SingleResService::SingleResService() : ResService(AppConst::SingleModuleName) {}

void SingleModuleService::RequestResList() const {
  auto& packages = SingleResService::getInstance();
  RequestList<ModuleResInfo>(CacheTimeService::getInstance(), &CacheTimeInfo::SingleModuleTime,
                             packages.GetList().empty(), SingleModuleDal::GetResList,
                             [](auto& list) { SingleResService::getInstance().UpdateList(list); });
}
void SingleModuleDal::GetResList(ListCallback<ModuleResInfo> callback) {
  FetchList(ChineseNetworkService(), AppConst::ApiHost + "v1/module/package", std::move(callback));
}

}  // namespace sprout
