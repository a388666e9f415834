#pragma once
// Shows a Chinese character with the learner's progress, in the dictionary and on the screen on which parents
// skip known characters.
#include "literacy_games/dictionary/CharacterGrid.h"
#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout {

// The dictionary's lists of characters, numbered as in ChineseDictionaryService::GetChineseDataListByType.
enum DictionaryView { NewView, LearningView, MasteredView, AllView, SkippedView };

class ChineseDictionaryItem : public CharacterItem<ChineseDictionaryData> {
 public:
  using Open = std::function<void(ChineseDictionaryData)>;
  // Id of the character that the child learns next; it is highlighted in the list of all characters.
  int studyingWordId = 0;

  // Shows a character in the dictionary. If `isMaster` is true, characters that are still being learned look
  // different from mastered ones; otherwise both look the same.
  void SetItemData(int type, const ChineseDictionaryData& data, bool isMaster);
  // Shows a character on the screen on which parents skip known characters. None is highlighted there.
  void SetItemData(const ChineseDictionaryData& data, bool isMaster) { Draw(data, isMaster); }
  void UpdateItemData(const ChineseDictionaryData& data, Vec2 offset);
  void OnClickItemAction(Open action) { ItemAction = std::move(action); }
  void OnClickItem() override;

 private:
  void Draw(const ChineseDictionaryData& data, bool isMaster);
  Open ItemAction;
  int type = NewView;
};

}  // namespace sprout
