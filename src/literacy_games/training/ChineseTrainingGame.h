#pragma once
// The game of a level in the literacy sub-app's word training: the child hears ten characters one after the
// other, and has five seconds to find each among four.
#include "engine/motion/Animator.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "literacy_games/training/TrainingRules.h"

namespace sprout {

class ChineseTrainingGame : public Component {
 public:
  void StartGame();  // counts down and then asks the first question
  void Gameing();    // shows the current question
  void OnClickWord(int index);
  void OnClickSpeaker();
  void ShowBackPlane();  // asks the child whether to leave the game
  void OnClickCancle();
  void OnClickBack();
  void OnClickNext();
  // Returns to the start panel and changes the order of the questions.
  void OnClickReStart();
  // Starts again immediately, with the questions in the same order.
  void Restart();

  void Start() override { StartLevel(); }
  void Update() override;

 private:
  DESCRIBED;
  static constexpr float endTime = 5;  // seconds to answer a question
  void StartLevel();
  void ResetPlay();
  Task CountDown();
  void SayWord();
  void ShowTime();
  void CloseQuestion();
  Task Transition();
  void SaveResult();
  void ShowResult();
  // Returns the characters of the next level; empty after the last level.
  TrainingRules::Characters NextCharacters() const;
  std::string CurrentWord() const { return curWord.word; }

  std::vector<Ref<Object>> selectBGs;
  std::vector<Ref<Animator>> wordBGs;
  std::vector<Ref<Text>> words, endWords;
  // The level's number on the start panel, the number of the question beside the progress bar, and the
  // level's number on the end panel.
  std::vector<Ref<Text>> levelTxts;
  // The end panel, then its contents after a game with mistakes and after one without.
  std::vector<Ref<Object>> ends;
  std::vector<Ref<Text>> endTxts;  // the numbers of right and of wrong answers on the end panel
  std::vector<Ref<Object>> endEorWords;
  Ref<Image> progress;
  Ref<Text> timerTxt;
  Ref<Object> startBG, startBtn, nextBtn, loading;
  // Hides the four characters of the question while the game is paused.
  Ref<Object> backPlane;
  Ref<AudioSource> audioSay;
  Ref<Armature> armatureSound, armatureTimer, armatureEnding;

  int curScenelevel = 0;
  // `datas` has the level's characters in the order of the questions, `wordQuestion` the four choices of the
  // current question.
  TrainingRules::Characters datas, wordQuestion;
  int level = 0;  // index of the current question, from 0
  ChineseDictionaryInfo curWord;
  bool isStart = false;     // true while the time for the question is running
  bool isSelected = false;  // true once the question was answered or its time is over
  float timer = 0;
  std::set<int> rightWordIds;
};

}  // namespace sprout
