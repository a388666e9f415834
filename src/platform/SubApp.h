#pragma once
// The constants of each sub-app, such as its names, addresses and scenes, and the variable that tells which
// sub-app is open. What a sub-app does is in SubAppBehaviour.h.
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
  // The sub-app's name in the build settings and in addresses of the local server, such as "chinese".
  std::string_view word;
  std::string_view fromApp;  // the sub-app's name in server requests, such as "shizi"
  std::string_view package;  // the package name of the edition built around this sub-app
  // The namespace that contains the sub-app's preference keys, such as "UserDefaultKey". If it is empty, the
  // keys are built from those of the literacy sub-app; see TwinKey.
  std::string_view keyTable = {};
  Setting host;                            // the address of the sub-app's back end, ending with "/"
  Setting web = {"addresses.chineseWeb"};  // the address of the sub-app's web pages
  // The folder in which the sub-app stores its files, below the data folder; ends with "/".
  std::string_view folder = {};
  // The number of the sub-app's island in the app centre, the screen on which the child chooses a sub-app.
  int homePage;
  // The tags of the buttons that open this sub-app in the app centre.
  std::array<std::string_view, 2> buttons;
  // Describes the sub-app's island in the app centre. It is only needed for new sub-apps, because the scenes
  // already contain the first five islands. The island shows the picture "Skeletons/Islands/WORD", and the
  // mascot says "Main/new_WORD". WORD stands for the field `word`.
  struct Island {
    std::string_view caption = {}, color = {};
  } island = {};
  // The names of the sub-app's scenes for phones. The scenes for tablets have the same names with the ending
  // "Pad".
  std::string_view homeScene, settingScene = "SettingScene", videoScene = "VideoScene";
  struct Look {
    // The template from which the sub-app's GameManager is created.
    std::string_view manager = "Prefabs/GameManager";
    // The folder with the templates of the sub-app's loading screens.
    std::string_view covers = "Prefabs/Loading/";
    // The name of the object with the back button on the loading screens.
    std::string_view coverBack = "CanvasBack";
  } look = {};

  // Returns the preference key with which this sub-app stores a setting. The parameter is the key of the same
  // setting in the literacy sub-app: math.Key(UserDefaultKey::TimeLimit).
  template <class T>
  PreferenceKey<T> Key(PreferenceKey<T> chinese) const {
    return {{TwinKey(chinese.name)}};
  }
  // Returns the name of the preference key with which this sub-app stores a setting. `key` is the name that
  // the literacy sub-app uses. If the literacy sub-app has no such key, `key` is returned unchanged. If
  // `keyTable` is empty, the result is `key` with the sub-app's `word` in front.
  std::string_view TwinKey(std::string_view key) const;
};

namespace SubApps {
#define SUB_APP(Name, ...) extern const SubApp Name;
#include "platform/SubApps.inc"
#undef SUB_APP
std::span<const SubApp* const> All();  // returns all sub-apps in the order of AppType
const SubApp& Of(AppType type);
// Returns the sub-app that a button of the app centre opens. `button` is the tag of the button. If no sub-app
// has this tag, the result is null.
const SubApp* Behind(std::string_view button);
// Returns the sub-app around which the installed edition is built. It is found by the package name; if that
// is unknown, the result is the literacy sub-app.
const SubApp& Installed();
const SubApp& Current();
}  // namespace SubApps

namespace LevelSceneHelper {
// The sub-app that is open; only SwitchTo in ui/SwitchTo.h may change it.
inline AppType appType = AppType::Chinese;
inline int LevelId = 0;  // the number of the literacy level that is running; below 1 if none is running
}  // namespace LevelSceneHelper

// The account with which the child is logged in at a sub-app's back end.
struct LearnerLogin {
  // The id that is sent in requests. If nobody is logged in, it is "0", or "1" in the knowledge courses.
  std::string id;
  std::string token;
  bool loggedIn = false;
};
LearnerLogin LearnerOf(AppType app);

}  // namespace sprout
