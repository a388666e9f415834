#pragma once
// The energy bar of the word-shooting game. It fills up as the child defeats monsters. When it is full, a
// warning announces the boss, and the boss's own energy bar takes its place.
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

struct DragonBonesLists {
  std::string name, folder;  // the name of a skeleton animation, and the folder with its built-in files
};

class EnergyManager : public Component {
 public:
  static inline Ref<EnergyManager> ProxyFace;
  Ref<Armature> anim;
  std::vector<DragonBonesLists> datas;  // the possible designs of the energy bar; each game shows one of them
  DragonBonesLists boss_datas, warning_datas;
  Ref<Object> warning;
  int current = 1;  // the number of the animation that the energy bar shows now

  void Charge() { anim->Play(std::to_string(++current)); }
  void ShowBoss() { StartTask(Warn()); }

  void Awake() override { ProxyFace = this; }
  void Start() override;

 private:
  void ShowBar(const DragonBonesLists& look);
  Task Warn();
};

}  // namespace sprout::ZazariZuvi
