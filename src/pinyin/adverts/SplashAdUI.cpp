// The scene "SplashAdScene". It shows an advert for five seconds before the pinyin sub-app's opening film.
#include "pinyin/adverts/AdService.h"
#include "platform/AndroidHelper.h"
#include "platform/PreferenceKeys.h"
#include "sharing/ServerLinks.h"

namespace sprout {

class SplashAdUI : public Component {
 public:
  void Start() override {
    adImage = AppConstSpell::UserDefault_SplashAdImage.Get();
    adLink = AppConstSpell::UserDefault_SplashAdLink.Get();
    if (!AdService::ExistsAdImage(adImage)) return GoNextScene();
    StartTask(LoadLocalImage());
    countdown = Every(1, [this] { CountDown(); }, this);
  }

  void Update() override {
    if (Pointer::WentDown() && !CheckGuiRaycastObjects()) OnClickAd();
  }
  void OnFocus(bool focused) override {
    if (focused && std::exchange(clickAd, false)) GoNextScene();
  }
  void OnClickSkin() { GoNextScene(); }

 private:
  DESCRIBED;

  // Returns whether a touch is on a button. The advert itself doesn't count, because it is no part of the
  // user interface.
  static bool CheckGuiRaycastObjects() { return Pointer::IsOverUi(); }

  Task LoadLocalImage() {
    const Asset<Picture> picture = co_await AdService::DownloadAdImage(adImage);
    if (!picture) co_return GoNextScene();
    adPic->picture = picture;
    FillScreen();
  }

  // Scales the picture to cover the screen; whatever reaches beyond the edges is cut off.
  void FillScreen() {
    const Camera& camera = *Ref(Camera::Main());
    const Vec2 view = camera.ViewSize(), drawn = adPic->DrawnSize();
    adPic->size = drawn * std::max(view.x / drawn.x, view.y / drawn.y);
    adPic->object->SetPosition(Vec2(camera.object->Position()) - adPic->Bounds().Center());
  }

  void CountDown() {
    if (--num >= 0) textTime->text = fmt::format("{}秒", num);
    if (num <= 0) GoNextScene();
  }

  void OnClickAd() {
    if (isLeaving || !OpenServerLink(adLink)) return;
    countdown.Cancel();
    clickAd = true;
  }

  void GoNextScene() {
    if (!std::exchange(isLeaving, true)) AndroidHelper::LoadSceneSpell("OpenVideoScene", false);
  }

  Ref<SpriteView> adPic;
  Ref<Text> textTime;
  std::string adImage, adLink;
  int num = 5;
  bool clickAd = false, isLeaving = false;
  Timer countdown;
};

DESCRIBE(SplashAdUI, Field(adPic), Field(textTime), Method(OnClickSkin));

}  // namespace sprout
