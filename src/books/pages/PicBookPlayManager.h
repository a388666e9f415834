#pragma once
// Reads a page book aloud: its pages, then the egg, the film and the end panel. The object's first child is
// the reading area, the second the end panel.
#include "books/pages/PicBookEgg.h"
#include "books/pages/PicBookImgLoad.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/video/Video.h"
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
  void OnClickRandom();  // starts `eggMove`, if it is set

  void ShowFinger(bool value);
  void SetAuto() {
    autoAction = [this] { AutoClickRight(); };
  }
  double GetCurrentPlayTime() const { return current_time + 2 - player->PlayTime(); }
  // lets an egg fly; runs once, when the page's narration has ended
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
  Asset<Picture> autoPageImg, temp;  // icons of the automatic-turning switch: on and off
  Ref<Text> pageCount;
  Ref<AudioSource> player;
  Ref<AnimatorLite> animator;  // the mascot
  Ref<Object> camera_pad, camera_mobilephone, right, huibei_finger, huiben_watchOver, video;
  Ref<PicBookImgLoad> imgLoad;
  Ref<PicBookEgg> egg;
  Asset<Clip> completed_lesson_mp3;

  int count = 12, index = 1;  // number of pages, and number of the visible page, from 1
  bool autoPage = false, isOver = false;
  Action autoAction;        // turns the page after its narration; empty when automatic turning is off
  Action slideAction;       // runs every frame while a page slides
  double current_time = 1;  // length of the page's narration in seconds
  double clock = 0;         // seconds since the last page turn
  double lockedUntil = 0;   // time until which further taps on "next" are ignored
  Timer narrationEnd, finger;
};

}  // namespace sprout
