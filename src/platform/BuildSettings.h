#pragma once
// Settings that differ between builds of the application: addresses, salts, keys and distribution channels,
// from config/build.json in the built-in folder. They are never logged or shown.
#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace sprout {

// Returns a setting by its path, such as "hosts.math". If it is missing, "hosts.*" is used, with the
// requested name in place of its "*". If that is missing, too, the result is empty and the log says so.
const Value& BuildSetting(std::string_view path);

// For tests: replaces all build settings.
void UseBuildSettings(Value settings);

// Reads like a text constant whose value is a build setting: `AppConst::ApiHost + "v1/server/setting"`.
struct Setting {
  const char* path;
  std::string Text() const;
  int Int() const;
  operator std::string() const { return Text(); }
};
inline std::string operator+(Setting setting, std::string_view text) { return setting.Text().append(text); }

}  // namespace sprout
