/*
 * Runs a video player together with its controls. The play, pause and slider methods steer
 * `videoPlayer`, while `isPaused` records what the child wants; `Update` reads both in every frame
 * and sets the signs, the time, the slider and the video's height. `ShowControls` applies the
 * visibility, lock and full-screen state to the buttons, so methods that change one of these call
 * it afterwards. It also restarts `controltime`, which `Update` counts up to hide the controls.
 */
#include "video/panel/VideoPanel.h"

#include "engine/core/Frame.h"
#include "engine/core/Type.h"
#include "video/panel/VideoTime.h"

namespace sprout {
namespace {

// The loading sign appears after so many seconds, so that it doesn't flicker when the video waits only
// briefly.
constexpr float ShortWait = 0.4f;
// How fast the video moves up to make room for the control bar, in design pixels per second.
constexpr float RoomSpeed = 500;
// The height of the empty space below a film's subtitles, as a fraction of the film's height.
constexpr float BelowCaptions = 0.03f;

void Show(Object* part, bool shown) {
  if (part) part->SetActive(shown);
}

}  // namespace

void ShowPlayOrPause(Image* button, bool paused) {
  if (button) button->SetPicture(Load<Picture>(paused ? "Sprites/Ui/Round/play" : "Sprites/Ui/Round/pause"));
}

void VideoPanel::Awake() {
  videoPlayer->told.Add([self = Ref(this)](VideoNews news, VideoError) {
    if (self && news == VideoNews::Finished) self->finished.Raise();
  });
  ShowControls(isShowControl);
}

void VideoPanel::Open(std::string newPath, bool play) {
  path = std::move(newPath);
  waited = 0;
  _wasPlayingOnScrub = false;
  videoPlayer->Open(path, play);
  ShowPaused(!play);
}

// The position is read before `Open` replaces the failed video. Afterwards the video plays, even
// if it was paused before.
void VideoPanel::Reopen() {
  const double position = videoPlayer->Position();
  Open(path);
  videoPlayer->Seek(position);
}

void VideoPanel::PauseVideo() {
  videoPlayer->Pause();
  ShowPaused(true);
}

void VideoPanel::ResetVideo() {
  if (videoPlayer->HasFailed()) return Reopen();
  videoPlayer->Play();
  ShowPaused(false);
}

void VideoPanel::PlayPauseVideo() {
  if (pauseKeepsControls) controltime = 0;
  // A failed video may still count as playing, so it is checked separately; the tap then reopens
  // it.
  if (isPaused || videoPlayer->HasFailed()) ResetVideo();
  else PauseVideo();
}

void VideoPanel::ShowPaused(bool paused) {
  isPaused = paused;
  // `spPlay` alone decides whether a screen's own icons are used, so a screen must set `spPause`
  // with it.
  if (PlaypauseBtn && spPlay) PlaypauseBtn->SetPicture(paused ? spPlay : spPause);
  else ShowPlayOrPause(PlaypauseBtn, paused);
}

void VideoPanel::ShowControls(bool shown) {
  controltime = 0;
  Show(objProgress, shown && !(hasLock && isLock));
  Show(ScreenBtn, hasScreenButton && !IsScreen());
  if (imgLock) {
    imgLock->object->SetActive(shown && hasLock);
    if (spLockOn) imgLock->SetPicture(isLock ? spLockOff : spLockOn);
    else imgLock->SetPicture(Load<Picture>(isLock ? "Sprites/Ui/Round/lock" : "Sprites/Ui/Round/unlock"));
  }
  // Calls that only refresh the parts, with `shown` unchanged, send no event.
  if (std::exchange(isShowControl, shown) != shown) controlsShown.Raise(shown);
}

// With `tapShowsLock`, a tap on a visible bar hides it but leaves `isShowControl` true. So the
// lock button stays, no event is sent, and the next tap brings the bar back.
void VideoPanel::ShowVideoControl() {
  if (!tapShowsLock) ShowControls(!isShowControl || !tapHides);
  else if (objProgress->IsActive()) objProgress->SetActive(false);
  else ShowControls(true);
}

void VideoPanel::SetControlLock() {
  isLock = !isLock;
  ShowControls(true);
}

void VideoPanel::SettingScreen() {
  if (IsScreen()) return;
  // `framed` also serves as the full-screen flag. It must be filled before `Stretch` changes the
  // place, and before `ShowControls`, which hides the screen button by it.
  framed = {object->GetRect(), corners ? corners->corner.get() : 0};
  object->Stretch();
  if (corners) corners->corner = 0;
  ShowControls(isShowControl);
  screenChanged.Raise(true);
}

void VideoPanel::ReturnScreen() {
  if (!IsScreen()) return;
  object->SetRect(framed->place);
  if (corners) corners->corner = framed->corner;
  framed.reset();
  ShowControls(isShowControl);
  screenChanged.Raise(false);
}

// Pauses the player directly instead of through `PauseVideo`, so `isPaused` and the icon keep the
// child's choice during the drag.
void VideoPanel::OnVideoSliderBegin() {
  isHeld = true;
  _wasPlayingOnScrub = !isPaused;
  videoPlayer->Pause();
}

// Called when a finger moves the slider of the progress bar, but not when the playing video moves it.
void VideoPanel::OnVideoSeekSlider() {
  controltime = 0;
  videoPlayer->Seek(progressBar->Fraction() * videoPlayer->Duration());
}

void VideoPanel::OnVideoSliderEnd() {
  isHeld = false;
  // `Open` clears `_wasPlayingOnScrub`, so a video opened during the drag isn't started by letting
  // go.
  if (std::exchange(_wasPlayingOnScrub, false) && !isPaused) videoPlayer->Play();
}

void VideoPanel::Update() {
  waited = videoPlayer->IsBuffering() ? waited + Time::RealDelta() : 0;
  Show(loading, waited > ShortWait);
  Show(failure, videoPlayer->HasFailed());
  const bool isAtRest = isPaused && !videoPlayer->HasFailed() && !videoPlayer->IsBuffering();
  for (const Ref<Object>& part : {pauseShade, pauseMark}) Show(part, isAtRest);
  ShowProgress();
  const bool showsBar = objProgress && objProgress->IsActive();
  MakeRoomForBar(*videoPlayer, showsBar ? barRoom : 0);
  // A held slider stops the countdown, even if the finger rests.
  if (!isHeld) controltime += Time::Delta();
  if (isShowControl && hideAfter > 0 && controltime > hideAfter) ShowControls(false);
}

void VideoPanel::ShowProgress() {
  if (objProgress && !objProgress->IsActive()) return;
  const double position = videoPlayer->Position(), duration = videoPlayer->Duration();
  if (progressText) progressText->text = VideoTimeText(position, duration, showsHours);
  if (progressBar && !isHeld) progressBar->value = duration > 0 ? float(position / duration) : 0;
}

void MakeRoomForBar(Video& video, float height) {
  // For a bar 100 high and a video 1000 high, the free space is 30, so the video rises by 70; at
  // 500 a second this takes 0.14 seconds.
  const float wanted = std::max(height - BelowCaptions * video.object->Size().y, 0.f);
  const float step = RoomSpeed * Time::RealDelta();
  video.rise = video.rise + std::clamp(wanted - video.rise, -step, step);
}

DESCRIBE(VideoPanel, Field(videoPlayer), Field(hideAfter), Field(showsHours), Field(hasLock), Field(isLock),
         Field(hasScreenButton), Field(pauseKeepsControls), Field(tapShowsLock), Field(spPlay),
         Field(spPause), Field(spLockOff), Field(spLockOn), Field(isShowControl), Field(finished),
         Field(controlsShown), Field(screenChanged), Field(objProgress), Field(barRoom), Field(progressBar),
         Field(progressText), Field(PlaypauseBtn), Field(imgLock), Field(ScreenBtn), Field(pauseShade),
         Field(pauseMark), Field(loading), Field(failure), Field(corners),
         Method(Open, void(std::string), void(std::string, bool)), Method(Reopen), Method(PauseVideo),
         Method(ResetVideo), Method(PlayPauseVideo), Method(ShowControls), Method(ShowVideoControl),
         Method(SetControlLock), Method(SettingScreen), Method(ReturnScreen), Method(OnVideoSliderBegin),
         Method(OnVideoSeekSlider), Method(OnVideoSliderEnd));

}  // namespace sprout
