#pragma once
// Settings that differ between the builds of this application: addresses, salts, keys and distribution
// channels, from config/build.json in the built-in folder. None of it is ever logged or shown.
#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace sprout {

// A value by its path, such as "hosts.math". Where there is none, that of "hosts.*" holds, with the name that
// was asked for in the place of its "*". Without that one too it is none, with a line in the log.
const Value& BuildSetting(std::string_view path);

// Replaces all values.
void UseBuildSettings(Value settings);

// A setting by which a constant is known: `AppConst::ApiHost + "v1/server/setting"`.
struct Setting {
  const char* path;
  std::string Text() const;
  int Int() const;
  operator std::string() const { return Text(); }
};
inline std::string operator+(Setting setting, std::string_view text) { return setting.Text().append(text); }

}  // namespace sprout
