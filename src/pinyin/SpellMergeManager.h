#pragma once
// The pinyin application as the rest of the suite sees it: its bridge to the device, its part of a login, and
// the door into it.
#include <functional>
#include <span>
#include <string>
#include <string_view>

#include "engine/core/Event.h"
#include "engine/core/Value.h"

namespace sprout {

class SpellMergeManager {
 public:
  static SpellMergeManager& getInstance();

  // At the start of the suite, once the agreement was accepted.
  void SpellGmInit();
  void GenAndroidObject();  // asks whether the device serves pinyin by a bridge of its own
  void StartBegin();

  void Init();                          // tells the device and the folders about pinyin
  void SpellInit();                     // enters pinyin without a login
  void SetPlaySpell(std::string type);  // "1" when pinyin is entered, "0" when it is left
  std::string PlayType = "0";

  // Logs the account in at the pinyin back end, without anything to see. `done` runs once in any case.
  void LoginForAllApps(std::string mobile, Action done);

  // Calls a method of the bridge, or of the device when it has none.
  Value Call(std::string_view method, std::span<const Value> arguments = {}) const;
  // Of the bridge alone; none without one.
  Value CallBridge(std::string_view method, std::span<const Value> arguments = {}) const;

  bool IsSpellGmInit = false;

 private:
  bool openUse = false;
};

}  // namespace sprout
