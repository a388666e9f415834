#include "lessons/modules/Toolbar.h"

#include "engine/core/Bus.h"
#include "engine/core/World.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "lessons/LevelSceneHelper.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/ApplicationUtil.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "progress/stores/StudyProgressService.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/Standstill.h"
#include "ui/Transition.h"

namespace sprout {
namespace {

struct Layout {
  std::string_view mark;
  const char* letter;
};
constexpr Layout Layouts[] = {
    {"textRecognize", "认"}, {"textLesson", "学"}, {"textPractise", "练"}, {"textWrite", "写"}};

}  // namespace

void PauseLesson(bool isPaused) {
  Time::SetScale(isPaused ? 0 : 1);
  Bus::Send(isPaused ? MsgConst::PauseVideo : MsgConst::ResetVideo);
  for (AudioSource* source : FindAll<AudioSource>())
    if (source->object->tag != "GameManager" && !(isPaused && source->object->Name() == "ToolbarAudioDub"))
      source->pitch = Time::Scale();
}

bool MaySkipModule(int passTeaching, bool isFirstStudy, bool parentHasChosen) {
  return passTeaching != 1 && !(passTeaching == 0 && isFirstStudy && parentHasChosen);
}

void Toolbar::Start() {
  World::Keep(object);
  passTeaching = UserDefaultKey::PassTeaching.Get();
  isFirstStudy = !StudyProgressService::getInstance().CompleteGame(LevelSceneHelper::LevelId);
  SetBtnStatus();
}

void Toolbar::Update() {
  bool isUseful = isPause || !LevelSceneHelper::ForbidPauseScene;
  if (std::exchange(hasControls, isUseful) != isUseful) FadeTo(controls, isUseful ? 1 : 0, {.time = 0.2f});
  // Pauses the lesson while the child is asked whether to leave it. Usually it is paused already. But the
  // question may have been opened at the end of a module, and the next module has started since then.
  const bool isCovered = LoadingCtrl::IsLeaving() || FindFirst<TransitionScreen>();
  if (PanelConfirm->IsActive() && !isPause && !isCovered) SetPause();
}

void Toolbar::OnDisable() {
  if (PanelConfirm) PanelConfirm->SetActive(false);
}

void Toolbar::SetStatus(ToolbarStatus status) {
  if (playType == LevelPlayType::Dictionary || playType == LevelPlayType::Stroke) SetDictionaryStatus();
  else SetNormalStatus(status);
  SetBtnStatus();
}

void Toolbar::HideSteps() {
  btnPre->SetActive(false);
  mayHaveNext = false;
  SetBtnStatus();
}

void Toolbar::SetDictionaryStatus() {
  for (Object* part : {statusLesson.get(), btnPause.get(), btnPre.get()}) part->SetActive(false);
  mayHaveNext = false;
}

void Toolbar::SetNormalStatus(ToolbarStatus status) {
  const bool isExam = status == ToolbarStatus::Exam;
  btnPause->SetActive(true);
  btnPre->SetActive(!isExam && status != ToolbarStatus::Recognize);
  if (isExam) statusLesson->SetActive(false);
  else SetCurStatus(Layouts[static_cast<int>(status)].mark, Layouts[static_cast<int>(status)].letter);
  mayHaveNext = !isExam;
}

void Toolbar::SetCurStatus(std::string_view mark, const char* letter) {
  if (auto* text = current->GetBelow<Text>(true)) text->text = letter;
  if (Object* place = statusLesson->Child(mark))
    current->SetLocalPosition({place->LocalPosition().x, current->LocalPosition().y, 0});
}

void Toolbar::SetBtnStatus() {
  btnNext->SetActive(mayHaveNext &&
                     MaySkipModule(passTeaching, isFirstStudy, UserDefaultKey::IsLevelFirstSkip.Get() == 1));
}

void Toolbar::SetPause() {
  if (LevelSceneHelper::ForbidPauseScene) return;
  isPause = true;
  btnPause->Get<Image>()->SetPicture(spritePlay);
  PauseLesson(true);
}

void Toolbar::SetPlay() {
  isPause = false;
  if (paused) paused->SetActive(false);
  btnPause->Get<Image>()->SetPicture(spritePause);
  PauseLesson(false);
}

void Toolbar::ClickPause() {
  isPause ? SetPlay() : SetPause();
  if (paused) paused->SetActive(isPause);
}

void Toolbar::ClickBack() {
  Time::SetScale(1);
  bool isNew = !StudyProgressService::getInstance().CompleteGame(LevelSceneHelper::LevelId);
  if (playType != LevelPlayType::Normal || !isNew) return GoBack();
  SetPause();
  PanelConfirm->SetActive(true);
  AudioHelper::PlayAudio(audioDub, "Level/toolbar_goback");
}

void Toolbar::ClickGoBack() {
  SetPlay();
  GoBack();
}

void Toolbar::ClickContinue() {
  SetPlay();
  PanelConfirm->SetActive(false);
  audioDub->Stop();
}

// Closes the level. This usually destroys the toolbar, too. If no function for closing the level is set, only
// the toolbar is destroyed.
void Toolbar::GoBack() {
  if (!ActionBack) return Destroy(object);
  PanelConfirm->SetActive(false);
  GameManager::Instance().HideBtnBack();
  EndFilmsAndVoices();
  ActionBack();
}

void Toolbar::ClickPre() {
  if (LevelSceneHelper::ForbidPauseScene) return;
  SetPlay();
  if (ActionPre) ActionPre();
}

void Toolbar::ClickNext() {
  if (LevelSceneHelper::ForbidPauseScene) return;
  if (UserDefaultKey::IsLevelFirstSkip.Get() != 0) {
    SetPlay();
    if (ActionNext) ActionNext();
    return;
  }
  const bool wasPaused = isPause;
  if (!wasPaused) SetPause();
  AskAboutSkipping("Prefabs/Level/LevelFirstSkip", object,
                   [self = Ref(this), wasPaused](std::optional<int> choice) {
                     if (!self) return;
                     if (!wasPaused) self->SetPlay();
                     if (!choice) return;
                     self->passTeaching = *choice;
                     self->SetBtnStatus();
                   });
}

ToolBarSpeaker* Toolbar::Speaker() const { return toolBarSpeaker->GetBelow<ToolBarSpeaker>(true); }
void Toolbar::ShowSpeaker(int wordIndex, bool showWord) {
  toolBarSpeaker->SetActive(true);
  Speaker()->ShowSpeaker(wordIndex, showWord);
}
void Toolbar::StopSpell() { Speaker()->isStop = true; }
void Toolbar::HideSpell() {
  toolBarSpeaker->SetActive(false);
  Speaker()->ResetWord();
}
void Toolbar::PlayAudioPath(AudioSource* source, std::string audioPath, Action actionPlayEnd) {
  Speaker()->PlayAudioPath(source, std::move(audioPath), std::move(actionPlayEnd));
}
void Toolbar::PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action actionPlayEnd) {
  Speaker()->PlayAudioClip(source, std::move(clip), std::move(actionPlayEnd));
}

DESCRIBE(Toolbar, Field(statusLesson), Field(current), Field(btnPause), Field(btnPre), Field(btnNext),
         Field(controls), Field(paused), Field(spritePlay), Field(spritePause), Field(toolBarSpeaker),
         Field(PanelConfirm), Field(audioDub), Method(SetStatus), Method(ClickPause), Method(ClickPre),
         Method(ClickNext), Method(ClickBack), Method(ClickGoBack), Method(ClickContinue));

// Functions that control the toolbar of the running level.

namespace LevelSceneHelper {

void AddToolbar() {
  isShowingToolbar = true;
  if (toolbarScript) return;
  Object* object =
      Create(ApplicationUtil::IsDeviceForPad() ? "Prefabs/Level/ToolbarPad" : "Prefabs/Level/Toolbar");
  if (!object) return;
  object->SetName("Toolbar");
  toolbarScript = object->Get<Toolbar>();
  Toolbar& toolbar = *toolbarScript;
  toolbar.playType = playType;
  toolbar.ActionBack = ActionBack;
  if (playType == LevelPlayType::Dictionary) return;
  toolbar.ActionReset = ActionReset;
  toolbar.ActionPre = ActionPre;
  toolbar.ActionNext = ActionNext;
  toolbar.SetStatus(ToolbarStatus::Recognize);
}

void SetToolbarStatus(ToolbarStatus status) {
  if (!toolbarScript) AddToolbar();
  if (!toolbarScript) return;
  toolbarScript->object->SetActive(true);
  toolbarScript->SetStatus(status);
}

void CloseToolbar() {
  isShowingToolbar = false;
  if (toolbarScript) Destroy(toolbarScript->object);
}
void ShowToolbar() {
  isShowingToolbar = true;
  if (toolbarScript) toolbarScript->object->SetActive(true);
}
void HideToolbar() {
  isShowingToolbar = false;
  HideToolbarNoStatus();
}
void HideToolbarNoStatus() {
  if (toolbarScript) toolbarScript->object->SetActive(false);
}

void ShowSpeaker(int wordIndex, bool showWord) {
  if (toolbarScript) toolbarScript->ShowSpeaker(wordIndex, showWord);
}
void StopSpeaker() {
  if (toolbarScript) toolbarScript->StopSpell();
}
void AnswerRightSpeaker() { StopSpeaker(); }
void HideSpeaker() {
  if (toolbarScript) toolbarScript->HideSpell();
}
void PlaySpeakerPath(AudioSource* source, std::string audioPath, Action actionPlayEnd) {
  if (toolbarScript) toolbarScript->PlayAudioPath(source, std::move(audioPath), std::move(actionPlayEnd));
}
void PlaySpeakerClip(AudioSource* source, Asset<Clip> audioClip, Action actionPlayEnd) {
  if (toolbarScript) toolbarScript->PlayAudioClip(source, std::move(audioClip), std::move(actionPlayEnd));
}
void PlayClip(AudioSource*, Asset<Clip>, Action actionPlayEnd) {
  if (actionPlayEnd) actionPlayEnd();
}

}  // namespace LevelSceneHelper
}  // namespace sprout
