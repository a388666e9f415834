#pragma once
// The constants of each sub-app, and which one is open. Their behaviour is in SubAppBehaviour.h.
#include <array>
#include <span>
#include <string>
#include <string_view>

#include "platform/BuildSettings.h"
#include "platform/PreferenceKey.h"

namespace sprout {

#define SUB_APP(Name, ...) Name,
enum class AppType {
#include "platform/SubApps.inc"
};
#undef SUB_APP

struct SubApp {
  AppType type;
  std::string_view name;  // the name in scene files and the log, such as "Chinese"
  // The name in the build settings and in the local server's addresses, such as "chinese".
  std::string_view word;
  std::string_view fromApp;  // the name that the back ends use, such as "shizi"
  std::string_view package;  // the package name of the edition that contains only this sub-app
  // Its table of preference keys, such as "UserDefaultKey"; without one, see TwinKey.
  std::string_view keyTable = {};
  Setting host;                            // the address of its back end, ending with "/"
  Setting web = {"addresses.chineseWeb"};  // the address of its web pages
  std::string_view folder = {};            // its folder below the data folder, ending with "/"
  int homePage;  // the number of its island in the app centre, as in MainNewScenePageIndex
  std::array<std::string_view, 2> buttons;  // the tags of the buttons that open it in the app centre
  // For a new sub-app. The app centre's scenes contain the islands of the first five; further ones are added
  // after them. The picture on the island is "Skeletons/Islands/WORD", and the mascot says "Main/new_WORD".
  struct Island {
    std::string_view caption = {}, color = {};
  } island = {};
  // The names of the phone's scenes, without "Pad".
  std::string_view homeScene, settingScene = "SettingScene", videoScene = "VideoScene";
  struct Look {
    std::string_view manager = "Prefabs/GameManager";  // the template of its GameManager
    std::string_view covers = "Prefabs/Loading/";      // the folder of its loading screens and transitions
    std::string_view coverBack = "CanvasBack";         // the name of the back button on them
  } look = {};

  // This sub-app's key for the same setting as a key of literacy: math.Key(UserDefaultKey::TimeLimit).
  template <class T>
  PreferenceKey<T> Key(PreferenceKey<T> chinese) const {
    return {{TwinKey(chinese.name)}};
  }
  // Finds the key by its name. Keys outside literacy's table are returned unchanged. A sub-app without a
  // table uses literacy's keys, with its own `word` as a prefix.
  std::string_view TwinKey(std::string_view key) const;
};

namespace SubApps {
#define SUB_APP(Name, ...) extern const SubApp Name;
#include "platform/SubApps.inc"
#undef SUB_APP
std::span<const SubApp* const> All();  // in the order of AppType
const SubApp& Of(AppType type);
// The sub-app that a button of the app centre opens; null for other tags.
const SubApp* Behind(std::string_view button);
// The sub-app of the installed edition, by its package name; literacy if that is unknown.
const SubApp& Installed();
const SubApp& Current();
}  // namespace SubApps

namespace LevelSceneHelper {
inline AppType appType = AppType::Chinese;  // changed only by SwitchTo (ui/SwitchTo.h)
inline int LevelId = 0;                     // the running literacy level; below 1 if none is running
}  // namespace LevelSceneHelper

// The learner's login at a sub-app's back end.
struct Learner {
  std::string id;  // the id that requests send; for nobody "0", but "1" in the knowledge courses
  std::string token;
  bool loggedIn = false;
};
Learner LearnerOf(AppType app);

}  // namespace sprout
