/*
 * Reports to the server what a learner opens, finishes or skips. The service classes turn
 * enumeration values into the server's names, and the Dal classes choose the client, host and
 * learner for the sub-app. The helpers above them build the address and send it. Replies are only
 * written to the log, so callers don't learn whether a report arrived. Clicks on modules are
 * dropped when no learner is known, while level events and clicks in the app list are sent anyway.
 */
#include "progress/stats/StatsService.h"

#include "engine/device/HostDevice.h"
#include "net/ApiClient.h"

namespace sprout {
namespace {

// The names that the server uses for the parts of the application; each table has the order of its
// enumeration.
constexpr std::string_view Modules[] = {"main",      "game", "setting", "fish",    "spell", "book",
                                        "appFamily", "test", "word",    "radical", "poem"};
// Used for both the English and the spelling enumeration, so a change of order affects both. The
// order differs from `Modules`: "book" has index 2 here and 5 there.
constexpr std::string_view SharedModules[] = {"main", "game", "book", "song",      "spell",
                                              "draw", "fish", "test", "appFamily", "setting"};
// The empty name at index 0 leaves `sub_module` in the address without a value.
constexpr std::string_view SubModules[] = {"", "read", "follow_read"};
constexpr std::string_view Lessons[] = {"", "know", "learn", "practise", "write", "test"};

// A value outside the table gives an empty name instead of reading past its end. This includes
// negative values, which become very large as size_t. For example, 3 is outside SubModules.
template <class Kind, size_t Count>
std::string_view NameOf(const std::string_view (&names)[Count], Kind kind) {
  const auto index = static_cast<size_t>(kind);
  return index < Count ? names[index] : std::string_view();
}

// `logged` is kept as a view until the reply arrives, so its text has to live that long. The
// callers pass literals.
void Report(const ApiClient& client, std::string url, std::string_view logged) {
  client.CallAPI(std::move(url), [logged](ApiReply reply) { LogInfo("{}{}", logged, reply.text); });
}

// An empty id or "0" counts as no learner, and nothing is sent. Module "game" in level 12 for
// learner 7 gives "main_module=game&sn=12&sub_module=&user_id=7".
void ReportClick(const ApiClient& client, AppType app, std::string_view module, std::string_view subModule,
                 int levelId) {
  const std::string learner = LearnerOf(app).id;
  if (learner.empty() || learner == "0") return;
  const std::string url = fmt::format("{}v1/stats/module-click?main_module={}&sn={}&sub_module={}&user_id={}",
                                      SubApps::Of(app).host.Text(), module, levelId, subModule, learner);
  LogInfo("ModuleClick url={}", url);
  Report(client, url, "ModuleClick text=");
}

// Reports an event in a literacy level to the server, even if nobody is logged in.
void ReportLevel(std::string_view path, int levelId, std::string_view more, std::string_view logged) {
  Report(NetworkService(),
         fmt::format("{}v1/stats/{}?user_id={}&scene_id={}{}&ver={}", SubApps::Chinese.host.Text(), path,
                     LearnerOf(AppType::Chinese).id, levelId, more, HostDevice::Get().Version()),
         logged);
}
std::string TypeOf(std::string_view lesson) { return fmt::format("&type={}", lesson); }

// Carries no learner, so it needs no login check.
void ReportApp(const ApiClient& client, const SubApp& app, std::string_view source, int appId) {
  Report(client, fmt::format("{}v1/stats/app-click?source={}&app_id={}", app.host.Text(), source, appId),
         "AppListClick text = ");
}

}  // namespace

// Passes on the part of the module only in the maths sub-app; elsewhere `subModuleType` is ignored
// and an empty name is sent.
void StatsService::ModuleClick(ModuleType moduleType, int levelId, SubModuleType subModuleType) {
  const bool isMath = LevelSceneHelper::appType == AppType::Math;
  StatsDal::ModuleClick(NameOf(Modules, moduleType), isMath ? NameOf(SubModules, subModuleType) : "",
                        levelId);
}
void StatsService::ModuleProgress(int levelId, LessonType lessonType) {
  StatsDal::ModuleProgress(levelId, lessonType);
}
void StatsService::ModuleSkin(int levelId, LessonType lessonType) {
  StatsDal::ModuleSkin(levelId, lessonType);
}
void StatsService::LevelProgress(int levelId) { StatsDal::LevelProgress(levelId); }

// Unlike StatsService, passes on the part of the module without checking the current sub-app.
void EnglishStatsService::ModuleClick(ModuleType moduleType, int levelId, SubModuleType subModuleType) {
  EnglishStatsDal::ModuleClick(NameOf(SharedModules, moduleType), NameOf(SubModules, subModuleType), levelId);
}
void StatsServicePinYin::ModuleClick(ModuleTypeSpell moduleType, int levelId,
                                     SubModuleTypeSpell subModuleType) {
  StatsDalSpell::ModuleClick(NameOf(SharedModules, moduleType), NameOf(SubModules, subModuleType), levelId);
}

// The learner and the host follow the sub-app that is currently open. In Spell and Knowledge this
// function sends nothing; StatsDalSpell has its own function for clicks in Spell.
void StatsDal::ModuleClick(std::string_view mainModule, std::string_view subModule, int levelId) {
  const AppType app = LevelSceneHelper::appType;
  if (app == AppType::Spell || app == AppType::Knowledge) return;
  ReportClick(NetworkService(), app, mainModule, subModule, levelId);
}
void EnglishStatsDal::ModuleClick(std::string_view mainModule, std::string_view subModule, int levelId) {
  ReportClick(EnglishNetworkService(), AppType::English, mainModule, subModule, levelId);
}
void StatsDalSpell::ModuleClick(std::string_view mainModule, std::string_view subModule, int levelId) {
  ReportClick(NetworkServiceSpell(), AppType::Spell, mainModule, subModule, levelId);
}

void StatsDal::ModuleProgress(int levelId, LessonType lessonType) {
  ReportLevel("module-progress", levelId, TypeOf(NameOf(Lessons, lessonType)), "ModuleProgress text = ");
}
void StatsDal::ModuleSkin(int levelId, LessonType lessonType) {
  // An exam is reported without a lesson name, so the address contains "&type=&ver=".
  const std::string_view lesson = lessonType == LessonType::Exam ? "" : NameOf(Lessons, lessonType);
  ReportLevel("module-skip", levelId, TypeOf(lesson), "ModuleSkin text = ");
}
// Concerns the level as a whole, so no type is added and `ver` directly follows `scene_id`.
void StatsDal::LevelProgress(int levelId) {
  ReportLevel("scene-progress", levelId, "", "LevelProgress text = ");
}

void StatsDal::AppListClick(int app_id) { ReportApp(NetworkService(), SubApps::Chinese, "chinese", app_id); }
void EnglishStatsDal::AppListClick(int app_id) {
  ReportApp(EnglishNetworkService(), SubApps::English, "english", app_id);
}
// The source name for this sub-app is "pinyin", although the code calls it Spell.
void StatsDalSpell::AppListClick(int app_id) {
  ReportApp(NetworkServiceSpell(), SubApps::Spell, "pinyin", app_id);
}

}  // namespace sprout
