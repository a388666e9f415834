/*
 * Leads a child through a level from scene 1, through the film and the later scenes, to the
 * result. LoadFirstScene clears the previous run, LoadScene hands the package paths to the loader,
 * and SceneLoaded updates the toolbar. During play, SetSceneProgress records finished scenes in
 * doneScenes, and ActionNext compares the active scene with that set to notice skipping. After the
 * last scene, Complete turns the collected coins and mistakes into Gold and Star. The mascot is
 * dismissed before a scene is left, so that its tip cannot act on the next one.
 */
#include "math/lessons/MathLessons.h"

#include <numeric>

#include "engine/core/Bus.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "lessons/LevelHotPatchCtrl.h"
#include "lessons/LevelSceneHelper.h"
#include "math/packages/MathLevelResService.h"
#include "math/packages/MathQueues.h"
#include "math/progress/MathSceneProgressService.h"
#include "math/progress/MathStudyProgressService.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"
#include "ui/GameManager.h"

namespace sprout {

using namespace LevelSceneHelper;

namespace {

constexpr std::string_view VideoScene = "MathVideoScene", Film = "lesson.mp4";

// Adds up the values of a map and ignores its keys. An empty map gives 0.
int Sum(const auto& counts) {
  return std::accumulate(counts.begin(), counts.end(), 0,
                         [](int sum, auto& one) { return sum + one.second; });
}
std::string SceneName(int number) { return "scene_" + std::to_string(number); }

}  // namespace

int MathLessons::SceneNumber(std::string_view sceneName) {
  std::string name(sceneName);
  // Lower case first, so that "Scene_3" also gives 3. The film's scene has no such prefix and
  // gives 0.
  for (char& letter : name) letter = static_cast<char>(tolower(letter));
  return name.starts_with("scene_") ? DataConverter::ToInt(name.substr(6)) : 0;
}

// Up to 4 mistakes give three stars, 5 to 10 give two, and 11 or more give one. Skipping gives one
// star however few mistakes there are.
int MathLessons::Stars(bool hasSkipped, int wrongAnswers) {
  return hasSkipped || wrongAnswers > 10 ? 1 : wrongAnswers > 4 ? 2 : 3;
}

void MathLessons::LoadFirstScene(std::string name) {
  // An empty name keeps the name of the level that was opened before.
  if (!name.empty()) levelName = std::move(name);
  Gold = 0;
  haveSkin = false;
  // Deletes the coins and mistakes of the previous level, which are still there if the child has left it
  // before its end.
  doneScenes.clear();
  dicGold.clear();
  dicWrong.clear();
  dicWrongSecond.clear();
  LoadScene(SceneName(1));
  // Queues the next level for download while this one is played: level 4 during level 3.
  MathLevelBGDownload::getInstance().AddItem(LevelId + 1);
}

void MathLessons::LoadScene(std::string sceneName) {
  const auto& packages = MathLevelResService::getInstance();
  auto load = std::make_shared<LevelHotPatchCtrl>();
  load->ModuleName = MathAppConst::LevelModuleName;
  load->LevelId = LevelId;
  load->AssemblyPath = packages.GetDllFilePath(LevelId);
  load->AssetPath = packages.GetAssetBundleFilePath(LevelId, "levelresources");
  load->ScenePath = packages.GetAssetBundleFilePath(LevelId, sceneName);
  // The name is moved away here, so ScenePath, which needs it, has to be built before.
  load->SceneName = std::move(sceneName);
  load->LoadSceneType = Transition;
  // Captures the level's number by value, since LevelId may have changed by the time damage is
  // reported.
  load->ActionDamaged = [level = LevelId] {
    MathLevelResService::getInstance().FetchAgain(level, LevelResType::Game);
  };
  StartLoading(load);
}

void MathLessons::SceneLoaded(const std::string&, const std::string& sceneName) {
  // The lesson's film comes before scene 2, so the child has watched or skipped it by now. Both count as
  // done.
  if (sceneName == SceneName(2)) doneScenes.emplace(VideoScene);
  // The toolbar has to exist before its status is set, because SetLevelToolStatus does nothing
  // without one.
  AddLevelTool();
  SetLevelToolStatus(sceneName);
  ShowLevelTool();
  Bus::Send(MsgConst::LoadSceneComplete);
  LoadingCtrl::getInstance().IsLoading = false;
}

void MathLessons::ActionBack() {
  DismissMascot();
  GameManager::Instance().HideBtnBack();
  CloseLevelTool();
  // The mascot and the toolbar are removed before this call, since neither belongs on the home
  // screen.
  LeaveLessonTo(SubApps::Math.homeScene, Transition);
}
void MathLessons::ActionReset() {
  DismissMascot();
  LoadingCtrl::getInstance().RemoveScene();
  LevelSceneHelper::LoadFirstScene();
}

// Steps back through the same order as ActionNext. Scene 4 leads to scene 3, scene 2 to the film
// with scene 2 after it, and the film to scene 1.
void MathLessons::ActionPre() {
  DismissMascot();
  StopAudio();
  LoadingCtrl::getInstance().RemoveScene();
  const std::string& present = Scenes::ActiveName();
  int number = SceneNumber(present);
  if (present == VideoScene) LoadScene(SceneName(1));
  else if (number == 2) LoadVideoAndScene(std::string(Film), SceneName(2));
  else if (number > 0) LoadScene(SceneName(number - 1));
}

void MathLessons::ActionNext() {
  const std::string& present = Scenes::ActiveName();
  const int number = SceneNumber(present);
  // Once set, haveSkin stays set until LoadFirstScene, so finishing later scenes does not undo a
  // skip. It must be updated before the test for the last scene, because Complete reads it.
  haveSkin |= !doneScenes.contains(present);
  // A level has four scenes, levels 2 and 4 have five. The film's scene has number 0 and so cannot
  // end the level.
  if (number >= GetTotalScene()) return LevelSceneHelper::Complete();
  DismissMascot();
  StopAudio();
  LoadingCtrl::getInstance().RemoveScene();
  if (present == VideoScene) LoadScene(SceneName(2));
  else if (number == 1) LoadVideoAndScene(std::string(Film), SceneName(2));
  else if (number > 0) LoadScene(SceneName(number + 1));
}

// Gold and Star must be set before the closing screen opens, because that screen reads Star when
// it starts. For example, 6 mistakes without skipping give 2 stars.
void MathLessons::Complete() {
  DismissMascot();
  Gold = Sum(dicGold);
  LogInfo("汇总金币：{}", Gold);
  Star = Stars(haveSkin, Sum(dicWrong));
  LogInfo("汇总星星：{}", Star);
  CloseLevelTool();
  ShowLevelOver();
}

void MathLessons::ShowLevelOver() {
  StopAudio();
  GameManager::Instance().WaitAction(
      1, [] { Create("MathPrefabs/Level/MathLevelOver")->SetName("MathLevelOver"); });
}

std::string MathLessons::VideoPath(const std::string& name) const {
  return MathLevelResService::getInstance().GetVideoFilePath(LevelId, name);
}

// Fetches the video package again, whereas a damaged scene in LoadScene leads to a new game
// package.
void MathLessons::VideoDamaged() {
  MathLevelResService::getInstance().FetchAgain(LevelId, LevelResType::Video);
}

bool MathLessons::HasCompleted(int levelId) const {
  return MathStudyProgressService::getInstance().CompleteGame(levelId);
}

void MathLessons::SetSceneProgress(int totalNum, int finishNum) {
  const std::string& scene = Scenes::ActiveName();
  // Repeated reports do no harm because doneScenes is a set. A scene that reports a total of 0
  // counts as done at once.
  if (finishNum >= totalNum) doneScenes.insert(scene);
  MathSceneProgressService::getInstance().UpdateProgressForScene(LevelId, scene, totalNum, finishNum);
}

// ---- The toolbar of a level ----

void MathLessons::AddLevelTool() {
  isShowingLevelTool = true;
  // The toolbar is reused from scene to scene, so its title and callbacks are set once, when it is
  // made.
  if (levelToolScriptMath) return;
  Object* made = Create("MathPrefabs/Level/MathLevelTool");
  made->SetName("LevelTool");
  MathLevelTool* tool = made->Get<MathLevelTool>();
  tool->Show(levelName);
  tool->ActionBack = LevelSceneHelper::ActionBack;
  tool->ActionReset = LevelSceneHelper::ActionReset;
  tool->ActionPre = LevelSceneHelper::ActionPre;
  tool->ActionNext = LevelSceneHelper::ActionNext;
  levelToolScriptMath = tool;
}

// Scene 1 is step 1 and the film step 2. Other scenes show the game status with their own number,
// so "scene_3" gives 3.
void MathLessons::SetLevelToolStatus(const std::string& sceneName) {
  if (!levelToolScriptMath) return;
  if (sceneName == SceneName(1)) levelToolScriptMath->SetStatus(LevelToolStatus::Know, 1);
  else if (sceneName == VideoScene || sceneName == "VideoScene")
    levelToolScriptMath->SetStatus(LevelToolStatus::Lesson, 2);
  else levelToolScriptMath->SetStatus(LevelToolStatus::Game, SceneNumber(sceneName));
}

void MathLessons::SetLevelToolShown(bool shown) {
  if (!levelToolScriptMath) return;
  // The film player hides the toolbar after some seconds. The toolbar must stay while its pause panel or the
  // dialog for parents is open.
  if (shown || !levelToolScriptMath->HasDialog()) levelToolScriptMath->object->SetActive(shown);
}

void MathLessons::CloseLevelTool() {
  // Cleared even if there is no toolbar to destroy.
  isShowingLevelTool = false;
  if (levelToolScriptMath) Destroy(levelToolScriptMath->object);
}

bool MathLessons::IsShowToolPanel() const {
  return levelToolScriptMath && levelToolScriptMath->IsShowToolPanel();
}

// ---- The mascot that speaks tips ----

void MathLessons::ShowTips(TipsEdge edge, float place) {
  Camera* camera = Camera::Main();
  if (!camera) return;
  // Any edge other than Bottom and Left uses the prefab for the right side.
  const bool isBelow = edge == TipsEdge::Bottom;
  Object* made = Create(isBelow                  ? "MathPrefabs/Level/MathLevelBottomTips"
                        : edge == TipsEdge::Left ? "MathPrefabs/Level/MathLevelLeftTips"
                                                 : "MathPrefabs/Level/MathLevelRightTips",
                        camera->object);
  made->SetName("LevelTips");
  made->Get<Canvas>()->camera = Ref(camera);
  levelTips = made->Get<MathLevelTips>();
  // `place` runs along the chosen edge. A value of 200 becomes (200, 0) at the bottom and (0, 200)
  // at a side.
  levelTips->Show(isBelow ? place : 0, isBelow ? 0 : place);
}

// Sends the mascot away before a scene is left. Otherwise the end of its spoken tip could continue the old
// scene, or end the level twice.
void MathLessons::DismissMascot() {
  // Empties levelTips before hiding the mascot, so a second call does nothing and PlayTips stays
  // silent until ShowTips sets a new one.
  if (const auto mascot = std::exchange(levelTips, {})) mascot->HideZef();
}

void MathLessons::PlayTips(AudioSource* source, std::string audioPath, Asset<Clip> clip,
                           Action actionPlayEnd) {
  // Without a mascot nothing is played and actionPlayEnd is not called, so a caller must not rely
  // on it here.
  if (!levelTips) return;
  // A loaded clip takes precedence over the path, which is used when `clip` is empty.
  if (clip) levelTips->PlayAudioClip(source, std::move(clip), std::move(actionPlayEnd));
  else levelTips->PlayAudioPath(source, std::move(audioPath), std::move(actionPlayEnd));
}

}  // namespace sprout
