#pragma once
// Loads the next scene of a pinyin lesson, LevelManager's NextSceneName, and then enters it. The film
// players, the loading scene and the device's mask add it; MsgConstSpell::LoadAllResourceComplete tells them
// when the script, the bundles and the skeletons are there. A file that cannot be loaded leads home, after a
// message.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "engine/scene/Scenes.h"

namespace sprout {

// The number of writing scenes in a built-in lesson 1, which cannot be listed as files.
int BuiltInWriteScenes();

class LevelBehaviour : public Component {
 public:
  void ChangeSceneForVideoScene();    // if the scene is not ready, the loading scene takes over
  void ChangeSceneForLoadingScene();  // if the scene is not ready, nothing happens
  static void SetSceneLoadAction(std::string nextScene);  // shows the lesson's buttons once a scene has come

  bool IsAutoChangeScene = false;  // enters the scene as soon as it is ready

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
  SceneLoad mAsyncOperation;  // held back until the scene is entered
  std::vector<Subscription> answers;
};

}  // namespace sprout
