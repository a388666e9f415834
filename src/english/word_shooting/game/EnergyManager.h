#pragma once
// The bar that fills with each monster, the warning of the boss, and then the boss's own bar.
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

struct DragonBonesLists {
  std::string name, folder;  // of an armature and its built-in files
};

class EnergyManager : public Component {
 public:
  static inline Ref<EnergyManager> ProxyFace;
  Ref<Armature> anim;
  std::vector<DragonBonesLists> datas;  // looks of the bar; a play has one of them
  DragonBonesLists boss_datas, warning_datas;
  Ref<Object> warning;
  int current = 1;  // the bar's animation

  void Charge() { anim->Play(std::to_string(++current)); }
  void ShowBoss() { StartTask(Warn()); }

  void Awake() override { ProxyFace = this; }
  void Start() override;

 private:
  void ShowBar(const DragonBonesLists& look);
  Task Warn();
};

}  // namespace sprout::ZazariZuvi
