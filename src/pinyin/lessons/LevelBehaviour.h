#pragma once
// Loads the next scene of a pinyin lesson, which LevelManager::NextSceneName names, and then opens it. Sends
// MsgConstSpell::LoadAllResourceComplete when the scene's script, bundles and skeletons are loaded. If a file
// can't be loaded, the child sees a message and returns to the pinyin home screen.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "engine/scene/Scenes.h"

namespace sprout {

// Returns how many writing scenes the built-in lesson 1 has. The number is fixed, because built-in files
// can't be listed.
int BuiltInWriteScenes();

class LevelBehaviour : public Component {
 public:
  // Called by the film player after the last film. Opens the next scene, or the loading scene if the next one
  // isn't ready.
  void ChangeSceneForVideoScene();
  void ChangeSceneForLoadingScene();  // opens the next scene if it is ready
  // shows the lesson's buttons as soon as the scene `nextScene` has opened
  static void SetSceneLoadAction(std::string nextScene);

  bool IsAutoChangeScene = false;  // if true, the next scene opens as soon as it is ready

  void Awake() override;
  void Update() override;

 private:
  void Listen();
  void LoadGame();
  void LoadWriting();
  std::vector<std::string> WritingScenes() const;
  void LoadResourceBundle();
  void BeginSceneLoad();
  void CheckComplete();
  bool CanShow() const { return isLoadAssembly && isLoadBundle && isLoadScene; }
  void Enter();
  void LoadNextScene();
  void GiveUp(const std::string& message);

  bool isLoadAssembly = false, isLoadBundle = false, isLoadScene = false, isLoadDragonBones = false;
  bool hasSceneBundle = false, isChangingScene = false, hasFailed = false;
  SceneLoad mAsyncOperation;  // the next scene, which is loaded but not yet opened
  std::vector<Subscription> answers;
};

}  // namespace sprout
