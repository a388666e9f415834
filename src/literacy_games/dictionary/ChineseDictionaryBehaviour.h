#pragma once
// The dictionary: all characters of the course by the learner's progress, a search, and for each learned one
// its four modules to be played again.
#include "engine/sound/AudioSource.h"
#include "engine/ui/TextInput.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "literacy_games/dictionary/CharacterPages.h"
#include "literacy_games/dictionary/SingleModule.h"

namespace sprout {

class ChineseDictionaryBehaviour : public Component {
 public:
  static inline bool IS_READER = false;  // the title was said; until the screen is closed

  void OnClickBtns(int index);  // a filter: all, mastered, learning, new, skipped
  void OnTabClick(int index);
  void SearchChineseTxt();
  void OnClickDialogBtn(int type);  // recognise, study, practise, write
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
  std::vector<float> highlightX;  // of btnBG, for each filter
  Ref<TextInput> inputField;
  Ref<Object> searchIndex;
  Ref<Text> searchIndexTxt;
  Ref<Object> dialog, dialogItem, dialogNull, dialogText;
  Ref<Text> dialogTitle;
  Ref<Image> dialogWord, dialogImg;
  Ref<Object> ren, xue, lian, xie;  // the marks of completed modules

  CharacterPages::Characters chineseDatas;
  ChineseDictionaryData onClickSelectData;
  int tabIndex = 0, studyingWordId = 0;
  bool isSearch = false;
  Ref<Object> skipTip;
  Timer firstScroll;
  std::shared_ptr<LevelQueue> queue;
};

}  // namespace sprout
