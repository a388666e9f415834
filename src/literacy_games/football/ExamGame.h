#pragma once
// The character test as a penalty shoot-out: the right card scores a goal, a wrong one hits the post. Its
// result stands in ExamGameResult.cpp.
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
  void InGame();   // stays
  void OutGame();  // leaves
  void ReStartGame();
  void ToMain();

  int RightCard() const;                   // −1 while no question is open
  std::vector<std::string> Cards() const;  // their characters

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
  Ref<Armature> kuang, laba, zef, boll, men;  // frame, horn, mascot, ball, goal
  Ref<AudioSource> audio, audioBG, audioSay, audioPlay;

  Ref<Object> resultPlane, plane, jxxxBtn, jxcsBtn;  // the children of `plane` are the ten cells
  Ref<Text> person, personTxt;
  Ref<Armature> jiangbei, zef2;

  ExamRules::WordList wordDatas;     // the five words
  ExamRules::WordList wordList;      // on the cards
  ExamRules::WordList questionList;  // not answered yet
  std::map<int, int> worngDict;      // the character of each missed question, by its number
  std::vector<std::string> tyWords;  // groups that sound alike
  int count = 0, questionID = 0;
  bool canThouch = false;
  bool isOnlyModel = true;  // five questions by ear; else five that are shown come before them
  bool wasSelected = false;
};

}  // namespace sprout
