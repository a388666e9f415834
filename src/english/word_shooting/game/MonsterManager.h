#pragma once
// Controls the monsters of the word-shooting game. It gives them their words, counts the defeated ones, calls
// the boss, and ends the game when the child has won.
#include "engine/core/Clock.h"
#include "engine/core/ScenePart.h"
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

// Returns the indices of `count` random words. No word is repeated before all others were used.
std::vector<int> DealWords(int words, int count);

// Returns `count` random elements of the list in random order, at least one. No element comes twice.
template <class T>
std::vector<T> GetRandomT(std::vector<T> source, int count) {
  Chance::Shuffle(source);
  source.resize(std::min<size_t>(source.size(), std::max(count, 1)));
  return source;
}

class MonsterManager : public ScenePart<MonsterManager> {
 public:
  // the monsters that aren't defeated yet, in the order in which they walk
  std::vector<Ref<Object>> monsters;
  Ref<Object> boss;
  Ref<Armature> boom_effect;
  float spacing = 3;

  std::string recept_str;         // the name of the monster that the child has tapped
  Action current_attack_monster;  // after a monster has struck the hero, lets this monster walk on
  bool isBan = false;             // true while the monsters ignore taps
  bool isFirstMonster = false;    // true if the first word was already spoken
  bool isBossLevel = false;
  bool is_course = false;  // true if the child has hit the monster at which the tutorial points

  static Vec2 postion();   // returns where monsters appear: just beyond the right edge of the screen
  Object* Accept() const;  // returns the monster or boss at which the hero is shooting; null if there is none
  void Dead();             // removes the monster that was hit; called when the fireball has reached it
  void SayWord(int clipId) { StartTask(Speak(clipId)); }
  void Sort(Object* target);  // moves the monster `target` to the end of the line of monsters
  void StopAll();
  void MoveAll();

  void Start() override;

 private:
  void FillLine();
  void RandomWordBringer();
  Task Introduce();
  void Recovery(Object* target);
  Task Speak(int clipId);
  Task CallBoss();
  Task DefeatBoss();
  Task GameSet();
};

}  // namespace sprout::ZazariZuvi
