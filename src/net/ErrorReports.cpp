#include "net/ErrorReports.h"

#include <set>

#include "engine/app/App.h"
#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "net/Assist.h"
#include "net/FailedCalls.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/SubAppBehaviour.h"

namespace sprout {
namespace {

// The greatest number of error reports until the application is closed. The limit is needed for errors whose
// text contains a changing number, because each number makes a new error.
constexpr size_t MostReports = 50;

// Returns the name of the literacy module to which a scene belongs. It is found by the beginning of the
// scene's name.
std::string ModuleOf(std::string_view scene) {
  for (auto& [start, name] : std::initializer_list<std::pair<std::string_view, const char*>>{
           {AppConst::WriteSceneName, "Write"},
           {AppConst::PractiseSceneName, "Practise"},
           {AppConst::RecognizeSceneName, "Recognize"},
           {AppConst::StudySceneName, "Study"}})
    if (scene.starts_with(start)) return name;
  return std::string(AppConst::LevelModuleName);
}

// All existing ExceptionBehaviour components, the newest one last.
std::vector<ExceptionBehaviour*> reporters;
// The errors that have been reported since the application was started. The list is global, because a new
// ExceptionBehaviour is created when another sub-app is opened.
std::set<std::string> exceptionList;

}  // namespace

void ExceptionBehaviour::Awake() {
  reporters.push_back(this);
  SetLogListener([](const LogLine& line) {
    if (!reporters.empty()) reporters.back()->Handler(line.text, line.trace, line.kind);
  });
}

void ExceptionBehaviour::OnDestroy() { std::erase(reporters, this); }

void ExceptionBehaviour::Handler(const std::string& logString, const std::string& stackTrace, LogKind type) {
  if (type < LogKind::Error) return;
  const std::string title = WithoutPersonalData(logString);
  const bool exists = exceptionList.contains(title);
  TellRepeat(exists);
  if (!exists && exceptionList.size() < MostReports && ApplicationUtil::IsAgreementAccepted()) {
    exceptionList.insert(title);
    Report(title, WithoutPersonalData(stackTrace));
  }
  if (IsQuitWhenException) App::Quit();
}

void ExceptionBehaviour::Report(const std::string& title, std::string content) const {
  const std::string& scene = World::Active()->name;
  const int level = std::max(LevelSceneHelper::LevelId, 0);
  AssistService.AddException(level ? ModuleOf(scene) : scene, level, title, std::move(content));
}

void ExceptionBehaviourSpell::Awake() {
  if (AppConstSpell::IsUpLoadException) ExceptionBehaviour::Awake();
}

void ExceptionBehaviourSpell::Report(const std::string& title, std::string content) const {
  content += "----> RuningScene=" + World::Active()->name;
  if (int level = BehaviourOf(AppType::Spell).RunningLevel(); level > 0)
    content += fmt::format("，LevelId={}", level);
  AssistServiceSpell::AddException(title, std::move(content));
}

DESCRIBE(ExceptionBehaviour, Field(IsQuitWhenException));
DESCRIBE(ExceptionBehaviourSpell, Base(ExceptionBehaviour));

}  // namespace sprout
