#pragma once
// The five learning applications that share one installation, and which of them is in use.
#include <functional>
#include <string>
#include <string_view>

#include "platform/BuildSettings.h"
#include "platform/PreferenceKeys.h"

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

  // This application's key for what `chinese` stores for literacy: math.Key(UserDefaultKey::TimeLimit).
  template <class T>
  PreferenceKey<T> Key(PreferenceKey<T> chinese) const {
    return {{TwinKey(chinese.name)}};
  }
  std::string_view TwinKey(std::string_view key) const;  // keys of other tables stand for themselves
};

namespace SubApps {
extern const SubApp Chinese, Spell, English, Math, Knowledge;
const SubApp& Of(AppType type);
const SubApp& Installed();  // by the package; literacy for one that is not known
const SubApp& Current();
}  // namespace SubApps

// Set by home screens and logins before the user interface takes the look of another application.
namespace LevelSceneHelper {
inline AppType appType = AppType::Chinese;
inline int LevelId = 0;  // the running literacy level, below 1 when none runs
}  // namespace LevelSceneHelper
inline std::function<int()> pinyinLevel;  // the running pinyin level; set by that application

// Who is logged in at an application's back end.
struct Learner {
  std::string id;  // as it is sent; "0" for nobody, but "1" for nobody in the knowledge application
  std::string token;
  bool loggedIn = false;
};
Learner LearnerOf(AppType app);
// The pinyin login is kept in memory by the accounts, which set this; without it nobody is logged in there.
inline std::function<Learner()> pinyinLearner;

}  // namespace sprout
