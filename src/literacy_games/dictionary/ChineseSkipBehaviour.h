#pragma once
// The screen on which parents tick the characters that their child knows already. Each tick is stored at
// once; the server gets the list when the screen is left.
#include "engine/sound/AudioSource.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "literacy_games/dictionary/CharacterPages.h"

namespace sprout {

// Takes the character off the list, or puts it at its end.
void ToggleWordId(std::vector<std::string>& list, int wordId);
std::string JoinWordIds(const std::vector<std::string>& list);  // with commas, without "0"

class ChineseSkipBehaviour : public Component {
 public:
  static inline bool IS_READER = false;  // the title was said; until the screen is left by its button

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
