#include "platform/BuildSettings.h"

#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"

namespace sprout {
namespace {

void Merge(Value& to, const Value& changes) {
  if (!to.AsRecord() || !changes.AsRecord()) to = changes;
  else
    for (auto& [name, value] : *changes.AsRecord()) Merge((*to.AsRecord())[name], value);
}

Value Load() {
  Value settings = Record();
  for (const char* name : {"build.json", "private.json"}) {
    std::string path = Folders::BuiltIn() + "/config/" + name;
    if (!FileExists(path)) continue;
    auto text = ReadFile(path);
    auto read = text ? ParseJson(*text, true) : Result<Value>(text.error());
    if (read) Merge(settings, *read);
    else LogError("{} cannot be read", path);  // without the detail, which may quote a key
  }
  return settings;
}

Value& Settings() {
  static Value settings = Load();
  return settings;
}

}  // namespace

const Value& BuildSetting(std::string_view path) {
  const Value* at = &Settings();
  for (std::string_view rest = path; !rest.empty();) {
    size_t end = std::min(rest.find('.'), rest.size());
    at = &(*at)[rest.substr(0, end)];
    rest.remove_prefix(std::min(end + 1, rest.size()));
  }
  if (at->IsNone()) LogOnce(LogKind::Error, fmt::format("the build has no setting {}", path));
  return *at;
}

void UseBuildSettings(Value settings) { Settings() = std::move(settings); }

std::string Setting::Text() const {
  auto* text = BuildSetting(path).AsText();
  return text ? *text : std::string();
}

int Setting::Int() const {
  auto* number = BuildSetting(path).AsInt();
  return number ? static_cast<int>(*number) : 0;
}

}  // namespace sprout
