/*
 * Passes what screens and level scripts ask for on to the LessonFlow of the current sub-app.
 * Flow() looks it up again on each call, so a change of appType takes effect at once. Videos are
 * handled here instead: EnterVideo asks the flow for permission and paths, then builds the load
 * itself. A load that is only queued waits in LoadingCtrl until loading is started, so a video
 * must be queued before the scene that follows it.
 */
#include "lessons/LevelSceneHelper.h"

#include "engine/core/Bus.h"
#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "lessons/LessonFlow.h"
#include "lessons/LevelHotPatchCtrl.h"
#include "navigation/loading/LoadControllers.h"
#include "platform/AppConst.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubAppBehaviour.h"

namespace sprout {
namespace {

LessonFlow& Flow() { return LessonFlow::Current(); }

}  // namespace

// The behaviour of a sub-app may have no lessons. Then a fallback flow, created once on the first
// call, is returned, so callers can use the reference without a check.
LessonFlow& LessonFlow::Current() {
  static LessonFlow none(LoadingType::TransitionSpell);
  LessonFlow* flow = BehaviourOf(LevelSceneHelper::appType).Lessons();
  return flow ? *flow : none;
}

void LeaveLessonTo(std::string_view sceneName, LoadingType transition) {
  auto load = std::make_shared<LoadBackSceneCtrl>();
  load->ClearResources = true;
  load->LoadSceneType = transition;
  load->BackSceneName = sceneName;
  LoadingCtrl::getInstance().TurnBack(load);
}

namespace LevelSceneHelper {

// This also sets playType to Normal, and CompleteStep uses playType to choose what follows a
// module. A caller that wants another mode must therefore set it after this call.
void ResetValue() {
  playType = LevelPlayType::Normal;
  lessonType = LessonType::None;
  isShowingToolbar = ReturnFromStroke = haveSkin = isComplete = ForbidPauseScene = false;
  Gold = 0;
  ChineseIndex = 1;
  dicWrong.clear();
  dicWrongSecond.clear();
  dicGold.clear();
  ResetGameValue();
}

void ResetGameValue() { KpCount = 0; }

bool EnablePlayBgAudio() { return UserDefaultKey::BgAudioIndex.Get() != 1; }

// A missing entry starts at 0 and is then incremented. Words are stored from 1: SetWrong(2, 5)
// raises dicWrong[3], while SetWrong(2, 6) raises dicWrongSecond[3].
void SetWrong(int wordIndex, int questionIndex) {
  ++(questionIndex > 5 ? dicWrongSecond : dicWrong)[wordIndex + 1];
}

void SetWrong(int num) {
  LogInfo("SetWrong {}", num);
  auto [entry, isNew] = dicWrongMath.try_emplace(World::Active()->name, 1);
  if (!isNew) entry->second = std::min(entry->second, num);
}

void LoadFirstScene(std::string name) { Flow().LoadFirstScene(std::move(name)); }
void LoadScene(std::string sceneName, bool) { Flow().LoadScene(std::move(sceneName)); }
void LoadScene(std::string sceneName, LoadingType loadingType, bool) {
  Flow().LoadScene(std::move(sceneName), loadingType);
}
void GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void LoadVideo(std::string videoName, bool immediately) {
  LoadVideo(std::vector{std::move(videoName)}, immediately);
}
void LoadVideo(std::vector<std::string> videoNameList, bool immediately) {
  EnterVideo(std::move(videoNameList), immediately);
}
// If the flow doesn't allow a video now, nothing is queued. GoLoading isn't called either, even
// with `immediately` set.
void EnterVideo(std::vector<std::string> videoNameList, bool immediately) {
  const LessonFlow& flow = Flow();
  if (!flow.MayQueueVideo()) return;
  auto load = std::make_shared<LoadVideoSceneCtrl>();
  // The paths must be built before the next statement moves the names into the load.
  for (auto& name : videoNameList) load->VideoList.push_back(flow.VideoPath(name));
  load->VideoNameList = std::move(videoNameList);
  load->LevelId = LevelId;
  load->ActionBack = ActionBack;
  load->ActionReset = ActionReset;
  load->NoAddBackButton = appType != AppType::English;
  load->inBundle =
      (appType == AppType::Chinese || appType == AppType::Knowledge) && LevelId <= AppConst::InBundleLevel;
  load->LoadSceneType = flow.Transition;
  LoadingCtrl::getInstance().AddScene(load);
  if (immediately) GoLoading();
}
// The video is queued first and waits; LoadScene then asks the flow for the scene. If the flow
// refuses the video, just the scene is requested.
void LoadVideoAndScene(std::string videoName, std::string sceneName) {
  LoadVideo(std::move(videoName), false);
  LoadScene(std::move(sceneName), false);
}

void ActionBack() {
  LogInfo("Leaving a lesson of {}", SubApps::Current().name);
  Flow().ActionBack();
}
void ActionReset() { Flow().ActionReset(); }
void ActionPre() { Flow().ActionPre(); }
void ActionNext() { Flow().ActionNext(); }

// In the video scene, a message pauses the video and no source is touched. In other scenes, the
// flow decides for each source whether it is disabled.
void StopAudio() {
  if (Scenes::ActiveName() == "VideoScene") return Bus::Send(MsgConst::PauseVideo);
  for (AudioSource* source : FindAll<AudioSource>())
    if (Flow().Silences(*source)) source->SetEnabled(false);
}

void Complete() { Flow().Complete(); }
void ShowLevelOver() { Flow().ShowLevelOver(); }
void SetSceneProgress(int totalNum, int finishNum) { Flow().SetSceneProgress(totalNum, finishNum); }

void SetLevelToolStatus(std::string sceneName) { Flow().SetLevelToolStatus(sceneName); }
void ShowLevelTool() { Flow().SetLevelToolShown(isShowingLevelTool = true); }
void HideLevelTool() { Flow().SetLevelToolShown(isShowingLevelTool = false); }
bool IsShowToolPanel() { return Flow().IsShowToolPanel(); }
void ShowBottomTips(float x) { Flow().ShowTips(TipsEdge::Bottom, x); }
void ShowLeftTips(float y) { Flow().ShowTips(TipsEdge::Left, y); }
void ShowRightTips(float y) { Flow().ShowTips(TipsEdge::Right, y); }
void PlayTipsAudio(AudioSource* source, std::string audioPath, Action actionPlayEnd) {
  Flow().PlayTips(source, std::move(audioPath), {}, std::move(actionPlayEnd));
}
void PlayTipsAudioClip(AudioSource* source, Asset<Clip> audioClip, Action actionPlayEnd) {
  Flow().PlayTips(source, {}, std::move(audioClip), std::move(actionPlayEnd));
}

}  // namespace LevelSceneHelper
}  // namespace sprout
