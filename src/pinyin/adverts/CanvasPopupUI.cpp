// Puts the server's advert over pinyin's home, each time that it opens.
#include "pinyin/adverts/AdService.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

class CanvasPopupUI : public Component {
 public:
  void Start() override {
    object->Get<Canvas>()->factor = ApplicationUtilSpell::GetScaleFactorIPad(false);
    StartTask(CheckMainSceneAd());
  }

 private:
  Task CheckMainSceneAd() {
    const std::string url = AppConstSpell::UserDefault_MainSceneAdImage.Get();
    if (AppConstSpell::UserDefault_MainSceneAdEnable.Get() != 1 || url.empty()) co_return;
    AdService& adverts = AdService::getInstance();
    adFilePath = adverts.GetSavePath() + AdService::GetFileName(url);
    const Asset<Picture> kept = co_await adverts.Read(url);
    if (kept) ShowAd();
    else co_await DownloadAdImage(url);
  }

  Task DownloadAdImage(std::string url) {
    co_await AdService::getInstance().DownloadAdImage(url);
    ShowAd();
  }

  void ShowAd() {
    if (!FileExists(adFilePath)) return;
    if (Object* panel = Create("Prefabs/MainScene/MainSceneAD", object)) panel->Stretch();
  }

  std::string adFilePath;
};

DESCRIBE(CanvasPopupUI);

}  // namespace sprout
