#pragma once
// Controls the syllable training: which level is played, what its result was, and which scene comes next.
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
// Paths of files inside the folder of a training level.
inline constexpr const char *LEVEL_RESBUNDLE_APPEND_PATH = "/resource_android/levelresources",
                            *LEVEL_SCENEBUNDLE_APPEND_PATH = "/resource_android/scene_1",
                            *LEVEL_DLL_APPEND_PATH = "/dll/ZefProject.dll";

inline bool IS_FORMAL = true;  // true if the pinyin home screen offers the syllable training
// For tests: if true, the result screen shows sample data, and nothing is sent to the server.
inline bool IS_GEN_RESULT_TEST_DATA = false;
inline bool IS_TRAIN_DOWNLOAD = false;  // true while a training level is being downloaded

}  // namespace TrainConstants

class TrainLevelManager : public Entity, public Singleton<TrainLevelManager> {
 public:
  static inline int LEVELID = 0;  // the number of the training level that is played, 1 to 22; 0 if none is
  std::string TrainingResult;     // the result of the training level as JSON, written by the level's script
  // True if the result was already saved. The result screen may open again after the break that follows the
  // allowed play time, and must not save the result twice.
  bool isRecorded = false;
  std::string NextSceneName;  // the scene that the loading scene will open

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

  // Returns whether the pointer is over an object of the user interface. With `root`, only objects inside
  // `root` count.
  bool IsPointerOverSceneObject(Object* root = nullptr) const;

 private:
  int sceneListener = 0;
};

}  // namespace sprout
