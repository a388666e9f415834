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
  std::string_view name;  // the sub-app's name in scene files and the log, such as "Chinese"
  // The sub-app's name in the build settings and in the local server's addresses, such as "chinese".
  std::string_view word;
  std::string_view fromApp;  // the sub-app's name at the back ends, such as "shizi"
  std::string_view package;  // the package name of the edition that contains only this sub-app
  // The namespace of the sub-app's preference keys, such as "UserDefaultKey". If it is empty, TwinKey builds
  // the keys.
  std::string_view keyTable = {};
  Setting host;                            // the address of the sub-app's back end, ending with "/"
  Setting web = {"addresses.chineseWeb"};  // the address of the sub-app's web pages
  std::string_view folder = {};            // the sub-app's folder below the data folder, ending with "/"
  int homePage;  // the number of the sub-app's island in the app centre, as in MainNewScenePageIndex
  std::array<std::string_view, 2> buttons;  // the tags of the buttons in the app centre that open the sub-app
  // The island of a sub-app that is added later. The app centre's scenes already contain the islands of the
  // first five; others are placed after them. The picture on the island is "Skeletons/Islands/WORD", and the
  // mascot says "Main/new_WORD".
  struct Island {
    std::string_view caption = {}, color = {};
  } island = {};
  // The names of the sub-app's scenes for phones; those for pads have the ending "Pad".
  std::string_view homeScene, settingScene = "SettingScene", videoScene = "VideoScene";
  struct Look {
    std::string_view manager = "Prefabs/GameManager";  // the template of the sub-app's GameManager
    // The folder of the sub-app's loading screens and transitions.
    std::string_view covers = "Prefabs/Loading/";
    std::string_view coverBack = "CanvasBack";  // the name of the back button on the loading screens
  } look = {};

  // Converts a preference key of literacy to this sub-app's key for the same setting:
  // math.Key(UserDefaultKey::TimeLimit).
  template <class T>
  PreferenceKey<T> Key(PreferenceKey<T> chinese) const {
    return {{TwinKey(chinese.name)}};
  }
  // Converts the name of a preference key of literacy to this sub-app's name for it. Names that are not in
  // literacy's table are returned unchanged. A sub-app without a table of its own uses literacy's names with
  // its `word` as a prefix.
  std::string_view TwinKey(std::string_view key) const;
};

namespace SubApps {
#define SUB_APP(Name, ...) extern const SubApp Name;
#include "platform/SubApps.inc"
#undef SUB_APP
std::span<const SubApp* const> All();  // all sub-apps in the order of AppType
const SubApp& Of(AppType type);
// Returns the sub-app that a button of the app centre opens, by the button's tag. Null for other tags.
const SubApp* Behind(std::string_view button);
// The sub-app to which the installed edition belongs, by its package name; literacy if the name is unknown.
const SubApp& Installed();
const SubApp& Current();
}  // namespace SubApps

namespace LevelSceneHelper {
inline AppType appType = AppType::Chinese;  // the current sub-app; changed only by SwitchTo in ui/SwitchTo.h
inline int LevelId = 0;  // the number of the running literacy level; below 1 if none is running
}  // namespace LevelSceneHelper

// The learner's login at a sub-app's back end.
struct Learner {
  // The learner's id in requests; without a login it is "0", but "1" in the knowledge courses.
  std::string id;
  std::string token;
  bool loggedIn = false;
};
Learner LearnerOf(AppType app);

}  // namespace sprout
