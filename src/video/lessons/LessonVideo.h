#pragma once
// Plays the films that a lesson has queued by LevelSceneHelper::LoadVideo, one after the other, and hands the
// level back. One that is missing or breaks off is passed over. A class for each sub-app says what differs.
#include "engine/core/Bus.h"
#include "engine/ui/Image.h"
#include "engine/video/Video.h"

namespace sprout {

class LessonVideo : public Component {
 public:
  void PlayNextVideo();
  void FinishPlay() { PlayNextVideo(); }
  void PauseVideo();
  void ResetVideo();  // goes on, whoever has paused it
  void ClickPlay();
  virtual void ClickSkin();  // skip

  void Start() override;

 protected:
  DESCRIBED;
  virtual void Begin() {}
  virtual bool IsLesson(const std::string& name) const { return name == "lesson.mp4"; }
  virtual void EntryStarted() {}
  virtual void PlayFirstFrameCallback() {}
  virtual void EndList() { ChangeScene(); }  // runs once
  void ChangeScene();

  Ref<Video> videoPlayer;
  Ref<Image> btnPlay;
  Ref<Object> btnSkin;
  int levelId = 0;
  bool isLesson = false, isEndVideo = false;  // of the entry that was tried last
  bool haveVideoFile = false;                 // some entry was opened
  bool isWatched = false;                     // the last one that was opened has not broken off
  bool isOver = false, isPaused = false;

 private:
  void VideoEvent(VideoNews news);
  void PlayVideo(const std::string& path);

  std::vector<std::string> videoList, videoNameList;
  size_t videoIndex = 0;  // of the next entry
  bool inBundle = false;
  Subscription pauses, resets;
};

// In English and mathematics the controls of a film that plays go after five seconds, until it is tapped.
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
