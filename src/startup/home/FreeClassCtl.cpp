// The scene "FreeClassScene", in which the child chooses one of the five sub-apps. It opens over a home
// screen.
#include "accounts/Membership.h"
#include "accounts/centre/CommonAssistDal.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Text.h"
#include "literacy/login/LiteracyLogin.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/PreferenceKeys.h"
#include "ui/SwitchTo.h"

namespace sprout {

// Each button passes its tag to OnClickBtn, which closes the scene, logs in to the literacy app or
// enters a sub-app. `former` lets Close undo a switch that has already happened.
class FreeClassCtl : public Component {
 public:
  void Awake() override {
    textChinese->text = "五门课程，都能免费学";
    objGoDownload->SetActive(UserDefaultKey::ShowFreeBtn.Get() == 1);
  }
  void Start() override { UserDefaultKey::IsShowFreeClass.Set(1); }

  // `tag` is "close" or stands for a sub-app. Unknown tags do nothing.
  void OnClickBtn(std::string tag) {
    if (tag == "close") return Close();
    const SubApp* found = SubApps::Behind(tag);
    if (!found) return;
    const AppType app = found->type;
    // Choosing the sub-app that was in use before only closes this scene, unless the main scene is
    // loaded. Then it is handled like any other choice. Chinese needs its own login if the
    // installed app is Spell.
    if (app == former && !Scenes::IsLoaded(ApplicationUtil::GetMainSceneName())) Close();
    else if (app == AppType::Chinese && SubApps::Installed().type == AppType::Spell) LogInToLiteracy();
    else EnterSubApp(app);
  }

  void GoDownloadFreeApp() {
    // The result is only logged: Android gets the call in either case.
    CommonAssistDal::CenterAppJump([](bool isOk) {
      LogInfo("GoDownloadFreeApp CenterAppJump={}", isOk ? "OK" : "NO");
      HostDevice::TellAndroid("GoToScore", {std::string(SubApps::Knowledge.package), ""});
    });
  }

 private:
  DESCRIBED;

  // Switches to Chinese before the login starts, and sets the page to its home page. The login
  // uses the mobile number of the current account.
  static void LogInToLiteracy() {
    SwitchTo(AppType::Chinese, UiChange::Always);
    UserDefaultKey::MainNewScenePageIndex.Set(SubApps::Chinese.homePage);
    ChineseMergeManager::getInstance().OnChineseLogin(CommonMembership::Mobile());
  }

  void Close() const {
    // Comes first, so that entering a sub-app is stopped before the old one is restored.
    StopEntering();
    // Returns to the sub-app that was in use before, if the login to another one has failed.
    if (LevelSceneHelper::appType != former) SwitchTo(former);
    PackageSceneHelper::OnBackScene("FreeClassScene");
  }

  // Read when the component is created, before a choice here can change the current sub-app. It is
  // constant, so Close can still compare with it after a switch.
  const AppType former = LevelSceneHelper::appType;
  Ref<Text> textChinese;
  Ref<Object> objGoDownload;
};

DESCRIBE(FreeClassCtl, Field(textChinese), Field(objGoDownload), Method(OnClickBtn),
         Method(GoDownloadFreeApp));

}  // namespace sprout
