/*
 * Builds the pinyin home screen and keeps its counters and buttons up to date. Awake() settles
 * which buttons are visible before it arranges them, then either starts the payout of new coins
 * or, if the lesson guide is due, only holds the coins back. Start() fills in the learner's
 * progress, handles the first visit of a day and listens for messages. The coin methods share
 * `unpaid`, the part of the balance that the counter leaves out until the payout animation ends.
 * Callbacks that may arrive late hold a Ref to the screen and do nothing if it is gone.
 */
#include "pinyin/home/MainUIPinYin.h"

#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "fish_tank/FishModule.h"
#include "navigation/PhoneBinding.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/Assist.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/downloads/PinyinBackground.h"
#include "pinyin/guides/GradeUI.h"
#include "pinyin/guides/GuideStatus.h"
#include "pinyin/home/Panels.h"
#include "pinyin/map/MainLevelUI.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/training/TrainLevelManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "platform/TextFormats.h"
#include "progress/rewards/GoldService.h"
#include "sharing/family/MoreAppDialog.h"
#include "ui/ActivityButton.h"
#include "ui/AudioHelper.h"
#include "ui/PlayTime.h"
#include "ui/ScreenFitting.h"
#include "ui/Standstill.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {
namespace {

using namespace AppConstSpell;

// Start() listens for this message by its text, so a sender must use exactly the same string.
constexpr const char* FreeLessonBindPhoneSuccess = "Main_FreeLessonBindPhoneSuccess_Spell";
constexpr int FirstSpellingLesson = 5;

SpellMergeManager& Pinyin() { return SpellMergeManager::getInstance(); }

// Looks the map up anew at each call and returns null if the canvas isn't there, so callers have
// to test the result.
MainLevelUI* Map() {
  Object* map = FindObject("CanvasMainBg");
  return map ? map->Get<MainLevelUI>() : nullptr;
}

void Open(std::string_view scene) { AndroidHelper::LoadScene(scene); }

}  // namespace

void MainUIPinYin::Awake() {
  // On tablets, the message boxes have another size. So they are created anew if the window has got another
  // shape. The play time is saved before, because the new GameManagerSpell starts the play clock again.
  if (auto* window = FindFirst<ReopensForShape>(); window && window->HasReopened()) {
    PlayTimeOf(AppType::Spell).PausePlay();
    GameManagerSpell::DestoryInstance();
  }
  // The GameManagerSpell asks for new lessons when it is created.
  if (GameManagerSpell* present = GameManagerSpell::Instance())
    present->GetDownloadLevelBehaviour()->RequestCacheTime();
  else GameManagerSpell::Provide();
  btnFreeLesson->SetActive(false);
  guideUrl = UserDefaultKeySpell::ParentGuideUrl.Get();
  object->Child("btnParentGuide")->SetActive(!guideUrl.empty());
  ShowActivityButton(btnActivityNew, btnActivityAnim, ApplicationUtil::IsActivityHide());
  // Must follow the lines that show or hide the guide and activity buttons, because it reads their
  // active state to find the gaps.
  CloseGaps();
  rectTopButton->Child("btnTrain")->SetActive(TrainConstants::IS_FORMAL);
  // Must come before showGoldCoin(), which pays out with an animation only if the fish tank's
  // button is active.
  ShowFishTank();
  if (!IsLessonGuideDue()) return showGoldCoin();
  // The payout doesn't start while the guide is due. After a passed level its coins are held back
  // instead: with a balance of 100 and 10 stored coins, the counter shows 90.
  if (UserDefaultKeySpell::Has_Complete_Level_Pass.Get() == 1)
    unpaid = UserDefaultKeySpell::LevelGold_Gold.Get();
  ShowGold();
}

void MainUIPinYin::ShowFishTank() {
  // A setting that was never saved counts as 1, so the button is visible by default.
  goldCoinObject->Parent()->SetActive(UserDefaultKey::IsFishTankShow.Get(1) == 1);
}

// Moves the buttons up into the places of hidden ones. On a tablet with an offer but no guide, the
// offer takes the guide's place and the free lesson takes the offer's. With neither, the free
// lesson takes the guide's place. With both, nothing moves. On phones the free lesson button
// always stays where it is.
void MainUIPinYin::CloseGaps() {
  const Object* guide = object->Child("btnParentGuide");
  // Both places are read before anything moves; otherwise the free lesson could be given the
  // offer's new place instead of the one it has left.
  const auto guidePlace = guide->Position(), offerPlace = btnActivityNew->Position();
  const bool hasGuide = guide->IsActiveItself();
  const bool hasOffer = btnActivityNew->IsActiveItself() || btnActivityAnim->IsActiveItself();
  if (hasOffer && !hasGuide) {
    btnActivityNew->SetPosition(guidePlace);
    btnActivityAnim->SetPosition(guidePlace);
  }
  if (isPad && !(hasGuide && hasOffer))
    btnFreeLesson->SetPosition(hasGuide || hasOffer ? offerPlace : guidePlace);
}

void MainUIPinYin::Start() {
  MoreAppDialog::ShowIfOffered();
  AssistServiceSpell::GetSetting();
  popups = FindObject("CanvasPopup");
  // The menu is still open here, as `isShow` starts as true, so this is the open position from
  // which OnClickMap() calculates.
  if (categoryMenuObj) menuPlace = categoryMenuObj->Position().x;
  // Comes before UpdateUserInfo(), which fills the progress picture from the total.
  ProgressService::getInstance().SetTotalProgress();
  UpdateUserInfo();
  if (UserDefault_StatActiveUserDay.Get() != Clock::DayOfYear()) BeginDay();
  // Sets `studyLevel`, which Greet() reads; before this call it is 1 for every learner.
  RefreshSpellEntry();
  Greet();
  bound = Bus::Listen(FreeLessonBindPhoneSuccess, [this] { BindSuccessCallBack(); });
  // Only redraws the counter. If the message arrives during a payout, the coins in `unpaid` stay
  // held back.
  counted = Bus::Listen(MsgConst::UpdateGold, [this](int) { ShowGold(); });
}

void MainUIPinYin::UpdateUserInfo() {
  if (!MembershipPinYin.IsLogin) return;
  UpdateStudyProgress();
  hideImageUser();
}

// Shows the present lesson in Chinese numerals, such as "第三课" for lesson 3, and the total progress
// as the filled part of the picture.
void MainUIPinYin::UpdateStudyProgress() {
  const ProgressService& progress = ProgressService::getInstance();
  txtLesson->text = "第" + ApplicationUtilSpell::GetChineseNum(progress.StudyingLevel()) + "课";
  imgSkilled->SetFill(progress.GetTotalProgress());
}

// Shows either the login button or the portrait. Only a guest without a bound phone number gets
// the login button; a guest who has bound one is treated like a registered user.
void MainUIPinYin::hideImageUser() {
  const auto& user = MembershipPinYin.CurLoginUser;
  if (!user) return;
  const bool isUnbound = user->IsGuestUser && !PhoneBinding::IsBound(user->Mobile);
  btnLogin->SetActive(isUnbound);
  imgUserPortrait->object->Ancestor(2)->SetActive(!isUnbound);
  UserServicePinYin::DisplayPortrait(user->IsSystemAvatar, user->Avatar, imgUserPortrait);
  ShowLoginType();
}

void MainUIPinYin::ShowLoginType() {
  const std::string badge = UserServicePinYin::GetLoginTypeImage();
  // The picture is changed only if there is a badge; without one the object is hidden and keeps
  // its old picture.
  if (!badge.empty()) loginType->Get<Image>()->SetPicture(Load<Picture>(badge));
  loginType->SetActive(!badge.empty());
}

void MainUIPinYin::RefreshSpellEntry() {
  studyLevel = ProgressService::getInstance().StudyingLevel();
  btnSpell->SetActive(studyLevel >= FirstSpellingLesson);
}

void MainUIPinYin::BeginDay() {
  AssistServiceSpell::StatActiveUser();
  UserDefault_StatActiveUserDay.Set(Clock::DayOfYear());
  CheckVersion();
}

void MainUIPinYin::Greet() {
  if (UserDefault_FirstLoginInDay.Get() != 1) return;
  // The flag is cleared before the guide is checked, so a greeting that gives way to the guide
  // isn't made up for on the next visit.
  UserDefault_FirstLoginInDay.Set(0);
  if (IsLessonGuideDue() || (StoredGuideStatus() == GuideStatus::Ready_Welcome && studyLevel == 1)) return;
  // The stored day tells whether a greeting was already spoken today: the first one plays
  // "main_firstopen", later ones on the same day play "main_manyopen". The day must be saved after
  // this test, or the first greeting would never be heard.
  playAudioEffect(UserDefault_ShowFirstTipsDay.Get() == Clock::DayOfYear() ? "main_manyopen"
                                                                           : "main_firstopen");
  UserDefault_ShowFirstTipsDay.Set(Clock::DayOfYear());
}

void MainUIPinYin::playAudioEffect(const std::string& name) {
  if (MainLevelUI* map = Map()) map->Speak(name);
}

// The coins are already saved when the counter starts to count them up, so leaving the home screen early
// loses none.
void MainUIPinYin::ShowGold() {
  // Counts coins that aren't confirmed yet as owned. With 100 confirmed, 20 unconfirmed and 15
  // unpaid coins the counter shows 105. The result never falls below 0, even if `unpaid` is larger
  // than the balance.
  const int gold = Membership.Gold() + GoldService::getInstance().Unconfirmed();
  goldCountText->text = std::to_string(std::max(gold - unpaid, 0));
}

void MainUIPinYin::showGoldCoin() {
  const int add = Pinyin().CalculateGoldCoin();
  // Without a visible fish tank there is no animation that could reset `unpaid`, so it stays 0 and
  // the counter shows the full amount at once. A negative result also counts as 0.
  unpaid = goldCoinObject->Parent()->IsActive() ? std::max(add, 0) : 0;
  // Draws the counter without the new coins, so that the payout begins from the old amount.
  ShowGold();
  Pinyin().SyncCheckGold();
  if (unpaid > 0) StartTask(PayOut());
}

// Plays the payout in order: the sound after 0.3 seconds, the tank's animation "2" after 0.6, and
// the coin text 1.28 seconds after that. When the animation has ended, the text is told to
// disappear and the tank returns to animation "1".
Task MainUIPinYin::PayOut() {
  // The text is written first, because ShowGoldCoinText() sets `unpaid` to 0 at the end.
  goldCoinNumImage->text = fmt::format("+{}", unpaid);
  co_await Seconds{0.3};
  AudioHelper::PlayAudio(audioSourceEffect, "gold/gold_1");
  co_await Seconds{0.3};
  // Started as a task of its own and not awaited, so that its delay runs alongside the tank's
  // animation.
  StartTask(ShowGoldCoinText(1.28f, true));
  co_await Seconds{fishTankArmature->Play("2").duration};
  StartTask(ShowGoldCoinText(1, false));
  fishTankArmature->Play("1", 0);
}

Task MainUIPinYin::ShowGoldCoinText(float delay, bool show) {
  co_await Seconds{delay};
  if (show) {
    goldCoinObject->groupAlpha = 0.3f;
    ScaleTo(goldCoinObject, {1, 1}, {.time = 0.4f, .ease = Ease::Linear});
    FadeTo(goldCoinObject, 1, {.time = 1, .ease = Ease::Linear});
    co_return;
  }
  FadeTo(imageGraphic, 0, {.time = 1, .ease = Ease::Linear});
  // From here on the counter includes the new coins. It jumps to the full amount while the picture
  // is still fading out.
  unpaid = 0;
  ShowGold();
}

// Continues the coin's animation according to the text of the tween that has ended. "FadeFrom"
// moves, shrinks and fades the coin; that fade carries the text "FadeTo" with this object as its
// target, and "FadeTo" leads to the last step, which hides the coin.
void MainUIPinYin::TweenOncomplete(std::string param) {
  if (param == "FadeFrom") {
    goldCoinNumImage->object->SetActive(false);
    MoveTo(goldCoin, Vec2(goldCoin->Position()) - Vec2{0, 1}, {.time = 0.3f, .ease = Ease::Linear});
    ScaleTo(goldCoin, {0.75f, 0.75f}, {.time = 0.3f, .ease = Ease::Linear});
    FadeTo(goldCoin, 0.3f, {.time = 0.4f, .ease = Ease::Linear, .target = object, .text = "FadeTo"});
  } else if (param == "FadeTo") {
    goldCoin->SetActive(false);
    ShowGold();
  }
}

void MainUIPinYin::OnClickWrite() { Open("WriteListScene"); }
void MainUIPinYin::OnClickRead() {
  UserDefault_IndicateRead.Set(0);
  Open("ReadListScene");
}
void MainUIPinYin::OnClickSpell() {
  UserDefault_IndicateSpell.Set(0);
  Open("SpellListScene");
}
void MainUIPinYin::OnClickExam() {
  UserDefault_IndicateExam.Set(0);
  Open("ExamListScene");
}
void MainUIPinYin::OnClickDictionary() { Open("DictionaryScene"); }
void MainUIPinYin::OnClickActivity() { Open("ActivityListScene"); }
void MainUIPinYin::OnClickBtnMore() { Open("AppRecommend"); }
void MainUIPinYin::OnClickFreeLesson() { Pinyin().LoadFreeLessonScene(); }
void MainUIPinYin::OnBackClick() {
  // Stops the timer of OnClickTrain(), which would otherwise open the training after the learner
  // has chosen to go back.
  training.Cancel();
  GameManagerSpell::Provide().GoBack(false);
}
void MainUIPinYin::ClickFishTank() { FishModule::Open(); }

void MainUIPinYin::OnClickTest() {
  Pinyin().SyncCheckGold();
  ClickFishTank();
}

void MainUIPinYin::OnClickTrain() {
  // Disables the button for the second in which its sound plays; then the scene changes.
  btnTrain->Get<Button>()->interactable = false;
  EndFilmsAndVoices();
  // The sound's object is kept because the scene changes after one second, which could cut the
  // sound off.
  if (AudioSource* voice = PlayOneShot(Load<Clip>("Audios/Train/trainBtnClick"))) World::Keep(voice->object);
  training =
      After(1, [] { TrainLevelManager::getInstance().LoadTransitionScene("SpellTrainingScene"); }, this);
}

void MainUIPinYin::OnClickActivityNew() {
  EndFilmsAndVoices();
  AudioHelper::PlayAudio(audioSourceEffect, "Common/unlock");
  PackageSceneHelper::LoadGatedScene("WelfareActivitiesScene");
}

void MainUIPinYin::OnClickParentGuide() {
  if (IsWebAddress(guideUrl)) HostDevice::TellAndroid("Fingerpost", {guideUrl});
}

void MainUIPinYin::onClickSetting(bool playAudio) {
  if (playAudio) playAudioEffect("main_setting");
  onClickCup(false);
}

// The cup opens the settings directly. The ordinary way, which onClickSetting() also takes, leads
// through the parental gate first.
void MainUIPinYin::onClickCup(bool isCup) {
  if (isCup) return ShowSettingUI(true);
  GameManagerSpell::Provide().ShowParentalgate([self = Ref(this)] {
    if (self) self->ShowSettingUI(false);
  });
}

void MainUIPinYin::ShowSettingUI(bool isCup) {
  Object* panel =
      pinyin::OpenPanel(isPad ? "Prefabs/Pad/Main/SettingUIPad" : "Prefabs/Main/SettingUI", popups);
  panel->Stretch(-10);
  // Searches all components of the panel for a field named "isShowCup", so this code needs no
  // knowledge of the panel's classes. The name must match the field's exactly.
  for (Component* part : panel->GetAll<Component>())
    if (const Type* type = Type::Of(*part); isCup && type && type->FindField("isShowCup"))
      SetField(*part, "isShowCup", true);
}

void MainUIPinYin::ShowGrade(bool isComplete) {
  // The delay is tied to this screen by the last argument, as the action uses `popups` and `this`.
  After(
      2,
      [this, isComplete] {
        pinyin::OpenPanel("Prefabs/PanelGrade", popups)->Get<GradeUI>()->isComplete = isComplete;
      },
      this);
}

void MainUIPinYin::OnClickMap() {
  if (!categoryMenuObj) return;
  const float distance = isPad && ScreenShape::Present().y == 720 ? 7 : 6;
  isShow = !isShow;
  // The target is calculated from the stored open position and not from the present one, so
  // tapping again during the movement can't shift the menu for good. If it is open at 2 and the
  // distance is 6, it closes to -4.
  MoveTo(categoryMenuObj, {isShow ? menuPlace : menuPlace - distance, categoryMenuObj->Position().y},
         {.time = 0.35f});
}

void MainUIPinYin::StopMainBgAudio(bool isStop) {
  if (MainLevelUI* map = Map()) isStop ? map->StopBgAudio() : map->PlayBgAudio();
}

void MainUIPinYin::bindMobile() {
  if (ApplicationUtil::IsKdvChannel()) return PhoneBinding::OpenPartnerPage();
  PhoneBinding::Open("Prefabs/Vip/SpellBindngPhone", popups, [self = Ref(this)] {
    if (!self) return;
    // Refreshes the button at once, as the callback below does so only after the cloud has merged
    // the progress.
    self->RefreshSpellEntry();
    self->BindSuccessCallBack();
  });
}

// Reached both from the binding panel and through the message of the free lesson. The screen and
// the map are redrawn only if the merge succeeded, since otherwise the progress is unchanged.
void MainUIPinYin::BindSuccessCallBack() {
  ProgressService::SyncWithCloud([self = Ref(this)](bool isMerged) {
    if (!self || !isMerged) return;
    self->UpdateUserInfo();
    self->RefreshSpellEntry();
    if (MainLevelUI* map = Map()) map->refreshUI();
  });
}

void MainUIPinYin::CheckVersion() {
  AssistServiceSpell::GetVersion([self = Ref(this)](const ApiModelInfo<VersionInfoPinYin>& version) {
    GameManagerSpell* ui = GameManagerSpell::Instance();
    if (!version || !ui || !self) return;
    // Copies the link, because the box may be answered long after the server's reply is gone.
    const Action browse = [url = version.Data.Url] { pinyin::OpenInBrowser(url); };
    const std::string& news = version.Data.Content;
    // A forced update gets a message with a single button; an optional one gets a box that can be
    // cancelled.
    if (version.Data.IsForce) ui->ShowMsg(news, browse, TextAnchor::MiddleLeft, "升级", "升级提示");
    else ui->ShowConfirmBox(news, browse, {}, TextAnchor::MiddleLeft, "前往升级", "取消", "升级提示");
  });
}

DESCRIBE(MainUIPinYin, Order(-5), Field(audioSourceEffect), Field(btnTrain), Field(btnSpell), Field(btnLogin),
         Field(btnActivityNew), Field(btnActivityAnim), Field(btnFreeLesson), Field(rectTopButton),
         Field(loginType), Field(categoryMenuObj), Field(goldCoinObject), Field(goldCoin), Field(txtLesson),
         Field(goldCountText), Field(goldCoinNumImage), Field(imgSkilled), Field(imgUserPortrait),
         Field(imageGraphic), Field(fishTankArmature), Field(isPad), Method(UpdateUserInfo),
         Method(RefreshSpellEntry), Method(showGoldCoin), Method(TweenOncomplete), Method(StopMainBgAudio),
         Method(WebServiceCloseCallback), Method(ShowGrade), Method(CheckVersion), Method(OnClickWrite),
         Method(OnClickRead), Method(OnClickSpell), Method(OnClickExam), Method(OnClickDictionary),
         Method(OnClickTrain), Method(OnClickActivity), Method(OnClickActivityNew), Method(OnClickBtnMore),
         Method(OnClickFreeLesson), Method(OnClickParentGuide), Method(onClickSetting), Method(onClickCup),
         Method(OnClickMap), Method(OnBackClick), Method(ClickFishTank), Method(OnClickTest),
         Method(bindMobile));

}  // namespace sprout
