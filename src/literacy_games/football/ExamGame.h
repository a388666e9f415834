#pragma once
// The character test as a penalty shoot-out: the right card scores a goal, a wrong one hits the post. The
// result screen is in ExamGameResult.cpp.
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
  void InGame();   // answers "leave the game?" with no
  void OutGame();  // answers "leave the game?" with yes
  void ReStartGame();
  void ToMain();

  int RightCard() const;                   // index of the right card; −1 if no question is open
  std::vector<std::string> Cards() const;  // the characters on the cards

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
  // kuang: frame of the question; laba: speaker; zef: mascot; boll: ball; men: goal
  Ref<Armature> kuang, laba, zef, boll, men;
  Ref<AudioSource> audio, audioBG, audioSay, audioPlay;

  Ref<Object> resultPlane, plane, jxxxBtn, jxcsBtn;  // `plane` has ten children, one for each answer
  Ref<Text> person, personTxt;
  Ref<Armature> jiangbei, zef2;

  ExamRules::WordList wordDatas;     // the five characters of the test
  ExamRules::WordList wordList;      // the characters on the four cards
  ExamRules::WordList questionList;  // the characters that are still to be asked
  std::map<int, int> worngDict;      // question number and character id of each wrong answer
  std::vector<std::string> tyWords;  // groups of characters that sound alike
  int count = 0, questionID = 0;
  bool canThouch = false;
  bool isOnlyModel = true;  // true: five spoken questions; false: five written questions come before them
  bool wasSelected = false;
};

}  // namespace sprout
