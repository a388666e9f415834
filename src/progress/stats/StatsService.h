#pragma once
// Tells the back ends which parts of the application children use. Reports are sent once and forgotten: no
// screen waits for one.
//
//   StatsService::getInstance().ModuleClick(StatsService::Dictionary);
#include "platform/LessonState.h"
#include "platform/Singleton.h"

namespace sprout {

enum class StatsSubModule { None, BookRead, BookFollowRead };

// Literacy and mathematics, and whatever both share with English.
class StatsService : public Singleton<StatsService> {
 public:
  enum ModuleType { Main, Game, Setting, Fish, Spell, EnglishBook, AppList, Exam, Dictionary, Radical, Poem };
  using SubModuleType = StatsSubModule;

  void ModuleClick(ModuleType moduleType, int levelId = 0, SubModuleType subModuleType = SubModuleType::None);
  void ModuleProgress(int levelId, LessonType lessonType);  // of a literacy level: a module was completed,
  void ModuleSkin(int levelId, LessonType lessonType);      // one was skipped,
  void LevelProgress(int levelId);                          // the level is done
};

// English and pinyin have the same modules.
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

// The requests. AppListClick: one of our other applications was chosen in the list that this one shows.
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
