#pragma once
// The card game of the test levels: a word is said, and the child taps it among five cards. The level's
// script starts each turn and hears how it went.
#include <set>

#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "literacy_games/test_levels/CardTurns.h"

namespace sprout {

class GameCard : public Component {
 public:
  int wrongNum = 0;  // so many wrong taps lock the cards until the script acts; 0 is no limit
  bool isClick = true;
  Event<int> ActionChooseTrue;  // the turn is over; with the number of finished turns
  Event<int> ActionChooseTrueAfterClicking, ActionChooseFalse, ActionFalseDown;  // with the turn, from 0

  std::vector<int> GetRandomNum() const;  // each turn's word, from 0
  void ShowKp(int wrong);
  void ShowKp(int wrong, bool isIips, std::string tipstr);  // with a prompt of its own, also in later turns
  void DownKp(bool isSkip);                                 // gives the turn up, or its whole group
  int RightSlot() const;                                    // from 1; 0 while no tap is judged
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
  std::vector<Ref<Armature>> kpDbs;  // by slot
  Ref<AudioSource> audioPlayer, TipsPlayer, soundPlayer;
  TaskHandle speaking;    // what leads up to open taps
  std::set<int> hasNums;  // slots that were wrong in this turn
  int kpCount = 0, wrongConnt = 0;
  int clooseTag = 0;  // the slot whose right answer is being celebrated
  bool isKp = false;  // taps are judged
  bool isTips = false;
  std::string tipstring;
};

}  // namespace sprout
