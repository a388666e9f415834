#pragma once
// Reads a Chinese picture book aloud, of the kind whose pictures already contain the pages' text. After the
// pages come an egg with a surprise, a film and a closing panel. The object's first child shows the pages,
// the second is the closing panel.
#include "books/pages/PicBookEgg.h"
#include "books/pages/PicBookImgLoad.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/video/Video.h"
#include "ui/Standstill.h"
#include "ui/animation/AnimatorLite.h"

namespace sprout {

class PicBookPlayManager : public Component {
 public:
  void Awake() override;
  void Start() override;
  void Update() override;

  void OnClickRight();
  void OnClickLeft();
  void OnClickAudio();
  void OnClickAutoPage() { SetAutoPage(!autoPage); }
  void OnClickBack(bool value);
  void OnClickReplay();
  void OnClickConfirm();
  // Some pages of a picture book have a small egg to collect. Lets the page's egg fly to the egg counter.
  void OnClickRandom();

  void ShowFinger(bool value);
  void SetAuto() {
    autoAction = [this] { AutoClickRight(); };
  }
  double GetCurrentPlayTime() const { return current_time + 2 - player->PlayTime(); }
  // Lets the small egg on a picture book's page fly to the egg counter, and then calls `then`. Called at most
  // once for each egg; empty if the page has none.
  std::function<void(Action then)> eggMove;

 private:
  DESCRIBED;
  void FitCamera();
  void BeginReading();
  void SetAutoPage(bool isOn);
  void Narrate();
  void PlayAnimation();
  void ShowFingerInvoke() { ShowFinger(true); }
  void Turn(int way);
  void AutoClickRight();
  void RunClock();
  void Slide(int way);
  void ShowPageLabel();

  void ShowOver();
  void PlayVideo();
  void OnVideoEvent(VideoNews news);
  void DeleteVideo();
  void ShowEndPanel();

  Ref<Image> autoPageObj, left;
  // The icons of the switch for automatic page turning: on and off.
  Asset<Picture> autoPageImg, temp;
  Ref<Text> pageCount;
  Ref<AudioSource> player;
  Ref<AnimatorLite> animator;  // animates the mascot
  Ref<Object> camera_pad, camera_mobilephone, right, huibei_finger, huiben_watchOver, video;
  Ref<PicBookImgLoad> imgLoad;
  Ref<PicBookEgg> egg;
  Asset<Clip> completed_lesson_mp3;

  // `count` is the number of pages, `index` the number of the visible page, from 1.
  int count = 12, index = 1;
  bool autoPage = false, isOver = false;
  // The function that turns the page after its narration; null while automatic page turning is off.
  Action autoAction;
  // The function that moves the sliding page in each frame; null while no page slides.
  Action slideAction;
  double current_time = 1;  // length of the current page's narration in seconds
  double clock = 0;         // seconds since a page was last turned
  // Taps on the "next" button are ignored until this time, in seconds since the application's start.
  double lockedUntil = 0;
  Timer narrationEnd, finger;
  std::optional<Standstill> standstill;  // exists while the child is asked whether to leave the book
};

}  // namespace sprout
