#include "english/word_shooting/game/LifeManager.h"

#include "english/word_shooting/game/MonsterManager.h"
#include "english/word_shooting/game/RoleManager.h"

namespace sprout {
namespace ZazariZuvi {

void LifeManager::Start() {
  Shift(object, 1 - GlobeManager::offset());
  current = int(hearts.size()) - 1;
  check.resize(hearts.size());
  FullLife();
}

void LifeManager::FullLife() {
  for (size_t i = 0; i < hearts.size(); ++i) {
    hearts[i]->object->SetActive(true);
    const auto comeIn = [this, i] {
      if (!check[i]) hearts[i]->Play("2");
      check[i] = true;
    };
    After(0.1 * double(i), comeIn, this);
  }
}

void LifeManager::LoseLife(Action onDeath) {
  if (current < 1) return onDeath();
  hearts[current--]->object->SetActive(false);
}

// Takes one heart away from the hero. The number of hearts is reduced before the animation, so that two quick
// strikes cost two hearts.
Task LifeManager::BreakHeart(Action onDeath) {
  if (current < 0) co_return;
  const int heart = current--;
  check[heart] = false;
  RoleManager::_instance->Injured(MonsterManager::_instance->current_attack_monster);
  co_await Played(hearts[heart], "1");
  if (heart > 0) {
    hearts[heart]->object->SetActive(false);
    co_return;
  }
  co_await RoleManager::_instance->Lose();
  onDeath();
}

}  // namespace ZazariZuvi

DESCRIBE(ZazariZuvi::LifeManager, Field(hearts), Field(current), Method(LoseLife));

}  // namespace sprout
