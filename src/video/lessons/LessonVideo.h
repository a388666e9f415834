#pragma once
// Plays the films that a lesson has requested with LevelSceneHelper::LoadVideo, one after the other, and then
// opens the level's next scene. Missing and damaged films are skipped. Each sub-app has a subclass with its
// own behaviour.
#include "engine/core/Bus.h"
#include "engine/ui/Image.h"
#include "engine/video/Video.h"

namespace sprout {

class LessonVideo : public Component {
 public:
  void PlayNextVideo();
  void FinishPlay() { PlayNextVideo(); }
  void PauseVideo();
  // Resumes a film that the child or another screen has paused.
  void ResetVideo();
  void ClickPlay();
  virtual void ClickSkin();  // skips the current film

  void Start() override;

 protected:
  DESCRIBED;
  virtual void Begin() {}
  virtual bool IsLesson(const std::string& name) const { return name == "lesson.mp4"; }
  virtual void EntryStarted() {}
  virtual void PlayFirstFrameCallback() {}
  virtual void EndList() { ChangeScene(); }  // called once, when the last film has ended
  void ChangeScene();

  Ref<Video> videoPlayer;
  Ref<Image> btnPlay;
  Ref<Object> btnSkin;
  int levelId = 0;
  // `isLesson` is true if the film that was started last teaches the lesson's subject, `isEndVideo` if it is
  // the one that ends the level.
  bool isLesson = false, isEndVideo = false;
  bool haveVideoFile = false;  // true if at least one of the requested films was found
  // False if the film that was started last couldn't be played.
  bool isWatched = false;
  bool isOver = false, isPaused = false;

 private:
  void VideoEvent(VideoNews news);
  void PlayVideo(const std::string& path);

  std::vector<std::string> videoList, videoNameList;
  size_t videoIndex = 0;  // index of the film that is played next
  bool inBundle = false;
  Subscription pauses, resets;
};

// The film player of English and mathematics lessons. Its buttons disappear after five seconds, and a tap on
// the film shows them again.
class FullScreenLessonVideo : public LessonVideo {
 public:
  virtual void CheckFullScreen();

 protected:
  void PlayFirstFrameCallback() override { HideControlsSoon(); }
  virtual void ShowControls(bool shown);
  bool fullScreen = false;

 private:
  void SetFullScreen(bool on);
  void SetFullScreenInvoke() { SetFullScreen(true); }
  void HideControlsSoon();
  Timer hiding;
};

}  // namespace sprout
