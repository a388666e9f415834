#pragma once
// The interface through which shared code uses a sub-app. Each sub-app implements it in its folder and
// registers it in its Install(). Functions that it doesn't override do nothing.
#include <memory>
#include <optional>

#include "platform/SubApp.h"

namespace sprout {

class GlobalUi;
class LessonFlow;
class PlayTime;
class SubAppEntry;

enum class ResetBy { ThisDevice, AnotherDevice };  // the device on which the parents have reset a course

class SubAppBehaviour {
 public:
  virtual ~SubAppBehaviour() = default;

  // Enter logs the learner in, refreshes the data and then ends the entry; see navigation/SubAppEntry.h.
  virtual void Enter(std::shared_ptr<SubAppEntry>) {}
  // Returns true if it opens the home itself; otherwise the caller loads `homeScene`.
  virtual bool OpenHome() { return false; }

  // Lessons.
  virtual LessonFlow* Lessons() { return nullptr; }
  // Opens a lesson for a deep link; returns false if it can't.
  virtual bool EnterLesson(int /*levelId*/) { return false; }
  virtual void LeaveLesson() {}  // closes the toolbar after the loading of a lesson was cancelled
  virtual int RunningLevel() const { return 0; }  // the number of the running level, for error reports

  // Play time and rest.
  virtual PlayTime* PlayClock() { return nullptr; }
  virtual void HideForRest() {}  // hides what lies over the lesson during a rest
  virtual void ShowAfterRest() {}

  // The account. Logout is also called when another learner logs in; the former one is still known then.
  virtual void Logout() {}
  // Deletes the learner's progress in levels from this device. After a reset on another device, progress that
  // was never uploaded is kept; see CourseReset.h.
  virtual void ForgetProgress(ResetBy) {}
  // The learner, if the login is not stored in the preferences.
  virtual std::optional<Learner> OwnLearner() const { return {}; }

  // A user interface that the sub-app has in addition to the GameManager.
  virtual GlobalUi* OwnUi() { return nullptr; }
  virtual void CloseOwnUi() {}
};

SubAppBehaviour& BehaviourOf(AppType app);
// The behaviour must exist until the program ends.
void InstallSubApp(AppType app, SubAppBehaviour& behaviour);

}  // namespace sprout
