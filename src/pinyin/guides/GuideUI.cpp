/*
 * Runs the tutorials as a chain of steps: each opens a panel, plays a recording and goes on when
 * the recording ends or the child taps. Start reads the stored status once into `guideStatus`;
 * each tutorial then stores its Finish value at its beginning, so it isn't repeated at the next
 * visit. `guideStatus` keeps the old value, by which Update recognises the running tutorial.
 * `audio_name` tells which step a tap may skip, and is empty during pauses.
 */
#include "pinyin/guides/GuideUI.h"

#include "engine/ui/Button.h"
#include "pinyin/PinyinState.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/home/MainUIPinYin.h"
#include "pinyin/home/Panels.h"
#include "pinyin/lessons/LevelSceneUI.h"
#include "pinyin/map/MainLevelUI.h"
#include "pinyin/progress/ProgressService.h"
#include "platform/AndroidHelper.h"
#include "platform/PreferenceKeys.h"
#include "video/overlays/GuideVideos.h"

namespace sprout {
namespace {

constexpr float Pause = 0.5f;  // the pause between two tutorials, in seconds

// Turns `Cup` into `guide_cup`. The letters pass as unsigned char, because tolower is undefined
// for negative values.
std::string VoiceOf(std::string module) {
  std::ranges::transform(module, module.begin(), [](unsigned char letter) { return std::tolower(letter); });
  return "guide_" + module;
}

}  // namespace

bool GuideUI::IsFilmDue() {
  return CommonStartViedo::IsDue(AppType::Spell, ProgressService::getInstance().GetList().empty());
}

void GuideUI::Start() {
  guideStatus = StoredGuideStatus();
  // If a film is due, the tutorial waits until ShowGuide is called from outside. A Finish value
  // matches no branch there, so nothing opens.
  if (!isimmediatelyShow) ShowGuide();
}

void GuideUI::ShowGuide() {
  if (guideStatus == GuideStatus::Ready_Welcome) ShowWelcomeGuide();
  else if (guideStatus == GuideStatus::Ready_Module) ShowModuleGuide();
  else if (guideStatus == GuideStatus::Ready_Spell) ShowSpellGuide();
}

Object* GuideUI::AddGuide(std::string_view guideName, Object* parent) {
  const char* folder = AndroidHelper::IsPad() ? "Prefabs/Pad/Guide/" : "Prefabs/Guide/";
  return pinyin::OpenPanel(folder + std::string(guideName), parent);
}

Object* GuideUI::AddModuleGuide(std::string_view guideName) {
  RemoveGuide();
  guide = AddGuide(guideName, object);
  return guide;
}

void GuideUI::RemoveGuide() {
  if (guide) Destroy(guide);
}

// Works on the panel in `guide`, so the panel must be opened first.
void GuideUI::Connect(std::string_view button, Step step) {
  guide->Child(button)->Get<Button>()->click.Add([self = Ref(this), step] {
    if (self) (self.get()->*step)();
  });
}

void GuideUI::PlayAudioEffect(std::string audioName) {
  audioSourceEffect->Play(Load<Clip>("Audios/guide/" + audioName));
  audio_name = std::move(audioName);
}

void GuideUI::playAudioEffectAndCallback(std::string audioName, Step callback) {
  audio_name = std::move(audioName);
  audioEffectTask =
      audioSourceEffect->PlayThen(Load<Clip>("Audios/guide/" + audio_name), [self = Ref(this), callback] {
        if (self) (self.get()->*callback)();
      });
}

void GuideUI::StopAudio() {
  audioSourceEffect->Stop();
  // Without this, the callback of playAudioEffectAndCallback could start the next step a second
  // time after a tap has already started it.
  audioEffectTask.Cancel();
}

void GuideUI::ShowWelcomeGuide() {
  StoreGuideStatus(GuideStatus::Finish_Welcome);
  // The status is already stored here, so a child who is beyond lesson 1 won't get this tutorial
  // later either.
  if (ProgressService::getInstance().StudyingLevel() > 1) return;
  if (removeWelcomeGuide) {
    AppConstSpell::UserDefault_Background_Download.Set(0);
    return ShowLevelGuide();
  }
  AddModuleGuide("panelGuideWelcome");
  playAudioEffectAndCallback("guide_welcome", &GuideUI::ShowLevelGuide);
}

void GuideUI::ShowLevelGuide() {
  // With an empty name, Update ignores taps until the panel is open.
  audio_name.clear();
  auto show = [this] {
    // Turns the map back to its first page, in case the child has turned it.
    for (MainLevelUI* map : FindAll<MainLevelUI>()) map->onClickCategory1();
    AddModuleGuide("panelGuideLevel")->Child("Image")->SetActive(!removeWelcomeGuide);
    Connect("PanelCenter/btnGuide", &GuideUI::OnClickGuideLevel);
    PlayAudioEffect(removeWelcomeGuide ? "guide_start" : "guide_level");
  };
  After(Pause, show, this);
}

void GuideUI::OnClickGuideLevel() {
  RemoveGuide();
  StopAudio();
  Object* popups = FindObject("CanvasPopup");
  goLevelSceneUI = LevelSceneUI::Open(popups, AndroidHelper::IsPad());
  // With `removeWelcomeGuide` the lesson's panel stays hidden, is bound to lesson 1 and starts it
  // at once. Otherwise a second tutorial opens above it in CanvasPopup and points at its start
  // button.
  goLevelSceneUI->setActive(!removeWelcomeGuide);
  goLevelSceneUI->SetBinding(1);
  if (removeWelcomeGuide) return goLevelSceneUI->BeginStudy();
  guide = AddGuide("panelGuideLevelBegin", popups);
  Connect("PanelCenter/btnGuide", &GuideUI::OnClickGuideLevelBegin);
  PlayAudioEffect("guide_begin");
}

void GuideUI::OnClickGuideLevelBegin() {
  RemoveGuide();
  if (goLevelSceneUI) goLevelSceneUI->onClickBegin();
}

void GuideUI::ShowModuleGuide() {
  StoreGuideStatus(GuideStatus::Finish_Module);
  guideIndex = 0;
  // With `m_CancelSingleGuide`, in the spelling app with the fish tank on, which is the default,
  // `panelGuideFish` is followed by `panelGuideModule`. Otherwise the second panel comes alone.
  if (!m_CancelSingleGuide) guideNameList = {"Cup", "Write", "Read", "Exam", "Dictionary"};
  else if (AndroidHelper::IsSpellApp() && UserDefaultKey::IsFishTankShow.Get(1) == 1)
    guideNameList = {"Fish", "Module"};
  else guideNameList = {"Module"};
  ShowModule();
}

void GuideUI::ShowModule() {
  AddModuleGuide("panelGuide" + guideNameList[guideIndex]);
  if (m_CancelSingleGuide) Connect("guideClose", &GuideUI::OnClickNextModule);
  playAudioEffectAndCallback(VoiceOf(guideNameList[guideIndex]), &GuideUI::ShowNextModule);
}

void GuideUI::ShowNextModule() {
  // A tap skips the tutorial whose recording is named in `audio_name`. The name is cleared, because there is
  // nothing to skip during the pause between two tutorials.
  audio_name.clear();
  auto next = [this] {
    RemoveGuide();
    // With two names the index goes from 0 to 1 and shows the second; then it reaches 2, and the
    // coins follow. It stays at 2, which OnClickNextModule has to check before it reads the list.
    if (++guideIndex < guideNameList.size()) ShowModule();
    else object->Get<MainUIPinYin>()->showGoldCoin();
  };
  After(Pause, next, this);
}

void GuideUI::OnClickNextModule() {
  if (guideIndex >= guideNameList.size()) return;
  StopAudio();
  // During the pause the name is empty and doesn't match, so a second tap can't skip two
  // tutorials.
  if (audio_name == VoiceOf(guideNameList[guideIndex])) ShowNextModule();
}

void GuideUI::ShowSpellGuide() {
  StoreGuideStatus(GuideStatus::Finish_Spell);
  AddModuleGuide("panelGuideSpell");
  Connect("panelTop/btnGuide", &GuideUI::OnClickGuideSpell);
  PlayAudioEffect("guide_spell");
}

void GuideUI::OnClickGuideSpell() {
  RemoveGuide();
  object->Get<MainUIPinYin>()->OnClickSpell();
}

bool GuideUI::ShowFreeLessonTip() {
  // The tip counts as shown even if the button is hidden and the result is false.
  UserDefaultKey::NeedShowFreeClass.Set(0);
  const MainUIPinYin& home = *object->Get<MainUIPinYin>();
  if (!home.btnFreeLesson->IsActiveItself()) return false;
  // A tap on the highlighted button opens the choice of sub-apps.
  AddModuleGuide("panelGuideFreeLesson")->Child("panelCenter/imgMask")->Get<Button>()->click.Add([this] {
    StopAudio();
    SpellMergeManager::getInstance().LoadFreeLessonScene();
    RemoveGuide();
  });
  PlayAudioEffect("guide_free_lesson");
  return true;
}

// In some tutorials, a tap beside the highlighted button also leads to the next step.
void GuideUI::Update() {
  if (!Pointer::WentDown() || !guide || audio_name.empty() || Pointer::Selected()) return;
  if (guideStatus == GuideStatus::Ready_Spell && audio_name == "guide_spell") return OnClickGuideSpell();
  // Taps beside the button help just in the long welcome tutorial; each one jumps to the step that
  // follows the current recording.
  if (guideStatus != GuideStatus::Ready_Welcome || removeWelcomeGuide) return;
  StopAudio();
  if (audio_name == "guide_welcome") ShowLevelGuide();
  else if (audio_name == "guide_level") OnClickGuideLevel();
  else if (audio_name == "guide_begin") OnClickGuideLevelBegin();
}

DESCRIBE(GuideUI, Field(audioSourceEffect), Field(m_CancelSingleGuide), Field(removeWelcomeGuide),
         Field(audio_name), Method(ShowGuide), Method(ShowFreeLessonTip), Method(RemoveGuide),
         Method(StopAudio));

}  // namespace sprout
