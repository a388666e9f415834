#pragma once
// Reads a page book aloud: its pages, then the egg, the film and the end panel. Child 0 is the reading area,
// child 1 the end panel.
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
  void OnClickRandom();  // lets the egg of `eggMove` fly

  void ShowFinger(bool value);
  void SetAuto() {
    autoAction = [this] { AutoClickRight(); };
  }
  double GetCurrentPlayTime() const { return current_time + 2 - player->PlayTime(); }
  std::function<void(Action then)> eggMove;  // an egg's flight, once, when the narration has ended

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
  Asset<Picture> autoPageImg, temp;  // the switch when it is on, and off
  Ref<Text> pageCount;
  Ref<AudioSource> player;
  Ref<AnimatorLite> animator;  // the mascot
  Ref<Object> camera_pad, camera_mobilephone, right, huibei_finger, huiben_watchOver, video;
  Ref<PicBookImgLoad> imgLoad;
  Ref<PicBookEgg> egg;
  Asset<Clip> completed_lesson_mp3;

  int count = 12, index = 1;  // pages; the one on the screen, from 1
  bool autoPage = false, isOver = false;
  Action autoAction;        // the turn that the clock makes; none: it waits
  Action slideAction;       // each frame, while a page slides
  double current_time = 1;  // length of the last narration
  double clock = 0;         // since the last turn
  double lockedUntil = 0;   // after a forward tap
  Timer narrationEnd, finger;
};

}  // namespace sprout
