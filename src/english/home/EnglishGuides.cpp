// The spoken tutorials of the English home screen.
#include "engine/core/Clock.h"
#include "engine/scene/Template.h"
#include "english/home/EnglishMainNewView.h"
#include "english/home/GuideVoice.h"
#include "platform/AppConst.h"
#include "platform/PreferenceKeys.h"
#include "ui/AudioHelper.h"

namespace sprout {

Task EnglishMainNewView::Say(std::string voice) {
  AudioHelper::PlayAudio(audioDub, GuideVoice(voice));
  co_await Seconds{LengthOf(audioDub->clip)};
}

Task EnglishMainNewView::ShowGuideFirst() {
  co_await Seconds{3};
  tap->SetActive(pageIndex == 0);
  EnglishUserDefaultKey::IsShowGuide.Set(1);
  co_await Seconds{5};
  tap->SetActive(false);
  Scrolling().horizontal = true;
}

// Starts the second tutorial if the child has just finished the first lesson.
void EnglishMainNewView::BeginGuides() {
  // The preference IsShowGuide is 1 after the first tutorial, and has this value after the second.
  constexpr int Finished = 2;
  const EnglishStudyProgressInfo* first = EnglishStudyProgressService::getInstance().GetProgress(1);
  const bool isNext = first && first->Game == 1 && first->Book == 0 && first->Assessment == 0;
  if (isNext && pageIndex == 0 && EnglishUserDefaultKey::IsShowGuide.Get() != Finished) {
    EnglishUserDefaultKey::IsShowGuide.Set(Finished);
    guide = StartTask(ShowGuideTwo());
  }
  StartTask(ShowHomeDrt());
}

// The second tutorial of the English home screen. It points at the assessment and the book of the first
// lesson, and ends as soon as the child turns the page or opens an activity.
Task EnglishMainNewView::ShowGuideTwo() {
  EnglishAppConst::TapHereTime = 0;
  drt->object->SetActive(false);
  co_await Seconds{3};
  tap->SetActive(true);
  tap->SetLocalPosition({134, 21, 0});
  co_await Say("English/Main/finishFirst");
  // Hides the mascot on the lesson's card, because the tutorial shows a walking one.
  itemViews[0]->ShowMascot(false);
  drt->object->SetActive(true);
  drt->Play("2", 0);
  co_await Say("English/Main/todraw");
  drt->object->SetLocalPosition({80, 0, 0});
  tap->SetLocalPosition({333, 21, 0});
  drt->Play("2", 0);
  co_await Say("English/Main/totest");
  co_await CloseTap();
  HideGuide();
}

void EnglishMainNewView::EndGuide() {
  guide.Stop();
  HideGuide();
}

void EnglishMainNewView::HideGuide() {
  if (drt->object->IsActiveItself() && itemViews[0]) itemViews[0]->ShowMascot(true);
  drt->object->SetActive(false);
  tap->SetActive(false);
}

Task EnglishMainNewView::CloseTap() {
  co_await Seconds{2};
  tap->SetActive(false);
  Scrolling().horizontal = true;
}

Task EnglishMainNewView::ShowHomeDrt() {
  const std::tm now = Clock::Today();
  const std::string today = fmt::format("{}:{}", now.tm_mon + 1, now.tm_mday);
  if (EnglishUserDefaultKey::CurDate.Get() == today) co_return;
  co_await Seconds{25};
  // The date of the greeting is stored only now, after the wait. So a child who has left the home screen
  // earlier is greeted at its next visit.
  EnglishUserDefaultKey::CurDate.Set(today);
  drtHome->object->SetActive(true);
  drtHome->Play("2", 0);
  AudioHelper::PlayAudio(audioDub, GuideVoice("English/Main/tohome"));
  co_await Seconds{5};
  drtHome->object->SetActive(false);
}

Task EnglishMainNewView::IEGuideMaskClick() {
  co_await NextFrame{};
  if (UserDefaultKey::IsShowFreeClass.Get() != 0 || UserDefaultKey::NeedShowFreeClass.Get() != 1) co_return;
  if (!CanvasTop->Child("GuideMaskClick")) {
    ShowFreeClassIng = true;
    Object* hint = Create("Prefabs/Common/GuideMaskClick", CanvasTop);
    hint->SetName("GuideMaskClick");
    hint->SetPosition(btnFree->Position());
  }
  UserDefaultKey::NeedShowFreeClass.Set(0);
}

}  // namespace sprout
