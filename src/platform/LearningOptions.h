#pragma once
// The settings that parents can change for each sub-app: their preference keys and defaults.
#include <optional>

#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"

namespace sprout {

struct LearningOption {
  PreferenceKey<int> key;  // without a name, the sub-app doesn't have this setting
  int usual = 0;
  int on = 1;  // the value that means "on"
  // The new value after a tap if the old one is neither 0 nor 1; without it, nothing changes.
  std::optional<int> ifInvalid = {};

  explicit operator bool() const { return !key.name.empty(); }
  int Get() const { return key.Get(usual); }
  bool IsOn() const { return Get() == on; }
  int Flip() const;  // switches between 0 and 1 and returns the new value
};

// These settings are shared by all sub-apps.
inline constexpr LearningOption FishTankOption{
    .key = UserDefaultKey::IsFishTankShow, .usual = 1, .ifInvalid = 1},
    RefusesMobileData{UserDefaultKey::Allow4GDownload}, ParentCheck{UserDefaultKey::DownloadCheckByParent};

struct LearningOptions {
  LearningOption timeLimit;
  std::string_view timeChanged;  // the message that tells the play clock about a change
  LearningOption levelLimit, passTeaching;
  PreferenceKey<int> passChosen;  // set to 1 once a parent has chosen whether steps can be skipped
  LearningOption learnInOrder, examNeedVerify, freeMode, music, effects, language;
  bool storesAtOpening = true;  // stores the limits' defaults when the settings are opened
  bool storesFreeMode = false;  // also stores the default of freeMode
  // A shorter caption on pads for "never", in the choice of what can be skipped.
  const char* shortNever = nullptr;
  const char* storage = nullptr;  // the template of the screen for freeing storage space
  const char* privacyCentre = "Prefabs/Setting/protocolCenter";

  void SetCheckInfo() const;  // stores the current values or defaults of the settings on the panel
};

}  // namespace sprout
