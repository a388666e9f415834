#include "net/ErrorReports.h"

#include <set>

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "net/Assist.h"
#include "net/FailedCalls.h"
#include "platform/AppConst.h"

namespace sprout {
namespace {

constexpr size_t MostReports = 50;  // in a run: a text with a changing number is another one every time

// What the parts of a literacy level are called, by the beginning of their scenes' names.
std::string ModuleOf(std::string_view scene) {
  for (auto& [start, name] : std::initializer_list<std::pair<std::string_view, const char*>>{
           {AppConst::WriteSceneName, "Write"},
           {AppConst::PractiseSceneName, "Practise"},
           {AppConst::RecognizeSceneName, "Recognize"},
           {AppConst::StudySceneName, "Study"}})
    if (scene.starts_with(start)) return name;
  return std::string(AppConst::LevelModuleName);
}

void Report(const LogLine& line) {
  static std::set<std::string> told;
  if (line.kind < LogKind::Error || !MayTellFaults()) return;
  std::string title = WithoutPersonalData(line.text), content = WithoutPersonalData(line.trace);
  if (told.size() >= MostReports || !told.insert(title).second) return;

  const std::string& scene = World::Active()->name;
  if (LevelSceneHelper::appType == AppType::Spell) {
    content += "----> RuningScene=" + scene;
    if (int level = pinyinLevel ? pinyinLevel() : 0; level > 0) content += fmt::format("，LevelId={}", level);
    AssistServiceSpell::AddException(title, content);
  } else {
    int level = std::max(LevelSceneHelper::LevelId, 0);
    AssistService.AddException(level ? ModuleOf(scene) : scene, level, title, content);
  }
}

}  // namespace

void StartErrorReports() { SetLogListener(Report); }

}  // namespace sprout
