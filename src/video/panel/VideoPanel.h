#pragma once
// A video with a control bar: play and pause, a slider, the time, a lock, full screen. The template
// "Prefabs/Video/VideoPanel" has all of it; a screen with a look of its own names only the parts it has.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/video/Video.h"

namespace sprout {

class VideoPanel : public Component {
 public:
  Ref<Video> videoPlayer;
  float hideAfter = 6;  // seconds without a touch until the controls go; 0 leaves that to the screen
  bool showsHours = false;
  bool hasLock = false;  // then the lock button is one of the controls, and keeps the bar away while `isLock`
  bool isLock = true;
  bool hasScreenButton = false;
  bool pauseKeepsControls = true;  // play and pause count as a touch
  bool tapHides = true;            // else a tap on the picture only brings the controls
  bool tapShowsLock = false;       // a tap on the picture hides the bar alone, and the lock shows in any case

  Event<> finished;           // never for a video that broke off
  Event<bool> controlsShown;  // for what comes and goes with them, such as a back button
  Event<bool> screenChanged;  // into full screen, or out of it

  void Open(std::string path, bool play = true);  // whatever Video::Open takes
  void Reopen();                                  // after a failure, where it broke off
  void PauseVideo();
  void ResetVideo();  // goes on playing
  void PlayPauseVideo();

  void ShowControls(bool shown);
  void ShowVideoControl();  // a tap on the picture
  void SetControlLock();
  bool IsShowControl() const { return isShowControl; }

  void SettingScreen();  // over the whole canvas, which must be its parent
  void ReturnScreen();
  bool IsScreen() const { return framed.has_value(); }

  void OnVideoSliderBegin();
  void OnVideoSeekSlider();
  void OnVideoSliderEnd();

  void Awake() override;
  void Update() override;

 private:
  DESCRIBED;
  void ShowPaused(bool paused);
  void ShowProgress();

  Ref<Object> objProgress;  // the bar
  float barRoom = 0;        // the height that the bar takes
  Ref<Slider> progressBar;
  Ref<Text> progressText;
  Ref<Image> PlaypauseBtn, imgLock;
  Asset<Picture> spPlay, spPause, spLockOff, spLockOn;  // in place of the common faces; "off" is locked
  Ref<Object> ScreenBtn;
  // Over the picture while it is paused (the shade and the sign), waits for data, has failed.
  Ref<Object> pauseShade, pauseMark, loading, failure;
  Ref<Mask> corners;  // round while it is framed

  std::string path;
  struct Frame {
    RectPlace place;
    float corner;
  };
  std::optional<Frame> framed;  // what full screen has replaced
  float controltime = 0, waited = 0;
  bool isShowControl = true, isPaused = false, isHeld = false, _wasPlayingOnScrub = false;
};

// For each frame: the picture slowly gives way to a bar of that height, until its captions are free, or
// comes back to its place when there is none.
void MakeRoomForBar(Video& video, float height);

// The face of a round button that plays what is paused and pauses what plays.
void ShowPlayOrPause(Image* button, bool paused);

}  // namespace sprout
