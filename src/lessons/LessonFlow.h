#pragma once
// The interface for what differs between the lessons of the sub-apps: how scenes are loaded, where the back
// button leads, and what happens at the end. The literacy sub-app and the knowledge courses share one
// implementation. The pinyin sub-app has none, because it runs its lessons with code of its own.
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
  static LessonFlow& Current();  // returns the LessonFlow of the current sub-app

  const LoadingType Transition;  // the loading screen shown between the scenes of a lesson

  virtual void LoadFirstScene(std::string) {}
  virtual void LoadScene(std::string) {}
  virtual void LoadScene(std::string, LoadingType) {}
  virtual std::string VideoPath(const std::string& name) const { return name; }
  virtual void VideoDamaged() {}  // called if a film of the running level is missing or can't be played
  virtual bool MayQueueVideo() const { return true; }
  // True if the child has completed this level before. In the English sub-app, the films of such a level can
  // be skipped.
  virtual bool HasCompleted(int /*levelId*/) const { return false; }
  virtual void SceneLoaded(const std::string& /*moduleName*/, const std::string& /*sceneName*/) {}

  virtual void ActionBack() {}
  virtual void ActionReset() {}
  virtual void ActionPre() {}
  virtual void ActionNext() {}
  // Called for each audio source when the child leaves a part of a lesson. Returns true if the source must
  // stop.
  virtual bool Silences(const AudioSource&) const { return false; }

  virtual void Complete() {}
  virtual void ShowLevelOver() {}
  virtual void SetSceneProgress(int, int) {}

  // Control the toolbar of a mathematics level. The scene `sceneName` decides which buttons it has. The
  // toolbar is hidden while a film is playing.
  virtual void SetLevelToolStatus(const std::string& /*sceneName*/) {}
  virtual void SetLevelToolShown(bool) {}
  virtual bool IsShowToolPanel() const { return false; }
  virtual void ShowTips(TipsEdge, float) {}
  virtual void PlayTips(AudioSource*, std::string, Asset<Clip>, Action) {}
};

// Releases everything that the lesson has loaded and opens another scene. `transition` is the loading screen
// in the meantime.
void LeaveLessonTo(std::string_view sceneName, LoadingType transition);

}  // namespace sprout
