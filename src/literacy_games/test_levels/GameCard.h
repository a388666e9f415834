#pragma once
// The card game of the test levels: the child hears a word and taps it among five cards. The level's script
// starts each turn and is told its outcome.
#include <set>

#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "literacy_games/test_levels/CardTurns.h"

namespace sprout {

class GameCard : public Component {
 public:
  int wrongNum = 0;  // after this many wrong taps, the cards are locked until the script continues; 0: never
  bool isClick = true;
  Event<int> ActionChooseTrue;  // a turn is complete; sends the number of completed turns
  Event<int> ActionChooseTrueAfterClicking, ActionChooseFalse, ActionFalseDown;  // send the index of the turn

  std::vector<int> GetRandomNum() const;  // index of the word that each turn asks for
  void ShowKp(int wrong);
  // speaks the prompt `tipstr` first, in later turns, too
  void ShowKp(int wrong, bool isIips, std::string tipstr);
  void DownKp(bool isSkip);  // ends the turn without an answer; with `isSkip` skips its whole group
  int RightSlot() const;     // slot of the right card, from 1; 0 while taps aren't accepted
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
  std::vector<Ref<Armature>> kpDbs;  // the cards, by slot
  Ref<AudioSource> audioPlayer, TipsPlayer, soundPlayer;
  TaskHandle speaking;    // the running introduction of a turn, after which taps are accepted
  std::set<int> hasNums;  // the slots that the child has tapped wrongly in this turn
  int kpCount = 0, wrongConnt = 0;
  int clooseTag = 0;  // slot of the right card while its animation plays; otherwise 0
  bool isKp = false;  // taps are accepted
  bool isTips = false;
  std::string tipstring;
};

}  // namespace sprout
