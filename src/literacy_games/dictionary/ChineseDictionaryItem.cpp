/*
 * Fills one grid cell, either as an index heading or as a character with its picture and marks.
 * Both SetItemData overloads and UpdateItemData go through Draw; a tap hands the shown data to the
 * stored callback, then to the base class.
 */
#include "literacy_games/dictionary/ChineseDictionaryItem.h"

#include "literacy_games/dictionary/CharacterPages.h"

namespace sprout {

void ChineseDictionaryItem::SetItemData(int viewType, const ChineseDictionaryData& data, bool isMaster) {
  type = viewType;
  Draw(data, isMaster);
  // Drops the callback set for earlier data, so OnClickItemAction has to be called after this
  // method.
  ItemAction = {};
}

void ChineseDictionaryItem::UpdateItemData(const ChineseDictionaryData& data, Vec2 offset) {
  Draw(data, true);
  object->SetAnchoredPosition(object->AnchoredPosition() + offset);
}

void ChineseDictionaryItem::Draw(const ChineseDictionaryData& data, bool isMaster) {
  CharacterCell& cell = Take(data);
  if (data.word == CharacterPages::IndexWord || data.word == CharacterPages::SearchIndexWord)
    return cell.ShowIndex(data.levelId, data.word == CharacterPages::IndexWord);
  const std::string icon = data.getChineseIcon(isMaster);
  cell.ShowCharacter(data.word, icon);
  SetCornerOffsets(*cell.text, {data.x, 0}, {0, data.y});
  cell.selectImg->SetActive(type == AllView && data.wordId == studyingWordId);
  // Both marks depend on how the icon's name ends, so renaming the icons changes them too.
  cell.skipImg->SetActive(icon.ends_with("skip"));
  cell.unMasterImg->SetActive(icon.ends_with("master"));
}

void ChineseDictionaryItem::OnClickItem() {
  if (Open action = ItemAction) action(shown);
  CharacterItem::OnClickItem();
}

DESCRIBE(ChineseDictionaryItem);

}  // namespace sprout
