/*
 * Fills in the panel of one lesson and leads from a tap to the scene it asks for. SetBinding sets
 * the lesson number and the flags completeGame and preLessonComplete, which the tap handlers test.
 * Beginning, tapping a thumbnail and writing go through a download: NewQueue makes a queue, the
 * handler adds packages, StartQueue runs it, and OnQueueComplete chooses the scene from VisitScene
 * in LevelManager, which must be set by then. Spelling and reading need no queue; they store their
 * choice in fields of the next scene's class and load that scene at once.
 */
#include "pinyin/lessons/LevelSceneUI.h"

#include "engine/scene/Template.h"
#include "pinyin/downloads/PinyinBackground.h"
#include "pinyin/downloads/PinyinSteps.h"
#include "pinyin/lessons/FileExistQueueItemPinYin.h"
#include "pinyin/lessons/LessonService.h"
#include "pinyin/lessons/LevelListService.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/loading/PinyinLoader.h"
#include "pinyin/play_time/StudyTimeServiceSpell.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/reading/Read_Main.h"
#include "pinyin/spelling/Spell_Main.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/DeepLink.h"
#include "platform/PreferenceKeys.h"
#include "platform/TextFormats.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {
namespace {

using Package = std::shared_ptr<LocalLevelResInfo>;

GameManagerSpell& Ui() { return GameManagerSpell::Provide(); }
Package PackageOf(int levelId, LevelResTypeSpell type) {
  return LevelResListServiceSpell::getInstance().GetResInfo(levelId, type);
}

}  // namespace

LevelSceneUI* LevelSceneUI::Open(Object* parent, bool isPad) {
  Object* panel = Create(isPad ? "Prefabs/Pad/Main/LevelSceneUIPad" : "Prefabs/Main/LevelSceneUI", parent);
  panel->Stretch();
  panel->SetLocalScale(1);
  return panel->Get<LevelSceneUI>();
}

void LevelSceneUI::SetBinding(int levelId) {
  if (levelId == 0) {
    Ui().ShowMsg("关卡ID为空，无法获取关卡信息");
    return onClickClose();
  }
  const auto& progress = ProgressService::getInstance();
  completeGame = progress.CompleteGame(levelId);
  const auto lesson = LevelListService::getInstance().GetInfo(levelId);
  // The exchange returns the old flag, so the first miss reloads the list and calls SetBinding
  // again. A miss after that reload falls through to the message below and closes the panel, which
  // prevents an endless loop of requests.
  if (!lesson && !std::exchange(isRequestLevelInfo, true))
    return FetchAgain(Refresh<LevelListService>, "正在获取关卡信息",
                      [this, levelId] { SetBinding(levelId); });
  if (!lesson) {
    Ui().ShowMsg("关卡信息为空");
    return onClickClose();
  }
  curLevelId = levelId;
  // Lesson 1 has no lesson before it and is open from the start. Lesson 5, for example, opens once
  // lesson 4 is complete, or if the skip switch is 1.
  preLessonComplete = levelId == 1 || progress.CompleteGame(levelId - 1) || LevelSkipSwitch.Get() == 1;
  Show(*lesson);
  // Must stay last, because onClickBegin needs curLevelId and preLessonComplete. The link passes
  // the same check as a tap, so it can't start a lesson that is still closed.
  if (!AndroidHelper::IsSpellApp() && DeepLink::Take("spell_lesson1")) onClickBegin();
}

void LevelSceneUI::Show(const LevelInfoPinYin& lesson) {
  textTitle->text =
      fmt::format("第{}节 {}", ApplicationUtilSpell::GetChineseNum(curLevelId), lesson.LevelName);
  textScene1->text = lesson.PreviewTitle1;
  textScene2->text = lesson.PreviewTitle2;
  textScene3->text = lesson.PreviewTitle3;
  const LessonService& activities = LessonService::getInstance();
  btnWrite->SetActive(activities.CheckHaveWrite(curLevelId));
  btnRead->SetActive(activities.CheckHaveRead(curLevelId));
  btnSpell->SetActive(activities.CheckHaveSpell(curLevelId));
  // A button is half transparent if it would refuse a tap.
  btnBegin->groupAlpha = preLessonComplete ? 1 : 0.5f;
  for (Object* button : {btnWrite.get(), btnRead.get(), btnSpell.get()})
    button->groupAlpha = completeGame ? 1 : 0.5f;

  // Texts and buttons are set for a hidden panel too; only the picture requests are skipped.
  if (!object->IsActive()) return;
  auto* pictures = AsyncImageBehaviourSpell::Instance();
  pictures->SetImage(lesson.PreviewImage1, btnThumb1, ApplicationUtilSpell::GetLevelPlaceholder());
  pictures->SetImage(lesson.PreviewImage2, btnThumb2, ApplicationUtilSpell::GetLevelPlaceholder());
  pictures->SetImage(lesson.PreviewImage3, btnThumb3, ApplicationUtilSpell::GetLevelPlaceholder());
  pictures->SetImage(lesson.PinyinImage, imgLesson, "Sprites/Main/main_scene_lessonph");
}

// `then` runs after a failed request as well, because the result isn't looked at. The caller's
// action must therefore check again whether its data has arrived. Such actions hold a plain
// `this`, so they may run only after the test of `self`.
void LevelSceneUI::FetchAgain(void (*refresh)(Refreshed, Refetch), std::string caption, Action then) {
  Ui().ShowLoading(std::move(caption));
  const auto end = [self = Ref(this), then = std::move(then)](Result<void>) {
    // Comes before the test of `self`, so that the loading display goes away even if the panel was
    // closed during the request.
    if (GameManagerSpell* ui = GameManagerSpell::Instance()) ui->HideLoading();
    if (self) then();
  };
  refresh(end, Refetch::Always);
}

void LevelSceneUI::onClickClose() {
  playingNoCanAudio = false;
  audioSource->Stop();
  Destroy(object);
}

// Ignores further refusals while one is being spoken, so quick taps don't start the clip over and
// over. The flag falls in the callback, or when the panel is closed.
void LevelSceneUI::Refuse(std::string_view sound) {
  if (std::exchange(playingNoCanAudio, true)) return;
  audioSource->PlayThen(Load<Clip>(sound), [self = Ref(this)] {
    if (self) self->playingNoCanAudio = false;
  });
}

void LevelSceneUI::onClickBegin() {
  // A scene name may still be playing from a thumbnail tap. Without the cancel, its callback could
  // start a second download after this one.
  afterSceneName.Cancel();
  if (preLessonComplete) BeginStudy();
  else Refuse("Audios/main/main_nogetcup");
}

// Speaks the scene's name and acts when the clip is over: thumbnail 2 of lesson 5 plays
// "level5_2". In a completed lesson this then opens scene_2 alone; otherwise each thumbnail starts
// the whole lesson, so the child can't skip ahead to a later scene.
void LevelSceneUI::ClickScene(int number) {
  if (!preLessonComplete) return Refuse("Audios/main/main_nogetcup");
  afterSceneName.Cancel();
  auto name = Load<Clip>(fmt::format("Audios/levelscene/level{}_{}", curLevelId, number));
  afterSceneName = audioSource->PlayThen(name, [self = Ref(this), number] {
    if (!self) return;
    if (self->completeGame) self->EnterScene(fmt::format("scene_{}", number));
    else self->BeginStudy();
  });
}

// The child may begin only one new lesson each day, unless the parents allow more.
bool LevelSceneUI::CheckPermissions() {
  if (curLevelId == 1 || AppConstSpell::UserDefault_SettingLevelLimit.Get(0) == 1) return true;
  // A completed lesson passes even when IsCompleteOnce is true, so old lessons can be repeated on
  // the same day.
  if (!StudyTimeServiceSpell::getInstance().IsCompleteOnce() || completeGame) return true;
  Ui().ShowMsg("一天只能游戏一个关卡，明天再来玩吧");
  audioSource->Play(Load<Clip>("Audios/main/main_daycomplete"));
  return false;
}

// If this returns null, the caller must simply stop. Either a reload is under way and will call
// `tryAgain`, or the panel has used up its one reload and the message has been shown.
Package LevelSceneUI::GamePackage(Action tryAgain) {
  if (Package game = PackageOf(curLevelId, LevelResTypeSpell::Game)) return game;
  if (std::exchange(isRequestResInfo, true)) Ui().ShowMsg("未获取到场景资源信息");
  else FetchAgain(Refresh<LevelResListServiceSpell>, "正在获取资源信息", std::move(tryAgain));
  return nullptr;
}

// After a reload the whole method runs again from the top, including the permission check. The
// queue of the first pass was never started, and NewQueue replaces it.
void LevelSceneUI::Prepare(std::string sceneName) {
  using enum LevelResTypeSpell;
  if (!CheckPermissions()) return;
  NewQueue();
  const bool isWhole = sceneName.empty();
  LevelManager& lesson = LevelManager::getInstance();
  lesson.VisitScene = isWhole ? VisitSceneType::BeginScene : VisitSceneType::ChoseScene;
  if (!isWhole) lesson.NextSceneName = sceneName;
  const Package game = GamePackage([this, sceneName] { Prepare(sceneName); });
  if (!game) return;
  // Writing belongs only to the whole lesson. For a single scene this entry is null, so the list
  // given to AddPackages can contain null pointers.
  const Package write = isWhole ? PackageOf(curLevelId, Write) : nullptr;
  // The result is kept for two later steps: StartQueue stops the background downloads if it is
  // true, and OnQueueComplete then resumes them.
  stopBgDownload = levelQueue->AddPackages({PackageOf(curLevelId, Video), write, game});
  const std::string firstScene = LevelResListServiceSpell::SceneFile(curLevelId, "scene_1");
  // Follows the packages in the queue and names the file of scene_1, even if another scene was
  // chosen.
  levelQueue->AddItem(std::make_shared<FileExistQueueItemPinYin>(game, false, firstScene));
  StartQueue();
}

// Cancels a pending scene name even when it refuses, so that the refusal isn't followed by a scene
// the child tapped earlier.
bool LevelSceneUI::MayPractise() {
  afterSceneName.Cancel();
  if (!completeGame) Refuse("Audios/main/main_nostudy");
  return completeGame;
}

void LevelSceneUI::OnClickWrite() {
  if (!MayPractise()) return;
  NewQueue();
  LevelManager::getInstance().VisitScene = VisitSceneType::WriteScene;
  // Only the writing package is queued, but OnQueueComplete also needs the lesson's game package,
  // because EnterWriteScene takes it.
  const Package write = PackageOf(curLevelId, LevelResTypeSpell::Write);
  if (!write) return Ui().ShowMsg("未获取到写一写资源信息");
  stopBgDownload = levelQueue->AddPackages({write}, true);
  StartQueue();
}

void LevelSceneUI::OnClickSpell() {
  if (!MayPractise()) return;
  const LessonService& activities = LessonService::getInstance();
  // A lesson with a second spelling activity hands over its own number. Otherwise levelId is 0 and
  // spellIndex makes the choice. The 0 must be written each time, or the number from an earlier
  // visit would remain.
  Spell_Main::levelId = activities.CheckHaveSecondSpell(curLevelId) ? curLevelId : 0;
  if (Spell_Main::levelId == 0) Spell_Main::spellIndex = activities.GetSpellIdForLevelId(curLevelId);
  ReturnHere();
  AndroidHelper::LoadSceneSpell("SpellScene", false);
}

void LevelSceneUI::OnClickRead() {
  if (!MayPractise()) return;
  const LessonService& activities = LessonService::getInstance();
  // Follows the same rule as spelling: either levelId is the lesson's number, or it is 0 and
  // readIndex counts.
  Read_Main::levelId = activities.CheckHaveSecondRead(curLevelId) ? curLevelId : 0;
  if (Read_Main::levelId == 0) Read_Main::readIndex = activities.GetReadIdForLevelId(curLevelId);
  ReturnHere();
  AndroidHelper::LoadScene("ReadScene");
}

// The values are kept outside the panel, so they outlast it when another scene is loaded. Callers
// set them just before they leave.
void LevelSceneUI::ReturnHere() const {
  ApplicationUtilSpell::quitType = ApplicationUtilSpell::Main;
  ApplicationUtilSpell::quitForLevelId = curLevelId;
}

// Creates a new download queue. The queue also stops by itself when the child taps "cancel" on the progress
// panel.
void LevelSceneUI::NewQueue() {
  // An old queue that went on running could still call OnQueueComplete, which would then act on
  // the new choice in VisitScene.
  StopQueueNotify();
  stopBgDownload = false;
  levelQueue = std::make_shared<LevelQueuePinYin>();
  levelQueue->OnQueueComplete.Add([self = Ref(this)] {
    if (self) self->OnQueueComplete();
  });
  levelQueue->OnQueueQuit.Add([](std::string message) {
    if (!message.empty()) Ui().ShowMsg(message, {}, TextAnchor::MiddleLeft);
  });
}

// Does nothing if there is no queue or it isn't running, so NewQueue and OnDestroy can call it
// without a check.
void LevelSceneUI::StopQueueNotify() {
  if (levelQueue && levelQueue->IsRuning) levelQueue->Stop();
}

// Starts to download the lesson's packages. Stops the background downloads first, because both use the same
// downloader.
void LevelSceneUI::StartQueue() {
  if (stopBgDownload) Ui().GetDownloadLevelBehaviour()->StopBgDownload();
  levelQueue->Start();
}

void LevelSceneUI::OnQueueComplete() {
  // Looked up here rather than kept from Prepare, because the writing path arrives without having
  // fetched it.
  const Package game = PackageOf(curLevelId, LevelResTypeSpell::Game);
  if (!game) return Ui().ShowMsg("未获取到场景资源信息");
  ResourcesHelper::DropLesson();
  ReturnHere();
  LevelManager& lesson = LevelManager::getInstance();
  if (lesson.VisitScene == VisitSceneType::ChoseScene) lesson.EnterScene(*game);
  else if (lesson.VisitScene == VisitSceneType::WriteScene) lesson.EnterWriteScene(*game, 0);
  else lesson.EnterLevel(*game);
  // Switches background downloads on. In the edition built around the pinyin sub-app, the first tutorial has
  // switched them off until the first lesson is ready.
  if (AndroidHelper::IsSpellApp()) AppConstSpell::UserDefault_Background_Download.Set(1);
  // Tests and clears the flag in one step, so one stop is followed by no more than one restart.
  if (std::exchange(stopBgDownload, false)) Ui().GetDownloadLevelBehaviour()->BackgroundDownloadRes(false);
}

DESCRIBE(LevelSceneUI, Field(audioSource), Field(textTitle), Field(textScene1), Field(textScene2),
         Field(textScene3), Field(btnThumb1), Field(btnThumb2), Field(btnThumb3), Field(imgLesson),
         Field(btnBegin), Field(btnSpell), Field(btnWrite), Field(btnRead), Method(SetBinding),
         Method(onClickBegin), Method(onClickScene1), Method(onClickScene2), Method(onClickScene3),
         Method(OnClickSpell), Method(OnClickWrite), Method(OnClickRead), Method(onClickClose));

}  // namespace sprout
