#pragma once
// A film that lies over a screen. When it closes, it notifies the code that opened it and destroys its
// object.
#include "engine/video/Video.h"

namespace sprout {

class OverlayVideo : public Component {
 public:
  Ref<Video> videoPlayer;
  Action videoCloseAction;
  Event<> closed;  // like videoCloseAction, for listeners in scene files

  void Start() override;

 protected:
  DESCRIBED;
  virtual std::string Address() const = 0;
  virtual void VideoEvent(VideoNews news) = 0;
  void PlayVideo() { videoPlayer->Open(Address(), true); }
  void CloseVideo();

 private:
  bool isClosed = false;
};

// A film that is installed with the application. It closes at its end or when it can't be played.
class SingleVideoBehaviour : public OverlayVideo {
 public:
  std::string videoPath;  // the film's path, relative to the built-in folder
  void ClickClose() { CloseVideo(); }
  void FinishPlay() { CloseVideo(); }

 private:
  std::string Address() const override;
  void VideoEvent(VideoNews news) override;
};
using MainGuideVideo = SingleVideoBehaviour;

// The film that introduces the application, streamed from the web: "EnglishPrefabs/Login/OpenVideo". When it
// is watched to the end, the close action doesn't run.
class OpenVideoBehaviour : public OverlayVideo {
 public:
  void ClickCloseVideo() { CloseVideo(); }
  void Start() override;
  void OnDestroy() override { HideLoading(); }

 private:
  std::string Address() const override;
  void VideoEvent(VideoNews news) override;
  void HideLoading();
  void GiveUp();
  Timer timeLimit;
  bool isLoading = false;
};

}  // namespace sprout
