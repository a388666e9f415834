#include "navigation/loading/LoadingScene.h"

#include "navigation/loading/LoadingCtrl.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

void Loading::Awake() {
  ApplicationUtil::AllowLandscape();
  auto load = LoadingCtrl::getInstance().GetCurrent();
  if (load) LoadingCtrl::getInstance().IsLoading = true;  // it may have replaced another loading scene
  CreateLoadingScreen(NameOf(load ? load->LoadSceneType : LoadingType::Loading2), screen);
}

// Also after a scene that lay over this one has hidden it.
void Loading::OnEnable() {
  After(10, [this] { ShowBtnBack(); }, this);
  After(1, [this] { BeginLoad(); }, this);
}

void Loading::BeginLoad() {
  if (!std::exchange(hasBegun, true)) LoadingCtrl::getInstance().LoadScene();
}

// Two taps at once: the other one's scene has come first, and must not wait for this load.
void Loading::OnDestroy() {
  if (!hasBegun) LoadingCtrl::getInstance().IsLoading = false;
}

void Loading::ClickBtnBack() { LoadingCtrl::getInstance().GoBack(); }

DESCRIBE(Loading, Field(btnBack), Field(screen), Method(ClickBtnBack));

}  // namespace sprout
