#pragma once
// The literacy character test as a penalty shoot-out: the right card scores a goal, a wrong one hits the
// post. The result screen is in ExamGameResult.cpp.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "literacy_games/football/ExamRules.h"

namespace sprout {

class ExamGame : public Component {
 public:
  void OnClickCard(int index);
  void OnClickLaba();
  void OnClickBack();
  // Continues the test after the question "leave the game?".
  void InGame();
  // Leaves the test after the question "leave the game?".
  void OutGame();
  void ReStartGame();
  void ToMain();

  // Index of the card with the right character; −1 while the child can't answer.
  int RightCard() const;
  // The characters on the four cards.
  std::vector<std::string> Cards() const;

  void Start() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  int Questions() const { return isOnlyModel ? ExamRules::Words : 2 * ExamRules::Words; }
  void Init();
  void StartGame();
  Task SetQuestion();
  Task ShowQuestion();
  void SetBoll();
  Task Kick(int card, bool isRight);
  Task IsRight(int card);
  Task IsError(int card);
  void SetPaused(bool paused);

  void ToResult();
  void ShowResultWords();
  void ShowGrade(ExamRules::Grade grade);
  void SaveResult();
  Task playAnimat(Ref<Armature> arm, std::string one, std::string two);
  Task playZefAnimat(std::string one, std::string two, std::string three);

  std::vector<Ref<Image>> cardImgs;
  std::vector<Ref<Armature>> cards;
  Ref<Object> gameCard, btnLaba, back;
  Ref<Text> questionTxt, countTxt;
  // Skeleton animations: the frame around the question (kuang), the loudspeaker button (laba), the mascot
  // (zef), the ball (boll) and the goal (men).
  Ref<Armature> kuang, laba, zef, boll, men;
  Ref<AudioSource> audio, audioBG, audioSay, audioPlay;

  // `plane` shows the result; its ten children are the ten answers.
  Ref<Object> resultPlane, plane, jxxxBtn, jxcsBtn;
  Ref<Text> person, personTxt;
  Ref<Armature> jiangbei, zef2;

  ExamRules::WordList wordDatas;     // the five characters of the test
  ExamRules::WordList wordList;      // the characters on the four cards
  ExamRules::WordList questionList;  // the characters that weren't asked yet
  // The wrong answers: the number of each question, and the id of its character.
  std::map<int, int> worngDict;
  std::vector<std::string> tyWords;  // groups of characters that sound alike
  int count = 0, questionID = 0;
  bool canThouch = false;
  // The test's mode. True: five spoken questions. False: five written questions, then five spoken ones.
  bool isOnlyModel = true;
  bool wasSelected = false;
};

}  // namespace sprout
