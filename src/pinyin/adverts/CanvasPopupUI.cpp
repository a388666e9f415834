// Shows an advert over the pinyin home screen each time the home screen opens. The server chooses the advert.
#include "pinyin/adverts/AdService.h"
#include "platform/AndroidHelper.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

class CanvasPopupUI : public Component {
 public:
  void Start() override {
    Ref(object->Get<Canvas>())->factor = AndroidHelper::GetLayoutScale();
    StartTask(CheckMainSceneAd());
  }

 private:
  Task CheckMainSceneAd() {
    const std::string url = AppConstSpell::UserDefault_MainSceneAdImage.Get();
    if (AppConstSpell::UserDefault_MainSceneAdEnable.Get() != 1 || url.empty()) co_return;
    if (co_await AdService::DownloadAdImage(url)) ShowAd();
  }

  void ShowAd() {
    if (Object* panel = Create("Prefabs/MainScene/MainSceneAD", object)) panel->Stretch();
  }
};

DESCRIBE(CanvasPopupUI);

}  // namespace sprout
