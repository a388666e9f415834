#pragma once
// Reports to the back ends which parts of the application children use. Each report is sent once; failures
// are ignored, and no screen waits for an answer.
//
//   StatsService::getInstance().ModuleClick(StatsService::Dictionary);
#include "platform/LessonState.h"
#include "platform/Singleton.h"

namespace sprout {

enum class StatsSubModule { None, BookRead, BookFollowRead };

// Statistics of literacy and mathematics, and of the modules that both share with English.
class StatsService : public Singleton<StatsService> {
 public:
  enum ModuleType { Main, Game, Setting, Fish, Spell, EnglishBook, AppList, Exam, Dictionary, Radical, Poem };
  using SubModuleType = StatsSubModule;

  void ModuleClick(ModuleType moduleType, int levelId = 0, SubModuleType subModuleType = SubModuleType::None);
  void ModuleProgress(int levelId, LessonType lessonType);  // a module of a literacy level was completed
  void ModuleSkin(int levelId, LessonType lessonType);      // a module was skipped
  void LevelProgress(int levelId);                          // the whole level was completed
};

// The modules that English and pinyin report.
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

// The requests behind the statistics. AppListClick reports that one of our other applications was tapped in
// the list that advertises them.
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
