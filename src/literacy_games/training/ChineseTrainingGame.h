#pragma once
// The game of a word training level: the child hears its ten characters one after the other, and has five
// seconds to find each among four.
#include "engine/motion/Animator.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "literacy_games/training/TrainingRules.h"

namespace sprout {

class ChineseTrainingGame : public Component {
 public:
  void StartGame();  // starts the countdown and then the first question
  void Gameing();    // shows the present question
  void OnClickWord(int index);
  void OnClickSpeaker();
  void ShowBackPlane();  // asks whether to leave the game
  void OnClickCancle();
  void OnClickBack();
  void OnClickNext();
  void OnClickReStart();  // returns to the start panel and shuffles the questions
  void Restart();         // restarts immediately, with the questions in the same order

  void Start() override { StartLevel(); }
  void Update() override;

 private:
  DESCRIBED;
  static constexpr float endTime = 5;  // time for a question in seconds
  void StartLevel();
  void ResetPlay();
  Task CountDown();
  void SayWord();
  void ShowTime();
  void CloseQuestion();
  Task Transition();
  void SaveResult();
  void ShowResult();
  // the next level's characters; empty after the last level
  TrainingRules::Characters NextCharacters() const;
  std::string CurrentWord() const { return curWord.word; }

  std::vector<Ref<Object>> selectBGs;
  std::vector<Ref<Animator>> wordBGs;
  std::vector<Ref<Text>> words, endWords;
  std::vector<Ref<Text>> levelTxts;  // texts on the start panel, beside the progress bar and on the end panel
  std::vector<Ref<Object>> ends;     // the end panel, and its contents with and without mistakes
  std::vector<Ref<Text>> endTxts;    // numbers of right and wrong answers
  std::vector<Ref<Object>> endEorWords;
  Ref<Image> progress;
  Ref<Text> timerTxt;
  Ref<Object> startBG, startBtn, nextBtn, loading;
  Ref<Object> backPlane;  // hides the choices while the game is paused
  Ref<AudioSource> audioSay;
  Ref<Armature> armatureSound, armatureTimer, armatureEnding;

  int curScenelevel = 0;
  // the level's characters in the order of the questions; the choices of the present question
  TrainingRules::Characters datas, wordQuestion;
  int level = 0;  // index of the present question
  ChineseDictionaryInfo curWord;
  bool isStart = false;     // the question's time is running
  bool isSelected = false;  // the question was answered or has timed out
  float timer = 0;
  std::set<int> rightWordIds;
};

}  // namespace sprout
