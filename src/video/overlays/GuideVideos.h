#pragma once
// The introductory films, which explain a home screen to new users. They are streamed from the web.
#include "platform/SubApp.h"
#include "video/overlays/OverlayVideo.h"

namespace sprout {

// The introductory film of a sub-app: "Prefabs/Video/CommonStartViedo". If the child closes it, it appears
// again after the next start of the application. It never appears again if it was watched to the end or the
// child chose "do not show again".
class CommonStartViedo : public OverlayVideo {
 public:
  // Whether the introductory film of the sub-app `home` must be shown now. It is shown to new users who
  // haven't closed or watched it yet, if the server has sent its address. It is never shown in the sub-app
  // around which the installed edition is built.
  static bool IsDue(AppType home, bool isNewcomer);
  // Shows the introductory film if IsDue is true; otherwise destroys `film`. Returns whether it is shown.
  static bool ShowIfDue(Object* film, AppType home, bool isNewcomer);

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
  // How many seconds the film has waited for data, in all waits together.
  float timer = 0;
};

// The introductory film of the app centre, the screen on which the child chooses a sub-app:
// "Prefabs/Video/MainPlayerVideo". Its close button appears after some seconds, or earlier if the film has to
// wait for data.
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
