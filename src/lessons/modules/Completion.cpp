// Handles the end of a module or a level. The child sees a celebration and gets coins, and the character's
// progress is stored for the dictionary. Then the next module opens, or the child returns to the map.
#include "engine/core/World.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Template.h"
#include "lessons/LevelSceneHelper.h"
#include "lessons/modules/LevelModuleOver.h"
#include "platform/ApplicationUtil.h"
#include "platform/Delays.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/rewards/GoldCollectAnimation.h"
#include "progress/stats/StatsService.h"

namespace sprout::LevelSceneHelper {
namespace {

// Marks a module as done for the character of the running level. When all four modules are done, the child
// has mastered the character.
void AddProgress(int ChineseDictionaryUserInfo::* module) {
  auto& dictionary = ChineseDictionaryService::getInstance();
  auto row = dictionary.GetChineseUserInfo(LevelId);
  // Without a row for this level, nothing is stored.
  if (!row) return;
  (*row).*module = 1;
  // All four fields are checked after the new mark is set, so the modules can be done in any
  // order; whichever comes last changes the status.
  if (row->recognize == 1 && row->lesson == 1 && row->practise == 1 && row->write == 1)
    row->status = MasteredCharacter;
  dictionary.UpdateStatus({*row});
}

struct Step {
  void (*addProgress)();
  void (*next)();
};
// Indexed by the value of LessonType minus 1, so the rows must keep the order of that enum. Each
// row pairs the module's own mark with what follows it in normal mode: the row of Recognize leads
// to LoadStudyScene.
const Step Steps[] = {{AddRecognizeProgress, LoadStudyScene},
                      {AddLessonProgress, LoadPractiseScene},
                      {AddPractiseProgress, LoadWriteScene},
                      {AddWriteProgress, CompleteLevel}};

void CompleteStep(LessonType module) {
  LogInfo("Module {} of level {} is done", static_cast<int>(module), LevelId);
  ForbidPauseScene = true;
  // The action runs after the celebration and reads playType and LevelId only then, not when the
  // module is reported as done.
  CompleteModule([module] {
    const Step& step = Steps[static_cast<int>(module) - 1];
    bool isWrite = module == LessonType::Write;
    switch (playType) {
      case LevelPlayType::Normal: {
        auto goOn = [module, next = step.next] {
          StatsService::getInstance().ModuleProgress(LevelId, module);
          next();
        };
        // Writing gives no coins here, because its next step is CompleteLevel, which sets Gold
        // itself. For the other modules, the call with three arguments adds 2 to Gold and runs
        // `goOn` afterwards.
        return isWrite ? goOn() : ShowGoldCollector(2, 0, goOn);
      }
      case LevelPlayType::Dictionary:
        step.addProgress();
        return ActionBack();
      case LevelPlayType::ChosseScene:
        if (!isWrite) return;  // nothing is opened here, because the level script continues by itself
        step.addProgress();
        return LoadPractiseScene();
      case LevelPlayType::Stroke:
        if (!isWrite) return;
        ApplicationUtil::SetGoldNumTemp("ChineseStroke", 5, LevelId);
        return ActionBack();
    }
  });
}

}  // namespace

void CompleteRecognize() { CompleteStep(LessonType::Recognize); }
void CompleteStudy() { CompleteStep(LessonType::Study); }
void CompletePractise() { CompleteStep(LessonType::Practise); }
void CompleteWrite() { CompleteStep(LessonType::Write); }

void CompleteModule(Action actionCompleteModule) {
  Object* object = Create("Prefabs/Level/LevelModuleOver");
  auto* over = object ? object->Get<LevelModuleOver>() : nullptr;
  // If the prefab or its component is missing, the action runs at once, so the lesson goes on
  // without a celebration.
  if (!over) return actionCompleteModule();
  if (Camera* camera = Camera::Main()) {
    // Fits the celebration to the camera's view: if the camera's size is twice HalfViewHeight, the
    // scale is 2.
    float scale = camera->size / HalfViewHeight;
    Vec3 place = camera->object->Position();
    object->SetLocalScale({scale, scale, 1});
    object->SetLocalPosition({place.x, place.y, 0});
  }
  over->ActionComplete = std::move(actionCompleteModule);
}

void CompleteLevel() {
  LogInfo("All modules of level {} are done", LevelId);
  // Assigned, not added: if Gold began at 0 and three modules gave 2 coins each, it goes from 6 to
  // 10.
  Gold = 10;
  CloseToolbar();
  ShowLevelOver();
}

void ShowGoldCollector(int gold_count, int, Action sender) {
  Gold += gold_count;
  LogInfo("{} coins, {} in this level", gold_count, Gold);
  GoldCollectAnimation::Collect({.coins = gold_count}, std::move(sender));
}
void ShowGoldCollector(int gold_count, int anim, Action sender, bool lastScene) {
  ShowGoldCollector(gold_count, anim, std::move(sender), lastScene, true);
}
// Unlike the overload with three arguments, this one leaves Gold alone and keeps the highest
// amount for each scene name in dicGold. If a scene gives 3 coins and later 2, its entry stays 3;
// with 5 it becomes 5.
void ShowGoldCollector(int gold_count, int, Action sender, bool lastScene, bool showCanvas) {
  ForbidPauseScene = true;
  int& best = dicGold.try_emplace(World::Active()->name, gold_count).first->second;
  best = std::max(best, gold_count);
  // In the last scene there is no animation that could run `sender` at its end, so it is called
  // directly, unless it is empty.
  if (!lastScene)
    return GoldCollectAnimation::Collect({.coins = gold_count, .isPraised = false, .isDark = showCanvas},
                                         std::move(sender));
  if (sender) sender();
}

void AddRecognizeProgress() { AddProgress(&ChineseDictionaryUserInfo::recognize); }
void AddLessonProgress() { AddProgress(&ChineseDictionaryUserInfo::lesson); }
void AddPractiseProgress() { AddProgress(&ChineseDictionaryUserInfo::practise); }
void AddWriteProgress() { AddProgress(&ChineseDictionaryUserInfo::write); }

}  // namespace sprout::LevelSceneHelper
