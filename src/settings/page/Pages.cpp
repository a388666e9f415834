// The parents' pages of the app centre and of the sub-apps. They differ in the profiles in this file.
#include "engine/scene/Scenes.h"
#include "knowledge/KonwledgeManager.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "settings/learning/LearningSettingCtrl.h"
#include "settings/profile/LearnerAvatar.h"
#include "settings/profile/ProfilePage.h"
#include "ui/Say.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

// The return type is the same for each `Dal`, so pointers to these functions fit into the same
// field of the profiles below.
template <class Dal>
AccountClient<UserInfo> Client() {
  return Dal();
}
// `PageOptions::mobile` is a plain function pointer and can't carry an object, so the login state
// is a template argument. The number is read at each call and therefore follows a login, a logout
// or a newly bound phone.
template <const LoginState& state>
std::string MobileOf() {
  return state.Mobile();
}

void OpenLiteracyHome() {
  // Tells the dialog for binding a phone number to return to the home screen. Otherwise it would return to
  // the parents' page.
  ApplicationUtil::mainSceneType = MainSceneType::Map;
  PackageSceneHelper::LoadMainScene();
}
// Fixes the sub-app at compile time, which gives the profiles a function without parameters.
template <AppType app>
void OpenHome() {
  OpenHomeOf(app);
}

// ParentsPage keeps a reference to its options, not a copy. The profiles are therefore constants
// that live as long as the program; a temporary object would leave the page with a dangling
// reference.
const PageOptions LiteracyPage{
    .mobile = MobileOf<Membership>, .exitQuestion = PageOptions::Question::Dialog, .offersLastAccount = true};
// Without `asksGuestsToBind`, IsGuest() is false for everybody: the button reads "退出", and a tap
// leads to the confirm box even if no phone number is bound.
const PageOptions PlainLiteracyPage{
    .mobile = MobileOf<Membership>, .asksGuestsToBind = false, .showsAccountLine = false};
const PageOptions CentrePage{.mobile = CommonMembership::Mobile,
                             .exitQuestion = PageOptions::Question::Dialog};
// Has its own form and its own key for the real name. Fields that a profile leaves out keep the
// defaults of PageOptions, here for example the confirm box before a logout.
const PageOptions MathPage{.mobile = MobileOf<MathMembership>,
                           .realNameForm = "MathPrefabs/RealName/realNamePrefabs",
                           .realNameKey = MathUserDefaultKey::NeedRealNameIndex};
const PageOptions EnglishPage{.mobile = MobileOf<EnglishMembership>,
                              .realNameForm = "EnglishPrefabs/RealName/realNamePrefabs",
                              .realNameKey = EnglishUserDefaultKey::NeedRealNameIndex,
                              .channelPrefix = "QDID : "};
// `bindsOnPartnerPage` is off, so ShowBindPhone() opens the template named in `binding` on Kdv
// channels too.
const PageOptions KnowledgePage{.mobile = CommonMembership::Mobile,
                                .offersLastAccount = true,
                                .bindsOnPartnerPage = false,
                                .binding = "KnowPrefabs/Vip/BindngPhone",
                                .privacyCentre = "KnowPrefabs/Setting/KnowProtocolCenter"};

const EditorOptions LiteracyEditing{.app = SubApps::Chinese,
                                    .client = Client<UserDal>,
                                    .openHome = OpenLiteracyHome,
                                    .reportScene = "ProgressScene",
                                    .pickers = "Prefabs/Setting/",
                                    .opensLearningAtOnce = true};
const EditorOptions MathEditing{.app = SubApps::Math,
                                .client = Client<MathUserDal>,
                                .openHome = OpenHome<AppType::Math>,
                                .reportScene = "MathProgressScene",
                                .pickers = "MathPrefabs/Setting/",
                                .unnamed = "蓝果果"};
const EditorOptions EnglishEditing{.app = SubApps::English,
                                   .client = Client<EnglishUserDal>,
                                   .openHome = OpenHome<AppType::English>,
                                   .reportScene = "StudyProgressScene",
                                   .reportQuestion = "是否进入学习报告",
                                   .pickers = "EnglishPrefabs/Setting/",
                                   .photoReceiver = "UIconctrollerCanvas"};

// An empty nickname leaves the label with the text it already has; the picture is set in either
// case.
void ShowChild(ParentsFrame& frame) {
  if (const std::string name = CommonMembership::Nickname(); !name.empty()) frame.babyNameLeft->text = name;
  ShowAvatar(frame.avatarImage, CommonMembership::Avatar(), Membership.NewAvatar());
}

}  // namespace

struct UserSettingManager : ProfilePage {
  UserSettingManager() : ProfilePage(LiteracyPage, LiteracyEditing) {}
  void ShowBindPhone() override {
    // Makes the dialog for binding return to the parents' page, so it is set before the dialog
    // opens. On a Kdv channel the base class opens the partner's page instead of the dialog, and
    // the value stays as it is.
    if (!ApplicationUtil::IsKdvChannel()) ApplicationUtil::mainSceneType = MainSceneType::Settings;
    ProfilePage::ShowBindPhone();
  }
};

// The parents' page of the literacy sub-app for scenes in which guests can log out without being asked for a
// phone number.
struct UIsettingManager : ProfilePage {
  UIsettingManager() : ProfilePage(PlainLiteracyPage, LiteracyEditing) {}
};

struct MathUIsettingManager : ProfilePage {
  MathUIsettingManager() : ProfilePage(MathPage, MathEditing) {}
};

struct EnglishUIsettingManager : ProfilePage {
  EnglishUIsettingManager() : ProfilePage(EnglishPage, EnglishEditing) {}
  // Needs a panel with the learning settings below the page object, because `learning` is used
  // without a test. Awake() must have run before.
  void OnProfileMissing() override {
    ProfilePage::OnProfileMissing();
    learning->Init();
  }
};

// The parents' page of the app centre. It shows the account of the sub-app around which the installed edition
// is built.
class UserSettingManagerCommon : public ParentsPage {
 public:
  UserSettingManagerCommon() : ParentsPage(CentrePage) {}
  void Start() override;
  void InitInfo() override;
  void OnBack() override { Scenes::Load(ApplicationUtil::GetMainSceneName()); }
  // Changes the same stored option as the switch in LearningSettingCtrl, so the two pages agree.
  void OnClickFishTankShow() { fishTankShowSlider->Show(FishTankOption.Flip() == 1); }

 private:
  DESCRIBED;
  Ref<SettingSwitch> fishTankShowSlider;
};

// The order matters: the installed sub-app is made current first, so that this has happened when
// ParentsPage::Start() calls InitInfo() and the account is read.
void UserSettingManagerCommon::Start() {
  SwitchTo(SubApps::Installed().type);
  fishTankShowSlider->Show(FishTankOption.Get() == 1);
  frame->ShowFirst(ParentsPanel::Account);
  ParentsPage::Start();
}

// Works in two steps. The name, picture and ID that are already stored appear at once; then the
// account is requested anew from the back end. Without a phone number there is nothing to log in
// with, so a guest's page ends after the first step.
void UserSettingManagerCommon::InitInfo() {
  ParentsPage::InitInfo();
  ShowChild(*frame);
  userId->text = "ID : " + CommonMembership::UserId();
  const std::string mobile = CommonMembership::Mobile();
  if (mobile.empty()) return;
  // The reply is stored in the login state of the sub-app around which the installed edition is built, so the
  // request goes to that sub-app's back end.
  const AppType installed = SubApps::Installed().type;
  // The three calls return the same type, which lets one expression choose between them. Any
  // installed type other than English and Math uses UserDal.
  const auto client = installed == AppType::English ? Client<EnglishUserDal>()
                      : installed == AppType::Math  ? Client<MathUserDal>()
                                                    : Client<UserDal>();
  // The answer can arrive after the page is gone, so the lambda holds a Ref that it tests before
  // each use. It also keeps a copy of the number, to compare it with the account that is logged in
  // by then.
  client.MobileLoginByOther(mobile, [self = Ref(this), mobile](LoginResult<UserInfo> login) {
    // Drops the answer if the parents have logged out while the request was running.
    if (CommonMembership::Mobile() != mobile) return;
    // A failed login leaves the stored account and the real-name value untouched. Its message
    // appears only if the page still exists.
    if (!login.userInfo) {
      if (self) ShowMsg(login.msg);
      return;
    }
    // The value has to be stored even if the page is gone. StoreRealName() also updates the row;
    // without a page, the value goes straight to the key that this page's options name.
    if (self) self->StoreRealName(login.userInfo->NeedRealName);
    else CentrePage.realNameKey.Set(login.userInfo->NeedRealName);
    // Runs with or without the page, since the login state belongs to the app and not to this
    // screen.
    CommonMembership::SetUserInfo(*login.userInfo);
  });
}

// The parents' page of the knowledge sub-app. It opens with the learning settings instead of the
// account, and its ID comes from a login request rather than from CommonMembership.
struct KnowUserSetting : ParentsPage {
  KnowUserSetting() : ParentsPage(KnowledgePage) {}
  void OnBack() override { Scenes::Load(std::string(SubApps::Knowledge.homeScene)); }
  void Start() override {
    frame->ShowFirst(ParentsPanel::Learning);
    ParentsPage::Start();
  }
  void InitInfo() override {
    ParentsPage::InitInfo();
    ShowChild(*frame);
    // If the login fails, the ID stored in KnowledgeMembership is shown, so the line is filled in
    // both cases. Nothing happens if the page was closed in the meantime.
    const auto showId = [self = Ref(this)](bool isOk, const KnowledgeUserInfo& user) {
      if (self)
        self->userId->text = fmt::format("ID : {}", isOk ? user.UserId : KnowledgeMembership.UserId());
    };
    KonwledgeManager::getInstance().OnKnowLogin(showId, true);
  }
};

DESCRIBE(UserSettingManager, Base(ProfilePage));
DESCRIBE(UIsettingManager, Base(ProfilePage));
DESCRIBE(MathUIsettingManager, Base(ProfilePage));
DESCRIBE(EnglishUIsettingManager, Base(ProfilePage));
DESCRIBE(UserSettingManagerCommon, Base(ParentsPage), Field(fishTankShowSlider), Method(OnClickFishTankShow));
DESCRIBE(KnowUserSetting, Base(ParentsPage));

}  // namespace sprout
