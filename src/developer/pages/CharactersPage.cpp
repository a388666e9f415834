// Rows of the developers' menu that open lists of Chinese characters to which no button in the application
// leads.
#include "developer/MakersMenu.h"
#include "literacy/map/LevelService.h"
#include "literacy/medals/TrophyManager.h"
#include "resources/lists/LevelCatalogue.h"
#include "ui/Say.h"

namespace sprout {
namespace {

// Tests saving and loading: writes the first levels of the literacy home screen to a file and reads them
// back.
void CacheFirstCategory() {
  constexpr int Category = 1;
  LevelService::Levels levels;
  for (const LevelListInfo& level : LevelListInfoService::getInstance().GetListInfo(Category))
    levels.push_back({level.LevelId, Category, level.name});
  LevelService::getInstance().SetList(std::move(levels), Category);
  LevelService::DestoryInstance();
  const auto read = LevelService::getInstance().GetList(Category);
  ShowMsg(fmt::format("{} levels are in the file", read ? read->size() : 0));
}

const MakersPage page("Characters",
                      {
                          {"All learned", OpensTemplate("Prefabs/MainFirstSkip/TotalLiteracyDialog"),
                           "The dialog of the child's picture lists them"},
                          {"Level cache", CacheFirstCategory, "The map reads the list of levels itself"},
                          {"Reset the medals", TrophyManager::DeleteCache,
                           "For tests; a logout forgets them"},
                      });

}  // namespace
}  // namespace sprout
