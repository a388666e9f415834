#pragma once
// The line of monsters: deals their words, counts the kills, calls the boss and ends a play that is won.
#include "engine/core/Clock.h"
#include "engine/core/ScenePart.h"
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

// `count` words out of `words`: each comes once before any comes again.
std::vector<int> DealWords(int words, int count);

// So many different ones of them, one at least, in the order in which they are drawn.
template <class T>
std::vector<T> GetRandomT(std::vector<T> source, int count) {
  Chance::Shuffle(source);
  source.resize(std::min<size_t>(source.size(), std::max(count, 1)));
  return source;
}

class MonsterManager : public ScenePart<MonsterManager> {
 public:
  std::vector<Ref<Object>> monsters;  // that are left, in walking order; the scene has eight of the ten
  Ref<Object> boss;
  Ref<Armature> boom_effect;
  float spacing = 3;

  std::string recept_str;         // the name of the monster that was tapped
  Action current_attack_monster;  // lets the monster that strikes pass the hero
  bool isBan = false;             // monsters cannot be tapped
  bool isFirstMonster = false;    // the first word has been spoken
  bool isBossLevel = false;
  bool is_course = false;  // the tutorial's monster was hit in this play

  static Vec2 postion();   // where monsters come from, just beyond the right edge
  Object* Accept() const;  // the present target, if any
  void Dead();             // the fireball has reached it
  void SayWord(int clipId) { StartTask(Speak(clipId)); }
  void Sort(Object* target);  // to the end of the line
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
