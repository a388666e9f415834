#pragma once
// The settings that parents choose for each sub-app: where they are stored, and what holds until they are.
#include <optional>

#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"

namespace sprout {

struct LearningOption {
  PreferenceKey<int> key;  // without a name: the sub-app has no such setting
  int usual = 0;
  int on = 1;                         // the value of a switch that is on
  std::optional<int> ifInvalid = {};  // what a tap makes of a value that is neither 0 nor 1; else it stays

  explicit operator bool() const { return !key.name.empty(); }
  int Get() const { return key.Get(usual); }
  bool IsOn() const { return Get() == on; }
  int Flip() const;  // between 0 and 1; gives the new value
};

// The same for all sub-apps.
inline constexpr LearningOption FishTankOption{
    .key = UserDefaultKey::IsFishTankShow, .usual = 1, .ifInvalid = 1},
    RefusesMobileData{UserDefaultKey::Allow4GDownload}, ParentCheck{UserDefaultKey::DownloadCheckByParent};

struct LearningOptions {
  LearningOption timeLimit;
  std::string_view timeChanged;  // the event for the play clock
  LearningOption levelLimit, passTeaching;
  PreferenceKey<int> passChosen;  // set once a parent has chosen
  LearningOption learnInOrder, examNeedVerify, freeMode, music, effects, language;
  bool storesAtOpening = true;       // the limits, with their usual values
  bool storesFreeMode = false;       // and that one too
  const char* shortNever = nullptr;  // on tablets the choices of skipping have shorter captions
  const char* storage = nullptr;     // the template of the screen that frees storage
  const char* privacyCentre = "Prefabs/Setting/protocolCenter";

  void SetCheckInfo() const;  // stores the limits as the panel shows them
};

}  // namespace sprout
