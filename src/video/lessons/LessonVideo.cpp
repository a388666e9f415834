/*
 * Start copies the list of films from the loading controller, and PlayNextVideo then walks through
 * it. Each film that ends, fails or is skipped leads back to PlayNextVideo, until no film is left
 * and EndList runs. From then on isOver makes late events and taps do nothing.
 * FullScreenLessonVideo adds a timer that hides the buttons.
 */
#include "video/lessons/LessonVideo.h"

#include "engine/core/Type.h"
#include "engine/files/Files.h"
#include "navigation/loading/LoadControllers.h"
#include "platform/MsgConst.h"
#include "ui/GameManager.h"
#include "ui/Say.h"
#include "video/panel/VideoPanel.h"

namespace sprout {

void LessonVideo::Start() {
  if (auto* load = dynamic_cast<LoadVideoSceneCtrl*>(LoadingCtrl::getInstance().GetCurrent().get())) {
    videoList = load->VideoList;
    videoNameList = load->VideoNameList;
    // PlayNextVideo uses one index for both lists. Films without a name get an empty one.
    videoNameList.resize(videoList.size());
    levelId = load->LevelId;
    inBundle = load->inBundle;
  }
  videoPlayer->told.Add([self = Ref(this)](VideoNews news, VideoError) {
    if (self) self->VideoEvent(news);
  });
  pauses = Bus::Listen(MsgConst::PauseVideo, [this] { PauseVideo(); });
  resets = Bus::Listen(MsgConst::ResetVideo, [this] { ResetVideo(); });
  // Subclasses can already read levelId here, and no film has started yet.
  Begin();
  PlayNextVideo();
}

void LessonVideo::PlayNextVideo() {
  if (isOver) return;
  while (videoIndex < videoList.size()) {
    const std::string& path = videoList[videoIndex];
    isLesson = IsLesson(videoNameList[videoIndex++]);
    isEndVideo = path.find("end.mp4") != path.npos;
    if (inBundle || FileExists(path)) return PlayVideo(path);
    LogWarning("The film {} is missing", path);
    // A missing film at the end of the list must not count as the lesson's film in EndList.
    isLesson = false;
  }
  // Has to precede isOver, because PauseVideo does nothing once that is set.
  PauseVideo();
  isOver = true;
  EndList();
}

void LessonVideo::PlayVideo(const std::string& path) {
  // Assumes success; VideoEvent takes isWatched back after an error. If another film follows, it
  // is set again, so EndList sees the state of the film started last.
  haveVideoFile = isWatched = true;
  videoPlayer->Open(path);
  // Also clears the pause of the previous film.
  ResetVideo();
  EntryStarted();
}

void LessonVideo::VideoEvent(VideoNews news) {
  if (isOver) return;
  if (news == VideoNews::FirstFrame) {
    HideLoading();
    Bus::Send(MsgConst::LoadSceneComplete);
    PlayFirstFrameCallback();
  }
  if (news == VideoNews::Error) isWatched = false;
  if (news == VideoNews::Finished || news == VideoNews::Error) PlayNextVideo();
}

void LessonVideo::PauseVideo() {
  if (isOver) return;
  videoPlayer->Pause();
  ShowPlayOrPause(btnPlay, isPaused = true);
}

void LessonVideo::ResetVideo() {
  if (isOver) return;
  videoPlayer->Play();
  ShowPlayOrPause(btnPlay, isPaused = false);
}

void LessonVideo::ClickPlay() { isPaused ? ResetVideo() : PauseVideo(); }
void LessonVideo::ClickSkin() { PlayNextVideo(); }

// Opens the scene that follows the films. If there is none, returns to the previous screen; the films would
// otherwise start again forever.
void LessonVideo::ChangeScene() {
  LoadingCtrl& loading = LoadingCtrl::getInstance();
  if (loading.HaveScene()) loading.GoLoading();
  else loading.GoBack();
}

DESCRIBE(LessonVideo, Field(videoPlayer), Field(btnPlay), Field(btnSkin), Method(FinishPlay),
         Method(ClickPlay), Method(ClickSkin), Method(PauseVideo), Method(ResetVideo));

void FullScreenLessonVideo::CheckFullScreen() { SetFullScreen(!fullScreen); }

void FullScreenLessonVideo::SetFullScreen(bool on) {
  // The next scene is already being opened, so the back button belongs to it and must not be hidden.
  if (isOver || LoadingCtrl::getInstance().IsLoading) return;
  // The buttons of a paused film stay visible, so that the child can resume it.
  fullScreen = on && !isPaused;
  hiding.Cancel();
  // If the film is paused when the five seconds end, fullScreen stays false and the timer starts
  // anew. The buttons therefore remain until a later round finds the film playing.
  if (!fullScreen) HideControlsSoon();
  ShowControls(!fullScreen);
}

void FullScreenLessonVideo::HideControlsSoon() {
  hiding.Cancel();
  hiding = After(5, [this] { SetFullScreenInvoke(); }, this);
}

void FullScreenLessonVideo::ShowControls(bool shown) {
  btnPlay->object->SetActive(shown);
  btnSkin->SetActive(shown);
  if (shown) GameManager::Instance().ShowBtnBack();
  else GameManager::Instance().HideBtnBack();
}

}  // namespace sprout
