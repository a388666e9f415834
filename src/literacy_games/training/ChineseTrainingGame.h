#pragma once
// One level of the word training: the child hears each of its ten characters and has five seconds to find it
// among four.
#include "engine/motion/Animator.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "literacy_games/training/TrainingRules.h"

namespace sprout {

class ChineseTrainingGame : public Component {
 public:
  void StartGame();  // the countdown, then the first question
  void Gameing();    // shows the present question
  void OnClickWord(int index);
  void OnClickSpeaker();
  void ShowBackPlane();  // asks before it leaves
  void OnClickCancle();
  void OnClickBack();
  void OnClickNext();
  void OnClickReStart();  // from the start panel, in a new order
  void Restart();         // at once, in the present order

  void Start() override { StartLevel(); }
  void Update() override;

 private:
  DESCRIBED;
  static constexpr float endTime = 5;  // seconds for a question
  void StartLevel();
  void ResetPlay();
  Task CountDown();
  void SayWord();
  void ShowTime();
  void CloseQuestion();
  Task Transition();
  void SaveResult();
  void ShowResult();
  TrainingRules::Characters NextCharacters() const;  // none after the last level
  std::string CurrentWord() const { return curWord.word; }

  std::vector<Ref<Object>> selectBGs;
  std::vector<Ref<Animator>> wordBGs;
  std::vector<Ref<Text>> words, endWords;
  std::vector<Ref<Text>> levelTxts;  // on the start panel, of the progress, on the end panel
  std::vector<Ref<Object>> ends;     // the end panel, its look with mistakes, and without
  std::vector<Ref<Text>> endTxts;    // right, wrong
  std::vector<Ref<Object>> endEorWords;
  Ref<Image> progress;
  Ref<Text> timerTxt;
  Ref<Object> startBG, startBtn, nextBtn, loading;
  Ref<Object> backPlane;  // hides the choices while the game stands still
  Ref<AudioSource> audioSay;
  Ref<Armature> armatureSound, armatureTimer, armatureEnding;

  int curScenelevel = 0;
  TrainingRules::Characters datas, wordQuestion;  // in the order of the questions; the choices
  int level = 0;                                  // the present question, from 0
  ChineseDictionaryInfo curWord;
  bool isStart = false;     // the time runs
  bool isSelected = false;  // the question is closed
  float timer = 0;
  std::set<int> rightWordIds;
};

}  // namespace sprout
