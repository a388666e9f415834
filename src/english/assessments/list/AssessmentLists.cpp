/*
 * Connects the assessments to the shared code for lists and packages. The two services name their
 * module, the requests in EnglishAssessmentDal fetch the list and the package records, and
 * AssessmentPackages bundles the package service with the texts shown while a package is fetched
 * and opened.
 */
#include "english/assessments/list/AssessmentLists.h"

#include "platform/AppConst.h"

namespace sprout {

// The package service is given as a function, so setting up this global doesn't need the service
// to exist yet.
const PackageKind AssessmentPackages{
    .packages = []() -> PackageSource& { return EnglishAssessmentResService::getInstance(); },
    .titles = TitlesOf<EnglishAssessmentListService>,
    .listTexts = {"正在获取能力测评信息", "获取能力测评信息失败"},
    .packageTexts = {"正在获取能力测评资源信息", "获取能力测评资源信息失败"},
    .mainFile = "resource_android/levelresources",
    .mainFileName = "能力测评资源",
    .entering = "进入测评中...",
    .countsFailedDownloads = true,
};

EnglishAssessmentListService::EnglishAssessmentListService()
    : PicturedListService(AppType::English, EnglishAppConst::AssessmentModuleName, "AssessmentThumb") {}

EnglishAssessmentResService::EnglishAssessmentResService()
    : ModulePackages(EnglishAppConst::AssessmentModuleName,
                     {&EnglishCacheTimeInfo::AssessmentResTime, EnglishAssessmentDal::GetResList}) {}

void EnglishAssessmentDal::GetList(ListCallback<EnglishAssessmentInfo> callback) {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/test/list", Typed(callback));
}
void EnglishAssessmentDal::GetResList(ListCallback<EnglishModuleResInfo> callback) {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/test/package", Typed(callback));
}

// The back end uses other names than the members: its "test_id" is read into ItemId and its
// "image" into Thumb.
DESCRIBE(EnglishAssessmentInfo, Base(EnglishListItemInfo), ReplyField(ItemId, test_id),
         ReplyField(AssessmentName, name), ReplyField(Thumb, image));

}  // namespace sprout
