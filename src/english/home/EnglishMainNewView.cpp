/*
 * Runs the home screen: a row of pages, one per lesson, of which only the visible one and its
 * neighbours carry cards. Awake opens it at once or, when the introductory video is shown, leaves
 * that to CloseGuideVideo; OnOpenShowCanvas then builds the pages, finds the lesson to show and
 * starts the tutorials. Until then `itemViews` is empty, which Update and ShowGuideMaskClick take
 * as the sign to do nothing. Taps on a card come back through its four actions and are checked
 * before Open starts the activity; the other buttons go through onClickBtnToScene to Dispatch.
 */
#include "english/home/EnglishMainNewView.h"

#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "english/assessments/list/AssessmentSceneHelper.h"
#include "english/progress/LevelGoldService.h"
#include "fish_tank/FishModule.h"
#include "navigation/PhoneBinding.h"
#include "navigation/SceneButtons.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/LoadingCtrl.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/DeepLink.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "platform/TextFormats.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "resources/lists/EnglishLevelResService.h"
#include "sharing/family/MoreAppDialog.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/Say.h"
#include "ui/pictures/WebMedia.h"
#include "video/overlays/GuideVideos.h"

namespace sprout {
namespace {

constexpr const char* Click = "English/Main/ui_click";

EnglishStudyProgressService& Progress() { return EnglishStudyProgressService::getInstance(); }

// Returns whether an activity stays locked until the child has finished the lesson's main part. The
// assessment and the word-shooting game of the first lesson are never locked.
bool NeedsCourse(int levelId, EnglishStudyType type) {
  // The main part itself never needs the course. Before lesson 1 is finished, its book gives true
  // and its assessment false; in lesson 2 both give true until that lesson is finished.
  if (type == EnglishStudyType::Game || Progress().CompleteGame(levelId)) return false;
  return levelId > 1 || type == EnglishStudyType::Book;
}

constexpr SceneButton Buttons[] = {
    {"dg_brisk_meadow", "LevelListScene"},
    {"dg_spelling", "EnglishZazariZuviListScene"},
    {"dg_magic_card", "EnglishPaintListScene"},
    {"dg_picture_book", "EnglishBookListScene"},
    {"dg_children_song", "SongListScene"},
    {"btn_evaluating", "EnglishAssessmentListScene"},
    {"btn_achievement", "StudyProgressScene"},
    {"btn_wash_and_rinse", "MainWashScene"},
    {"btn_eating", "MainEatScene"},
    {"btn_mor_applications", "AppRecommend"},
    {"btn_free", "FreeClassScene", PackageSceneHelper::LoadSceneNew},
    {"btn_invite_courtesy", "WelfareActivitiesScene", PackageSceneHelper::LoadGatedScene},
    {"btn_set_up", "EnglishSettingScene", SceneButton::AskParents}};

}  // namespace

DESCRIBE(EnglishMainNewView, Field(scrollView), Field(bgController), Field(lessonController),
         Field(zazariZuviController), Field(drawController), Field(testController), Field(audioDub),
         Field(audioBGM), Field(drt), Field(drtHome), Field(TextName), Field(TextCoin), Field(content),
         Field(tap), Field(textLoginStatus), Field(headBottom), Field(imgHeadCrown), Field(btnFree),
         Field(btnActivity), Field(btnActivityAnim), Field(CanvasBack), Field(CanvasTop),
         Field(CommonStartViedo), Method(onClickBtnToScene), Method(ClickBinding), Method(EnglishMainBack),
         Method(CloseGuideVideo));

// ---- Opening the English home screen ----

void EnglishMainNewView::Awake() {
  const bool isNewcomer = !Progress().CompleteGame(1);
  if (!isNewcomer) UserDefaultKey::IsLevelFirstSkipAbc.Set(1);
  if (!CommonStartViedo::ShowIfDue(CommonStartViedo, AppType::English, isNewcomer)) OnOpenShowCanvas();
}

void EnglishMainNewView::Start() { MoreAppDialog::ShowIfOffered(); }

void EnglishMainNewView::CloseGuideVideo() {
  CommonStartViedo->SetActive(false);
  OnOpenShowCanvas();
  // The call in OnEnable did nothing while the video was showing, as there were no pages yet.
  StartTask(ShowGuideMaskClick());
}

void EnglishMainNewView::OnEnable() {
  isClickSounding = false;
  HideGuide();  // removes what is left of a tutorial that was interrupted when another scene opened
  drtHome->object->SetActive(false);
  // The button for special events is hidden, because there are none at present. The button that leads to the
  // free lessons takes its place.
  btnActivity->SetActive(false);
  btnActivityAnim->SetActive(false);
  btnFree->SetSiblingIndex(btnActivity->SiblingIndex());
  StartTask(ShowGuideMaskClick());
}

// If a deep link asks for the first lesson, opens it. Waits before until the home screen has opened and the
// list of packages is loaded.
Task EnglishMainNewView::ShowGuideMaskClick() {
  constexpr double Patience = 5;  // how many seconds to wait at most for the list of packages
  // The link is asked for only when the pages exist, so an early call leaves it for a later one.
  if (itemViews.empty() || !DeepLink::Take("abc_lesson1")) co_return;
  auto& packages = EnglishLevelResService::getInstance();
  packages.RequestResList();
  const double limit = Time::Now() + Patience;
  // The wait for the screen to finish changing has no limit; the one for the list ends after five
  // seconds. The lesson is then tried anyway, with the same checks as a tap.
  do {
    co_await NextFrame{};
  } while (LoadingCtrl::IsLeaving() || (packages.GetList().empty() && Time::Now() < limit));
  onClickLession(1);
}

void EnglishMainNewView::OnOpenShowCanvas() {
  const std::string name = EnglishMembership.EnNickname();
  TextName->text = name.empty() ? std::string("Hello!") : name;
  GameManager::Instance().HideBtnBack();
  AudioHelper::PlayAudio(audioBGM, "English/Main/bgm", true);
  EnglishAppConst::TapHereTime = 2;
  ShowCoins();
  counted = Bus::Listen(MsgConst::UpdateGold, [this](int) {
    // Does nothing while the home screen is closing, because the text with the coins no longer exists then.
    if (TextCoin) ShowCoins();
  });

  const float width = scrollView->object->Size().x;
  // The entries start empty; ShowPage fills those near the visible page. The size must be set
  // before the first page is shown, since ShowPage indexes the vector without checking.
  itemViews.resize(EnglishLessonCount);
  // Each page is anchored to an equal share of the content's width, so the pages follow when
  // Update changes that width. With 20 lessons, page 0 spans 0 to 0.05 and page 19 spans 0.95 to
  // 1.
  for (int page = 0; page < EnglishLessonCount; ++page) {
    const Vec2 from{float(page) / EnglishLessonCount, 0}, to{float(page + 1) / EnglishLessonCount, 1};
    Object::Create(fmt::format("page{}", page + 1), content)->SetRect({.anchorMin = from, .anchorMax = to});
  }
  content->SetWidth(width * EnglishLessonCount);
  scrollView->Init();
  Scrolling().horizontal = false;
  // Must be set before SetLessonProgress scrolls, or ShowPage would miss the first page.
  scrollView->action = [this](int page) { ShowPage(page); };
  SetLessonProgress();
  InitUserInfo();
  BeginGuides();
  LevelGoldService::getInstance().CheckReward();
}

// Shows the learner's coins. Takes their number from the literacy account, because the one from the English
// login may be outdated.
void EnglishMainNewView::ShowCoins() {
  if (Membership.IsLogin()) EnglishMembership.SetGold(Membership.Gold());
  TextCoin->text = std::to_string(EnglishMembership.Gold());
}

void EnglishMainNewView::SetLessonProgress() {
  using namespace EnglishAppConst;
  marker = MarkerOf(Progress());
  // A CurPageIndex of -1 stands for the marker's lesson. `isCurrentStudy` arms the jump by setting
  // needScrollToNew to 0, and `followsFinished` uses it up by setting both to -1, so the jump
  // isn't repeated until it is armed again. Otherwise the page stored by Open is shown again.
  if (marker.isCurrentStudy) needScrollToNew = 0;
  if (marker.followsFinished && needScrollToNew == 0) CurPageIndex = needScrollToNew = -1;
  const bool isNewcomer = marker.lesson == 1 && !Progress().CompleteGame(1);
  if (isNewcomer && EnglishUserDefaultKey::IsShowGuide.Get() == 0) StartTask(ShowGuideFirst());
  else Scrolling().horizontal = true;
  // Lessons count from 1 and pages from 0: lesson 5 is page 4, and with 20 lessons its scroll
  // position is 4 / 19.
  const int page = CurPageIndex == -1 ? marker.lesson - 1 : CurPageIndex;
  // Jumps close to the wanted page before scrolling to it, because the pages in between are empty.
  Scrolling().SetHorizontal(float(page) / (EnglishLessonCount - 1));
  scrollView->scrollToPage(page);
}

void EnglishMainNewView::ShowPage(int page) {
  if (page != pageIndex) EndGuide();
  pageIndex = page;
  bgController->ShowBGbyIndex(page);
  // For page 4 this leaves the cards of pages 3, 4 and 5. Both tests rely on the reference to a
  // destroyed card counting as empty, so that the card is made again when the child returns.
  for (int other = 0; other < EnglishLessonCount; ++other) {
    const bool isNear = std::abs(other - page) <= 1;
    if (isNear && !itemViews[other]) AddCard(other);
    else if (!isNear && itemViews[other]) Destroy(itemViews[other]->object);
  }
}

void EnglishMainNewView::AddCard(int page) {
  Object* made = Create("EnglishPrefabs/EnglishMain/LessonItem", content->Child(page));
  made->SetName(fmt::format("lesson{}", page + 1));
  auto* card = made->Get<EnglishLessonItemView>();
  itemViews[page] = card;
  card->Init(page + 1);
  // The card calls these four actions without testing them, and an empty std::function throws when
  // called, so all four must be set.
  card->lessonOnClickAction = [this](int id) { onClickLession(id); };
  card->drawOnClickAction = [this](int id) { onClickDraw(id); };
  card->testOnClickAction = [this](int id) { onClickTest(id); };
  card->funOnClickAction = [this](int id) { onClickFun(id); };
  using enum EnglishStudyType;
  // `page` counts from 0, so `StudyingLevel() <= page` is the same rule as in CheckPermissions: at
  // level 3, page 3 (lesson 4) is locked. Taps are checked again when they arrive.
  for (EnglishStudyType type : {Game, Book, Assessment, Spell})
    if (Progress().StudyingLevel() <= page || NeedsCourse(page + 1, type)) card->Lock(type);
  card->SetCurLesson(marker.lesson, static_cast<int>(marker.activity));
}

void EnglishMainNewView::InitUserInfo() {
  const bool isGuest = !PhoneBinding::IsBound(EnglishMembership.Mobile());
  textLoginStatus->SetActive(isGuest);
  headBottom->SetActive(!isGuest);
  if (isGuest) imgHeadCrown->SetActive(false);
  else if (IsWebAddress(EnglishMembership.Avatar()))
    StartTask(DownLoadImgUserHead(EnglishMembership.Avatar()));
}

Task EnglishMainNewView::DownLoadImgUserHead(std::string url) {
  constexpr double Patience = 20;  // after how many seconds the download of the profile picture is given up
  const Asset<Picture> picture = co_await FetchPicture(url, Patience);
  if (picture) headBottom->Get<Image>()->picture = picture;
}

void EnglishMainNewView::Update() {
  if (itemViews.empty()) return;
  const float width = scrollView->object->Size().x * EnglishLessonCount;
  // Adjusts the pages after the size of the window has changed.
  if (std::abs(content->Size().x - width) > 1) {
    content->SetWidth(width);
    scrollView->scrollToPage(pageIndex);
  }
  // Unlocks scrolling about five seconds after it was found locked, even if no tutorial does it.
  // IsPending prevents a new timer in each frame.
  if (!Scrolling().horizontal && !CheckSrcoll.IsPending())
    CheckSrcoll = After(5, [this] { Scrolling().horizontal = true; }, this);
}

// ---- Opening a lesson's activities ----

bool EnglishMainNewView::CheckPermissions(int levelId) {
  auto refuse = [this](const char* message, const char* voice) {
    ShowMsg(message);
    AudioHelper::PlayAudio(audioDub, voice);
    return false;
  };
  if (Progress().StudyingLevel() < levelId)
    return refuse("要先完成上一关，才能继续学习后面的内容", "level/level_previous");
  // This limit applies only if the setting is not 0, and lessons already finished can still be
  // opened.
  if (EnglishUserDefaultKey::LevelLimit.Get() != 0 &&
      EnglishStudyTimeService::getInstance().IsCompleteOnce() && !Progress().CompleteGame(levelId))
    return refuse("一天只能学习一个关卡，明天再来玩吧", "level/level_daycomplete");
  return true;
}

void EnglishMainNewView::onClickLession(int lessionId) {
  if (LoadingCtrl::IsLeaving() || isClickSounding) return;
  AudioHelper::PlayAudio(audioDub, Click);
  tap->SetActive(false);
  Scrolling().horizontal = true;
  if (CheckPermissions(lessionId)) Open(lessonController, lessionId);
}

void EnglishMainNewView::OpenAfterCourse(ActivityOpener* activity, int levelId, EnglishStudyType type) {
  if (LoadingCtrl::IsLeaving() || isClickSounding) return;
  AudioHelper::PlayAudio(audioDub, Click);
  // CheckPermissions runs first, so a lesson not yet reached is refused with its own message;
  // NeedsCourse then only decides within a lesson that may be opened.
  if (!CheckPermissions(levelId)) return;
  if (!NeedsCourse(levelId, type)) return Open(activity, levelId);
  ShowMsg(fmt::format("需要完成趣味主题课第{}课，才能解锁哦", ApplicationUtil::GetChineseNum(levelId)));
}

void EnglishMainNewView::Open(ActivityOpener* activity, int levelId) {
  EndGuide();
  // SetLessonProgress returns to this page when the home screen opens again. It is stored before
  // EnterLevel, which may leave the screen.
  EnglishAppConst::CurPageIndex = pageIndex;
  activity->EnterLevel(levelId);
}

// ---- Buttons of the English home screen ----

void EnglishMainNewView::onClickBtnToScene(std::string type) {
  if (isClickSounding || LoadingCtrl::IsLeaving() || (ShowFreeClassIng && type != "btn_free")) return;
  // Blocks further taps until the sound has ended and Dispatch runs. The callback checks `self`,
  // because the screen may be gone by then.
  isClickSounding = true;
  AudioHelper::PlayAudio(audioDub, Click, [self = Ref(this), type] {
    if (self) self->Dispatch(type);
  });
}

void EnglishMainNewView::Dispatch(const std::string& type) {
  isClickSounding = false;
  // Clears the flag and removes the hint in one go, so that a later button doesn't look for a hint
  // that is gone.
  if (std::exchange(ShowFreeClassIng, false)) Destroy(CanvasTop->Child("GuideMaskClick"));
  if (type == "home_fishtank" || type == "image_fish") {
    EnglishAppConst::isMainScene = 1;
    EnglishUserDefaultKey::IsFirstShowFish.Set(1);
    return FishModule::Open();
  }
  if (type == "btn_evaluating") AssessmentSceneHelper::IsStudyForList = false;
  AssessmentSceneHelper::isReportFromHome = type == "btn_achievement";
  OpenScene(Buttons, type);
}

void EnglishMainNewView::ClickBinding() {
  if (ApplicationUtil::IsKdvChannel()) return PhoneBinding::OpenPartnerPage();
  // Does nothing if a phone number is known already, or while scrolling is locked, as it is at the
  // start of the first tutorial.
  if (!CommonMembership::Mobile().empty() || !Scrolling().horizontal) return;
  ApplicationUtil::mainSceneType = MainSceneType::HomeBinding;
  PhoneBinding::Open("Prefabs/Vip/BindngPhone", CanvasBack, [self = Ref(this)] {
    if (self) self->InitUserInfo();
  });
}

void EnglishMainNewView::EnglishMainBack() {
  if (isClickSounding || LoadingCtrl::IsLeaving()) return;
  LeaveForCentre(AppType::English);
}

}  // namespace sprout
