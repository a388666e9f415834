/*
 * Fetches the learner's data and the resource lists after a login, in queue steps that report
 * finished work with Count() and errors with Fail(). Lists that the home screen can't do without
 * go through Demand, which counts only when the answer is there and can fail the step. Several
 * other requests are merely started and counted at once, so the login doesn't wait for their
 * answers.
 */
#include "literacy/login/RefreshSteps.h"

#include "accounts/centre/CommonAssistDal.h"
#include "accounts/centre/MainBootstrapDal.h"
#include "literacy/medals/TrophyAnimationController.h"
#include "literacy_games/training/TrainingService.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "resources/lists/ExamDal.h"
#include "resources/lists/ExamLists.h"
#include "resources/lists/GenericResService.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/MainDal.h"
#include "resources/lists/SingleResService.h"

namespace sprout {
namespace {

// Loads a list that the home screen needs, if the server has another one. If the request fails, the login
// only fails when the device has no older copy of the list.
template <class Service>
void Demand(QueueStep& step, std::string_view failure, Action count, Refetch when = Refetch::IfChanged) {
  // Determined before the request, so it refers to an older copy. With a stored list and a failed
  // request, IfChanged still calls `count`, while another value of `when` fails the step.
  const bool hasCopy = when == Refetch::IfChanged && !Service::getInstance().GetList().empty();
  Refresh<Service>(
      [=, step = step.Self(), failure = std::string(failure)](Result<void> refreshed) {
        if (refreshed || hasCopy) return count();
        step->Fail(fmt::format("{}，请重试，错误信息：{}", failure, refreshed.error().message));
      },
      when);
}

}  // namespace

void RequestPriorityHighStep::Begin() {
  // Capturing `self` keeps the step alive until the answer arrives; `this` alone wouldn't.
  CacheTimeService::getInstance().RequestCacheTime([self = Self(), this] { Count(); });
  Count();
}

// If nothing fails, this leads to eight calls of Count: one for each of the seven requests and one
// by Begin itself.
void RequestPriorityMediumStep::Begin() {
  RequestMainCategory();
  RequestLevelList();
  RequestChineseDictionary();
  RequestChineseUserData();
  RequestLevelRes();
  RequestGenericRes();
  RequestExamList();
  Count();
}

void RequestPriorityMediumStep::RequestMainCategory() {
  Demand<SceneCategorytService>(*this, "获取主界面资源信息失败", [self = Self(), this] { Count(); });
}
void RequestPriorityMediumStep::RequestLevelList() {
  Demand<LevelListInfoService>(*this, "获取关卡列表信息失败", [self = Self(), this] { Count(); });
}
void RequestPriorityMediumStep::RequestExamList() {
  Demand<ExamListService>(
      *this, "获取测试列表信息失败", [self = Self(), this] { Count(); }, AlwaysOnKestrom());
}

void RequestPriorityMediumStep::RequestChineseDictionary() {
  // Doesn't go through Demand, so an error reported here fails the step without Demand's check for
  // an older copy.
  ChineseDictionaryService::getInstance().UpdateChineseDatas(
      [self = Self(), this] { Count(); }, [self = Self()](std::string message) { self->Fail(message); });
}
void RequestPriorityMediumStep::RequestChineseUserData() {
  ChineseDictionaryService::getInstance().UpdateLocalStatus();
  // The step doesn't wait for this: the callback is empty, and Count follows at once.
  if (TrainingService::getInstance().HasUnsent()) TrainingService::SyncWithCloud([] {});
  Count();
}
void RequestPriorityMediumStep::RequestLevelRes() {
  LevelResService::getInstance().RequestResList();
  Count();
}
void RequestPriorityMediumStep::RequestGenericRes() {
  GenericResService::getInstance().RequestResList();
  Count();
}

void RequestPriorityLowStep::Begin() {
  RequestSingleModuleRes();
  RequestRecommendRes();
  RequestAppList();
  InitAppInstallStatus();
  InitUserInfo();
  InitTrophy();
  CheckBootstrap();
}

void RequestPriorityLowStep::RequestSingleModuleRes() {
  SingleModuleService().RequestResList();
  Count();
}
void RequestPriorityLowStep::InitTrophy() {
  TrophyAnimationController::TrophyGetServerCache::IRequestServer();
  Count();
}
void RequestPriorityLowStep::CheckBootstrap() {
  CommonAssistDal::GetSetting();
  MainBootstrapDal::CheckBootstrap([](bool ok, int count) {
    // A failed request leaves the stored value as it was. A count of 3 stores true, and 0 stores
    // false.
    if (ok) UserDefaultKey::MainNewSceneMask.Set(count != 0);
  });
  Count();
}

}  // namespace sprout
