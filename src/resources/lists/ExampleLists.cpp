#include "resources/lists/ExampleLists.h"

#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"

namespace sprout {

DESCRIBE(ExamplePackageinfo, Base(ResInfo));
DESCRIBE(Exampleinfo, Base(ListItemInfo), Field(category_id), Field(name), Field(rank), Field(images1));

using namespace JsonDataConverter;

bool Exampleinfo::JsonMap(const Value& data) {
  category_id = GetString(data, "category_id");
  name = GetString(data, "name");
  rank = GetString(data, "rank");
  const auto* images = data["images1"].AsList();
  if (!images) return false;
  for (const Value& image : *images) images1.push_back(DataConverter::ToString(image));
  return true;
}
ExampleService::ExampleService()
    : PicturedListService(AppType::Chinese, AppConst::ChineseExampleName, "LiziThumb") {}

void ExamplePackageinfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  ResId = GetString(data, "category_id");
  LevelId = GetInt(data, "category_id");
}
ExamplePackageService::ExamplePackageService()
    : ResService(AppType::Chinese, AppConst::ChineseExamplePackageName) {}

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

}  // namespace sprout
