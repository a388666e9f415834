// The scene "ShareScene". After a lesson, it shows the trophy on a card that can be shared. A screenshot of
// the card is passed to the device's function for sharing, which reports its result to the object
// "ShareCanvas".
#include "engine/draw/Drawing.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/cups/CupDal.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/PathHelper.h"
#include "sharing/SharedPicture.h"

namespace sprout {

// Fills the card when the scene opens, then waits for a tap. Each share button passes the name of
// a device method to GeneratePic, which hides the controls and starts CaptureScreenshot. That task
// writes the picture, waits for the file and calls the method. The two callbacks handle the
// result: success leads to the main scene, failure brings the controls back for another try.
class ShareUI : public Component {
 public:
  void Awake() override {
    Ref(object->Get<Canvas>())->factor = ApplicationUtil::GetScaleFactor();
    // Only the lower end is limited. A number above the last trophy gives an empty motto, and
    // without a card picture the setup ends below.
    const int cup = std::max(LevelManager::getInstance().LevelId, 1);
    textLevelIntro->text = CupDal::GetCupIntro(cup);
    const auto card = TryLoad<Picture>(fmt::format("Sprites/ShareCup/share_level{}", cup));
    if (!card) return;
    Show(*spriteLevelPic, card);
    if (LevelManager::Star >= 1)
      Show(*imgStar, TryLoad<Picture>(fmt::format("Sprites/Star/sharestar{}", LevelManager::Star)));
  }

  void OnClickQQ() { GeneratePic("shareImageToQQ"); }
  void OnClickQZone() { GeneratePic("shareImageToQQZone"); }
  void OnClickWeixin() { GeneratePic("ShowShareWxFriend"); }
  void OnClickWxtimeline() { GeneratePic("ShowShareWxCircle"); }
  void OnClickClose() { GoNextScene(); }

  void ShareSucessCallBack(std::string /*type*/) {
    btnClose->SetActive(true);
    // GoNextScene is handed to the message as its follow-up instead of being called here.
    GameManagerSpell::Provide().ShowMsg("分享成功", GoNextScene);
  }
  void ShareFailCallBack(std::string /*type*/) {
    GameManagerSpell::Provide().ShowMsg("分享失败");
    // GeneratePic hid the panel, and only a failure shows it again.
    panelTool->SetActive(true);
    btnClose->SetActive(true);
  }

 private:
  DESCRIBED;
  static void GoNextScene() { ApplicationUtilSpell::GoMainScene(true); }

  // A missing picture hides the image, so the card has no blank area.
  static void Show(Image& image, Asset<Picture> picture) {
    image.SetPicture(picture);
    image.object->SetActive(bool(picture));
  }

  void GeneratePic(std::string method) {
    // The controls have to be hidden before the capture, or they would be in the shared picture.
    panelTool->SetActive(false);
    btnClose->SetActive(false);
    GameManagerSpell::Provide().HideBtnBack();
    StartTask(CaptureScreenshot(std::move(method)));
  }

  Task CaptureScreenshot(std::string method) {
    // Lets the current frame finish first, so the screenshot shows the screen without the
    // controls.
    co_await EndOfFrame{};
    const std::string path = PathHelperSpell::GetSaveDirectory() + "sharepic.png";
    SharedPicture::Begin(path)->Write(*CaptureScreen());
    // The file is ready only some time after Write. The device gets its path after that, so it
    // doesn't read an unfinished picture.
    Awaited<bool> written;
    SharedPicture::WhenReady(path, written);
    // A failed write is handled like a failed share, which also brings the controls back.
    if (const bool isThere = co_await written; !isThere) co_return ShareFailCallBack({});
    SpellMergeManager::getInstance().Call(method, std::array{Value(path)});
    btnClose->SetActive(true);
  }

  Ref<Object> btnClose, panelTool;
  Ref<Image> spriteLevelPic, imgStar;
  Ref<Text> textLevelIntro;
};

DESCRIBE(ShareUI, Field(btnClose), Field(panelTool), Field(spriteLevelPic), Field(imgStar),
         Field(textLevelIntro), Method(OnClickQQ), Method(OnClickQZone), Method(OnClickWeixin),
         Method(OnClickWxtimeline), Method(OnClickClose), Method(ShareSucessCallBack),
         Method(ShareFailCallBack));

}  // namespace sprout
