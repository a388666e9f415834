/*
 * Shows one energy bar at a time and swaps it when the boss comes. Start picks a random design,
 * and Charge then moves the bar on by one animation per call. Warn plays the warning to its end
 * before it builds the boss's bar and figure, and starts the boss last.
 */
#include "english/word_shooting/game/EnergyManager.h"

#include "engine/core/Clock.h"
#include "engine/skeleton/Skeleton.h"
#include "english/word_shooting/game/BossMove.h"
#include "english/word_shooting/game/MonsterManager.h"
#include "english/word_shooting/game/RoleManager.h"

namespace sprout {
namespace ZazariZuvi {

static const std::string DefaultDirectory = "Animations/", LastDirectory = DefaultDirectory + "life/";

void EnergyManager::Start() {
  Shift(object, GlobeManager::offset());
  ShowBar(datas.at(Chance::Int(0, int(datas.size()))));
}

void EnergyManager::ShowBar(const DragonBonesLists& look) {
  // The counter must go back to 1 with each new bar, because Charge counts on from it: the next
  // charge plays "2".
  SkeletonStore::Shared().Build(look.name, LastDirectory + look.folder, anim->object);
  current = 1;
  anim->Play("1");
}

Task EnergyManager::Warn() {
  SkeletonStore& store = SkeletonStore::Shared();
  FireManager::_instance->speed = 20;
  GlobeManager::_instance->PlayAudio(ClipManager::Interface->other_clip.at(ClipManager::Warning));
  anim->Dispose();
  if (const Ref sign = store.Build(warning_datas.name, DefaultDirectory + warning_datas.folder, warning)) {
    sign->order = 10;
    for (int step = 1; step <= 3; ++step) co_await Played(sign, std::to_string(step));
    sign->Dispose();
    store.Remove(DefaultDirectory + warning_datas.folder);
  }

  ShowBar(boss_datas);
  auto* boss = MonsterManager::_instance->boss->Get<BossMove>();
  // Keeps the part of the folder name before "血", or the whole name if that character doesn't
  // occur.
  const std::string folder = boss_datas.folder.substr(0, boss_datas.folder.find("血"));
  store.Build(boss_datas.name, DefaultDirectory + folder, boss->anim->object);
  boss->anim->Play("1", 0);
  boss->InitBoss();
}

}  // namespace ZazariZuvi

DESCRIBE(ZazariZuvi::DragonBonesLists, Field(name), Field(folder));
DESCRIBE(ZazariZuvi::EnergyManager, Field(anim), Field(datas), Field(boss_datas), Field(warning_datas),
         Field(warning), Field(current));

}  // namespace sprout
