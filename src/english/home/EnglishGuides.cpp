// The guides of the English home.
#include "engine/core/Clock.h"
#include "engine/scene/Template.h"
#include "english/home/EnglishMainNewView.h"
#include "english/home/FreeClassHint.h"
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

Task EnglishMainNewView::ShowGuideTwo() {
  EnglishAppConst::TapHereTime = 0;
  drt->object->SetActive(false);
  co_await Seconds{3};
  tap->SetActive(true);
  tap->SetLocalPosition({134, 21, 0});
  co_await Say("English/Main/finishFirst");
  drt->object->SetActive(true);
  drt->Play("2", 0);
  co_await Say("English/Main/todraw");
  drt->object->SetLocalPosition({80, 0, 0});
  drt->Play("2", 0);
  co_await Say("English/Main/totest");
  co_await CloseTap();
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
  EnglishUserDefaultKey::CurDate.Set(today);
  co_await Seconds{25};
  drtHome->object->SetActive(true);
  drtHome->Play("2", 0);
  AudioHelper::PlayAudio(audioDub, GuideVoice("English/Main/tohome"));
  co_await Seconds{5};
  drtHome->object->SetActive(false);
}

Task EnglishMainNewView::IEGuideMaskClick() {
  co_await NextFrame{};
  if (FreeClassHint::IsShowFreeClass.Get() != 0 || FreeClassHint::NeedShowFreeClass.Get() != 1) co_return;
  if (!CanvasTop->Child("GuideMaskClick")) {
    ShowFreeClassIng = true;
    Object* hint = Create("Prefabs/Common/GuideMaskClick", CanvasTop);
    hint->SetName("GuideMaskClick");
    hint->SetPosition(btnFree->Position());
  }
  FreeClassHint::NeedShowFreeClass.Set(0);
}

}  // namespace sprout
