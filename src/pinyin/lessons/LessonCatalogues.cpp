/*
 * Requests the two catalogues, stores what arrives together with the time of the fetch, and then
 * reports the outcome. On failure both the old catalogue and its time stay as they are.
 */
#include "pinyin/lessons/LessonCatalogues.h"

#include "pinyin/lessons/LevelListService.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"

namespace sprout::LessonCatalogues {

void FetchLevels(std::function<void(bool)> then) {
  LevelDalSpell::GetList([then = std::move(then)](ApiModelListInfo<LevelInfoPinYin> list) {
    if (list) {
      CacheTimeServiceSpell::getInstance().SetFetched(&CacheTimeInfoPinYin::SceneTime);
      // An empty list counts as fetched, but doesn't replace the lessons already known.
      if (!list.Data.empty()) LevelListService::getInstance().SetList(std::move(list.Data));
    }
    then(bool(list));
  });
}

void FetchPackages(std::function<void(bool)> then) {
  LevelDalSpell::GetResList([then = std::move(then)](ApiModelListInfo<LevelResInfoSpell> list) {
    if (list) {
      CacheTimeServiceSpell::getInstance().SetFetched(&CacheTimeInfoPinYin::ResTime);
      LevelResListServiceSpell::getInstance().UpdateList(list.Data);
    }
    then(bool(list));
  });
}

}  // namespace sprout::LessonCatalogues
