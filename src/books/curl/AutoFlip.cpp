/*
 * Turns pages for the buttons and for the AutoClip message, and keeps both switches in step with
 * their stored preferences. Both ways lead to Turn, which has PageFlipper move the page; at the
 * end of the turn, the book sends refreshNextPreBtn, and the buttons are updated. The book must
 * have loaded its pages before Start runs, because the state of the buttons depends on its sheet
 * count.
 */
#include "books/curl/AutoFlip.h"

#include "books/curl/PageFlipper.h"
#include "ui/AudioHelper.h"

namespace sprout {

constexpr PreferenceKey<int> TranslatesKey{{"IsAutoTranslate"}};

void AutoFlip::Start() {
  if (!ControledBook) ControledBook = object->Get<EnglishBookPro>();
  AutoStartFlip = IsAutoClipKey.Get() != 0;
  // Only sets the switches to their stored state. The messages about a change are sent by the
  // click methods alone.
  SwitchTurning(AutoStartFlip);
  SwitchTranslation(TranslatesKey.Get() != 0);
  request = Bus::Listen("AutoClip", [this] { AutoClipMessenger(); });
  turned = Bus::Listen("refreshNextPreBtn", [this] { refreshNextPreBtn(); });
  StartTask(game_start());
}

void AutoFlip::OnDestroy() {
  request.Cancel();
  turned.Cancel();
}

Task AutoFlip::game_start() {
  co_await Seconds{TimeBetweenPages};
  if (AutoStartFlip) StartFlipping();
}

void AutoFlip::refreshNextPreBtn() {
  // Both buttons are hidden while pages turn automatically. With five sheets, BookPre is also
  // hidden at sheet 1 and BookNext at sheet 4, the same limits as in Turn.
  const bool byHand = IsAutoClipKey.Get() != 1;
  const int paper = ControledBook->CurrentPaper();
  BookPre->SetActive(byHand && paper != 1);
  BookNext->SetActive(byHand && paper + 1 != ControledBook->PaperCount());
}

bool AutoFlip::Turn(FlipMode mode) {
  const int paper = ControledBook->CurrentPaper();
  const bool hasPage = mode == FlipMode::RightToLeft ? paper < ControledBook->PaperCount() - 1 : paper > 1;
  if (!hasPage || isPageFlipping || ControledBook->IsTurning()) return false;
  // Stays set until PageFlipper calls back, so that a second request in between is refused.
  isPageFlipping = true;
  PageFlipper::FlipPage(ControledBook, PageFlipTime, mode, [this] { isPageFlipping = false; });
  return true;
}

void AutoFlip::FlipLeftPage() {
  if (Turn(FlipMode::LeftToRight)) refreshNextPreBtn();
}

void AutoFlip::FlipRightPage() {
  if (Turn(FlipMode::RightToLeft)) refreshNextPreBtn();
}

void AutoFlip::PreClick() {
  LogInfo("PreClick~~~");
  FlipLeftPage();
  AudioHelper::PlayAudio(audioDub, EnglishBookPro::TurnSound);
}

void AutoFlip::NextClick() {
  LogInfo("NextClick~~~");
  FlipRightPage();
  AudioHelper::PlayAudio(audioDub, EnglishBookPro::TurnSound);
}

void AutoFlip::AutoClipMessenger() {
  LogInfo("AutoClipMessenger~~~");
  // If a page is already turning, ignores the request to turn one. Otherwise two pages would turn, and a
  // sentence would be skipped.
  if (!ControledBook->IsTurning()) StartTask(AutoClipAction());
}

Task AutoFlip::AutoClipAction() {
  co_await Seconds{1};
  // Automatic turning may have been switched off during the pause.
  if (flippingStarted) Turn(Mode);
}

void AutoFlip::SwitchTurning(bool on) {
  // Must be stored before refreshNextPreBtn is called, which reads this preference.
  IsAutoClipKey.Set(on);
  flippingStarted = on;
  cliped->SetActive(on);
  clip->SetActive(!on);
  refreshNextPreBtn();
}

void AutoFlip::ClipClick() {
  SwitchTurning(true);
  Bus::Send("OpenAutoPageTurning");
  Bus::Send("openAutoPageTurn", 1);
}

void AutoFlip::ClipedClick() {
  SwitchTurning(false);
  Bus::Send("openAutoPageTurn", 0);
}

void AutoFlip::SwitchTranslation(bool on) {
  TranslatesKey.Set(on);
  BookTranslated->SetActive(on);
  BookTranslate->SetActive(!on);
}

void AutoFlip::BookTranslateClick() {
  SwitchTranslation(true);
  Bus::Send("BookTranslate");
}

void AutoFlip::BookTranslatedClick() {
  SwitchTranslation(false);
  Bus::Send("StopBookTranslate");
}

DESCRIBE(AutoFlip, Field(ControledBook), Field(BookPre), Field(BookNext), Field(clip), Field(cliped),
         Field(BookTranslate), Field(BookTranslated), Field(audioDub), Field(PageFlipTime),
         Field(TimeBetweenPages), Method(PreClick), Method(NextClick), Method(ClipClick), Method(ClipedClick),
         Method(BookTranslateClick), Method(BookTranslatedClick), Method(StartFlipping),
         Method(StopFlipping));

}  // namespace sprout
