/*
 * Plays the film of a course, keeps its controls up to date and reconnects after network errors.
 * The opening animation leads to OpenFilm, and the player then reports to VideoAction: the first
 * picture starts FirstCheck, and an error starts DisConnect. Update moves the slider along with
 * the film and calls Complete at the end. isPlay switches Update on and off, while hasBegun and
 * isWaiting also decide whether the back button may be hidden.
 */
#include "knowledge/stages/VideoPerformance.h"

#include "engine/device/HostDevice.h"
#include "knowledge/api/RequestBase.h"
#include "platform/ApplicationUtil.h"
#include "platform/KeepScreenAwake.h"
#include "resources/kit/CGObject.h"
#include "ui/pictures/WebMedia.h"
#include "video/panel/VideoPanel.h"
#include "video/panel/VideoTime.h"

namespace sprout {
namespace PicbookV2 {

constexpr int FailuresUntilAlert = 3;

void VideoPerformance::Init() {
  m_isLock = true;
  hasBegun = false;
  m_currentTime = failures = 0;
  lockBtn->SetPicture(lockImg);
  transition->object->SetActive(true);
  host->PlayTitle(Kind());
  OfferOnPanel([this] { Replay(); }, [this] { ToQuestion(); });
  mediaPlayer->volume = 0.7f;
  progressBar->value = 0;
  transition->AddListener("idle", true, [this] { OpenFilm(); });
  transition->AddListener("2", true, [this] { ShowControls(); });
  transition->Play("idle");
  mediaPlayer->told.Set([this](VideoNews news, VideoError error) { VideoAction(news, error); });
}

void VideoPerformance::OpenFilm() {
  const std::string& address = host->SelectedItem().video;
  // With an unusable address isPlay isn't set, so Update stays idle and can't finish the stage.
  if (!IsWebAddress(address)) return ShowNetworkAlert(ContentMissing);
  VideoCanvas->SetActive(true);
  mediaPlayer->Open(address, true);
  isPlay = true;
}

void VideoPerformance::ShowControls() {
  ProgressCanvas->object->SetActive(true);
  if (ApplicationUtil::IsDeviceForPad()) ProgressCanvas->match = 0;
}

void VideoPerformance::VideoAction(VideoNews eventType, VideoError errorCode) {
  const bool isSeek = eventType == VideoNews::SeekStarted || eventType == VideoNews::SeekFinished;
  for (const auto& [name, news] : EnumNames<VideoNews>::All)
    if (news == eventType && !isSeek) LogInfo("{}", name);
  // Further errors are ignored while DisConnect is running, because it will open the film again
  // anyway.
  if (eventType == VideoNews::Error && !reconnecting.IsRunning()) {
    LogInfo("{}", errorCode == VideoError::DecodeFailed ? "解码错误" : "完全丢失");
    reconnecting = StartTask(DisConnect());
  }
  if (eventType != VideoNews::FirstFrame) return;
  SetWaiting(false);
  ShowPaused(false);
  // The first picture is also reported after a reconnection. That must end the waiting display,
  // but not repeat the opening.
  if (!hasBegun) StartTask(FirstCheck());
}

Task VideoPerformance::FirstCheck() {
  // Set before the pause, so that another first picture after Play doesn't start this task again.
  hasBegun = true;
  mediaPlayer->Stop();
  co_await Seconds{1};
  mediaPlayer->Play();
  transition->Play("2");
  host->FadeLoadingBG();
  KeepScreenAwake();
  VideoCanvas->groupAlpha = 1;
  if (m_isLock) ProgressStatus->Play("progressBar_idle");
  if (HidesBackButton()) host->HideBackButton("back_button_hide");
}

Task VideoPerformance::DisConnect() {
  // Compares with the old place before it is overwritten. If the last failure was at 40 seconds,
  // one at 55 starts a new count, but one at 40.5 adds to the old count.
  if (mediaPlayer->Position() > m_currentTime + 1) failures = 0;
  // A position of 0 is not stored, so a film that fails before it plays again keeps its earlier
  // place.
  if (mediaPlayer->Position() > 0) m_currentTime = mediaPlayer->Position();
  SetWaiting(true);
  ShowPaused(true);
  host->HideBackButton("back_button");
  // The test is for equality, so the alert appears at the third failure in a row and not at the
  // fourth or later. The attempts go on regardless.
  if (++failures == FailuresUntilAlert) ShowNetworkAlert(ContentMissing);
  co_await RealSeconds{RetryPause(failures)};
  co_await Until{[] { return HostDevice::Get().Network() != Reachability::None; }};
  mediaPlayer->Open(host->SelectedItem().video, true);
  mediaPlayer->Seek(m_currentTime);
}

// Tells the host only about changes, so repeated calls with the same value have no effect.
void VideoPerformance::SetWaiting(bool on) {
  if (std::exchange(isWaiting, on) != on) host->ShowLoading(on);
}

void VideoPerformance::Update() {
  if (!isPlay) return;
  const Object& film = *mediaPlayer->object;
  // The height of the bar is measured in the film's own coordinates. If the box starts at -540 and
  // the corner is at -420, 120 is kept free; if the controls are hidden, 0.
  const float barTop = film.ToLocal(controls->WorldCorners()[2]).y;
  MakeRoomForBar(*mediaPlayer, controls->IsActive() ? barTop - film.LocalBox().y : 0);
  if (Pointer::IsDown()) {
    if (!m_isLock) ProgressStatus->Play("progressBar_appear");
    lockBtnStatus->Play(m_isLock ? "lock_appear" : "lock_idle");
    if (HidesBackButton()) host->HideBackButton("back_button_hide");
  }
  const double position = mediaPlayer->Position(), duration = mediaPlayer->Duration();
  // Without a known length, the division below would be by zero, and 0 >= 0 would count as the end
  // of the film.
  if (duration <= 0) return;
  progressText->text = VideoTimeText(position, duration, true);
  progressBar->value = position / duration;
  if (position >= duration && !mediaPlayer->HasFailed()) Complete();
}

// isPlay is cleared first, so the next Update doesn't finish the stage a second time.
void VideoPerformance::Complete() {
  isPlay = false;
  ProgressCanvas->object->SetActive(false);
  host->ShowLoadingBG(false);
  CGObject::StartTask(
      this,
      [this] {
        completePanel->Init();
        LetScreenSleep();
      },
      1);
  host->Post(Kind());
  host->HideBackButton("back_button");
}

// The film is still open after Complete, so going back to the start is enough. m_currentTime is
// cleared as well, so that an early failure doesn't resume at the old place.
void VideoPerformance::Replay() {
  ProgressCanvas->object->SetActive(true);
  m_currentTime = 0;
  mediaPlayer->Seek(0);
  mediaPlayer->Play();
  ShowPaused(false);
  KeepScreenAwake();
  isPlay = true;
}

void VideoPerformance::Close() {
  transition->object->SetActive(false);
  VideoCanvas->groupAlpha = 0;
  VideoCanvas->SetActive(false);
  ProgressCanvas->object->SetActive(false);
  isPlay = false;
  host->HideBackButton("back_button");
  mediaPlayer->Close();
  SetWaiting(false);
  LetScreenSleep();
  // Without this, a DisConnect that is still waiting would open the film again after the stage has
  // closed.
  StopTasks();
}

// Changes only the flag and the picture of the button. Callers have to start or stop the player
// themselves.
void VideoPerformance::ShowPaused(bool isPaused) {
  m_isPause = isPaused;
  playBtn->SetPicture(isPaused ? pauseBtnIMG : playBtnIMG);
}

void VideoPerformance::PlayButtonClick() {
  ShowPaused(!m_isPause);
  if (m_isPause) mediaPlayer->Pause();
  else mediaPlayer->Play();
}

// While locked, a tap on the screen brings up only the lock, because Update checks m_isLock before
// it shows the bar.
void VideoPerformance::LockButtonClick() {
  LogInfo("m_isLock: {}", m_isLock);
  m_isLock = !m_isLock;
  lockBtn->SetPicture(m_isLock ? lockImg : unlockImg);
  ProgressStatus->Play(m_isLock ? "progressBar_fade_out" : "progressBar_appear");
}

void VideoPerformance::OnVideoSliderBegin() {
  // Remembered so that a film the child had paused stays paused after the slider is released.
  _wasPlayingOnScrub = mediaPlayer->IsPlaying();
  if (_wasPlayingOnScrub) mediaPlayer->Pause();
}

// Called when the child moves the slider, but not when the film itself moves it.
void VideoPerformance::OnVideoSeekSlider() {
  // The slider holds a fraction of the film: 0.25 of 240 seconds seeks to second 60.
  mediaPlayer->Seek(progressBar->value * mediaPlayer->Duration());
}

// Continues the film after the child has moved the slider. Not at the very end, because the film would start
// again.
void VideoPerformance::OnVideoSliderEnd() {
  if (std::exchange(_wasPlayingOnScrub, false) && mediaPlayer->Position() < mediaPlayer->Duration())
    mediaPlayer->Play();
}

void VideoPerformance::KeepScreenAwake() {
  // Read only if no value is held. A second call would otherwise store the setting made for the
  // film as the device's own. The call below needs its namespace, or this method would call
  // itself.
  if (!sleepTimeout) sleepTimeout = HostDevice::Get().Call("GetSleepTimeout");
  sprout::KeepScreenAwake();
}

// Taking the value out makes repeated calls harmless: Complete, Close and OnDestroy can all come
// here, but the setting is restored once.
void VideoPerformance::LetScreenSleep() {
  if (auto own = std::exchange(sleepTimeout, {})) HostDevice::Ask("SetSleepTimeout", {*own});
}

// Tries again without limit, with a pause chosen by the number of failures. If the address isn't a
// web address, it ends without calling `buffer`.
Task VideoPerformance::IRequstVideo(std::string uri, std::function<void(std::string)> buffer) {
  for (int failed = 1; IsWebAddress(uri); ++failed) {
    WebReply reply = co_await FetchReply({.url = uri, .timeout = 20});
    if (reply.Good()) co_return buffer(std::move(reply.body));
    co_await RealSeconds{RetryPause(failed)};
  }
}

}  // namespace PicbookV2

using PicbookV2::VideoPerformance;
DESCRIBE(VideoPerformance, Field(transition), Field(mediaPlayer), Field(progressBar), Field(progressText),
         Field(playBtn), Field(lockBtn), Field(playBtnIMG), Field(pauseBtnIMG), Field(lockImg),
         Field(unlockImg), Field(VideoCanvas), Field(ProgressCanvas), Field(controls), Field(lockBtnStatus),
         Field(ProgressStatus), Method(PlayButtonClick), Method(LockButtonClick), Method(OnVideoSliderBegin),
         Method(OnVideoSeekSlider), Method(OnVideoSliderEnd));

}  // namespace sprout
