#pragma once
// The screen on which parents tick the characters that their child already knows. Each tick is saved
// immediately on the device; the server gets the list when the screen is closed.
#include "engine/sound/AudioSource.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "literacy_games/dictionary/CharacterPages.h"

namespace sprout {

// Removes the character from the list, or appends it if it isn't there.
void ToggleWordId(std::vector<std::string>& list, int wordId);
// joins the ids with commas and leaves out "0"
std::string JoinWordIds(const std::vector<std::string>& list);

class ChineseSkipBehaviour : public Component {
 public:
  // the screen's title was already spoken; reset when the screen is left with its back button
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
