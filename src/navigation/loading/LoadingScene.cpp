#include "navigation/loading/LoadingScene.h"

#include "navigation/loading/LoadingCtrl.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

void Loading::Awake() {
  ApplicationUtil::AllowLandscape();
  auto load = LoadingCtrl::getInstance().GetCurrent();
  // `IsLoading` is set again here, because a previous loading scene may have reset it when it was destroyed.
  if (load) LoadingCtrl::getInstance().IsLoading = true;
  CreateLoadingScreen(NameOf(load ? load->LoadSceneType : LoadingType::Loading2), screen);
}

// OnEnable runs again when a scene that covered the loading scene is closed. So BeginLoad starts loading only
// the first time.
void Loading::OnEnable() {
  After(10, [this] { ShowBtnBack(); }, this);
  After(1, [this] { BeginLoad(); }, this);
}

void Loading::BeginLoad() {
  if (!std::exchange(hasBegun, true)) LoadingCtrl::getInstance().LoadScene();
}

// After two quick taps, this loading scene can be replaced before it has started to load anything.
// `IsLoading` is reset then, so that nothing waits for it.
void Loading::OnDestroy() {
  if (!hasBegun) LoadingCtrl::getInstance().IsLoading = false;
}

void Loading::ClickBtnBack() { LoadingCtrl::getInstance().GoBack(); }

DESCRIBE(Loading, Field(btnBack), Field(screen), Method(ClickBtnBack));

}  // namespace sprout
