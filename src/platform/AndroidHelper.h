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
bool IsSpellApp();  // true if the edition that contains only pinyin is installed

// Asks the device for the distribution channel, once in a run. The channel's tag is part of the signatures
// for the pinyin back end.
void SetChannelInfo();
inline bool isInitChannelInfo = false;

// Returns the file name of a pinyin scene. If other sub-apps have a scene of the same name, pinyin's begins
// with "Spell".
std::string GetSceneName(std::string_view name);
// The name under which Scenes::Load finds the scene, including its folder.
std::string FindScene(std::string_view name);
void LoadScene(std::string_view name);
void LoadSceneSpell(std::string_view name, bool hasPadScene);

}  // namespace AndroidHelper

namespace AndroidDebug {
void AndroidLog(std::string_view text);  // writes a line to the device's log
}

}  // namespace sprout
