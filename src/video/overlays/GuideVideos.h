#pragma once
// The films that explain a home screen the first times it is opened. They come from the web.
#include "platform/SubApp.h"
#include "video/overlays/OverlayVideo.h"

namespace sprout {

// The film of the sub-app in use: "Prefabs/Video/CommonStartViedo". Closing it lasts until the application
// starts anew; after its end, or "do not show again", it never comes back.
class CommonStartViedo : public OverlayVideo {
 public:
  // The server names a film and neither has happened, for a newcomer to one of several sub-apps.
  static bool IsDue(AppType home, bool isNewcomer);
  static bool ShowIfDue(Object* film, AppType home, bool isNewcomer);  // else destroys it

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
  float timer = 0;  // seconds in which it did not play; short stalls add up
};

// The film of the app centre: "Prefabs/Video/MainPlayerVideo". It can be closed after a while, and earlier
// when it has to wait for the network.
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
