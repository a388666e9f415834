#pragma once
// A video player with a control bar, which has a play button, a slider, the time, a lock and a button for
// full screen. The template "Prefabs/Video/VideoPanel" has all of these parts. Screens with their own design
// can leave some out.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/video/Video.h"

namespace sprout {

class VideoPanel : public Component {
 public:
  Ref<Video> videoPlayer;
  // The controls disappear after so many seconds without a touch. With 0 they stay until the screen hides
  // them.
  float hideAfter = 6;
  bool showsHours = false;
  // True adds a lock button to the controls. While the player is locked (`isLock`), the control bar stays
  // hidden.
  bool hasLock = false;
  bool isLock = true;
  bool hasScreenButton = false;
  // True: a tap on the play button keeps the controls visible for a while, like any other touch.
  bool pauseKeepsControls = true;
  // True: a tap on the video shows or hides the controls. False: it only shows them.
  bool tapHides = true;
  // True: a tap on the video hides only the control bar, not the lock button.
  bool tapShowsLock = false;

  // Event: the video was played to its end. Not sent after an error.
  Event<> finished;
  // Event: the controls were shown (true) or hidden (false). A screen can show and hide its back button with
  // them.
  Event<bool> controlsShown;
  // Event: the player was switched to full screen (true) or back (false).
  Event<bool> screenChanged;

  // Opens a video from a file path or address, as Video::Open does.
  void Open(std::string path, bool play = true);
  // Opens the video again after an error and continues at the same position.
  void Reopen();
  void PauseVideo();
  void ResetVideo();  // resumes a paused video
  void PlayPauseVideo();

  void ShowControls(bool shown);
  void ShowVideoControl();  // called when the child taps on the video
  void SetControlLock();
  bool IsShowControl() const { return isShowControl; }

  // Switches to full screen. The panel then fills its canvas, which must be its parent object.
  void SettingScreen();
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
  // Icons that replace the default ones. The icon `spLockOff` is shown while the player is locked, `spLockOn`
  // while it isn't.
  Asset<Picture> spPlay, spPause, spLockOff, spLockOn;
  Ref<Object> ScreenBtn;
  // Signs that lie over the video: `pauseShade` and `pauseMark` while it is paused, `loading` while it waits
  // for data, `failure` after an error.
  Ref<Object> pauseShade, pauseMark, loading, failure;
  Ref<Mask> corners;  // rounds the corners of the video, except in full screen

  std::string path;
  struct Frame {
    RectPlace place;
    float corner;
  };
  // The panel's position, size and corner radius before it was switched to full screen. Empty when it isn't
  // in full screen.
  std::optional<Frame> framed;
  float controltime = 0, waited = 0;
  bool isShowControl = true, isPaused = false, isHeld = false, _wasPlayingOnScrub = false;
};

// Makes room for a control bar that is `height` design pixels high: moves the video up until the bar doesn't
// cover its subtitles. With 0, the video moves back down. Must be called in every frame, since the movement
// is slow.
void MakeRoomForBar(Video& video, float height);

// Sets the icon of a video's round button: "play" if the video is paused, otherwise "pause".
void ShowPlayOrPause(Image* button, bool paused);

}  // namespace sprout
