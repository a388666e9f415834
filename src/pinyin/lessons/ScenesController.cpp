/*
 * Moves from one writing scene to the next and decides what follows the last. ChangeScene reads
 * the current number from the active scene's name and asks HasScene about the number after it.
 * LevelManager must already hold the lesson number and the kind of visit.
 */
#include "pinyin/lessons/ScenesController.h"

#include "engine/files/Files.h"
#include "pinyin/lessons/LevelBehaviour.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/ui/GameManagerSpell.h"

namespace sprout {
namespace {

// In the edition tested here, a built-in lesson is judged by the number alone and no file is
// looked for. In other cases the scene counts as present if its file exists in the writing
// package.
bool HasScene(int levelId, int number, const std::string& name) {
  auto& packages = LevelResListServiceSpell::getInstance();
  if (packages.IsBuiltIn(levelId) && AndroidHelper::IsSpellApp()) return number <= BuiltInWriteScenes();
  const std::string file = LevelResListServiceSpell::SceneFile(levelId, name);
  return FileExists(packages.GetResourcePath(levelId, LevelResTypeSpell::Write, file));
}

}  // namespace

ScenesController& ScenesController::GetInstance() {
  static ScenesController one;
  return one;
}

// Joins all digits of the name, so a scene name may contain only one number. A name without digits
// gives 0, and the next scene would then be writescene_1.
int ScenesController::GetSceneLevel() const {
  std::string digits = Scenes::ActiveName();
  std::erase_if(digits, [](char sign) { return sign < '0' || sign > '9'; });
  return std::atoi(digits.c_str());
}

void ScenesController::ChangeScene() const {
  LevelManager& lesson = LevelManager::getInstance();
  const int number = GetSceneLevel() + 1;
  const std::string next = fmt::format("writescene_{}", number);
  if (HasScene(lesson.LevelId, number, next)) {
    Scenes::Load(next);
    return;
  }
  // A visit for writing alone ends here without recording progress. Within a whole lesson, writing
  // is recorded as 100 unless it is already complete, and the videos follow.
  if (lesson.VisitScene == VisitSceneType::WriteScene) return ApplicationUtilSpell::GoMainScene(true);
  auto& progress = ProgressService::getInstance();
  if (!progress.IsCompleteWrite(lesson.LevelId))
    progress.UpdateProgressForLevel(lesson.LevelId, LevelResTypeSpell::Write, 100, 0);
  lesson.SetVideoList({"lesson_2.mp4", "scene_1.mp4"});
  lesson.LoadVideoSceneForList("scene_1");
}

}  // namespace sprout
