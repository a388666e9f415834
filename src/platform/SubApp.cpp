#include "platform/SubApp.h"

#include <mutex>
#include <set>

#include "engine/core/Log.h"
#include "engine/device/HostDevice.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubAppBehaviour.h"

namespace sprout {
namespace {

struct KeyRow {
  std::string_view table, field, key;
};
#define KEY(table, field, key, type) {#table, #field, key},
constexpr KeyRow KeyRows[] = {
#include "platform/PreferenceKeys.inc"
};

// Builds the preference key for a sub-app without keys of its own. It consists of the sub-app's `word` and
// the literacy sub-app's key for the same setting, for example "music_kUserDefault_TimeLimit".
std::string_view KeyOfWord(std::string_view word, std::string_view literacyKey) {
  static std::mutex mutex;
  // The texts of all keys built so far; they are kept, because the keys only refer to them.
  static std::set<std::string> made;
  std::lock_guard hold(mutex);
  return *made.insert(fmt::format("{}_{}", word, literacyKey)).first;
}

}  // namespace

namespace SubApps {

#define SUB_APP(Name, folder, ...) \
  constinit const SubApp Name{.type = AppType::Name, .name = #Name, __VA_ARGS__};
#include "platform/SubApps.inc"
#undef SUB_APP

std::span<const SubApp* const> All() {
#define SUB_APP(Name, ...) &Name,
  static constexpr const SubApp* all[] = {
#include "platform/SubApps.inc"
  };
#undef SUB_APP
  return all;
}

const SubApp& Of(AppType type) {
  const auto index = static_cast<size_t>(type);
  return index < All().size() ? *All()[index] : Chinese;
}

const SubApp* Behind(std::string_view button) {
  for (const SubApp* app : All())
    if (!button.empty() && std::ranges::count(app->buttons, button)) return app;
  return nullptr;
}

const SubApp& Installed() {
  std::string package = HostDevice::Get().Package();
  for (const SubApp* app : All())
    if (package == app->package) return *app;
  return Chinese;
}

const SubApp& Current() { return Of(LevelSceneHelper::appType); }

}  // namespace SubApps

std::string_view SubApp::TwinKey(std::string_view key) const {
  std::string_view field;
  // If the literacy sub-app and another one use the same key, `KeyRows` has two rows for it. The search finds
  // the first, which is that of the literacy sub-app.
  for (const KeyRow& row : KeyRows) {
    if (field.empty() && row.key == key) {
      if (row.table != SubApps::Chinese.keyTable) return key;
      if (keyTable.empty()) return KeyOfWord(word, key);
      field = row.field;
    }
    if (!field.empty() && row.table == keyTable && row.field == field) return row.key;
  }
  LogOnce(LogKind::Error, fmt::format("{} has no key like {}", keyTable, key));
  return {};
}

LearnerLogin LearnerOf(AppType type) {
  const SubApp& app = SubApps::Of(type);
  if (auto learner = BehaviourOf(type).OwnLearner()) return *learner;
  int id = app.Key(UserDefaultKey::UserId).Get(type == AppType::Knowledge ? 1 : 0);
  std::string token = app.Key(UserDefaultKey::UserToken).Get();
  return {std::to_string(id), token, id >= 1 && !token.empty()};
}

}  // namespace sprout
