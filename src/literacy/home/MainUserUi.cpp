/*
 * Fills the header with the account's state and the counts of characters, and shows the opening
 * messages in turn. Awake requests the data, then Start begins the chain: the suggestion of a test
 * leads through its callback to ShowTrophy, whose callbacks lead to the finger on the map or to
 * the medal button. GetlearnTotalCount sets the two counts on which PointAtMedals and ClickHead
 * depend. UserDataUpdate works separately and fills the card with the learner's progress.
 */
#include "literacy/home/MainUserUi.h"

#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "literacy/LiteracyState.h"
#include "literacy/home/MainUi.h"
#include "literacy/medals/TrophyAnimationController.h"
#include "literacy_games/football/ExamScreens.h"
#include "navigation/PhoneBinding.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/Delays.h"
#include "platform/PreferenceKeys.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/stores/StudyProgressService.h"
#include "resources/lists/ExamDal.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/MainDal.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "ui/AudioHelper.h"

namespace sprout {
namespace {

int LearnedCount() { return StudyProgressService::getInstance().GetListNoExamCount(); }

// Swings a button to draw the child's attention to it, or stops this if `on` is false.
void Attract(Object* button, bool on = true) {
  if (!button) return;
  if (on) return (void)PunchTurn(button, 14, {.time = 1.5f, .loop = Loop::Restart});
  StopTweens(button);
  // The swing can be stopped at any angle, so the button is set upright again.
  button->SetLocalRotation(0);
}

}  // namespace

bool IsTestDue(int learnedSinceTest, int suggested) {
  // Whole division counts only complete groups of levels. If a test covered 10 levels, 29 learned
  // levels would give 2, which isn't more than 2 earlier suggestions, while 30 would give 3 and
  // make a test due.
  return learnedSinceTest / ExamDal::LevelsPerTest > suggested;
}

// ---- Showing the learner when the home screen opens ----

void MainUserUi::Awake() {
  InitUserInfo();
  if (ApplicationUtil::hornCount <= 1) GetAnnouncement();
  StartTask(GetlearnTotalCount());
  HostDevice::TellAndroid("StopLoginBgm");
}

void MainUserUi::Start() { ShowExamHintDialog(); }

void MainUserUi::InitUserInfo() {
  if (Membership.NewAvatar() == 1) imgHead->SetPicture(Load<Picture>("Sprites/Setting/avatar2"));
  // Either the login text or the head is visible, never both. ClickBinding calls this method again
  // after the binding, so that the header switches over.
  const bool isBound = PhoneBinding::IsBound(Membership.Mobile());
  textLoginStatus->object->SetActive(!isBound);
  userHead->SetActive(isBound);
}

void MainUserUi::GetAnnouncement() {
  MainDal::GetAnnouncement([self = Ref(this)](bool isOk, std::string text, int count) {
    // The answer can arrive after the home screen has been closed.
    if (!self) return;
    if (isOk) {
      ApplicationUtil::hornData = text;
      ApplicationUtil::hornServiceCount = count;
    } else {
      // After a failure, `text` holds the error message instead of an announcement, so it goes to
      // the log and isn't stored.
      LogError("获取公告失败：{}", text);
    }
    // The horn needs a successful answer with a text and a count of at most 9; with 10 it stays
    // hidden.
    self->horn->SetActive(isOk && count <= 9 && !text.empty());
  });
}

Task MainUserUi::GetlearnTotalCount() {
  Ref<MainUserUi> self = this;
  studyProgressCount = LearnedCount();
  // Appears only after exactly one learned level, and not while the finger tutorial of
  // ShowLevelMaskFinger is still waiting for its turn.
  if (studyProgressCount == 1 && UserDefaultKey::OneLevelOver.Get() == 0 &&
      UserDefaultKey::FirstShowLevel.Get() != 1)
    Create("Prefabs/Main/MainFirstWordOver", FindObject("CanvasMask"));
  co_await Seconds{0.02};
  // Counted anew, because the progress may have changed during the wait.
  int learned = LearnedCount();
  int known = static_cast<int>(ChineseSkipService::getInstance().GetListForInt().size());
  self->learnedTextTotal->text = std::to_string(learned + known);
  // Today's number can't exceed the total. With 3 learned and 2 skipped characters, a stored count
  // of 7 is shown as 5.
  self->dayCompleteNum = std::min(UserDefaultKey::LearnTodayCount.Get(), learned + known);
  self->learnedTextToday->text = std::to_string(self->dayCompleteNum);
  if (learned > 0) UserDefaultKey::IsShowGuide.Set(1);
}

// ---- What the home screen shows after it has opened: the suggestion of a test, then new medals, then the
// tutorial ----

void MainUserUi::ShowExamHintDialog() {
  int learned = UserDefaultKey::LearnTotalTemp.Get();
  if (!IsTestDue(learned, UserDefaultKey::LearnExamTemp.Get())) return ShowTrophy();
  // Stores the number of tests reached, so that IsTestDue stays false until the next group of
  // levels is complete.
  UserDefaultKey::LearnExamTemp.Set(learned / ExamDal::LevelsPerTest);
  Attract(imgTrain);
  ExamDal::TellLearned(learned);
  // The medals wait for this callback, so that they don't cover the suggestion.
  SuggestExam(FindObject("CanvasTop"), [self = Ref(this)] {
    if (self) self->ShowTrophy();
  });
}

void MainUserUi::ShowTrophy() {
  auto showFinger = [] {
    if (auto* home = FindFirst<MainUi>()) home->ShowLevelMaskFinger();
  };
  auto* medals = Create("Prefabs/Trophy/Trophy")->Get<TrophyAnimationController>();
  // Set before ContinueLogin, so that it is in place whenever the medals call it. The hint at the
  // medals comes only with exactly two learned levels.
  medals->callback = [self = Ref(this)] {
    if (self && self->studyProgressCount == 2) self->PointAtMedals();
  };
  medals->ContinueLogin(LearnedCount(), showFinger);
}

void MainUserUi::PointAtMedals() {
  Attract(imgTrophy);
  AudioHelper::PlayAudio(audioDub, "Main/new/trophy_hint1", [self = Ref(this)] {
    // Stops the button's swinging after five seconds, even if another scene has covered the home screen in
    // the meantime.
    if (self) After(5, [trophy = self->imgTrophy] { Attract(trophy, false); });
  });
}

void MainUserUi::Update() {
  if (!btnDraw) return;
  countTimeDraw += Time::Delta();
  // The button alternates between state "1", which lasts about ten seconds, and state "2", which
  // lasts about six. The timer starts again at each change.
  bool rests = btnDraw->StateName() == "1";
  if (countTimeDraw <= (rests ? 10 : 6)) return;
  countTimeDraw = 0;
  btnDraw->Play(rests ? "2" : "1");
}

// ---- The buttons at the top of the literacy home screen ----

Object* MainUserUi::OpenDialog(const char* name, float padScale) {
  Object* dialog = Create(name, FindObject("CanvasTop"));
  // Dialogs are made smaller on pads: 0.8 gives 80 percent of the usual width and height.
  if (dialog && ApplicationUtil::IsDeviceForPad()) dialog->SetLocalScale({padScale, padScale, 0});
  return dialog;
}

void MainUserUi::ClickHead(int type) {
  // Prevents a second dialog when the child taps repeatedly.
  if (FindObject("TotalLearnDialog")) return;
  Object* dialog = OpenDialog("Prefabs/MainFirstSkip/TotalLearnDialog", 0.8f);
  if (!dialog) return;
  // If the child hasn't learned anything today, opens the tab with all characters (1), because today's tab
  // would be empty.
  CallOnObject(dialog, "SetDialogType", {dayCompleteNum > 0 ? type : 1});
  // The check at the start of this method searches for exactly this name, so the two must stay the
  // same.
  dialog->SetName("TotalLearnDialog");
}

void MainUserUi::ClickLearnToday() { OpenDialog("Prefabs/MainFirstSkip/LearnTodayDialog", 0.8f); }

void MainUserUi::ClickBinding() {
  if (ApplicationUtil::IsKdvChannel()) return PhoneBinding::OpenPartnerPage();
  // Set only on the way that stays in the app; the partner's page is opened without it.
  ApplicationUtil::mainSceneType = MainSceneType::HomeBinding;
  PhoneBinding::Open("Prefabs/Vip/BindngPhone", FindObject("CanvasTop"), [self = Ref(this)] {
    if (self) self->InitUserInfo();
  });
}

// ---- The card with the learner's progress ----

void UserDataUpdate::UpdateData() {
  textName->text = Membership.Nickname();
  textGoldCoin->text = std::to_string(Membership.Gold());
  textProgress->text = "第" + std::to_string(StudyProgressService::getInstance().StudyingLevel()) + "课";
  // Shows the standard picture. It holds the image by a checked reference, because it may run
  // after a download, when the card is already gone.
  auto usual = [image = imgHead] {
    if (auto picture = Load<Picture>("Sprites/Main/user/10001"); picture && image) image->SetPicture(picture);
  };
  std::string avatar = Membership.Avatar();
  // An empty value or "1" means the standard picture. Anything else is used as the address of a
  // picture, and a failed download also ends with the standard one.
  if (avatar.empty() || avatar == "1") return usual();
  DownLoadTexture(avatar, [image = imgHead, usual](Asset<Picture> picture) {
    if (!picture) return usual();
    if (image) image->SetPicture(picture);
  });
}

void UserDataUpdate::UpdateProcess(float value) {
  constexpr int levels = LevelListInfoService::GetLevelCount();
  // `value` is a number of levels, not a fraction. With 1000 levels, 250 fills a quarter of the
  // bar.
  process->SetFill(value / levels);
  speedOfProgress->text = fmt::format("{}/{}", value, levels);
}

void UserDataUpdate::DownLoadTexture(std::string url, std::function<void(Asset<Picture>)> result) {
  StartTask(IGetTexture(std::move(url), std::move(result)));
}

// Takes its arguments by value, because the task continues after the caller has returned and
// references could then be invalid.
Task UserDataUpdate::IGetTexture(std::string url, std::function<void(Asset<Picture>)> result) {
  Awaited<Asset<Picture>> picture;
  AsyncImageBehaviour::GetInstance()->GetTexture2D(std::move(url), picture);
  // Also passes on an empty picture, so the receiver has to check it, as UpdateData does.
  result(co_await picture);
}

DESCRIBE(MainUserUi, Field(audioDub), Field(textLoginStatus), Field(imgHead), Field(userHead),
         Field(learnedTextToday), Field(learnedTextTotal), Field(horn), Field(imgTrophy), Field(imgTrain),
         Field(btnDraw), Method(ClickHead), Method(ClickLearnToday), Method(ClickBinding),
         Method(ClickPinyin), Method(InitUserInfo));
DESCRIBE(UserDataUpdate, Field(imgHead), Field(process), Field(speedOfProgress), Field(textProgress),
         Field(textName), Field(textGoldCoin), Method(UpdateData), Method(UpdateProcess));
DESCRIBE(MainRequesst);

}  // namespace sprout
