#include "platform/SubApp.h"

#include "engine/core/Log.h"
#include "engine/device/HostDevice.h"

namespace sprout {
namespace {

struct KeyRow {
  std::string_view table, field, key;
};
#define KEY(table, field, key, type) {#table, #field, key},
constexpr KeyRow KeyRows[] = {
#include "platform/PreferenceKeys.inc"
};

}  // namespace

namespace SubApps {

const SubApp Chinese{AppType::Chinese,      "Chinese",        "chinese",        "shizi",
                     "com.wuj.app.chinese", "UserDefaultKey", {"hosts.chinese"}};
const SubApp Spell{AppType::Spell,        "Spell",         "pinyin", "pinyin", "com.wuj.pinying",
                   "UserDefaultKeySpell", {"hosts.pinyin"}};
const SubApp English{AppType::English,        "English",        "english", "english", "com.wuj.app.english",
                     "EnglishUserDefaultKey", {"hosts.english"}};
const SubApp Math{AppType::Math,        "Math",        "math", "shuxue", "com.wuj.app.math",
                  "MathUserDefaultKey", {"hosts.math"}};
const SubApp Knowledge{AppType::Knowledge,        "Knowledge",        "knowledge", "zhishi", "com.pemor.org",
                       "KnowledgeUserDefaultKey", {"hosts.knowledge"}};

const SubApp& Of(AppType type) {
  static constexpr const SubApp* All[] = {&Chinese, &Spell, &English, &Math, &Knowledge};
  auto index = static_cast<size_t>(type);
  return index < std::size(All) ? *All[index] : Chinese;
}

const SubApp& Installed() {
  std::string package = HostDevice::Get().Package();
  for (const SubApp* app : {&Spell, &English, &Math, &Knowledge})
    if (package == app->package) return *app;
  return Chinese;
}

const SubApp& Current() { return Of(LevelSceneHelper::appType); }

}  // namespace SubApps

std::string_view SubApp::TwinKey(std::string_view key) const {
  std::string_view field;
  for (const KeyRow& row : KeyRows) {  // the literacy table comes first
    if (field.empty() && row.key == key) {
      if (row.table != SubApps::Chinese.keyTable) return key;
      field = row.field;
    }
    if (!field.empty() && row.table == keyTable && row.field == field) return row.key;
  }
  LogOnce(LogKind::Error, fmt::format("{} has no key like {}", keyTable, key));
  return {};
}

Learner LearnerOf(AppType type) {
  const SubApp& app = SubApps::Of(type);
  if (type == AppType::Spell) {
    Learner learner = pinyinLearner ? pinyinLearner() : Learner{"0", {}, false};
    if (learner.token.empty()) learner.token = AppConstSpell::UserDefault_UserToken.Get();
    return learner;
  }
  int id = app.Key(UserDefaultKey::UserId).Get(type == AppType::Knowledge ? 1 : 0);
  std::string token = app.Key(UserDefaultKey::UserToken).Get();
  return {std::to_string(id), token, id >= 1 && !token.empty()};
}

}  // namespace sprout
