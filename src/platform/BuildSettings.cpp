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
    // The detail of the error isn't logged, because it may quote a secret key from the file.
    else LogError("{} cannot be read", path);
  }
  return settings;
}

Value& Settings() {
  static Value settings = Load();
  return settings;
}

struct Found {
  const Value* value;
  // True if there was no entry with the requested name and the entry "*" was used, which holds for all other
  // names.
  bool isForAll;
};
Found Find(std::string_view path) {
  Found found{&Settings(), false};
  for (std::string_view rest = path; !rest.empty();) {
    const size_t end = std::min(rest.find('.'), rest.size());
    const Value& group = *found.value;
    const Value& own = group[rest.substr(0, end)];
    found = {own.IsNone() ? &group["*"] : &own, own.IsNone()};
    rest.remove_prefix(std::min(end + 1, rest.size()));
  }
  if (found.value->IsNone()) LogOnce(LogKind::Error, fmt::format("the build has no setting {}", path));
  return found;
}

}  // namespace

const Value& BuildSetting(std::string_view path) { return *Find(path).value; }

void UseBuildSettings(Value settings) { Settings() = std::move(settings); }

std::string Setting::Text() const {
  const std::string_view name(path);
  const Found found = Find(name);
  std::string text = found.value->AsText() ? *found.value->AsText() : std::string();
  if (size_t star = text.find('*'); found.isForAll && star != text.npos)
    text.replace(star, 1, name.substr(name.rfind('.') + 1));
  return text;
}

int Setting::Int() const {
  auto* number = BuildSetting(path).AsInt();
  return number ? static_cast<int>(*number) : 0;
}

}  // namespace sprout
