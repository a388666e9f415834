#pragma once
// One film over a screen. It closes once: it tells whoever has opened it, then its object goes.
#include "engine/video/Video.h"

namespace sprout {

class OverlayVideo : public Component {
 public:
  Ref<Video> videoPlayer;
  Action videoCloseAction;
  Event<> closed;  // the same for scene files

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

// A film that comes with the application. It goes at its end, or when it cannot be played.
class SingleVideoBehaviour : public OverlayVideo {
 public:
  std::string videoPath;  // below the built-in folder
  void ClickClose() { CloseVideo(); }
  void FinishPlay() { CloseVideo(); }

 private:
  std::string Address() const override;
  void VideoEvent(VideoNews news) override;
};
using MainGuideVideo = SingleVideoBehaviour;

// The film that introduces the application, from the web: "EnglishPrefabs/Login/OpenVideo". Its natural end
// does not run the close action.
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
