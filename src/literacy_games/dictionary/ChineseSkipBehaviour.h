#pragma once
// The skip screen, on which parents tick the Chinese characters that their child already knows. Each tick is
// saved immediately on the device; the server gets the ticked characters when the screen is closed.
#include "engine/sound/AudioSource.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "literacy_games/dictionary/CharacterPages.h"

namespace sprout {

// Ticks a character or removes its tick: adds its id to `list`, or removes it if it is already there.
void ToggleWordId(std::vector<std::string>& list, int wordId);
// Returns the ids of the ticked characters in one text, separated by commas. The id "0" is left out, since no
// character has it.
std::string JoinWordIds(const std::vector<std::string>& list);

class ChineseSkipBehaviour : public Component {
 public:
  // True once the skip screen's title was spoken, so that it isn't repeated; false again after a tap on the
  // back button.
  static inline bool IS_READER = false;

  void OnTabClick(int index);
  void OnClickBack();
  void ClearAllChild(Object* parent) { DestroyChildren(parent); }
  void SaveStringConfig(const std::vector<std::string>& skipList);

  void Start() override;

 private:
  DESCRIBED;
  void Bind(Object* cell, const ChineseDictionaryData& data);
  void ClickItem(const ChineseDictionaryData& data, Object* itemObj);

  Ref<AudioSource> audioDub;
  Ref<CharacterGrid> vertical;
  Ref<Object> tab;
  std::vector<std::string> skipWordIdList;
  CharacterPages::Characters chineseDatas, tabDatas;
  int tabIndex = 0;
  Timer firstScroll;
};

}  // namespace sprout
