#pragma once
// The card game of the literacy sub-app's test levels: the child hears a word and taps it among five cards.
// Each question is called a turn. The level's script starts the turns and is told how each one ended.
#include <set>

#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "literacy_games/test_levels/CardTurns.h"

namespace sprout {

class GameCard : public Component {
 public:
  // The number of wrong taps after which the cards are locked until the level's script continues; 0 never
  // locks them.
  int wrongNum = 0;
  bool isClick = true;
  // Tells the level's script that a turn is complete, and how many are complete now.
  Event<int> ActionChooseTrue;
  // These events tell the level's script about a right tap, about a wrong tap, and that the cards have moved
  // away. All three pass the index of the turn.
  Event<int> ActionChooseTrueAfterClicking, ActionChooseFalse, ActionFalseDown;

  // Returns, for each turn, the index of the word that the child must find.
  std::vector<int> GetRandomNum() const;
  void ShowKp(int wrong);
  // Starts a turn. In the first turn, the hint `tipstr` is spoken before the asked word. In later turns, this
  // happens only if `isIips` is true.
  void ShowKp(int wrong, bool isIips, std::string tipstr);
  // Ends the turn without an answer. If `isSkip` is true, the remaining turns of its group are skipped, too.
  void DownKp(bool isSkip);
  // Number of the right card, from 1; 0 while taps on the cards are ignored.
  int RightSlot() const;
  static std::string LoadFile(std::string filePath);

  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  const CardTurn& Turn() const { return turns.at(kpCount); }
  int SlotOfTarget() const;
  Task CreateCards();
  Task CreateTips();
  void HideTips();
  void Run(Task task);
  Task RunTurn();
  Task SayWord();
  Task SayAgain();
  void MoveCards(bool up);
  void ChooseWrong(int slot);
  void ChooseRight(int slot);
  void OnAnimationComplete(const std::string& name);

  std::vector<CardTurn> turns;
  Ref<Object> root, tipsObj;
  std::vector<Ref<Armature>> kpDbs;  // the five cards, from left to right
  Ref<AudioSource> audioPlayer, TipsPlayer, soundPlayer;
  // The task that speaks the question and then accepts taps on the cards.
  TaskHandle speaking;
  std::set<int> hasNums;  // numbers of the wrong cards that were tapped in this turn
  int kpCount = 0, wrongConnt = 0;
  // Number of the right card while its animation plays; otherwise 0.
  int clooseTag = 0;
  bool isKp = false;  // true while taps on the cards are accepted
  bool isTips = false;
  std::string tipstring;
};

}  // namespace sprout
