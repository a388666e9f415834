#pragma once
// The settings that parents can change for each sub-app, with their preference keys and default values.
#include <optional>

#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"

namespace sprout {

struct LearningOption {
  // The preference in which the setting is stored. If its name is empty, the sub-app doesn't have this
  // setting.
  PreferenceKey<int> key;
  int usual = 0;
  int on = 1;  // the stored value that means that the setting is on
  // The value that a tap on the setting stores if the stored one is neither 0 nor 1. Empty: the tap then
  // changes nothing.
  std::optional<int> ifInvalid = {};

  explicit operator bool() const { return !key.name.empty(); }
  int Get() const { return key.Get(usual); }
  bool IsOn() const { return Get() == on; }
  int Flip() const;  // switches the setting between 0 and 1 and returns the new value
};

// Settings that are the same for all sub-apps.
inline constexpr LearningOption FishTankOption{
    .key = UserDefaultKey::IsFishTankShow, .usual = 1, .ifInvalid = 1},
    RefusesMobileData{UserDefaultKey::Allow4GDownload}, ParentCheck{UserDefaultKey::DownloadCheckByParent};

struct LearningOptions {
  LearningOption timeLimit;
  // The name of the message that is sent when the limit of the play time has been changed.
  std::string_view timeChanged;
  LearningOption levelLimit, passTeaching;
  // A preference that is 1 if a parent has already decided whether children can skip steps of a level.
  PreferenceKey<int> passChosen;
  LearningOption learnInOrder, examNeedVerify, freeMode, music, effects, language;
  // If true, the default limit of the play time is stored as soon as the parents open the settings.
  bool storesAtOpening = true;
  // `freeMode` lets children choose levels in any order. If `storesFreeMode` is true, the default of this
  // setting is also stored when the parents open the settings.
  bool storesFreeMode = false;
  // Parents choose when a child can skip steps of a level. This is the caption of the choice "never" on
  // tablets, where there is less room.
  const char* shortNever = nullptr;
  const char* storage = nullptr;  // the template of the screen on which parents can free storage space
  const char* privacyCentre = "Prefabs/Setting/protocolCenter";

  // Stores the value of each setting on the parents' page; a setting that was never changed gets its default.
  void SetCheckInfo() const;
};

}  // namespace sprout
