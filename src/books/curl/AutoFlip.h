#pragma once
// The buttons on the screen on which English picture books are read: two turn a page, and two are switches
// for automatic page turning and for the translation. The switches keep their state for the next book.
#include "books/curl/EnglishBookPro.h"

namespace sprout {

class AutoFlip : public Component {
 public:
  void PreClick();
  void NextClick();
  void FlipLeftPage();
  void FlipRightPage();
  void ClipClick();    // turns automatic page turning on
  void ClipedClick();  // turns automatic page turning off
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
  // Starts to turn a page. Returns false if a page is already turning or if there are no more pages in this
  // direction.
  bool Turn(FlipMode mode);
  void AutoClipMessenger();
  Task AutoClipAction();
  Task game_start();

  Ref<EnglishBookPro> ControledBook;
  Ref<Object> BookPre, BookNext, clip, cliped, BookTranslate, BookTranslated;
  Ref<AudioSource> audioDub;
  FlipMode Mode = FlipMode::RightToLeft;  // the direction in which pages turn automatically
  // In seconds: how long a page takes to turn, and the pause before automatic page turning begins.
  float PageFlipTime = 1, TimeBetweenPages = 5;
  bool AutoStartFlip = true, flippingStarted = false, isPageFlipping = false;
  Subscription request, turned;
};

}  // namespace sprout
