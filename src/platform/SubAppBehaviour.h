#pragma once
// The behaviour of a sub-app, as the shared folders call it. Each sub-app's folder implements it and hands it
// over in its Install(). What a sub-app does not override does nothing.
#include <memory>
#include <optional>

#include "platform/SubApp.h"

namespace sprout {

class GlobalUi;
class LessonFlow;
class PlayTime;
class SubAppEntry;

enum class ResetBy { ThisDevice, AnotherDevice };  // of a course, by the parents

class SubAppBehaviour {
 public:
  virtual ~SubAppBehaviour() = default;

  // Entering; see navigation/SubAppEntry.h. Enter logs in and refreshes, then ends the entry.
  virtual void Enter(std::shared_ptr<SubAppEntry>) {}
  virtual bool OpenHome() { return false; }  // true if it does so itself; else `homeScene` is loaded

  // Lessons.
  virtual LessonFlow* Lessons() { return nullptr; }
  virtual bool EnterLesson(int /*levelId*/) { return false; }  // for a deep link; false if it cannot
  virtual void LeaveLesson() {}                                // a load was given up: close the toolbar
  virtual int RunningLevel() const { return 0; }               // for error reports

  // Play time and rest.
  virtual PlayTime* PlayClock() { return nullptr; }
  virtual void HideForRest() {}  // what lies over the lesson
  virtual void ShowAfterRest() {}

  // The account. Logout also runs when another learner logs in; the former one is still known meanwhile.
  virtual void Logout() {}
  // Drops what this device has kept of the learner's levels. After a reset on another device, what the back
  // end never had stays; see CourseReset.h.
  virtual void ForgetProgress(ResetBy) {}
  virtual std::optional<Learner> OwnLearner() const { return {}; }  // if not kept in the preferences

  // A global user interface of its own beside the GameManager.
  virtual GlobalUi* OwnUi() { return nullptr; }
  virtual void CloseOwnUi() {}
};

SubAppBehaviour& BehaviourOf(AppType app);
void InstallSubApp(AppType app, SubAppBehaviour& behaviour);  // keeps the reference

}  // namespace sprout
