/*
 * Runs the back button and the lesson's pause and music buttons. A click in a lesson pauses it and
 * opens panelBackTips, from which OnContinue resumes and OnExit leaves; elsewhere the click leaves
 * at once or asks first. The pause is held in the global time scale, where 0 means paused, and
 * OnGameState keeps the button picture and the sounds in step with it.
 */
#include "pinyin/ui/GameBackSpell.h"

#include "engine/core/Bus.h"
#include "engine/scene/Scenes.h"
#include "pinyin/loading/PinyinLoader.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/PreferenceKeys.h"

namespace sprout {
namespace {

// Training levels count as well, because their scene is called "scene_1".
bool IsLesson(std::string_view scene) {
  return scene.starts_with("scene") || scene.starts_with("writescene");
}

}  // namespace

void GameBackBehaviourSpell::ShowBtnBack(bool noAlertMsg) {
  GameBackBehaviour::ShowBtnBack(noAlertMsg);
  // Set a custom back action after this call, or it is lost.
  ActionBack = nullptr;
}

void GameBackBehaviourSpell::HideBtnBack() {
  HideButtonBar();
  GameBackBehaviour::HideBtnBack();
}
void GameBackBehaviourSpell::HideBtnBackNoStatus() {
  HideButtonBar();
  GameBackBehaviour::HideBtnBackNoStatus();
}

// The order matters: a lesson gets its own panel even if NoAlertMsg is set. Outside a lesson,
// ActionReset suppresses the question.
void GameBackBehaviourSpell::ClickBtnBack() {
  if (ClickBtnBackNew()) return;
  if (NoAlertMsg) return Leave();
  if (ActionReset) return;
  GameManagerSpell::Instance()->AskToLeave(LeaveQuestion, [self = Ref(this)] {
    if (self) self->exit();
  });
}

bool GameBackBehaviourSpell::ClickBtnBackNew() {
  if (!IsLesson(Scenes::ActiveName())) return false;
  panelBackTips->SetActive(true);
  OnGameState(true);
  return true;
}

void GameBackBehaviourSpell::exit() {
  using namespace ApplicationUtilSpell;
  HideBtnBack();
  // Runs a copy, so the action may itself call ShowBtnBack, which clears ActionBack.
  if (Action back = ActionBack) return back();
  // The destination is used once; the next exit goes to the main scene unless quitType is set
  // again.
  switch (std::exchange(quitType, Main)) {
    case ReadList:
      return AndroidHelper::LoadScene("ReadListScene");
    case WriteList:
      AndroidHelper::LoadScene("WriteListScene");
      ResourcesHelper::RemoveResources({}, 0.5f);
      return;
    case SpellList:
      return AndroidHelper::LoadScene("SpellListScene");
    case ExamList:
      return AndroidHelper::LoadScene("ExamListScene");
    default:
      return GoMainScene(true);
  }
}

void GameBackBehaviourSpell::OnExit() {
  panelBackTips->SetActive(false);
  // Ends the pause first, so that the next scene doesn't start with time standing still.
  Time::SetScale(1);
  if (NoAlertMsg) Leave();
  else if (!ActionReset) exit();
}

void GameBackBehaviourSpell::OnContinue() {
  panelBackTips->SetActive(false);
  OnGameState(false);
}

void GameBackBehaviourSpell::OnGameState(bool isExit) {
  LogInfo("OnGameState = {}", Time::Scale());
  // At scale 1, both values of `isExit` pause. At 0, false resumes, and true changes nothing, so
  // leaving a paused lesson can't restart it by accident.
  if (Time::Scale() != 0 || !isExit) {
    bool goesOn = Time::Scale() == 0;
    Time::SetScale(goesOn ? 1 : 0);
    playStateImage->SetPicture(goesOn ? pauseSprite : playSprite);
  }
  // Sound doesn't follow the time scale by itself; pitch 0 halts it. This also runs if the lesson
  // was already paused, and so reaches sources added since.
  for (AudioSource* source : FindAll<AudioSource>()) source->pitch = Time::Scale();
}

// "writescene_1" gets the pause button but no music button, which needs course content and a name
// starting with "scene".
bool GameBackBehaviourSpell::ShowButtonBar(std::string_view sceneName, bool isCourseContent) {
  bool isLesson = sceneName.starts_with("scene") || sceneName.starts_with("writescene_");
  panelButtonBar->SetActive(isLesson);
  if (isLesson) playStateImage->SetPicture(pauseSprite);
  bool hasMusic = isCourseContent && sceneName.starts_with("scene");
  mBackGroundAudioImage->object->SetActive(hasMusic);
  bool isOn = AppConstSpell::Spell_Course_Bg_Audio_Switch.Get() == 1;
  if (hasMusic) mBackGroundAudioImage->SetPicture(isOn ? openAudioSprite : closeAudioSprite);
  return isLesson;
}

void GameBackBehaviourSpell::HideButtonBar() {
  panelButtonBar->SetActive(false);
  mBackGroundAudioImage->object->SetActive(false);
}

void GameBackBehaviourSpell::OnClickBgAudio() {
  // The picture shown serves as the current state. The new value isn't stored here but sent on the
  // bus under the setting's name.
  bool opens = mBackGroundAudioImage->Shows(closeAudioSprite);
  mBackGroundAudioImage->SetPicture(opens ? openAudioSprite : closeAudioSprite);
  Bus::Send(AppConstSpell::Spell_Course_Bg_Audio_Switch.name, opens ? 1 : 0);
}

DESCRIBE(GameBackBehaviourSpell, Base(GameBackBehaviour), Field(panelBackTips), Field(panelButtonBar),
         Field(playSprite), Field(pauseSprite), Field(openAudioSprite), Field(closeAudioSprite),
         Field(playStateImage), Field(mBackGroundAudioImage), Method(OnExit), Method(OnContinue),
         Method(OnGameState), Method(OnClickBgAudio));

}  // namespace sprout
