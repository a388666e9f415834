/*
 * Connects the quiz list and the package list to their server requests. The two services are set
 * up with the same module name, and the functions in MathExamDal fetch the data and hand the typed
 * reply to the callback.
 */
#include "math/quizzes/list/MathExamLists.h"

#include "accounts/Membership.h"
#include "platform/AppConst.h"

namespace sprout {

MathExamListService::MathExamListService()
    : PicturedListService(AppType::Math, MathAppConst::ExamListModuleName, "ExamThumb") {}

ExamListResService::ExamListResService()
    : ModulePackagesOf(MathAppConst::ExamListModuleName,
                       {&MathCacheTimeInfo::ExamResTime, MathExamDal::GetResList}) {}

void MathExamDal::GetList(ListCallback<MathExamListInfo> callback) {
  // Of the three requests, only this one carries the user's id.
  MathNetworkService().CallAPI(
      MathAppConst::ApiHost + fmt::format("v1/test/list?user_id={}", MathMembership.UserId()),
      Typed(callback));
}
void MathExamDal::GetResList(ListCallback<MathModuleResInfo> callback) {
  MathNetworkService().CallAPI(MathAppConst::ApiHost + "v1/test/package", Typed(callback));
}
void MathExamDal::GetLevelList(ListCallback<LevelListInfo> callback) {
  MathNetworkService().CallAPI(MathAppConst::ApiHost + "v1/scene/list", Typed(callback));
}

// The server's test_id goes into the inherited LevelId, while the level's id arrives as scene_id.
DESCRIBE(MathExamListInfo, Base(ListItemInfo), ReplyField(LevelId, test_id), ReplyField(Name, name),
         ReplyField(Thumb, image), ReplyField(SceneId, scene_id), ReplyField(Test, test));

}  // namespace sprout
