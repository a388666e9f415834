#pragma once
// The interface through which shared code calls a sub-app. Each sub-app implements it in its own folder and
// registers it in its function Install(). If a sub-app doesn't implement a function, the function does
// nothing.
#include <memory>
#include <optional>

#include "platform/SubApp.h"

namespace sprout {

class GlobalUi;
class LessonFlow;
class PlayTime;
class SubAppEntry;

// Tells where the parents have reset the progress in a course: on this device or on another one.
enum class ResetBy { ThisDevice, AnotherDevice };

class SubAppBehaviour {
 public:
  virtual ~SubAppBehaviour() = default;

  // Opens the sub-app for a learner: logs in and loads the learner's data. At the end, it must call a
  // function of SubAppEntry that reports the result; see navigation/SubAppEntry.h.
  virtual void Enter(std::shared_ptr<SubAppEntry>) {}
  // Opens the sub-app's home screen if this takes more than loading the scene, for example a loading screen.
  // If it returns false, the caller loads the scene `homeScene` instead.
  virtual bool OpenHome() { return false; }

  // Functions that concern lessons.
  virtual LessonFlow* Lessons() { return nullptr; }
  // Opens the lesson that a deep link has requested. If this isn't possible, the result is false.
  virtual bool EnterLesson(int /*levelId*/) { return false; }
  virtual void LeaveLesson() {}  // closes the toolbar of a lesson whose loading was cancelled
  // Returns the number of the running level, for error reports.
  virtual int RunningLevel() const { return 0; }

  // Functions that concern the limit of the play time and the break that follows it.
  virtual PlayTime* PlayClock() { return nullptr; }
  // Hides the lesson's toolbar when the allowed play time is used up and the break begins.
  virtual void HideForRest() {}
  virtual void ShowAfterRest() {}

  // Functions that concern the learner's account. Logout is also called when another learner logs in;
  // LearnerOf still returns the previous learner then.
  virtual void Logout() {}
  // Returns whether the learner has made progress in this sub-app, as far as this device knows. The literacy
  // sub-app also counts coins, because it keeps those of all sub-apps.
  virtual bool HasLearned() { return false; }
  // Deletes the learner's progress in all levels from this device. If the course was reset on another device,
  // progress that has not been sent to the server yet is kept; see CourseReset.h.
  virtual void ForgetProgress(ResetBy) {}
  // Returns the learner who is logged in. Only sub-apps that don't store the login in the preferences
  // implement this.
  virtual std::optional<LearnerLogin> OwnLearner() const { return {}; }

  // Returns the object that shows the sub-app's own message boxes and back button. Null if the sub-app uses
  // those of the GameManager, which all sub-apps share.
  virtual GlobalUi* OwnUi() { return nullptr; }
  virtual void CloseOwnUi() {}
};

SubAppBehaviour& BehaviourOf(AppType app);
// Registers the behaviour of a sub-app. The object `behaviour` must exist until the application ends.
void InstallSubApp(AppType app, SubAppBehaviour& behaviour);

}  // namespace sprout
