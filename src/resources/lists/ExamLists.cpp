#include "resources/lists/ExamLists.h"

#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"

namespace sprout {

DESCRIBE(ExamResInfo, Base(ResInfo), Field(ResType));
DESCRIBE(ExamListInfo, Base(ListItemInfo), ReplyField(LevelId, test_id), ReplyField(Name, name),
         ReplyField(Thumb, image), ReplyField(SceneId, scene_id), ReplyField(GenericId, library_id));

using namespace JsonDataConverter;

void ExamResInfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  LevelId = GetInt(data, "item_id");
}
ExamResService::ExamResService() : ResService(AppType::Chinese, AppConst::ExamModuleName) {}

ExamListService::ExamListService()
    : PicturedListService(AppType::Chinese, AppConst::ExamListModuleName, "ExamThumb") {}
const ExamListInfo* ExamListService::GetInfoBySceneId(int sceneId) {
  for (const ExamListInfo& exam : GetList())
    if (exam.SceneId == sceneId) return &exam;
  return nullptr;
}

}  // namespace sprout
