#pragma once
// Reports to the back ends which parts of the application children use. Each report is sent once; failures
// are ignored, and no screen waits for an answer.
//
//   StatsService::getInstance().ModuleClick(StatsService::Dictionary);
#include "platform/LessonState.h"
#include "platform/Singleton.h"

namespace sprout {

enum class StatsSubModule { None, BookRead, BookFollowRead };

// Reports which parts of the literacy and mathematics sub-apps the child uses. It also reports some parts
// that the English sub-app shares with them.
class StatsService : public Singleton<StatsService> {
 public:
  enum ModuleType { Main, Game, Setting, Fish, Spell, EnglishBook, AppList, Exam, Dictionary, Radical, Poem };
  using SubModuleType = StatsSubModule;

  void ModuleClick(ModuleType moduleType, int levelId = 0, SubModuleType subModuleType = SubModuleType::None);
  // Reports that the child has completed one part of a literacy level.
  void ModuleProgress(int levelId, LessonType lessonType);
  // Reports that the child has skipped one part of a literacy level.
  void ModuleSkin(int levelId, LessonType lessonType);
  void LevelProgress(int levelId);  // reports that the child has completed a whole literacy level
};

// The parts of the application that the English and pinyin sub-apps report.
enum class StatsModule {
  Main,
  Game,
  Book,
  Song,
  Spell,
  WordCard,
  Fish,
  Assessment,
  AppList,
  Setting,
  Exam = Assessment
};

class EnglishStatsService : public Singleton<EnglishStatsService> {
 public:
  using ModuleType = StatsModule;
  using SubModuleType = StatsSubModule;
  void ModuleClick(ModuleType moduleType, int levelId = 0, SubModuleType subModuleType = SubModuleType::None);
};
class StatsServicePinYin : public Singleton<StatsServicePinYin> {
 public:
  using ModuleTypeSpell = StatsModule;
  using SubModuleTypeSpell = StatsSubModule;
  void ModuleClick(ModuleTypeSpell moduleType, int levelId = 0,
                   SubModuleTypeSpell subModuleType = SubModuleTypeSpell::None);
};

// The requests that send the reports. AppListClick says that the user has tapped one of our other
// applications in the list that advertises them.
namespace StatsDal {
void ModuleClick(std::string_view mainModule, std::string_view subModule, int levelId);
void ModuleProgress(int levelId, LessonType lessonType);
void ModuleSkin(int levelId, LessonType lessonType);
void LevelProgress(int levelId);
void AppListClick(int app_id);
}  // namespace StatsDal
namespace EnglishStatsDal {
void ModuleClick(std::string_view mainModule, std::string_view subModule, int levelId);
void AppListClick(int app_id);
}  // namespace EnglishStatsDal
namespace StatsDalSpell {
void ModuleClick(std::string_view mainModule, std::string_view subModule, int levelId);
void AppListClick(int app_id);
}  // namespace StatsDalSpell

}  // namespace sprout
