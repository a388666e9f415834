#pragma once
// Settings that differ between builds of the application: server addresses, secret keys and distribution
// channels. They are read from the built-in file config/build.json. Never log or show them.
#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace sprout {

// Returns a setting by its path, such as "hosts.math". If there is none, the entry "hosts.*" is used, and "*"
// in its value is replaced by the requested name. If this entry is missing, too, the result is empty and an
// error is logged.
const Value& BuildSetting(std::string_view path);

// Replaces all build settings; used by tests.
void UseBuildSettings(Value settings);

// A constant whose value is a build setting. It can be used like a text: `AppConst::ApiHost +
// "v1/server/setting"`.
struct Setting {
  const char* path;
  std::string Text() const;
  int Int() const;
  operator std::string() const { return Text(); }
};
inline std::string operator+(Setting setting, std::string_view text) { return setting.Text().append(text); }

}  // namespace sprout
