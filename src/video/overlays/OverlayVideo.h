#pragma once
// A film that covers the current screen. When it closes, it calls `videoCloseAction` and destroys its object.
#include "engine/video/Video.h"

namespace sprout {

class OverlayVideo : public Component {
 public:
  Ref<Video> videoPlayer;
  Action videoCloseAction;
  // Sent when the film closes, like `videoCloseAction`. Scene files connect their functions to this event,
  // because they can't set an Action.
  Event<> closed;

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

// A film from a file that is installed with the application. It closes at its end, or if it can't be played.
class SingleVideoBehaviour : public OverlayVideo {
 public:
  std::string videoPath;  // the film's path, relative to the folder of installed files
  void ClickClose() { CloseVideo(); }
  void FinishPlay() { CloseVideo(); }

 private:
  std::string Address() const override;
  void VideoEvent(VideoNews news) override;
};
using MainGuideVideo = SingleVideoBehaviour;

// The film that introduces the application at its first start: "EnglishPrefabs/Login/OpenVideo". It is
// streamed from the web. `videoCloseAction` isn't called if the film was watched to its end.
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
