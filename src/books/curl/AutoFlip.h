#pragma once
// The reader's controls: the buttons that turn a page, and the switches for automatic turning and for the
// translation, which are remembered from book to book.
#include "books/curl/EnglishBookPro.h"

namespace sprout {

class AutoFlip : public Component {
 public:
  void PreClick();
  void NextClick();
  void FlipLeftPage();
  void FlipRightPage();
  void ClipClick();    // automatic turning on
  void ClipedClick();  // and off
  void BookTranslateClick();
  void BookTranslatedClick();
  void StartFlipping() { flippingStarted = true; }
  void StopFlipping() { flippingStarted = false; }

  void Start() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  void SwitchTurning(bool on);
  void SwitchTranslation(bool on);
  void refreshNextPreBtn();
  bool Turn(FlipMode mode);  // unless a page is in the air, or there is none on that side
  void AutoClipMessenger();
  Task AutoClipAction();
  Task game_start();

  Ref<EnglishBookPro> ControledBook;
  Ref<Object> BookPre, BookNext, clip, cliped, BookTranslate, BookTranslated;
  Ref<AudioSource> audioDub;
  FlipMode Mode = FlipMode::RightToLeft;         // of the turns that the book asks for
  float PageFlipTime = 1, TimeBetweenPages = 5;  // seconds
  bool AutoStartFlip = true, flippingStarted = false, isPageFlipping = false;
  Subscription request, turned;
};

}  // namespace sprout
