#pragma once
// The films that explain a home screen when it is opened for the first time. They are streamed from the web.
#include "platform/SubApp.h"
#include "video/overlays/OverlayVideo.h"

namespace sprout {

// The introductory film of the current sub-app: "Prefabs/Video/CommonStartViedo". Once closed, it isn't shown
// again until the application restarts. If it was watched to the end or the child chose "do not show again",
// it never returns.
class CommonStartViedo : public OverlayVideo {
 public:
  // Whether to show the film: only to a newcomer, in a sub-app other than the installed edition's own, if the
  // server names a film and it was neither closed nor watched.
  static bool IsDue(AppType home, bool isNewcomer);
  static bool ShowIfDue(Object* film, AppType home, bool isNewcomer);  // destroys `film` if it isn't due

  void ClickClose();
  void ClickBenotin();
  void FixedUpdate() override;

 private:
  DESCRIBED;
  std::string Address() const override;
  void VideoEvent(VideoNews news) override;
  void AskToWait();
  void PlayAgain();

  Ref<Object> loading, dialog;
  float timer = 0;  // seconds in which the film did not play; short stalls add up
};

// The introductory film of the app centre: "Prefabs/Video/MainPlayerVideo". Its close button appears after
// some seconds, or earlier if the film waits for the network.
class MainPlayerVideoCtl : public OverlayVideo {
 public:
  void ClickClose();
  void Start() override;
  void FixedUpdate() override;

 private:
  DESCRIBED;
  std::string Address() const override;
  void VideoEvent(VideoNews news) override;

  Ref<Object> btnClose, loading;
  float waited = 0;
  bool hasBegun = false;
};

}  // namespace sprout
