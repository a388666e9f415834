#pragma once
// The plain facts of the five sub-apps, and which of them is in use. What they do is in SubAppBehaviour.h.
#include <span>
#include <string>
#include <string_view>

#include "platform/BuildSettings.h"
#include "platform/PreferenceKey.h"

namespace sprout {

enum class AppType { Chinese, Spell, English, Math, Knowledge };

struct SubApp {
  AppType type;
  std::string_view name;      // "Chinese": for the log
  std::string_view word;      // "chinese": in the build's settings
  std::string_view fromApp;   // "shizi": the back ends' word for it
  std::string_view package;   // of the edition that has only this one
  std::string_view keyTable;  // "UserDefaultKey"
  Setting host;               // the address of its back end, with "/" at its end
  Setting web;                // the address of its web pages
  std::string_view folder;    // below the data folder, with "/" at its end; empty for the data folder itself
  int homePage;               // its island in the app centre, as MainNewScenePageIndex counts
  std::string_view homeScene, settingScene, videoScene;  // without "Pad"
  struct Look {
    std::string_view manager;    // the template of its GameManager
    std::string_view covers;     // the folder of its loading screens and transitions
    std::string_view coverBack;  // the back button on them
  } look;

  // This sub-app's key for what `chinese` stores for literacy: math.Key(UserDefaultKey::TimeLimit).
  template <class T>
  PreferenceKey<T> Key(PreferenceKey<T> chinese) const {
    return {{TwinKey(chinese.name)}};
  }
  std::string_view TwinKey(std::string_view key) const;  // keys of other tables stand for themselves
};

namespace SubApps {
extern const SubApp Chinese, Spell, English, Math, Knowledge;
std::span<const SubApp* const> All();  // in the order of AppType
const SubApp& Of(AppType type);
const SubApp& Installed();  // by the package; literacy for one that is not known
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
