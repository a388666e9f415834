#pragma once
// The controls of the English book reader: buttons that turn a page, and switches for automatic page turning
// and for the translation. Both switches are remembered for the next book.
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
  bool Turn(FlipMode mode);  // returns false if a page is already turning or there is none on that side
  void AutoClipMessenger();
  Task AutoClipAction();
  Task game_start();

  Ref<EnglishBookPro> ControledBook;
  Ref<Object> BookPre, BookNext, clip, cliped, BookTranslate, BookTranslated;
  Ref<AudioSource> audioDub;
  FlipMode Mode = FlipMode::RightToLeft;  // direction of automatic turns
  // how long a turn takes, and the pause between two automatic turns, in seconds
  float PageFlipTime = 1, TimeBetweenPages = 5;
  bool AutoStartFlip = true, flippingStarted = false, isPageFlipping = false;
  Subscription request, turned;
};

}  // namespace sprout
