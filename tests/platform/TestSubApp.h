/*
 * Puts itself in the place of an app's registered behaviour and forwards calls to functions that
 * the test may set; one left unset does nothing. Each object restores the behaviour it found, so
 * two for the same app must be destroyed in reverse order.
 */
#pragma once
// While this object exists, a sub-app runs the test's functions instead of its own.
#include <functional>

#include "platform/SubAppBehaviour.h"

namespace sprout {

class TestSubApp : public SubAppBehaviour {
 public:
  explicit TestSubApp(AppType app) : app(app), real(BehaviourOf(app)) { InstallSubApp(app, *this); }
  ~TestSubApp() override { InstallSubApp(app, real); }

  std::function<void(std::shared_ptr<SubAppEntry>)> enter;
  std::function<void(int)> enterLesson;
  std::function<void()> openHome;
  PlayTime* clock = nullptr;

  void Enter(std::shared_ptr<SubAppEntry> entry) override {
    if (enter) enter(std::move(entry));
  }
  bool OpenHome() override {
    if (openHome) openHome();
    return true;
  }
  // Reports success only if the test has set a function, whereas OpenHome always does.
  bool EnterLesson(int levelId) override {
    if (enterLesson) enterLesson(levelId);
    return enterLesson != nullptr;
  }
  PlayTime* PlayClock() override { return clock; }

 private:
  const AppType app;
  SubAppBehaviour& real;
};

}  // namespace sprout
