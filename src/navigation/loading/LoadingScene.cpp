#include "navigation/loading/LoadingScene.h"

#include "navigation/loading/LoadingCtrl.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

void Loading::Awake() {
  ApplicationUtil::AllowLandscape();
  auto load = LoadingCtrl::getInstance().GetCurrent();
  // Set again, because another loading scene may have reset it when it was destroyed.
  if (load) LoadingCtrl::getInstance().IsLoading = true;
  CreateLoadingScreen(NameOf(load ? load->LoadSceneType : LoadingType::Loading2), screen);
}

// Also runs when another scene that covered this one is closed.
void Loading::OnEnable() {
  After(10, [this] { ShowBtnBack(); }, this);
  After(1, [this] { BeginLoad(); }, this);
}

void Loading::BeginLoad() {
  if (!std::exchange(hasBegun, true)) LoadingCtrl::getInstance().LoadScene();
}

// After two quick taps, another scene can replace this one before loading starts. It must not wait for this
// load.
void Loading::OnDestroy() {
  if (!hasBegun) LoadingCtrl::getInstance().IsLoading = false;
}

void Loading::ClickBtnBack() { LoadingCtrl::getInstance().GoBack(); }

DESCRIBE(Loading, Field(btnBack), Field(screen), Method(ClickBtnBack));

}  // namespace sprout
