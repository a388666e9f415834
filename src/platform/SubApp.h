#pragma once
// The plain facts of the sub-apps, and which of them is in use. What they do is in SubAppBehaviour.h.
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
  std::string_view name;           // "Chinese": in scene files and for the log
  std::string_view word;           // "chinese": in the build's settings, and its place at the local server
  std::string_view fromApp;        // "shizi": the back ends' word for it
  std::string_view package;        // of the edition that has only this one
  std::string_view keyTable = {};  // "UserDefaultKey"; without one, see TwinKey
  Setting host;                    // the address of its back end, with "/" at its end
  Setting web = {"addresses.chineseWeb"};   // the address of its web pages
  std::string_view folder = {};             // below the data folder, with "/" at its end
  int homePage;                             // its island in the app centre, as MainNewScenePageIndex counts
  std::array<std::string_view, 2> buttons;  // the tags of what opens it there
  // The app centre's scenes have the islands of the first five; any other is put behind them. What stands on
  // it is "Skeletons/Islands/WORD", and the mascot says "Main/new_WORD".
  struct Island {
    std::string_view caption = {}, color = {};
  } island = {};
  std::string_view homeScene, settingScene = "SettingScene", videoScene = "VideoScene";  // without "Pad"
  struct Look {
    std::string_view manager = "Prefabs/GameManager";  // the template of its GameManager
    std::string_view covers = "Prefabs/Loading/";      // the folder of its loading screens and transitions
    std::string_view coverBack = "CanvasBack";         // the back button on them
  } look = {};

  // This sub-app's key for what `chinese` stores for literacy: math.Key(UserDefaultKey::TimeLimit).
  template <class T>
  PreferenceKey<T> Key(PreferenceKey<T> chinese) const {
    return {{TwinKey(chinese.name)}};
  }
  // Keys of other tables stand for themselves. A sub-app without a table has literacy's keys, each with its
  // word before it.
  std::string_view TwinKey(std::string_view key) const;
};

namespace SubApps {
#define SUB_APP(Name, ...) extern const SubApp Name;
#include "platform/SubApps.inc"
#undef SUB_APP
std::span<const SubApp* const> All();  // in the order of AppType
const SubApp& Of(AppType type);
const SubApp* Behind(std::string_view button);  // what a button of the app centre opens; none for other tags
const SubApp& Installed();                      // by the package; literacy for one that is not known
const SubApp& Current();
}  // namespace SubApps

namespace LevelSceneHelper {
inline AppType appType = AppType::Chinese;  // only SwitchTo (ui/SwitchTo.h) writes it
inline int LevelId = 0;                     // the running literacy level, below 1 when none runs
}  // namespace LevelSceneHelper

// The learner who is logged in at a sub-app's back end.
struct Learner {
  std::string id;  // as it is sent; "0" for nobody, but "1" for nobody in the knowledge courses
  std::string token;
  bool loggedIn = false;
};
Learner LearnerOf(AppType app);

}  // namespace sprout
