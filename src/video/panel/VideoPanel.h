#pragma once
// A video with a control bar: play and pause, a slider, the time, a lock, full screen. The template
// "Prefabs/Video/VideoPanel" has all parts; screens with their own design set only the parts that they have.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/video/Video.h"

namespace sprout {

class VideoPanel : public Component {
 public:
  Ref<Video> videoPlayer;
  // seconds without a touch after which the controls disappear; 0: the screen hides them itself
  float hideAfter = 6;
  bool showsHours = false;
  bool hasLock = false;  // adds a lock button to the controls; while `isLock`, the bar stays hidden
  bool isLock = true;
  bool hasScreenButton = false;
  bool pauseKeepsControls = true;  // play and pause count as a touch, so the controls stay visible
  bool tapHides = true;            // false: a tap on the picture shows the controls, but never hides them
  bool tapShowsLock = false;  // a tap on the picture hides only the bar, and the lock button stays visible

  Event<> finished;           // raised at the end of the video, but not if it fails
  Event<bool> controlsShown;  // for things that appear and disappear with the controls, such as a back button
  Event<bool> screenChanged;  // true: switched to full screen; false: back from it

  void Open(std::string path, bool play = true);  // `path` is anything that Video::Open accepts
  void Reopen();  // opens the video again after an error, at the position where it failed
  void PauseVideo();
  void ResetVideo();  // resumes the video
  void PlayPauseVideo();

  void ShowControls(bool shown);
  void ShowVideoControl();  // handles a tap on the picture
  void SetControlLock();
  bool IsShowControl() const { return isShowControl; }

  void SettingScreen();  // switches to full screen: fills the canvas, which must be the parent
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

  Ref<Object> objProgress;  // the control bar
  float barRoom = 0;        // height of the control bar
  Ref<Slider> progressBar;
  Ref<Text> progressText;
  Ref<Image> PlaypauseBtn, imgLock;
  Asset<Picture> spPlay, spPause, spLockOff, spLockOn;  // replace the default icons; "off" means locked
  Ref<Object> ScreenBtn;
  // Shown over the picture: shade and sign while it is paused, `loading` while it waits for data, `failure`
  // after an error.
  Ref<Object> pauseShade, pauseMark, loading, failure;
  Ref<Mask> corners;  // rounds the panel's corners, except in full screen

  std::string path;
  struct Frame {
    RectPlace place;
    float corner;
  };
  // the panel's place and corners before full screen; empty when not in full screen
  std::optional<Frame> framed;
  float controltime = 0, waited = 0;
  bool isShowControl = true, isPaused = false, isHeld = false, _wasPlayingOnScrub = false;
};

// Called every frame: slowly moves the picture up until a bar of this height leaves its captions free, or
// back to its place if `height` is 0.
void MakeRoomForBar(Video& video, float height);

// Sets the icon of a round button: "play" while the film is paused, otherwise "pause".
void ShowPlayOrPause(Image* button, bool paused);

}  // namespace sprout
