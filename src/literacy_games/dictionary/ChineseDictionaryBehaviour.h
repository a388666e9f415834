#pragma once
// The dictionary: all characters of the course with the learner's progress, a search, and the four modules of
// each learned character to play again.
#include "engine/sound/AudioSource.h"
#include "engine/ui/TextInput.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "literacy_games/dictionary/CharacterPages.h"
#include "literacy_games/dictionary/SingleModule.h"

namespace sprout {

class ChineseDictionaryBehaviour : public Component {
 public:
  // the screen's title was already spoken; reset when the screen is closed
  static inline bool IS_READER = false;

  void OnClickBtns(int index);  // `index` is a filter: 0 all, 1 mastered, 2 learning, 3 new, 4 skipped
  void OnTabClick(int index);
  void SearchChineseTxt();
  void OnClickDialogBtn(int type);  // `type` is a module: 0 recognise, 1 study, 2 practise, 3 write
  void Enter2Recognize(int levelId) { Enter(levelId, LevelResType::Recognize); }
  void Enter2Study(int levelId) { Enter(levelId, LevelResType::Study); }
  void Enter2Practise(int levelId) { Enter(levelId, LevelResType::Practise); }
  void Enter2Write(int levelId) { Enter(levelId, LevelResType::Write); }
  void CloseDialog();
  void OnClickSkipWord();
  void OnClickX();
  void ClearAllChildren(Object* parent) { DestroyChildren(parent); }

  void Start() override;

 private:
  DESCRIBED;
  void LoadDataByType(int type);
  void SetViewData(CharacterPages::Characters list, int columns, int type);
  void ShowDialog(const ChineseDictionaryData& data);
  void OpenDialog(std::string title, bool hasCharacter);
  void Enter(int levelId, LevelResType module);

  Ref<AudioSource> audioDub;
  Ref<CharacterGrid> vertical;
  Ref<Object> btnBG, tab;
  std::vector<float> highlightX;  // x position of btnBG, the highlight, for each filter
  Ref<TextInput> inputField;
  Ref<Object> searchIndex;
  Ref<Text> searchIndexTxt;
  Ref<Object> dialog, dialogItem, dialogNull, dialogText;
  Ref<Text> dialogTitle;
  Ref<Image> dialogWord, dialogImg;
  // check marks for the completed modules recognise, study, practise and write
  Ref<Object> ren, xue, lian, xie;

  CharacterPages::Characters chineseDatas;
  ChineseDictionaryData onClickSelectData;
  int tabIndex = 0, studyingWordId = 0;
  bool isSearch = false;
  Ref<Object> skipTip;
  Timer firstScroll;
  std::shared_ptr<LevelQueue> queue;
};

}  // namespace sprout
