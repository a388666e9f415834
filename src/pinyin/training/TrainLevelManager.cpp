/*
 * Keeps the number and the result of the current training level and moves between the scenes
 * around it. A level is entered through the loading scene, which reads NextSceneName and calls
 * LoadResourcesBunld; LEVELID must be set by then, because it names the folder. When the level
 * ends, ShowTrainingResult stores the result and opens the result scene. From there the learner
 * can replay the level or go back, and both ways clear the result.
 */
#include "pinyin/training/TrainLevelManager.h"

#include "engine/core/Type.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Pointer.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/loading/PinyinLoader.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AndroidHelper.h"

namespace sprout {

using namespace TrainConstants;

// Levels count from 1, so level 1 reads element 0; 0 is clamped to the first name and 30 to the
// last. A list with fewer than LEVEL_COUNT names would still compile and leave null pointers at
// its end, so change both together.
std::string TrainLevelManager::GetTrainLevelName(int levelId) {
  static constexpr std::array<const char*, LEVEL_COUNT> trainLevelNameList{
      "声母b p m f的两拼音节",
      "声母d t n l的两拼音节",
      "声母g k h的两拼音节",
      "声母j q x的两拼音节",
      "声母z c s的两拼音节",
      "声母y w的两拼音节",
      "声母zh ch sh r的两拼音节",
      "单韵母a o e的两拼音节",
      "单韵母i u ü的两拼音节",
      "复韵母ai ei ui的两拼音节",
      "复韵母ao ou iu的两拼音节",
      "复韵母ie üe er的两拼音节",
      "前鼻韵母an en in un ün的两拼音节",
      "后鼻韵母ang eng ing ong的两拼音节",
      "整体认读音节",
      "声母d t n l的三拼音节",
      "声母g k h的三拼音节",
      "声母j q x的三拼音节",
      "声母z c s的三拼音节",
      "声母zh ch sh r的三拼音节",
      "复韵母ai ao的三拼音节",
      "鼻韵母an ang ong的三拼音节"};
  return trainLevelNameList[std::clamp(levelId, 1, LEVEL_COUNT) - 1];
}

void TrainLevelManager::LoadTransitionScene(std::string nextName) {
  // Must be set before the loading scene starts, since TrainLoadingBehaviour reads it in Start.
  NextSceneName = std::move(nextName);
  AndroidHelper::LoadSceneSpell(LOADINDG_SCENE_NAME, false);
}

// Skips the loading scene, and with it the loading or freeing of a level's resources.
void TrainLevelManager::LoadScene(std::string nextName) {
  NextSceneName = std::move(nextName);
  AndroidHelper::LoadSceneSpell(NextSceneName, false);
}

void TrainLevelManager::LoadSpellMainScene() { ApplicationUtilSpell::GoMainScene(true); }

void TrainLevelManager::LoadResourcesBunld(std::string nextSceneName) {
  const std::string folder =
      fmt::format("{}{}", LevelResListServiceSpell::GetLevelTrainFullDirectory(), LEVELID);
  auto loader = std::make_shared<ResourceBundleLoader>();
  loader->SceneName = std::move(nextSceneName);
  loader->AssetPath = folder + LEVEL_RESBUNDLE_APPEND_PATH;
  loader->ScenePath = folder + LEVEL_SCENEBUNDLE_APPEND_PATH;
  loader->AssemblyPath = folder + LEVEL_DLL_APPEND_PATH;
  loader->ActionBack = [] { getInstance().BtnBackAction(); };
  // If loading fails, the package is also forgotten before going back, unlike with the normal back
  // action.
  loader->ActionBackLoadError = [] {
    auto& packages = LevelResListServiceSpell::getInstance();
    packages.Forget(packages.GetResInfo(LEVELID, LevelResTypeSpell::Train));
    getInstance().BtnBackAction();
  };
  loader->Load();
}

void TrainLevelManager::LoadGameSceneComplete(std::string sceneName) {
  GameManagerSpell* ui = GameManagerSpell::Instance();
  if (!ui) return;
  ui->ShowBtnBack([] { getInstance().BtnBackAction(); }, nullptr, false);
  ui->ShowButtonBar(sceneName, false);
}

void TrainLevelManager::ShowTrainingResult(std::string result) {
  TrainingResult = std::move(result);
  // Cleared for each new result; otherwise a replayed level would count as already saved.
  isRecorded = false;
  LogInfo("ShowTrainingResult sresult ={}", TrainingResult);
  if (GameManagerSpell* ui = GameManagerSpell::Instance()) ui->HideBtnBack();
  LoadScene("SpellTrainResultScene");
}

// Restarts the training level without loading its bundles and scripts again.
void TrainLevelManager::PlayAgain() {
  TrainingResult.clear();
  LoadScene(LEVEL_FIRST_SCENE_NAME);
  // Drops a listener that an earlier replay may have left, so that two never wait at once.
  Scenes::Loaded.Remove(sceneListener);
  sceneListener = Scenes::Loaded.Add([this](std::string name, bool) {
    // The listener serves one scene load, whatever its name. If another scene opens first, it ends
    // without adding the level's buttons there.
    Scenes::Loaded.Remove(sceneListener);
    if (name == LEVEL_FIRST_SCENE_NAME) LoadGameSceneComplete(name);
  });
}

// Returns to the pinyin home screen, whose scene has another name on tablets.
void TrainLevelManager::GoBackMainScene() {
  TrainingResult.clear();
  LEVELID = 0;
  LoadTransitionScene(AndroidHelper::GetSceneName(MAIN_SCENE_NAME));
}

// Keeps LEVELID, whereas GoBackMainScene sets it to 0.
void TrainLevelManager::GoBackSecondaryScene() {
  TrainingResult.clear();
  BtnBackAction();
}

void TrainLevelManager::BtnBackAction() { LoadTransitionScene(SECONDARY_SELECT_LEVEL_SCENE_NAME); }

bool TrainLevelManager::IsPointerOverSceneObject(Object* root) const {
  if (!Pointer::IsOverUi()) return false;
  // Without `root` the loop doesn't run, and any touched object counts. With it, the climb stops
  // at `root`, or at null above the topmost parent, which gives false.
  Object* touched = Pointer::Touched();
  while (root && touched && touched != root) touched = touched->Parent();
  return touched;
}

DESCRIBE(TrainLevelManager, Function(getInstance), Function(GetTrainLevelName), Global(LEVELID),
         Field(TrainingResult), Method(ShowTrainingResult), Method(BtnBackAction),
         Method(IsPointerOverSceneObject, bool(), bool(Object*)));

}  // namespace sprout
