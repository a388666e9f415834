#include "literacy/map/MLevelListUI.h"

#include <algorithm>
#include <ranges>

#include "engine/scene/Template.h"
#include "literacy/home/MainUi.h"
#include "literacy/map/ItemListData.h"
#include "literacy/map/LevelPackages.h"
#include "literacy/map/LevelRules.h"
#include "literacy/map/MLevelItem.h"
#include "platform/ApplicationUtil.h"
#include "platform/DeepLink.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/stores/StudyProgressService.h"
#include "resources/FileUtil.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/LevelResService.h"
#include "resources/lists/MainDal.h"
#include "ui/Say.h"

namespace sprout {

namespace {

float Lowest(const ItemListData::Places& places) {
  return std::ranges::min(places | std::views::take(MapPages::Shown), {}, &Vec3::y).y;
}

}  // namespace

void MLevelListUI::Awake() { RquestList(); }

void MLevelListUI::RquestList() {
  // Loads the dictionary if that has failed at the login.
  if (auto& dictionary = ChineseDictionaryService::getInstance(); dictionary.CountDatas() == 0)
    dictionary.UpdateChineseDatas(
        [self = Ref(this)] {
          if (self) self->RequestLevels();
        },
        [self = Ref(this)](std::string) {
          if (self) self->RequestLevels();
        });
  else RequestLevels();
}

void MLevelListUI::RequestLevels() {
  if (IsCurrent<LevelListInfoService>()) return BindingList();
  Refresh<LevelListInfoService>([self = Ref(this)](Result<void>) {
    HideLoading();
    if (self) self->BindingList();
  });
}

void MLevelListUI::BindingList() {
  const auto& levels = LevelListInfoService::getInstance().GetList();
  if (levels.empty()) return;
  if (const MainUi* home = FindFirst<MainUi>()) pages = home->pages;
  bool isPad = ApplicationUtil::IsDeviceForPad();
  const ItemListData::Places& places = ItemListData::OfPage(pages, isPad);
  // Moves the levels up on pages whose road is lower than that of the first page. Otherwise it would come too
  // close to the buttons at the lower edge.
  const float rise = Lowest(ItemListData::OfPage(0, isPad)) - Lowest(places);
  const Vec3 base = levelObj->LocalPosition();
  levelObj->SetLocalPosition({base.x, base.y + rise * levelObj->LocalScale().y, base.z});
  const Asset<Template> item = FindTemplate(isPad ? "Prefabs/Main1/LevelItemPad" : "Prefabs/Main1/LevelItem");
  const LevelPlates plates = LevelPlates::Load();
  int studying = StudyProgressService::getInstance().StudyingLevel();

  // Skips the levels of the earlier pages; tests don't count, because the map doesn't show them.
  int start = pages * MapPages::Shown, index = 0;
  for (const LevelListInfo& level : levels) {
    if (level.LevelType == LevelType::Exam || index++ < start) continue;
    int place = index - 1 - start;
    Object* made = item->Create(levelObj, "level" + std::to_string(index));
    made->SetLocalPosition(places[place]);
    itemBehaviour = made->Get<MLevelItem>();
    itemBehaviour->SerialNumber = index - 1;
    itemBehaviour->pages = pages;
    itemBehaviour->zefObj = zefObj;
    itemBehaviour->LevelId = level.LevelId;
    itemBehaviour->WordId = level.wordId;
    itemBehaviour->StudyLevel = studying;
    itemBehaviour->InitInfo(level, plates);
    if (place == MapPages::Shown - 1) return RequestLevelResList();
  }
}

void MLevelListUI::RequestLevelResList() {
  Refresh<LevelResService>([self = Ref(this)](Result<void>) {
    if (self) self->RequestResComplete();
    // The server may have got new packages since the application was started.
    RefreshLevelPackages();
  });
}

// Opens the first lesson if a deep link asks for it.
void MLevelListUI::RequestResComplete() {
  if (DeepLink::Take("chinese_lesson1")) After(0.02, [this] { GoChineseLesson1(); }, this);
}

// Opens the first lesson. Its own button may be missing, because the map may show another page. So the last
// level's button on this page opens it.
void MLevelListUI::GoChineseLesson1() {
  const LevelListInfo* first = LevelListInfoService::getInstance().GetInfo(1);
  if (!itemBehaviour || !first) return;
  itemBehaviour->LevelId = 1;
  itemBehaviour->levelInfo = *first;
  itemBehaviour->ClickItem();
}

std::string MLevelListUI::LoadFile(const std::string& filePath) { return FileUtil::LoadFile(filePath); }

DESCRIBE(MLevelListUI, Field(levelObj), Field(zefObj));

}  // namespace sprout
