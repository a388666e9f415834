#pragma once
// Controls the syllable training: the level that is played, its result, and every change of scene.
#include <string>

#include "engine/core/Entity.h"
#include "platform/Singleton.h"

namespace sprout {

class Object;

namespace TrainConstants {

inline constexpr int LEVEL_COUNT = 22;
inline constexpr const char *SECONDARY_SELECT_LEVEL_SCENE_NAME = "SpellTrainingScene",
                            *LOADINDG_SCENE_NAME = "TrainLoadingScene", *MAIN_SCENE_NAME = "MainScene",
                            *LEVEL_FIRST_SCENE_NAME = "scene_1";
// Paths inside a level's folder.
inline constexpr const char *LEVEL_RESBUNDLE_APPEND_PATH = "/resource_android/levelresources",
                            *LEVEL_SCENEBUNDLE_APPEND_PATH = "/resource_android/scene_1",
                            *LEVEL_DLL_APPEND_PATH = "/dll/ZefProject.dll";

inline bool IS_FORMAL = true;  // the home offers the training
// for tests: the result screen shows sample data, and nothing is uploaded
inline bool IS_GEN_RESULT_TEST_DATA = false;
inline bool IS_TRAIN_DOWNLOAD = false;  // a level is being downloaded

}  // namespace TrainConstants

class TrainLevelManager : public Entity, public Singleton<TrainLevelManager> {
 public:
  static inline int LEVELID = 0;  // the level that is played, 1 to 22, or 0
  std::string TrainingResult;     // the result as JSON, written by the level's script
  bool isRecorded = false;        // the result was already saved; its screen may open again after a rest
  std::string NextSceneName;      // the scene that the loading scene opens next

  static std::string GetTrainLevelName(int levelId);

  void LoadTransitionScene(std::string nextName);
  void LoadScene(std::string nextName);
  void LoadSpellMainScene();
  void LoadResourcesBunld(std::string nextSceneName);
  void LoadGameSceneComplete(std::string sceneName);

  void ShowTrainingResult(std::string result);
  void PlayAgain();
  void GoBackMainScene();
  void GoBackSecondaryScene();
  void BtnBackAction();

  // whether the pointer is over the user interface, or over `root`
  bool IsPointerOverSceneObject(Object* root = nullptr) const;

 private:
  int sceneListener = 0;
};

}  // namespace sprout
