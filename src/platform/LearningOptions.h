#pragma once
// The settings that parents can change for each sub-app: their preference keys and defaults.
#include <optional>

#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"

namespace sprout {

struct LearningOption {
  // The preference that stores the setting; an empty name: the sub-app doesn't have this setting.
  PreferenceKey<int> key;
  int usual = 0;
  int on = 1;  // the stored value that means "on"
  // The new value after a tap if the stored one is neither 0 nor 1. If it is empty, such a value stays as it
  // is.
  std::optional<int> ifInvalid = {};

  explicit operator bool() const { return !key.name.empty(); }
  int Get() const { return key.Get(usual); }
  bool IsOn() const { return Get() == on; }
  int Flip() const;  // switches the setting between 0 and 1 and returns the new value
};

// Settings that all sub-apps share.
inline constexpr LearningOption FishTankOption{
    .key = UserDefaultKey::IsFishTankShow, .usual = 1, .ifInvalid = 1},
    RefusesMobileData{UserDefaultKey::Allow4GDownload}, ParentCheck{UserDefaultKey::DownloadCheckByParent};

struct LearningOptions {
  LearningOption timeLimit;
  std::string_view timeChanged;  // the name of the message that announces a changed limit of the play time
  LearningOption levelLimit, passTeaching;
  // A preference that is 1 once a parent has chosen whether steps can be skipped.
  PreferenceKey<int> passChosen;
  LearningOption learnInOrder, examNeedVerify, freeMode, music, effects, language;
  bool storesAtOpening = true;  // if true, the defaults of the limits are stored when the settings are opened
  bool storesFreeMode = false;  // if true, the default of `freeMode` is stored then, too
  // For pads: a shorter caption for "never" in the choice of which steps can be skipped.
  const char* shortNever = nullptr;
  const char* storage = nullptr;  // the template of the screen for freeing storage space
  const char* privacyCentre = "Prefabs/Setting/protocolCenter";

  void SetCheckInfo() const;  // stores the current values of the settings on the panel, or their defaults
};

}  // namespace sprout
