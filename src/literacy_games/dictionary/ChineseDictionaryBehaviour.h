#pragma once
// The dictionary screen: all Chinese characters of the course with the learner's progress, and a search. The
// four lesson modules of each learned character can be played again.
#include "engine/sound/AudioSource.h"
#include "engine/ui/TextInput.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "literacy_games/dictionary/CharacterPages.h"
#include "literacy_games/dictionary/SingleModule.h"

namespace sprout {

class ChineseDictionaryBehaviour : public Component {
 public:
  // True once the dictionary's title was spoken, so that it isn't repeated; false again after the dictionary
  // was closed.
  static inline bool IS_READER = false;

  // Shows only some characters. `index`: 0 all, 1 mastered, 2 being learned, 3 new, 4 skipped.
  void OnClickBtns(int index);
  void OnTabClick(int index);
  void SearchChineseTxt();
  // Opens a lesson module of the selected character. `type`: 0 recognise, 1 study, 2 practise, 3 write.
  void OnClickDialogBtn(int type);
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
  // The x position of the highlight `btnBG` for each filter button.
  std::vector<float> highlightX;
  Ref<TextInput> inputField;
  Ref<Object> searchIndex;
  Ref<Text> searchIndexTxt;
  Ref<Object> dialog, dialogItem, dialogNull, dialogText;
  Ref<Text> dialogTitle;
  Ref<Image> dialogWord, dialogImg;
  // Check marks for the completed lesson modules: recognise, study, practise and write.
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
