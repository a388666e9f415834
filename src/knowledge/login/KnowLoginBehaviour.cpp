// The login screen of the edition built around the knowledge courses. It has one large start button, the
// version number, and links for parents.
#include "accounts/Membership.h"
#include "accounts/centre/CommonMergeManager.h"
#include "accounts/consent/AgreementPages.h"
#include "accounts/login/LoginDialogs.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "knowledge/login/KnowledgeMergeManager.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"

namespace sprout {

// Awake informs the phone and fills in the version, then Start plays the title's voice and moves
// the start button into place. A tap on the button plays a voice first, and only its end leads to
// the login. The pages for parents open behind the parental gate.
class KnowLoginBehaviour : public Component {
 public:
  void Awake() override {
    for (const char* method : {"PlayLoginBgm", "ApplicationAuthority", "SplashAgreement"})
      HostDevice::TellAndroid(method);
    textVersion->text = fmt::format("版本：V {}    APP备案号：{}", HostDevice::Get().Version(),
                                    Setting{"recordNumber"}.Text());
  }

  void Start() override {
    AudioHelper::PlayAudio(audioDub, "Login/login_title");
    MoveTo(btnStar, {0, -2.42f}, {.time = 0.5f, .ease = Ease::Linear});
    planeAnim->Play("1", 0);
  }

  void ClickStar() {
    // The exchange returns the old value: the first tap gets false and goes on, and further taps
    // get true and are ignored until the voice has ended.
    if (std::exchange(isStarting, true)) return;
    AudioHelper::PlayAudio(audioDub, "Login/login_click", [self = Ref(this)] {
      // The screen may have been destroyed while the voice was playing.
      if (!self) return;
      // Reset before the login starts, so the button works again if the learner comes back without
      // being logged in.
      self->isStarting = false;
      if (KnowledgeMembership.IsLogin())
        KnowledgeMergeManager::getInstance().OnKnowledgeLogin(KnowledgeMembership.Mobile());
      else self->SwitchMobileLogin();
    });
  }

  void SwitchMobileLogin() {
    // The dialog for the mobile login opens only if TellOfLogout returns false.
    if (!TellOfLogout()) OpenMobileLogin();
  }
  void ClickReport() { OpenReportPage("违法和不良信息举报"); }
  void ClickReport2() { OpenReportPage("未成年人举报渠道"); }
  void ClickService() { GameManager::Instance().ShowParentalgate(CommonMergeManager::ShowWebService); }

  Ref<AudioSource> audioDub;
  Ref<Armature> planeAnim;
  Ref<Object> btnStar;
  Ref<Text> textVersion;

 private:
  void OpenReportPage(std::string title) {
    // The gate calls this later, so `title` is copied, and `canvas` is a Ref that is checked in
    // case the screen is gone by then.
    GameManager::Instance().ShowParentalgate([canvas = Ref(object), title] {
      if (canvas) OpenAgreement(canvas, Setting{"addresses.reportCentre"} + "/jb/?harm_type=18", title);
    });
  }

  bool isStarting = false;  // true after a tap on the start button, while its voice is still playing
};

DESCRIBE(KnowLoginBehaviour, Field(audioDub), Field(planeAnim), Field(btnStar), Field(textVersion),
         Method(ClickStar), Method(ClickReport), Method(ClickReport2), Method(ClickService));

}  // namespace sprout
