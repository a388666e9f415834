#pragma once
// The first stage of a knowledge course: a film that is streamed from the network. The stage is finished when
// the film reaches its end, even if the child has moved the slider there.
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

  // downloads a whole film, and passes its bytes to `buffer`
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
  Ref<Object> VideoCanvas, controls;  // `controls` contains the buttons of the film
  Ref<Canvas> ProgressCanvas;
  Ref<Animator> lockBtnStatus, ProgressStatus;

  // True while the film is open. Only then the slider follows the film, and the end of the film finishes the
  // stage.
  bool isPlay = false;
  bool hasBegun = false, isWaiting = false;
  bool m_isPause = false, m_isLock = true, _wasPlayingOnScrub = false;
  // How much of the film was played, in seconds; after a lost connection it continues there.
  double m_currentTime = 0;
  int failures = 0;  // how often the connection has failed since the film last played on
  TaskHandle reconnecting;
  // the device's own time until the screen turns off; it is set again when the film stops playing
  std::optional<Value> sleepTimeout;
};

}  // namespace sprout::PicbookV2
