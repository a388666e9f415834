#pragma once
// What differs between the lessons of the sub-apps: their scenes, the way back, what happens at their end.
// Literacy and the knowledge courses share one LessonFlow. Pinyin runs its lessons itself and has none. A
// sub-app returns its own from SubAppBehaviour::Lessons.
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
  static LessonFlow& Current();  // the flow of the current sub-app

  const LoadingType Transition;  // the transition shown between the scenes of a lesson

  virtual void LoadFirstScene(std::string) {}
  virtual void LoadScene(std::string) {}
  virtual void LoadScene(std::string, LoadingType) {}
  virtual std::string VideoPath(const std::string& name) const { return name; }
  virtual void VideoDamaged() {}  // called if a film of this level is missing or can't be played
  virtual bool MayQueueVideo() const { return true; }
  // Whether the level was completed before. In English, its films can then be skipped.
  virtual bool HasCompleted(int /*levelId*/) const { return false; }
  virtual void SceneLoaded(const std::string& /*moduleName*/, const std::string& /*sceneName*/) {}

  virtual void ActionBack() {}
  virtual void ActionReset() {}
  virtual void ActionPre() {}
  virtual void ActionNext() {}
  // whether a sound is stopped when its scene is left
  virtual bool Silences(const AudioSource&) const { return false; }

  virtual void Complete() {}
  virtual void ShowLevelOver() {}
  virtual void SetSceneProgress(int, int) {}

  // Control the toolbar of a mathematics level. `sceneName` decides which parts it shows; the film's player
  // hides and shows it.
  virtual void SetLevelToolStatus(const std::string& /*sceneName*/) {}
  virtual void SetLevelToolShown(bool) {}
  virtual bool IsShowToolPanel() const { return false; }
  virtual void ShowTips(TipsEdge, float) {}
  virtual void PlayTips(AudioSource*, std::string, Asset<Clip>, Action) {}
};

// Releases everything that the lesson has loaded, and opens a scene behind a transition.
void LeaveLessonTo(std::string sceneName, LoadingType transition);

}  // namespace sprout
