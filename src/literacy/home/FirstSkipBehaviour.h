#pragma once
// Asks new learners which Chinese characters they know already; the course then skips these characters. On
// the first panel, the child taps one of three books, which stand for knowing no, some or many characters.
// The other panels are the start for beginners, a list in which the child marks the known characters, and its
// summary.
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "progress/characters/ChineseDictionaryInfo.h"
#include "ui/animation/Shake.h"

namespace sprout {

class FirstSkipItem : public CharacterItem<ChineseDictionaryData> {
 public:
  void SetItemData(const ChineseDictionaryData& data, const std::vector<std::string>& skipList);
};

class FirstSkipBehaviour : public Component {
 public:
  void Dialog1ClickBook(int index);  // called when the child taps one of the three books; `index` is 1 to 3
  void Dialog1ClickSelect();
  void Dialog2ClickPreviousStep();
  void Dialog2ClickStarStudy();
  void Dialog3ClickPreviousStep();
  void Dialog3ClickFinish();
  void Dialog4ClickPreviousSte() { ShowDialog3(); }
  void Dialog4ClickStarStudy();
  void SaveSkipWordList(const std::vector<std::string>& list);

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void ShowPanel(int number);  // shows the panel `number`, and explains it with a voice
  void ShowDialog1();
  void UntickBooks();
  void ShowDialog3();
  void ShowHead();
  Object* NextStep() const;
  bool IsHastyTap();
  void ClickItem(const ChineseDictionaryData& data, Object* cell);

  Ref<AudioSource> audioDub;
  Ref<Object> Dialog1, Dialog2, Dialog3, Dialog4, Dialog2ImgStage2, Dialog2ImgStage3;
  Ref<Animator> book0, book1, book2, book3, pinyinAnimator;
  Ref<ObjectShake> Dialog1BtnSelect, Dialog2BtnStarStudys, Dialog3BtnFinish, Dialog4BtnStarStudys;
  Ref<CharacterGrid> vertical1, vertical2;
  Ref<Object> someKnown, noneKnown;  // the summary's titles
  Ref<Object> textLoginStatus, headBottom;

  std::vector<ChineseDictionaryData> chineseDatas, chineseDatasSelect;
  std::vector<std::string> skipList;
  double lastTap = 0;  // the time of the last tap on a "next" button, or the time when the panel was opened
  // The number of characters in the list that belongs to the chosen book. 1 stands for the beginners' book,
  // which has no list; 0 means that no book is chosen yet.
  int stage = 0;
};

}  // namespace sprout
