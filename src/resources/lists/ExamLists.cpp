#include "resources/lists/ExamLists.h"

#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"

namespace sprout {

DESCRIBE(ExamResInfo, Base(ResInfo), Field(ResType));
DESCRIBE(ExamListInfo, Base(ListItemInfo), Field(Name), Field(Thumb), Field(SceneId), Field(GenericId));

using namespace JsonDataConverter;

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

}  // namespace sprout
