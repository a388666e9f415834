#include "platform/SubApp.h"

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

}  // namespace

namespace SubApps {

constexpr SubApp::Look UsualLook{"Prefabs/GameManager", "Prefabs/Loading/", "CanvasBack"};

const SubApp Chinese{
    .type = AppType::Chinese,
    .name = "Chinese",
    .word = "chinese",
    .fromApp = "shizi",
    .package = "com.wuj.app.chinese",
    .keyTable = "UserDefaultKey",
    .host = {"hosts.chinese"},
    .web = {"addresses.chineseWeb"},
    .folder = "",
    .homePage = 3,
    .homeScene = "MainScene",
    .settingScene = "SettingScene",
    .videoScene = "VideoScene",
    .look = UsualLook,
};
const SubApp Spell{
    .type = AppType::Spell,
    .name = "Spell",
    .word = "pinyin",
    .fromApp = "pinyin",
    .package = "com.wuj.pinying",
    .keyTable = "UserDefaultKeySpell",
    .host = {"hosts.pinyin"},
    .web = {"addresses.pinyinWeb"},
    .folder = "spell/",
    .homePage = 2,
    .homeScene = "MainLoadingScene",
    .settingScene = "SettingScene",
    .videoScene = "VideoScene",
    .look = UsualLook,
};
const SubApp English{
    .type = AppType::English,
    .name = "English",
    .word = "english",
    .fromApp = "english",
    .package = "com.wuj.app.english",
    .keyTable = "EnglishUserDefaultKey",
    .host = {"hosts.english"},
    .web = {"addresses.englishWeb"},
    .folder = "english/",
    .homePage = 1,
    .homeScene = "EnglishMainSceneNew",
    .settingScene = "EnglishSettingScene",
    .videoScene = "EnglishVideoScene",
    .look = {"EnglishPrefabs/GameManager", "EnglishPrefabs/EnglishLoading/", "CanvasBack"},
};
const SubApp Math{
    .type = AppType::Math,
    .name = "Math",
    .word = "math",
    .fromApp = "shuxue",
    .package = "com.wuj.app.math",
    .keyTable = "MathUserDefaultKey",
    .host = {"hosts.math"},
    .web = {"addresses.mathWeb"},
    .folder = "math/",
    .homePage = 4,
    .homeScene = "MathMainScene",
    .settingScene = "MathSettingScene",
    .videoScene = "MathVideoScene",
    .look = {"MathPrefabs/GameManager", "MathPrefabs/MathLoading/", "MathCanvasBack"},
};
const SubApp Knowledge{
    .type = AppType::Knowledge,
    .name = "Knowledge",
    .word = "knowledge",
    .fromApp = "zhishi",
    .package = "com.pemor.org",
    .keyTable = "KnowledgeUserDefaultKey",
    .host = {"hosts.knowledge"},
    .web = {"addresses.chineseWeb"},
    .folder = "",
    .homePage = 5,
    .homeScene = "BookList-ver2",
    .settingScene = "SettingScene",
    .videoScene = "VideoScene",
    .look = {"KnowPrefabs/GameManager", "Prefabs/Loading/", "CanvasBack"},
};

std::span<const SubApp* const> All() {
  static constexpr const SubApp* all[] = {&Chinese, &Spell, &English, &Math, &Knowledge};
  return all;
}

const SubApp& Of(AppType type) {
  const auto index = static_cast<size_t>(type);
  return index < All().size() ? *All()[index] : Chinese;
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
  if (auto learner = BehaviourOf(type).OwnLearner()) return *learner;
  int id = app.Key(UserDefaultKey::UserId).Get(type == AppType::Knowledge ? 1 : 0);
  std::string token = app.Key(UserDefaultKey::UserToken).Get();
  return {std::to_string(id), token, id >= 1 && !token.empty()};
}

}  // namespace sprout
