#include "navigation/loading/LoadingScene.h"

#include "navigation/loading/LoadingCtrl.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

void Loading::Awake() {
  ApplicationUtil::AllowLandscape();
  auto load = LoadingCtrl::getInstance().GetCurrent();
  CreateLoadingScreen(NameOf(load ? load->LoadSceneType : LoadingType::Loading2), screen);
}

void Loading::Start() {
  After(10, [this] { ShowBtnBack(); }, this);
  After(1, [] { LoadingCtrl::getInstance().LoadScene(); }, this);
}

void Loading::ClickBtnBack() { LoadingCtrl::getInstance().GoBack(); }

DESCRIBE(Loading, Field(btnBack), Field(screen), Method(ClickBtnBack));

}  // namespace sprout
