#pragma once
// The hero's hearts in the word-shooting game. Each strike of a monster costs one heart; without hearts the
// game is lost.
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

class LifeManager : public Component {
 public:
  static inline Ref<LifeManager> ProxyFace;
  std::vector<Ref<Armature>> hearts;
  int current = 0;  // the index of the last heart that is left

  // shows all hearts again; called when only the boss is left, since hearts don't count in that fight
  void FullLife();
  void LoseLifeForAnimVersion(Action onDeath) { StartTask(BreakHeart(std::move(onDeath))); }
  void LoseLife(Action onDeath);  // removes a heart without an animation

  void Awake() override { ProxyFace = this; }
  void Start() override;

 private:
  Task BreakHeart(Action onDeath);
  std::vector<bool> check;  // for each heart, whether its first animation has ended
};

}  // namespace sprout::ZazariZuvi
