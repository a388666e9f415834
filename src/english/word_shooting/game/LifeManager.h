#pragma once
// The hero's hearts in the word-shooting game. Each strike by a monster costs one heart; when none is left,
// the game is lost.
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

class LifeManager : public Component {
 public:
  static inline Ref<LifeManager> ProxyFace;
  std::vector<Ref<Armature>> hearts;
  int current = 0;  // the index in `hearts` of the last heart that the hero still has

  // Shows all hearts again. Called when the fight against the boss begins, in which hearts don't count.
  void FullLife();
  void LoseLifeForAnimVersion(Action onDeath) { StartTask(BreakHeart(std::move(onDeath))); }
  void LoseLife(Action onDeath);  // takes a heart away without an animation; calls `onDeath` if none is left

  void Awake() override { ProxyFace = this; }
  void Start() override;

 private:
  Task BreakHeart(Action onDeath);
  std::vector<bool> check;  // for each heart, true if it has appeared and isn't lost
};

}  // namespace sprout::ZazariZuvi
