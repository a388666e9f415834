#pragma once
// The first stage of a knowledge course: a streamed film. Its control bar is locked at first. The stage is
// finished when the film reaches its end, even by moving the slider. If the stream breaks off, the last
// picture stays, and the stream is reopened at the same position.
#include "engine/ui/Slider.h"
#include "engine/video/Video.h"
#include "knowledge/stages/IPerformance.h"
#include "ui/animation/AnimatorLite.h"

namespace sprout::PicbookV2 {

class VideoPerformance : public IPerformance {
 public:
  Stage Kind() const override { return Stage::Video; }
  void Init() override;
  void Close() override;
  bool HidesBackButton() const override { return isPlay && hasBegun && !isWaiting; }
  void Replay();
  void ToQuestion() { host->GoOnFrom(*this); }

  void PlayButtonClick();
  void LockButtonClick();
  void OnVideoSliderBegin();
  void OnVideoSeekSlider();
  void OnVideoSliderEnd();

  // downloads a whole film
  static Task IRequstVideo(std::string uri, std::function<void(std::string bytes)> buffer);

  void Update() override;
  void OnDestroy() override { LetScreenSleep(); }

 private:
  DESCRIBED;
  void OpenFilm();
  void ShowControls();
  void VideoAction(VideoNews eventType, VideoError errorCode);
  Task FirstCheck();
  Task DisConnect();
  void ShowPaused(bool isPaused);
  void SetWaiting(bool on);
  void Complete();
  void KeepScreenAwake();
  void LetScreenSleep();

  Ref<AnimatorLite> transition;
  Ref<Video> mediaPlayer;
  Ref<Slider> progressBar;
  Ref<Text> progressText;
  Ref<Image> playBtn, lockBtn;
  Asset<Picture> playBtnIMG, pauseBtnIMG, lockImg, unlockImg;
  Ref<Object> VideoCanvas, controls;  // `controls` are the buttons on the control bar
  Ref<Canvas> ProgressCanvas;
  Ref<Animator> lockBtnStatus, ProgressStatus;

  bool isPlay = false;  // the film is open: the controls follow it, and its end finishes the stage
  bool hasBegun = false, isWaiting = false;
  bool m_isPause = false, m_isLock = true, _wasPlayingOnScrub = false;
  double m_currentTime = 0;  // the film's position in seconds, where a lost stream continues
  int failures = 0;          // how often the stream has failed since the film last moved on
  TaskHandle reconnecting;
  // the device's own setting, which is restored when the screen may sleep again
  std::optional<Value> sleepTimeout;
};

}  // namespace sprout::PicbookV2
