#pragma once
// The energy bar of the word-shooting game. It fills with each defeated monster. Then a warning announces
// the boss, whose own bar replaces it.
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

struct DragonBonesLists {
  std::string name, folder;  // names a skeleton animation and the folder of its built-in files
};

class EnergyManager : public Component {
 public:
  static inline Ref<EnergyManager> ProxyFace;
  Ref<Armature> anim;
  std::vector<DragonBonesLists> datas;  // the designs of the bar; each game uses one of them
  DragonBonesLists boss_datas, warning_datas;
  Ref<Object> warning;
  int current = 1;  // the number of the bar's present animation

  void Charge() { anim->Play(std::to_string(++current)); }
  void ShowBoss() { StartTask(Warn()); }

  void Awake() override { ProxyFace = this; }
  void Start() override;

 private:
  void ShowBar(const DragonBonesLists& look);
  Task Warn();
};

}  // namespace sprout::ZazariZuvi
