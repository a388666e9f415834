#pragma once
// By what the lessons of the sub-apps differ: their scenes, the way back, what their end brings. Literacy and
// the knowledge courses share one; pinyin leads its lessons itself and has none of this. A sub-app returns
// its own from SubAppBehaviour::Lessons.
#include <string>

#include "engine/core/Frame.h"
#include "engine/sound/AudioSource.h"
#include "platform/SubApp.h"
#include "ui/Transition.h"

namespace sprout {

enum class TipsEdge { Bottom, Left, Right };

class LessonFlow {
 public:
  explicit LessonFlow(LoadingType transition) : Transition(transition) {}
  virtual ~LessonFlow() = default;
  static LessonFlow& Current();  // of the application in use

  const LoadingType Transition;  // between the scenes of a lesson

  virtual void LoadFirstScene(std::string) {}
  virtual void LoadScene(std::string) {}
  virtual void LoadScene(std::string, LoadingType) {}
  virtual std::string VideoPath(const std::string& name) const { return name; }
  virtual void VideoDamaged() {}  // the film of this level was missing or broke off
  virtual bool MayQueueVideo() const { return true; }
  virtual bool HasCompleted(int /*levelId*/) const {
    return false;
  }  // English: then its films may be skipped
  virtual void SceneLoaded(const std::string& /*moduleName*/, const std::string& /*sceneName*/) {}

  virtual void ActionBack() {}
  virtual void ActionReset() {}
  virtual void ActionPre() {}
  virtual void ActionNext() {}
  virtual bool Silences(const AudioSource&) const { return false; }  // when a scene is left

  virtual void Complete() {}
  virtual void ShowLevelOver() {}
  virtual void SetSceneProgress(int, int) {}

  // The toolbar of a mathematics level, as it is in that scene; the film's player hides and shows it.
  virtual void SetLevelToolStatus(const std::string& /*sceneName*/) {}
  virtual void SetLevelToolShown(bool) {}
  virtual bool IsShowToolPanel() const { return false; }
  virtual void ShowTips(TipsEdge, float) {}
  virtual void PlayTips(AudioSource*, std::string, Asset<Clip>, Action) {}
};

// Frees what the lesson has loaded and opens the scene behind a transition.
void LeaveLessonTo(std::string sceneName, LoadingType transition);

}  // namespace sprout
