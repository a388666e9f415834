#pragma once
// Controls the monsters of the word-shooting game. Assigns their words, counts the defeated ones, calls the
// boss, and ends a game that is won.
#include "engine/core/Clock.h"
#include "engine/core/ScenePart.h"
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

// Returns `count` random word numbers. No word is repeated before all words have come once.
std::vector<int> DealWords(int words, int count);

// Returns `count` different elements in random order, but at least one.
template <class T>
std::vector<T> GetRandomT(std::vector<T> source, int count) {
  Chance::Shuffle(source);
  source.resize(std::min<size_t>(source.size(), std::max(count, 1)));
  return source;
}

class MonsterManager : public ScenePart<MonsterManager> {
 public:
  // the remaining monsters in walking order; the scene contains eight, and two copies are added
  std::vector<Ref<Object>> monsters;
  Ref<Object> boss;
  Ref<Armature> boom_effect;
  float spacing = 3;

  std::string recept_str;         // the name of the monster that was tapped
  Action current_attack_monster;  // lets the monster that has struck walk past the hero
  bool isBan = false;             // the monsters ignore taps
  bool isFirstMonster = false;    // the first word was already spoken
  bool isBossLevel = false;
  bool is_course = false;  // the child has hit the tutorial's monster in this game

  static Vec2 postion();   // where monsters appear, just beyond the right edge of the screen
  Object* Accept() const;  // the hero's current target, or null
  void Dead();             // called when the fireball has reached its target
  void SayWord(int clipId) { StartTask(Speak(clipId)); }
  void Sort(Object* target);  // moves the monster to the end of the line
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
