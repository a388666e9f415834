/*
 * Runs the home screen: it opens the level canvas, either at once or after the introductory film,
 * and keeps the space background moving. Awake decides between the two openings, and both end in
 * OnOpenShowCanvas. Start then connects scrolling, the floating props and the coin balance, and
 * asks the server for settings and, after those, for a newer version. Scrolling the level row
 * drives the rocket and three background layers through OnValueChange. Button taps arrive in
 * OnUiClick as a tag, which is either handled there or looked up in the Buttons table.
 */
#include "math/home/MathMainUi.h"

#include <numeric>

#include "accounts/Membership.h"
#include "engine/core/Clock.h"
#include "engine/device/HostDevice.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/Template.h"
#include "fish_tank/FishModule.h"
#include "math/home/MathClassifyDialog.h"
#include "math/home/MathProp.h"
#include "math/home/RocketFlyControl.h"
#include "math/parents/HeadDataUpdate.h"
#include "math/progress/MathSceneProgressService.h"
#include "math/progress/MathStudyProgressService.h"
#include "math/videos/MathKnowledge.h"
#include "navigation/PhoneBinding.h"
#include "navigation/SceneButtons.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/Assist.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/DeepLink.h"
#include "platform/ExternalLinks.h"
#include "platform/PreferenceKeys.h"
#include "progress/rewards/GoldService.h"
#include "progress/stats/StatsService.h"
#include "sharing/family/MoreAppDialog.h"
#include "ui/ActivityButton.h"
#include "ui/GameManager.h"
#include "ui/Say.h"
#include "video/overlays/GuideVideos.h"

namespace sprout {
namespace {

// Both showProps and DestroyProps use this number. If they differed, a new set would appear too
// early or not at all.
constexpr int PropsAtOnce = 4;

// Each row pairs a button's tag with the scene it opens. A third value replaces the default way of
// opening, as for the settings, which go through AskParents. The tags "img_classification" and
// "img_fish_tank" have no row because OnUiClick handles them first.
constexpr SceneButton Buttons[] = {
    {"img_activity", "WelfareActivitiesScene", PackageSceneHelper::LoadGatedScene},
    {"img_math_test", "MathExamListScene"},
    {"img_setting", "MathSettingScene", SceneButton::AskParents},
    {"math_knowledge", "MathKnowledgeListScene"},
    {"img_giftbox", "AppRecommend"},
    {"img_free", "FreeClassScene", PackageSceneHelper::LoadSceneNew}};

// Returns the numbers from minValue up to, but not including, maxValue in random order. For 1 and
// 8 these are the seven numbers 1 to 7, each once.
std::vector<int> GetIndexRandomNum(int minValue, int maxValue) {
  std::vector<int> numbers(std::abs(maxValue - minValue));
  std::iota(numbers.begin(), numbers.end(), minValue);
  Chance::Shuffle(numbers);
  return numbers;
}

// An optional update can be cancelled. A forced one gets a message with an upgrade button and no
// cancel text.
void OfferUpdate(const VersionInfo& version) {
  auto browse = [url = version.Url] { HostDevice::Get().Call("OpenUrl", std::array{Value(url)}); };
  if (!version.IsForce)
    return GameManager::Instance().ShowConfirmBox(version.Content, browse, {}, TextAnchor::MiddleLeft,
                                                  "前往升级", "取消", "升级提示");
  auto update = [browse, url = version.Url] {
    // On Android, an address without "http" is handed to the app store instead of the browser. On
    // other devices the address is opened as it is.
    if (!HostDevice::Get().IsAndroid() || url.find("http") != url.npos) browse();
    else ApplicationUtil::GoAppStore(url, url);
  };
  ShowMsg(version.Content, update, TextAnchor::MiddleLeft, "升级", "升级提示");
}

// The screen may be gone when a reply arrives, so `home` is tested before the request and again in
// its callback. A failed reply or an empty text shows nothing.
void CheckVersion(Ref<MathMainUi> home) {
  if (!home) return;
  MathAssistService.GetVersion([home](const ApiModelInfo<VersionInfo>& version) {
    if (home && version && !version.Data.Content.empty()) OfferUpdate(version.Data);
  });
}

}  // namespace

DESCRIBE(MathMainUi, Field(CommonStartViedo), Field(CanvasLevel), Field(CanvasBack), Field(audioSourceBg),
         Field(scrollRectBackground), Field(scrollRectLevel), Field(scrollRectClound),
         Field(scrollRectPlanet), Field(rocket), Field(meteorBgContent), Field(objProps), Field(textGold),
         Field(head), Field(btnClassification), Field(imgBinding), Field(btnActivity), Field(btnActivityAnim),
         Method(OnUiClick), Method(ClickBinding), Method(MathMainBack), Method(CloseGuideVideo));

// ---- Opening the home screen ----

void MathMainUi::Awake() {
  // Someone who has not completed level 1 counts as a newcomer.
  const bool isNewcomer = !MathStudyProgressService::getInstance().CompleteGame(1);
  if (!isNewcomer) UserDefaultKey::IsLevelFirstSkipMath.Set(1);
  // When the film is shown, CanvasLevel is not opened here. CloseGuideVideo does that later.
  if (!CommonStartViedo::ShowIfDue(CommonStartViedo, AppType::Math, isNewcomer)) return OnOpenShowCanvas();
  // Updates the list of levels here while the introductory film covers the screen. Without the film, the row
  // of levels does this.
  Refresh<MathLevelListInfoService>();
}

void MathMainUi::CloseGuideVideo() {
  CommonStartViedo->SetActive(false);
  OnOpenShowCanvas();
  // OnEnable may have run while the film was still on, when a deep link could not open the dialog
  // yet, so the link is tried again now that CanvasLevel is active.
  ShowGuideMaskClick();
}

void MathMainUi::OnOpenShowCanvas() {
  CanvasLevel->SetActive(true);
  if (MathUserDefaultKey::BgAudioIndex.Get(1) == 1) audioSourceBg->Play();
  imgBinding->SetActive(!PhoneBinding::IsBound(MathMembership.Mobile()));
  PrefetchKnowledge();
}

// Hides the button for promotional activities if there is none. The other buttons then close the gap.
void MathMainUi::OnEnable() {
  ShowActivityButton(btnActivity, btnActivityAnim, ApplicationUtil::IsActivityHide());
  ShowGuideMaskClick();
}

void MathMainUi::Start() {
  MoreAppDialog::ShowIfOffered();
  scrollRectLevel->changed.Add([this](Vec2 pos) { OnValueChange(pos); });
  propsGo = Bus::Listen(MathProp::Gone, [this] { DestroyProps(); });
  showProps();
  ShowHeader();
  btnClassification->SetActive(MathUserDefaultKey::FreeModeIndex.Get(1) != 0);
  MathSceneProgressService::getInstance().UpdateCloud();
  SendCoins();
  // The version is requested from within the reply to the settings request, so the two follow one
  // another.
  MathAssistService.GetSetting([self = Ref(this)] { CheckVersion(self); });
  StatsService::getInstance().ModuleClick(StatsService::Main);
}

// Shows the locally stored balance at once. SendCoins replaces the text when the server answers.
void MathMainUi::ShowHeader() {
  head->Get<HeadDataUpdate>()->UpdateData();
  head->Get<HeadDataUpdate>()->UpdateProcess(
      float(MathStudyProgressService::getInstance().GetTotalComplete()));
  textGold->text = std::to_string(MathMembership.Gold());
}

// Sends newly earned coins to the server. Other home screens do so, too, but some children play only the
// mathematics sub-app.
void MathMainUi::SendCoins() {
  // Pending coins are collected first so that the upload that follows includes them.
  GoldService::getInstance().TakePending();
  GoldService::getInstance().UpdateToClound([label = textGold](int balance, const std::string&) {
    // A negative balance is not a result, so the stored gold and the label stay as they are.
    // Otherwise the gold is stored even if the label no longer exists.
    if (balance < 0) return;
    MathMembership.SetGold(balance);
    if (label) label->text = std::to_string(balance);
  });
}

// ---- The background of the home screen ----

void MathMainUi::OnValueChange(Vec2 pos) {
  rocket->Get<RocketFlyControl>()->UpdateDirection(pos);
  // The layers move by different shares of the scroll position, which gives an impression of
  // depth. At position 0.5 the background is at 0.5, the planets at 0.45 and the clouds at 0.4.
  scrollRectBackground->SetHorizontal(pos.x);
  scrollRectClound->SetHorizontal(pos.x * 0.8f);
  scrollRectPlanet->SetHorizontal(pos.x * 0.9f);
}

// Starts a pair of meteors each time a little over three seconds have passed, the second one
// second after the first. A meteor lasts 0.7 seconds, so the first is gone before the second
// appears.
void MathMainUi::Update() {
  timesMeteor += Time::Delta();
  if (timesMeteor <= 3) return;
  timesMeteor = 0;
  AddMeteor();
  After(1, [this] { AddMeteor(); }, this);
}

void MathMainUi::AddMeteor() {
  const Ref meteor = Create("MathPrefabs/MathMain/meteor", meteorBgContent);
  // Both anchors get the same point, so the meteor is pinned to one place, from 30% of the width
  // to the right edge and in the top quarter of the height.
  const Vec2 place{Chance::Float(0.3f, 1), Chance::Float(0.75f, 1)};
  meteor->SetAnchors(place, place);
  After(0.7, [meteor] { Destroy(meteor); }, meteor);
}

void MathMainUi::showProps() {
  // Takes four entries of a shuffled list of the seven variants, so no variant appears twice in a
  // set. The list must be longer than PropsAtOnce because the index starts at 1.
  const std::vector<int> order = GetIndexRandomNum(1, MathProp::Variants + 1);
  for (int i = 1; i <= PropsAtOnce; ++i)
    Create(fmt::format("MathPrefabs/MathMain/props0{}", order[i]), objProps);
}

// Runs once for each prop that has left. The first three calls just count; the fourth resets the
// counter and brings in a new set.
void MathMainUi::DestroyProps() {
  if (++DestroyPropsNum < PropsAtOnce) return;
  DestroyPropsNum = 0;
  showProps();
}

// ---- The buttons of the home screen ----

void MathMainUi::OnUiClick(std::string tag) {
  if (tag == "img_classification") return ShowClassification();
  if (tag == "img_fish_tank") {
    SendCoins();
    return FishModule::Open();
  }
  OpenScene(Buttons, tag);
}

void MathMainUi::MathMainBack() { LeaveForCentre(AppType::Math); }

void MathMainUi::ShowGuideMaskClick() {
  // Does nothing while CanvasLevel is inactive, which keeps the dialog from opening over the film.
  if (DeepLink::Wants("classify") && CanvasLevel->IsActiveItself()) ShowClassification();
}

void MathMainUi::ShowClassification() {
  auto* dialog = Create("MathPrefabs/MathMain/classification_dialog", CanvasBack)->Get<MathClassifyDialog>();
  // The link can name a tab from 2 to 4, such as "math_classify3" for tab 3. Without such a name
  // the dialog keeps its own first tab.
  for (int tab = 2; tab <= 4; ++tab)
    if (DeepLink::Wants(fmt::format("math_classify{}", tab))) dialog->SetTag(tab);
  // While IsShowGuide is 0 the link is kept, so ShowGuideMaskClick can open the dialog again
  // later.
  if (MathUserDefaultKey::IsShowGuide.Get() != 0) DeepLink::Forget();
}

void MathMainUi::ClickBinding() {
  if (ApplicationUtil::IsKdvChannel()) return PhoneBinding::OpenPartnerPage();
  // The badge is captured by itself and tested, since the home screen may have gone before the
  // callback runs.
  PhoneBinding::Open("Prefabs/Vip/BindngPhone", CanvasBack, [badge = imgBinding] {
    if (badge) badge->SetActive(false);
  });
}

}  // namespace sprout
