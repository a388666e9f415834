/*
 * Keeps the ticked ids as a list of texts and shows the characters page by page. Start loads both
 * and opens the page of the character being learned; OnTabClick fills the grid through Bind. A tap
 * reaches ClickItem, which changes the list, saves it as one text and binds the cell again.
 * OnClickBack hands over the whole list and leaves for the settings or the dictionary.
 */
#include "literacy_games/dictionary/ChineseSkipBehaviour.h"

#include "literacy_games/dictionary/ChineseDictionaryItem.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/stats/StatsService.h"
#include "ui/AudioHelper.h"

namespace sprout {

void ToggleWordId(std::vector<std::string>& list, int wordId) {
  const std::string id = std::to_string(wordId);
  // Erases each copy of the id, so one tap clears duplicates as well: 7 turns {"7", "12", "7"}
  // into {"12"}.
  if (std::erase(list, id) == 0) list.push_back(id);
}

std::string JoinWordIds(const std::vector<std::string>& list) {
  std::string all;
  // The comma goes in front of an id only if the text has content already: {"0", "12", "", "7"}
  // gives "12,7".
  for (const std::string& id : list)
    if (!id.empty() && id != "0") all += (all.empty() ? "" : ",") + id;
  return all;
}

void ChineseSkipBehaviour::Start() {
  DBManager::Instance().CloseDB();
  if (!std::exchange(IS_READER, true)) AudioHelper::PlayAudio(audioDub, "Chinese/skip_title");
  skipWordIdList = ChineseSkipService::getInstance().GetList();
  StatsService::getInstance().ModuleClick(StatsService::Dictionary);
  chineseDatas = ChineseDictionaryService::getInstance().GetChineseDataListByType(AllView);
  const int studying = CharacterPages::StudyingWordId();
  OnTabClick(CharacterPages::PageOf(studying));
  // Set after OnTabClick, which cancels this timer. If another tab is tapped within the 0.2
  // seconds, the scroll is dropped, since its target belongs to the first page.
  firstScroll =
      After(0.2, [this, studying] { vertical->ScrollTo(CharacterPages::ShareOf(studying), 1); }, this);
}

void ChineseSkipBehaviour::OnTabClick(int index) {
  firstScroll.Cancel();
  tabIndex = index;
  SelectTab(*tab, index);
  tabDatas = CharacterPages::Page(chineseDatas, index);
  // The callback reads tabDatas by position whenever the grid binds a cell, so tabDatas has to be
  // replaced before Fill.
  vertical->Fill(tabDatas.size(), CharacterPages::PerRow,
                 [this](Object* cell, int position) { Bind(cell, tabDatas[position]); });
}

void ChineseSkipBehaviour::Bind(Object* cell, const ChineseDictionaryData& data) {
  auto* item = cell->GetOrAdd<ChineseDictionaryItem>();
  item->SetItemData(data, false);
  item->OnClickSkipAction(
      [this](ChineseDictionaryData tapped, Object* itemObj) { ClickItem(tapped, itemObj); });
}

void ChineseSkipBehaviour::ClickItem(const ChineseDictionaryData& data, Object* itemObj) {
  ToggleWordId(skipWordIdList, data.wordId);
  SaveStringConfig(skipWordIdList);
  Bind(itemObj, data);
}

void ChineseSkipBehaviour::SaveStringConfig(const std::vector<std::string>& skipList) {
  ChineseSkipService::getInstance().SaveStringConfig(JoinWordIds(skipList));
}

void ChineseSkipBehaviour::OnClickBack() {
  ChineseSkipService::getInstance().SaveSkipWordList(skipWordIdList);
  IS_READER = false;
  if (ApplicationUtil::skipSceneType == SkipSceneType::Settings) PackageSceneHelper::LoadSettingScene();
  else PackageSceneHelper::LoadChineseDictionaryScene();
}

DESCRIBE(ChineseSkipBehaviour, Field(audioDub), Field(vertical), Field(tab), Field(tabIndex),
         Method(OnTabClick), Method(OnClickBack), Method(ClearAllChild));

}  // namespace sprout
