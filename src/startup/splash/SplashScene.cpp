/*
 * Leads the application from its first picture to the first usable screen. Awake notes which
 * edition runs, and one frame after Start, Go chooses between the English edition's own scene, the
 * consent dialog, the advert and going straight on. Consent, a skipped or finished advert and a
 * download that fails or takes too long meet in ProtocolConfirm, where hasStarted lets the first
 * of them through. From there, the partner channel and the login state decide whether a partner
 * login, a sub-app, the pinyin advert or the login screen follows.
 */
#include "startup/splash/SplashScene.h"

#include "accounts/ExpiredLogin.h"
#include "accounts/Membership.h"
#include "accounts/centre/CommonAssistDal.h"
#include "accounts/centre/CommonMergeManager.h"
#include "accounts/consent/SlidingDialog.h"
#include "engine/app/App.h"
#include "engine/core/Words.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "literacy/login/LiteracyLogin.h"
#include "net/Assist.h"
#include "net/Pinning.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/adverts/AdService.h"
#include "platform/AndroidHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "startup/partners/CommonLoginOpenManager.h"
#include "ui/GameManager.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

constexpr double LongestWait = 5;  // how long to wait for the pictures of the advert, in seconds

void OfferGuideFilmsAgain() {
  for (auto key :
       {UserDefaultKey::IsShowBootstrapVideoAgainShizi, UserDefaultKey::IsShowBootstrapVideoAgainPinyin,
        UserDefaultKey::IsShowBootstrapVideoAgainZozid, UserDefaultKey::IsShowBootstrapVideoAgainAbc,
        UserDefaultKey::IsShowBootstrapVideoAgainZhishi})
    key.Set(0);
  // The call of GetUmConfigTagStr must come last: on tablets whose manufacturer has its own accounts, it
  // turns the introductory films off again.
  ApplicationUtil::GetUmConfigTagStr();
}

void KdvLoginOut() { ApplicationUtil::LoginOutMember(); }

// Opens the scene with the pinyin edition's advert, if one was downloaded at the last start. That scene opens
// the login screen afterwards. Also downloads the advert for the next start.
bool BeginWithPinyinAdvert() {
  // This has to be asked before GetSplashAd, so that the answer concerns the advert of the last
  // start and not the one now being fetched.
  const bool hasAdvert = AdService::HasSplashAd();
  AdService::getInstance().GetSplashAd();
  if (hasAdvert) Scenes::Load("SplashAdScene");
  return hasAdvert;
}

}  // namespace

// Keys are compared without regard to case or surrounding spaces, and the first match counts.
// "age=6, UnionId = a7=b" gives "a7=b", because the item is cut at its first equals sign.
// "unionid=" gives an empty string, whereas a bare "unionid" gives nothing.
std::optional<std::string> GetUnionId(std::string_view partnerData) {
  for (std::string_view item : Split(partnerData, ',')) {
    size_t equals = item.find('=');
    if (LowerCase(Trimmed(item.substr(0, equals))) != "unionid") continue;
    if (equals == item.npos) return {};
    return std::string(Trimmed(item.substr(equals + 1)));
  }
  return {};
}

void SplashScene::Awake() {
  // Go and ShowConsent read this later, so it has to be set before the first frame is over.
  fromApp = ApplicationUtil::GetFromAppForPackage();
  if (UserDefaultKey::DoMainApi.Get().empty()) CommonAssistDal::GetAliyunApiJson();
  UserDefaultKey::OpenAppNum.Set(UserDefaultKey::OpenAppNum.Get() + 1);
}

// Waits for one frame, so that the first picture is already visible while the application prepares its start.
void SplashScene::Start() {
  NextFrameDo([this] { Go(); }, this);
}

void SplashScene::Go() {
  // The edition built around the English sub-app has its own first scene, which asks for consent.
  if (fromApp == ApplicationUtil::AppEnglish) {
    OfferGuideFilmsAgain();
    // The request goes out here only after consent. On the other paths, ProtocolConfirm sends it.
    if (ApplicationUtil::IsAgreementAccepted()) GetetAliyunApiJson();
    return (void)Scenes::Load("EnglishSplashScene");
  }
  if (UserDefaultKey::ProtocolIndex.Get() == 0) return ShowCanvasPrivacy();
  if (!advert || !SplashAdvert::IsWanted()) return ProtocolConfirm();
  StartTask(LoadAd());
}

Task SplashScene::LoadAd() {
  // Limits the whole wait, also for the case that Prepare never answers because the advert has
  // disappeared.
  longestWait = After(LongestWait, [this] { ProtocolConfirm(); }, this, TimeKind::Real);
  Awaited<bool> picture;
  advert->Prepare(picture);
  const bool hasCome = co_await picture;
  longestWait.Cancel();
  if (!hasCome) ProtocolConfirm();
  co_await Seconds{0.6};
  // The flag is already set if the picture failed or came too late: arriving after 7 seconds, it
  // finds that longestWait went on after 5. If it arrives after 2 seconds, the advert appears at
  // about 2.6.
  if (hasStarted) co_return;
  advert->Show();
  BeginCountdown();
}

// Refusing this dialog opens the one whose path ends in "Again", and refusing that one quits the
// application. Confirming either of them leads to ProtocolConfirm.
void SplashScene::ShowCanvasPrivacy() {
  ShowConsent("", [this] { ProtocolClose(); });
}
void SplashScene::ProtocolClose() {
  ShowConsent("Again", [this] { ProtocolCloseAgain(); });
}
void SplashScene::ProtocolCloseAgain() { App::Quit(); }

void SplashScene::ShowConsent(std::string_view ending, Action cancel) {
  bool isKnowledge = fromApp == ApplicationUtil::AppKnow;
  std::string path =
      isKnowledge ? "KnowPrefabs/mobileLogin/CanvasKnowPrivacy" : "Prefabs/Login/CanvasPrivacy";
  Object* dialog = Create(path.append(ending));
  auto* consent = dialog ? dialog->Get<ProtocolOne>() : nullptr;
  if (!consent) return;
  // The box is found by its place as the dialog's second child, so the prefabs have to keep that
  // order.
  if (Object* box = dialog->Child(1); box && ApplicationUtil::IsDeviceForPad()) box->SetLocalScale(0.85f);
  consent->actionConfirm = [this] { ProtocolConfirm(); };
  consent->actionCancel = std::move(cancel);
  consent->Show();
}

// Continues from the present value of `second`, which is never reset: stopped at 3, the label next
// shows 2. A fresh countdown shows 4, 3, 2, 1 and 0, and goes on at 0. The old timer is cancelled
// first because the parental gate can call this twice, on success and on closing; two timers would
// count at double speed.
void SplashScene::BeginCountdown() {
  Object* label = object->FindBelow("textTimer");
  countdown.Cancel();
  countdown = Every(
      1,
      [this, label = Ref(label ? label->Get<Text>() : nullptr)] {
        --second;
        if (label) label->text = std::to_string(second);
        if (second <= 0) ProtocolConfirm();
      },
      this);
}

void SplashScene::ClickBenotin() {
  // SplashAdvert::IsWanted demands 0 here, so later starts skip the advert.
  UserDefaultKey::v3AdActive.Set(1);
  ProtocolConfirm();
}

void SplashScene::BtnGoWeb() {
  std::string link = UserDefaultKey::v3AdLink.Get();
  if (link.empty()) return ProtocolConfirm();
  countdown.Cancel();  // stops the advert's countdown while the parental gate is open
  gateClosed = Bus::Listen(MsgConst::CloseParentalgateUI, [this] { CloseParentalgateUI(); });
  // The link is copied and the scene held by a Ref, because the scene may be gone when the parents
  // pass the gate. The page opens even then; the countdown resumes only if the scene still exists.
  GameManager::Instance().ShowParentalgate([link, self = Ref(this)] {
    CommonMergeManager::ShowWebExtension(link);
    if (self) self->BeginCountdown();
  });
}
void SplashScene::ClickOpenURL() {
  HostDevice::Get().Call("OpenUrl", std::array{Value(UserDefaultKey::v3AdLink.Get())});
}

void SplashScene::ProtocolConfirm() {
  // The buttons, the countdown and the time limit can all arrive here. The first call sets the
  // flag before doing anything else, so a later one can't open a second scene.
  if (std::exchange(hasStarted, true)) return;
  countdown.Cancel();
  SwitchTo(AppType::Chinese);
  OfferGuideFilmsAgain();
  // Stores the consent, so that Go doesn't ask at the next start. Callers must therefore come here
  // only with consent given now or earlier.
  UserDefaultKey::ProtocolIndex.Set(1);
  GetetAliyunApiJson();
  SpellMergeManager::getInstance().SpellGmInit();

  bool isLoggedIn = Membership.IsLogin();
  std::string channel = ReportedChannel();
  if (channel == "CorbalentZx") return LoginByPartner(isLoggedIn);
  if (isLoggedIn && (channel == "ZefPadDz" || channel == "Pellasford" || channel == "Vudizazararadadi"))
    return GoByPadAction();
  // Editions other than the pinyin one don't even look for its advert. In the pinyin edition, the
  // login screen opens here only if no advert scene was loaded.
  if (!AndroidHelper::IsSpellApp() || !BeginWithPinyinAdvert()) GoLoginScene();
}

void SplashScene::GetetAliyunApiJson() {
  Pinning::GetSignKey(true);
  CommonAssistDal::GetAliyunApiJson();
}

void SplashScene::LoginByPartner(bool isLoggedIn) {
  if (isLoggedIn) return LogInByPartner();
  if (HostDevice::Ask("GetKdvChineseAction").empty()) return GoLoginScene();
  // The number is read before the logout, so that the logout can't affect it.
  std::string mobile = Membership.Mobile();
  KdvLoginOut();
  ChineseMergeManagerKdv::getInstance().OnMobileLoginKdv(mobile, [](bool ok) {
    CommonMergeManager::StartAllUserLogin();
    if (!ok) GoLoginScene();
  });
  ChineseMergeManagerKdv::getInstance().SetWayOut(GoLoginScene);
}

void SplashScene::LogInByPartner() {
  auto leave = [] {
    KdvLoginOut();
    GoLoginScene();
  };
  std::string action = HostDevice::Ask("GetKdvChineseAction");
  Value account = HostDevice::Get().Call("getKdvUserDataEngine");
  std::string current = DataConverter::ToString(account);
  // Runs before this function returns, so it may capture by reference. The inner callback runs
  // later and therefore holds copies of `leave` and `action`.
  auto login = [&] {
    ChineseMergeManagerKdv::getInstance().OnChineseLoginKdv(Membership.Mobile(), [leave, action](bool ok) {
      if (!ok) leave();
      else if (!action.empty() && openPartnerPage) openPartnerPage();
      else GoLoginScene();
    });
    ChineseMergeManagerKdv::getInstance().SetWayOut(GoLoginScene);
  };
  bool isPartners = UserDefaultKey::IsKdvLogin.Get() == 1;
  // Compares the account on the tablet with the stored one by id alone, so changes in other items
  // don't matter. "unionid=b2" against "unionid=a1" means a change of account; if both texts lack
  // an id, they count as the same.
  if (isPartners && !account.IsNone() &&
      GetUnionId(current) != GetUnionId(UserDefaultKey::KdvLoginData.Get())) {
    KdvLoginOut();  // another child uses the tablet now, so the previous one is logged out
    // Both keys are written after the logout, because it deletes the stored login data.
    UserDefaultKey::IsKdvLogin.Set(1);
    UserDefaultKey::KdvLoginData.Set(current);
    return login();
  }
  if (!action.empty()) return login();
  // Without a phone number or a manufacturer's account, the present login can't be continued here,
  // so it is ended first.
  if (Membership.Mobile().empty() && !isPartners) return leave();
  GoLoginScene();
}

void SplashScene::GoByPadAction() {
  std::string action = HostDevice::Ask("GetZefPadChineseAction");
  if (!action.empty()) CommonMergeManager::StartAllUserLogin();
  // The device's answer has to match a key exactly, including the spelling "opensepll". "openmath"
  // enters the maths sub-app; an empty or unknown answer leads to the login screen.
  static const std::map<std::string_view, void (*)()> ways{
      {"openchinese", CommonLoginOpenManager::OnChineseLoginOpen},
      {"opensepll", CommonLoginOpenManager::OnSpellLoginOpen},
      {"openmath", CommonLoginOpenManager::OnMathLoginOpen},
      {"openenglish", CommonLoginOpenManager::OnEnglishLoginOpen},
      {"openknow", CommonLoginOpenManager::OnKnowLoginOpen}};
  if (const auto way = ways.find(action); way != ways.end()) way->second();
  else GoLoginScene();
}

DESCRIBE(SplashScene, Field(advert), Method(ClickSkip), Method(ClickBenotin), Method(BtnGoWeb),
         Method(ClickOpenURL));

}  // namespace sprout
