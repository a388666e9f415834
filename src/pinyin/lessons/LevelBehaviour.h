#pragma once
// Loads the next scene of a pinyin lesson, LevelManager's NextSceneName, and then opens it. The film
// players, the loading scene and the device's cover add this component. When script, bundles and skeletons
// are loaded, it sends them MsgConstSpell::LoadAllResourceComplete. If a file can't be loaded, the child
// sees a message and returns to the pinyin home.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "engine/scene/Scenes.h"

namespace sprout {

// How many writing scenes lesson 1 has when it ships with the application; built-in files can't be listed.
int BuiltInWriteScenes();

class LevelBehaviour : public Component {
 public:
  void ChangeSceneForVideoScene();    // opens the loading scene if the next scene isn't ready
  void ChangeSceneForLoadingScene();  // does nothing if the next scene isn't ready
  // shows the lesson's buttons when the next scene has opened
  static void SetSceneLoadAction(std::string nextScene);

  bool IsAutoChangeScene = false;  // opens the next scene as soon as it is ready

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
  SceneLoad mAsyncOperation;  // the loaded scene, which waits until it is opened
  std::vector<Subscription> answers;
};

}  // namespace sprout
