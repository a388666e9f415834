#include "pinyin/lessons/InstallLessons.h"

#include "pinyin/lessons/LessonCatalogues.h"
#include "pinyin/lessons/LevelListService.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "ui/animation/DragonBonesCache.h"

namespace sprout::pinyin {
namespace {

LevelResListServiceSpell& Packages() { return LevelResListServiceSpell::getInstance(); }

void ServeDownloads() {
  pinyinPackages.GetList = []() -> const PinyinPackageList& { return Packages().GetList(); };
  pinyinPackages.SaveConfig = [] { Packages().SaveConfig(); };
  pinyinPackages.GetLevelResPath = LevelResListServiceSpell::GetLevelResPath;
  pinyinPackages.GetLevelName = [](int levelId) {
    return LevelListService::getInstance().GetInfo(levelId).value_or(LevelInfoPinYin{}).LevelName;
  };
  pinyinPackages.HasLevels = [] { return !LevelListService::getInstance().GetList().empty(); };
  pinyinPackages.FetchTimes = LevelDalSpell::GetCacheTime;
  pinyinPackages.FetchLevels = LessonCatalogues::FetchLevels;
  pinyinPackages.FetchPackages = LessonCatalogues::FetchPackages;
}

DragonBonesCacheSpell::Lesson RunningLesson() {
  const LevelManager& lesson = LevelManager::getInstance();
  return {lesson.LevelName,
          Packages().GetResourcePath(lesson.LevelId, lesson.GetNextSceneType(), "files.txt")};
}

}  // namespace

void InstallLessons() {
  ServeDownloads();
  DragonBonesCacheSpell::getInstance()->lesson = RunningLesson;
}

}  // namespace sprout::pinyin
