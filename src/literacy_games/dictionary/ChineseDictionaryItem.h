#pragma once
// Shows a character with the learner's progress, in the dictionary and on the skip screen.
#include "literacy_games/dictionary/CharacterGrid.h"
#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout {

// The lists of the dictionary, numbered as in ChineseDictionaryService::GetChineseDataListByType.
enum DictionaryView { NewView, LearningView, MasteredView, AllView, SkippedView };

class ChineseDictionaryItem : public CharacterItem<ChineseDictionaryData> {
 public:
  using Open = std::function<void(ChineseDictionaryData)>;
  int studyingWordId = 0;  // the character that is learned next; highlighted in the list of all characters

  // If `isMaster` is false, characters that are still being learned look like mastered ones.
  void SetItemData(int type, const ChineseDictionaryData& data, bool isMaster);
  // For the skip screen, where no character is highlighted.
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
