/*
 * Puts an optional intro video before the app centre. Awake decides whether the video is due and
 * shows either its canvas or the normal one. Start then opens the app centre only if the video's
 * canvas is not showing; otherwise the callback at the end of the video does so.
 */
#include "accounts/AccountClient.h"
#include "engine/core/World.h"
#include "net/FailedCalls.h"
#include "platform/ApplicationUtil.h"
#include "startup/centre/CommonAssistDal.h"
#include "startup/centre/CommonMergeManager.h"
#include "startup/home/HomeScreen.h"
#include "startup/home/VersionHint.h"

namespace sprout {

void MainNewSceneControllerKVC::Awake() {
  HomeScreen::Awake();
  bool isDue = IsVideoDue();
  if (CanvasViedo) CanvasViedo->SetActive(isDue);
  if (CanvasObj) CanvasObj->SetActive(!isDue);
  if (!isDue) return;
  playIntroVideo(CanvasViedo, [self = Ref(this)] {
    UserDefaultKey::NeedShowVideoOpenAppNum.Set(0);
    // The screen may be gone when the video ends; the preference above is written even then.
    if (!self) return;
    if (self->CanvasObj) self->CanvasObj->SetActive(true);
    self->onStart();
  });
}

bool MainNewSceneControllerKVC::IsVideoDue() const {
  return playIntroVideo && CanvasViedo && UserDefaultKey::IsShowMainVideo.Get() == 0 &&
         UserDefaultKey::NeedShowVideoClass.Get() == 1 &&
         UserDefaultKey::OpenAppNum.Get() == UserDefaultKey::NeedShowVideoOpenAppNum.Get();
}

void MainNewSceneControllerKVC::Start() {
  // Running onStart here as well as after the video would make FindPages append every island and
  // name twice.
  if (!CanvasViedo || !CanvasViedo->IsActiveItself()) onStart();
}

void MainNewSceneControllerKVC::onStart() {
  HomeScreen::onStart();
  if (UserDefaultKey::EnableUpdate.Get() == 1 && VersionHint::IsOld(UserDefaultKey::SettingVer.Get()))
    CreateDialog("Prefabs/Home/VersionHintChinese", 0.75f);
}

// HomeScreen::Awake calls this, so the start is reported before the video is considered.
void MainNewSceneControllerKVC::ReportStart() {
  HomeScreen::ReportStart();
  CommonAssistDal::CenterAppStart();
}

DESCRIBE(MainNewSceneControllerKVC, Base(HomeScreen), Field(CanvasViedo), Field(CanvasObj));

}  // namespace sprout
