#pragma once
// Pinyin's own functions for the device: the shape of its screen, the edition and channel of the application,
// and pinyin's scenes.
#include <string>
#include <string_view>

#include "engine/scene/Scenes.h"

namespace sprout {

namespace AndroidHelper {

inline constexpr std::string_view PreName = "PinYinMerge/Scenes/";

bool checkIsIpad();  // true if the screen has the shape of a pad now
bool IsPad();
float GetScaleFactorPad();
// Tells the device whether the screen has the shape of a pad, so that it uses the same layout.
void checkIsPad();
bool IsSpellApp();  // true for the edition that contains only pinyin

// Asks the device for the distribution channel, once in a run. Requests to the pinyin back end are signed
// with the channel's tag.
void SetChannelInfo();
inline bool isInitChannelInfo = false;

// The file name of a pinyin scene. Names that other sub-apps use as well begin with "Spell" for pinyin.
std::string GetSceneName(std::string_view name);
std::string FindScene(std::string_view name);  // the scene's name as Scenes knows it, with its folder
void LoadScene(std::string_view name);
void LoadSceneSpell(std::string_view name, bool hasPadScene);

}  // namespace AndroidHelper

namespace AndroidDebug {
void AndroidLog(std::string_view text);  // writes to the device's log
}

}  // namespace sprout
