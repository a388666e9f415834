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

enum class ResetBy { ThisDevice, AnotherDevice };  // tells on which device the parents have reset a course

class SubAppBehaviour {
 public:
  virtual ~SubAppBehaviour() = default;

  // Logs the learner in, updates the sub-app's data, and finally ends the entry; see
  // navigation/SubAppEntry.h.
  virtual void Enter(std::shared_ptr<SubAppEntry>) {}
  // Opens the sub-app's home. If this returns false, the caller loads `homeScene`.
  virtual bool OpenHome() { return false; }

  // Functions for lessons.
  virtual LessonFlow* Lessons() { return nullptr; }
  // Opens a lesson for a deep link; returns false if it can't.
  virtual bool EnterLesson(int /*levelId*/) { return false; }
  virtual void LeaveLesson() {}  // closes the toolbar after the loading of a lesson was cancelled
  virtual int RunningLevel() const { return 0; }  // the number of the running level, for error reports

  // Functions for the play time and the rest after it.
  virtual PlayTime* PlayClock() { return nullptr; }
  virtual void HideForRest() {}  // hides whatever covers the lesson while the child has to rest
  virtual void ShowAfterRest() {}

  // Functions for the account. Logout is also called when another learner logs in; at that time, the former
  // learner is still known.
  virtual void Logout() {}
  // Deletes the learner's level progress from this device. If the course was reset on another device,
  // progress that was never uploaded is kept; see CourseReset.h.
  virtual void ForgetProgress(ResetBy) {}
  // The learner who is logged in, for sub-apps that don't store the login in the preferences.
  virtual std::optional<Learner> OwnLearner() const { return {}; }

  // The sub-app's own global user interface, in addition to the GameManager.
  virtual GlobalUi* OwnUi() { return nullptr; }
  virtual void CloseOwnUi() {}
};

SubAppBehaviour& BehaviourOf(AppType app);
// Registers the behaviour of a sub-app. The object must exist until the program ends.
void InstallSubApp(AppType app, SubAppBehaviour& behaviour);

}  // namespace sprout
