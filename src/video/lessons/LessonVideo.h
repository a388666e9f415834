#pragma once
// Plays the films that a lesson has queued with LevelSceneHelper::LoadVideo, one after the other, and then
// opens the level's next scene. Films that are missing or fail are skipped. Each sub-app has a subclass for
// what is different there.
#include "engine/core/Bus.h"
#include "engine/ui/Image.h"
#include "engine/video/Video.h"

namespace sprout {

class LessonVideo : public Component {
 public:
  void PlayNextVideo();
  void FinishPlay() { PlayNextVideo(); }
  void PauseVideo();
  void ResetVideo();  // resumes the film, whoever has paused it
  void ClickPlay();
  virtual void ClickSkin();  // skips the film

  void Start() override;

 protected:
  DESCRIBED;
  virtual void Begin() {}
  virtual bool IsLesson(const std::string& name) const { return name == "lesson.mp4"; }
  virtual void EntryStarted() {}
  virtual void PlayFirstFrameCallback() {}
  virtual void EndList() { ChangeScene(); }  // called once, after the last film
  void ChangeScene();

  Ref<Video> videoPlayer;
  Ref<Image> btnPlay;
  Ref<Object> btnSkin;
  int levelId = 0;
  bool isLesson = false, isEndVideo = false;  // describe the film that was tried last
  bool haveVideoFile = false;                 // at least one film existed
  bool isWatched = false;                     // the film that was opened last has not failed
  bool isOver = false, isPaused = false;

 private:
  void VideoEvent(VideoNews news);
  void PlayVideo(const std::string& path);

  std::vector<std::string> videoList, videoNameList;
  size_t videoIndex = 0;  // index of the next entry in the list
  bool inBundle = false;
  Subscription pauses, resets;
};

// In English and mathematics the controls of a playing film disappear after five seconds. A tap shows them
// again.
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
