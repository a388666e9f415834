#pragma once
// The first stage: the course's film, streamed, with a control bar that is locked away at first. It is
// completed when the position reaches the end, by watching or by seeking. A stream that breaks off keeps its
// last frame and is opened again at the same position.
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

  static Task IRequstVideo(std::string uri, std::function<void(std::string bytes)> buffer);  // the whole file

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
  Ref<Object> VideoCanvas, controls;  // those of the bar
  Ref<Canvas> ProgressCanvas;
  Ref<Animator> lockBtnStatus, ProgressStatus;

  bool isPlay = false;  // the controls follow the film, and its end counts
  bool hasBegun = false, isWaiting = false;
  bool m_isPause = false, m_isLock = true, _wasPlayingOnScrub = false;
  double m_currentTime = 0;  // seconds; where a lost stream goes on
  int failures = 0;          // since the film last got further
  TaskHandle reconnecting;
  std::optional<Value> sleepTimeout;  // the device's own setting, while the screen is kept awake
};

}  // namespace sprout::PicbookV2
