#include "math/lessons/MathLessons.h"

#include <numeric>

#include "engine/core/Bus.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "lessons/LevelHotPatchCtrl.h"
#include "lessons/LevelSceneHelper.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"
#include "ui/GameManager.h"

namespace sprout {

using namespace LevelSceneHelper;

namespace {

constexpr std::string_view VideoScene = "MathVideoScene", Film = "lesson.mp4";

int Sum(const auto& counts) {
  return std::accumulate(counts.begin(), counts.end(), 0,
                         [](int sum, auto& one) { return sum + one.second; });
}
std::string SceneName(int number) { return "scene_" + std::to_string(number); }

}  // namespace

int MathLessons::SceneNumber(std::string_view sceneName) {
  std::string name(sceneName);
  for (char& letter : name) letter = static_cast<char>(tolower(letter));
  return name.starts_with("scene_") ? DataConverter::ToInt(name.substr(6)) : 0;
}

int MathLessons::Stars(bool hasSkipped, int wrongAnswers) {
  return hasSkipped || wrongAnswers > 10 ? 1 : wrongAnswers > 4 ? 2 : 3;
}

void MathLessons::LoadFirstScene(std::string name) {
  if (!name.empty()) levelName = std::move(name);
  Gold = 0;
  haveSkin = false;
  // Else the results of a level that was left count in this one.
  dicGold.clear();
  dicWrong.clear();
  dicWrongSecond.clear();
  LoadScene(SceneName(1));
  FetchNextLevel();
}

void MathLessons::LoadScene(std::string sceneName) {
  ModuleFiles files = FilesOf(sceneName);
  auto load = std::make_shared<LevelHotPatchCtrl>();
  load->ModuleName = MathAppConst::LevelModuleName;
  load->LevelId = LevelId;
  load->AssemblyPath = files.AssemblyPath;
  load->AssetPath = files.AssetPath;
  load->ScenePath = files.ScenePath;
  load->SceneName = std::move(sceneName);
  load->LoadSceneType = Transition;
  StartLoading(load);
}

void MathLessons::SceneLoaded(const std::string&, const std::string& sceneName) {
  ShowTool(sceneName);
  Bus::Send(MsgConst::LoadSceneComplete);
  LoadingCtrl::getInstance().IsLoading = false;
}

void MathLessons::ActionBack() {
  GameManager::Instance().HideBtnBack();
  CloseTool();
  LeaveLessonTo("MathMainScene", Transition);
}
void MathLessons::ActionReset() {
  LoadingCtrl::getInstance().RemoveScene();
  LevelSceneHelper::LoadFirstScene();
}

void MathLessons::ActionPre() {
  StopAudio();
  LoadingCtrl::getInstance().RemoveScene();
  const std::string& present = Scenes::ActiveName();
  int number = SceneNumber(present);
  if (present == VideoScene) LoadScene(SceneName(1));
  else if (number == 2) LoadVideoAndScene(std::string(Film), SceneName(2));
  else if (number > 0) LoadScene(SceneName(number - 1));
}

void MathLessons::ActionNext() {
  StopAudio();
  haveSkin = true;
  LoadingCtrl::getInstance().RemoveScene();
  const std::string& present = Scenes::ActiveName();
  int number = SceneNumber(present);
  if (present == VideoScene) LoadScene(SceneName(2));
  else if (number == 1) LoadVideoAndScene(std::string(Film), SceneName(2));
  else if (number > 0) LoadScene(SceneName(number + 1));
}

void MathLessons::Complete() {
  Gold = Sum(dicGold);
  LogInfo("汇总金币：{}", Gold);
  Star = Stars(haveSkin, Sum(dicWrong));
  LogInfo("汇总星星：{}", Star);
  CloseTool();
  ShowLevelOver();
}

void MathLessons::ShowLevelOver() {
  StopAudio();
  GameManager::Instance().WaitAction(1, [] { Create("MathPrefabs/Level/MathLevelOver"); });
}

}  // namespace sprout
