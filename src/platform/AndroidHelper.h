#pragma once
// Helpers for the pinyin sub-app: the shape of the screen, the distribution channel, and functions that find
// and load its scenes.
#include <string>
#include <string_view>

#include "engine/scene/Scenes.h"

namespace sprout {

namespace AndroidHelper {

inline constexpr std::string_view PreName = "PinYinMerge/Scenes/";

bool checkIsIpad();  // true if the screen is as narrow as a tablet's, for example 4:3
bool IsPad();
float GetScaleFactorPad();
// The number of screen pixels for each design pixel on the pinyin sub-app's map, in its dialogs and films.
float GetLayoutScale();
// Tells the operating system whether the screen is as narrow as a tablet's, so that the system's own screens
// use the same layout.
void checkIsPad();
bool IsSpellApp();  // true in the edition built around the pinyin sub-app

// Asks the device through which distribution channel the application was installed. The device is asked only
// once. Requests to the pinyin back end are signed with the tag of this channel.
void SetChannelInfo();
inline bool isInitChannelInfo = false;

// Returns the file name of a scene of the pinyin sub-app. It begins with "Spell" if another sub-app has a
// scene of the same name.
std::string GetSceneName(std::string_view name);
// Returns the name with which Scenes::Load finds a scene of the pinyin sub-app. It includes the scene's
// folder.
std::string FindScene(std::string_view name);
void LoadScene(std::string_view name);
void LoadSceneSpell(std::string_view name, bool hasPadScene);

}  // namespace AndroidHelper

namespace AndroidDebug {
void AndroidLog(std::string_view text);  // writes a line to the log of the operating system
}

}  // namespace sprout
