#pragma once
// The pinyin application's own side of the device: how it sees the screen, under which name it was published,
// and the way to its scenes.
#include <string>
#include <string_view>

#include "engine/scene/Scenes.h"

namespace sprout {

namespace AndroidHelper {

inline constexpr std::string_view PreName = "PinYinMerge/Scenes/";

bool checkIsIpad();  // by the present shape of the screen
bool IsPad();
float GetScaleFactorPad();
void checkIsPad();  // tells the device, which adopts the same layout
bool IsSpellApp();  // installed alone, not as a part of the suite

// Asks the device for the channel, once in a run; requests to the pinyin back end are signed with its tag.
void SetChannelInfo();
inline bool isInitChannelInfo = false;

// Some pinyin scenes have names that other applications use as well; theirs begin with "Spell". A scene holds
// its layout for pads itself.
std::string GetSceneName(std::string_view name);
std::string FindScene(std::string_view name);  // as Scenes knows it
void LoadScene(std::string_view name);
void LoadSceneSpell(std::string_view name, bool hasPadScene);

}  // namespace AndroidHelper

namespace AndroidDebug {
void AndroidLog(std::string_view text);  // into the device's log
}

}  // namespace sprout
