#pragma once
// The hero's hearts. Each strike of a monster costs one; without any the play is lost.
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

class LifeManager : public Component {
 public:
  static inline Ref<LifeManager> ProxyFace;
  std::vector<Ref<Armature>> hearts;
  int current = 0;  // the last heart that stands

  void FullLife();  // shows them all; only a boss is left by then, against which they do not count
  void LoseLifeForAnimVersion(Action onDeath) { StartTask(BreakHeart(std::move(onDeath))); }
  void LoseLife(Action onDeath);  // the same at once

  void Awake() override { ProxyFace = this; }
  void Start() override;

 private:
  Task BreakHeart(Action onDeath);
  std::vector<bool> check;  // the heart has come in
};

}  // namespace sprout::ZazariZuvi
