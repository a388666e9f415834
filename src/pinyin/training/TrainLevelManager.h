#pragma once
// The way through the syllable training: which level is played, its result, and every change of scene.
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
// Inside a level's folder.
inline constexpr const char *LEVEL_RESBUNDLE_APPEND_PATH = "/resource_android/levelresources",
                            *LEVEL_SCENEBUNDLE_APPEND_PATH = "/resource_android/scene_1",
                            *LEVEL_DLL_APPEND_PATH = "/dll/ZefProject.dll";

inline bool IS_FORMAL = true;                 // the training is offered
inline bool IS_GEN_RESULT_TEST_DATA = false;  // the letter-card result shows a sample; nothing is uploaded
inline bool IS_TRAIN_DOWNLOAD = false;        // a level is being fetched

}  // namespace TrainConstants

class TrainLevelManager : public Entity, public Singleton<TrainLevelManager> {
 public:
  static inline int LEVELID = 0;  // 1 to 22; 0 is none
  std::string TrainingResult;     // JSON, from the level's script
  bool isRecorded = false;        // that result; its screen may be shown again after a rest
  std::string NextSceneName;      // for the loading scene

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

  bool IsPointerOverSceneObject(Object* root = nullptr) const;  // over the user interface, or that part of it

 private:
  int sceneListener = 0;
};

}  // namespace sprout
