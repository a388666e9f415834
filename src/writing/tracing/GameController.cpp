/*
 * Runs a letter from the first hint to the change of scene. ShowTips introduces a stroke,
 * DrawReadyLine opens and later closes it, and DrawOverEvent moves on to the next index or marks
 * the letter as over. The closing happens while the finger is still down; LateUpdate notices it
 * when the finger is lifted and then celebrates, introduces the next stroke or ends the letter.
 * Older scenes end through GameOver, newer ones through EndPass, which may start the letter again.
 * The lists of strokes share the index m_CurrentWriteTimes, so Start refuses to run if one is too
 * short.
 */
#include "writing/tracing/GameController.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Window.h"
#include "engine/scene/Template.h"
#include "engine/ui/Pointer.h"
#include "ui/EnterClipManager.h"
#include "writing/tracing/LetterWriteHelper.h"
#include "writing/tracing/Pickups.h"
#include "writing/tracing/PlayerController.h"
#include "writing/tracing/SmallLetter.h"
#include "writing/tracing/StrokeLines.h"
#include "writing/tracing/WriteControlBehaviour.h"
#include "writing/tracing/WriteGame.h"

namespace sprout {

DESCRIBE(GameController, Order(1), Field(m_Paths), Field(m_ReadyLine), Field(m_TipsLines),
         Field(m_TouchLines), Field(m_PlayerVectors), Field(m_TipsIndex), Field(m_Player),
         Field(m_PickupThingsController), Field(m_ParticleIndex), Field(IsTouchEnabled),
         Field(CurrentWriteTimes), Method(IsGameOver), Method(CurrentStroke), Method(GetCurTouchLine),
         Method(PlayAgain));

namespace {

constexpr int TouchEffects = 6, Passes = 2;

// Returns a stopped effect, so that it shows nothing until it is played. The result is null if the
// template can't be created or has no Particles; users of the effects test for that.
Particles* CreateEffect(const std::string& path) {
  Object* made = Create(path);
  auto* effect = made ? made->Get<Particles>() : nullptr;
  if (effect) effect->Stop();
  return effect;
}

}  // namespace

Vec3 GameController::SoundPoint() { return _instance ? _instance->object->Position() : Vec3{}; }

// Takes the number of strokes from m_Paths once, so the list must be complete by now. LetterSheet
// can fill it in time because its order of -100 lets it wake earlier.
void GameController::Awake() {
  ScenePart::Awake();
  m_AudioController = object->Get<AudioController>();
  m_MaxWriteTimes = int(m_Paths.size());
  if (m_ParticleIndex >= 0 && m_ParticleIndex < TouchEffects)
    m_TouchingParticle = CreateEffect(fmt::format("Particles/TouchingPatical_{}", m_ParticleIndex + 1));
  m_WriteOverParticle = CreateEffect("Particles/WriteOverPartical");
  m_IsNewVersion = m_PickupThingsController && m_PickupThingsController->m_IsNewVersion;
  for (auto& line : m_TouchLines) line->IsNewVersion = m_IsNewVersion;
  if (Profile().IsNewWriteVersion() && !m_IsNewVersion) FitCameras();
}

// Narrows the view of the cameras on very wide screens, since the scenery would end before the edge of the
// screen.
void GameController::FitCameras() {
  constexpr float WidestShape = 2.1657407f;
  Vec2 screen = Window::Size();
  if (screen.x / screen.y <= WidestShape) return;
  Object* smallLetter = FindObject("SmallWordAnimation");
  // Keeps the size times the screen's width-to-height ratio constant. On a screen of 2400 × 1000
  // the ratio is 2.4, so the size becomes about 0.9 × HalfViewHeight. The small letter may be
  // absent or have no camera.
  for (Object* holder : {Ref(Camera::Main())->object, smallLetter ? smallLetter->Child("Camera") : nullptr})
    if (auto* camera = holder ? holder->Get<Camera>() : nullptr)
      camera->size = screen.y * WidestShape * HalfViewHeight / screen.x;
}

// Longer lists are accepted, shorter ones aren't. With 3 paths, a newer scene needs 3
// m_PlayerVectors and an older one 3 m_TipsLines. A newer scene may have no tips lines at all, but
// a partly filled list is refused, because ShowTips uses the list as soon as it isn't empty.
bool GameController::HasAllStrokes() const {
  size_t count = m_Paths.size();
  size_t starts = m_IsNewVersion ? m_PlayerVectors.size() : m_TipsLines.size();
  return count > 0 && m_ReadyLine.size() >= count && m_TouchLines.size() >= count && starts >= count &&
         (m_TipsLines.empty() || m_TipsLines.size() >= count);
}

void GameController::Start() {
  if (!HasAllStrokes()) {
    // Keeps LateUpdate from working with incomplete lists.
    SetEnabled(false);
    return LogError("{}: every stroke needs its path and its lines", object->Path());
  }
  if (m_IsNewVersion) m_WriteControlBehaviour = FindFirst<WriteControlBehaviour>();
  Asset<Template> fireworks = m_WriteControlBehaviour
                                  ? m_WriteControlBehaviour->m_WriteFinishAnimationTemplate
                                  : FindTemplate("Particles/LihuaAnimation");
  m_LiHuaAnimation = fireworks ? fireworks->Create()->Get<Armature>() : nullptr;
  if (m_LiHuaAnimation) m_LiHuaAnimation->GoTo("1", 0);

  auto* entry = Profile().entryClip ? EnterClipManager::ProxyFace() : nullptr;
  if (!entry) return void(StartTask(ShowTips(false)));
  // Makes sure that entry 0 exists without dropping further clips: an empty list grows to 1, a
  // list of 3 stays as it is.
  entry->clips.resize(std::max<size_t>(entry->clips.size(), 1));
  entry->clips[0] = Load<Clip>(Profile().entryClip);
  // The first hint waits for the end of the entry clip; without a clip or a face to speak it, it
  // begins at once.
  LetterWriteHelper::GetInstance().PlayAudio(this, entry->clips[0], object->Position(),
                                             [this] { StartTask(ShowTips(false)); });
}

void GameController::LateUpdate() {
  Vec2 finger = Pointer::World();
  // Comes before the early return, so that the trail also stops if the finger is lifted during the
  // closing animation.
  if (m_TouchingParticle && Pointer::WentUp()) m_TouchingParticle->Stop();
  if (isCameOverAnimationPlaying) return;
  if (m_TouchingParticle && (Pointer::IsDown() || Pointer::WentUp())) {
    m_TouchingParticle->object->SetPosition(finger);
    if (Pointer::WentDownOnWorld()) m_TouchingParticle->Play();
  }
  if (Pointer::WentUp()) OnRelease(finger);
}

// Celebrates a finished stroke. This happens when the finger is lifted, not already when the line reaches the
// stroke's end.
void GameController::OnRelease(Vec2 finger) {
  // The two counters differ only between the end of a stroke and the next lift of the finger. The
  // last stroke doesn't raise m_CurrentWriteTimes, so it is handled by the test of m_IsGameOver
  // below.
  if (m_LastWriteTimes != m_CurrentWriteTimes) {
    StartTask(ShowTips(true));
    m_LastWriteTimes = m_CurrentWriteTimes;
    Celebrate(finger);
  }
  if (!m_IsGameOver) return;
  // Limits the celebrations when the finger is lifted again after the end. With 3 strokes, two are
  // celebrated above and the third here; then the count is 3 and this is skipped.
  if (m_OverParticalTimes < m_MaxWriteTimes) Celebrate(finger);
  if (m_IsChangingScene) return;
  if (m_IsNewVersion) return EndPass();
  m_IsChangingScene = true;
  StartTask(GameOver());
}

void GameController::Celebrate(Vec2 finger) {
  Profile().strokeDone.Play();
  // Counts even if the scene has no effect, since OnRelease relies on the number.
  ++m_OverParticalTimes;
  if (!m_WriteOverParticle) return;
  m_WriteOverParticle->object->SetPosition(finger);
  m_WriteOverParticle->Play();
}

Task GameController::ShowTips(bool isUpdate) {
  m_Player->Hide();
  if (m_CurrentWriteTimes != 0 && m_PickupThingsController) m_PickupThingsController->Hide();
  co_await Seconds{1};
  if (!m_TipsLines.empty()) {
    DrawTipsLine& hint = *m_TipsLines[m_CurrentWriteTimes];
    hint.object->SetActive(true);
    hint.StartDrawLine(m_Paths[m_CurrentWriteTimes]);
  } else if (isUpdate) {  // the first stroke is begun by WriteControlBehaviour instead
    // The pickups can't be null here: HasAllStrokes lets a scene without tips lines pass only if
    // it is of the newer kind, and m_IsNewVersion is set only if there are pickups.
    m_PickupThingsController->ShowByIndex(m_CurrentWriteTimes);
  }
}

void GameController::DrawReadyLine(bool isStart, Vec3 playerStartPos) {
  auto& ready = *m_ReadyLine[m_CurrentWriteTimes];
  if (!isStart) {
    IsTouchEnabled = false;
    ready.DrawEnd();
    return DrawOverEvent();
  }
  ready.DrawStart();
  if (m_TipsIndex) m_TipsIndex->ShowIndex();
  // Kept in a member because the player appears only in PickupThingsShowOverEvent, which isn't
  // called directly if there are pickups to show first.
  m_PlayerStartPos = playerStartPos;
  // OnRelease has set m_LastWriteTimes to the current index before the hint for this stroke, so
  // both counters name the same stroke here.
  if (m_PickupThingsController) m_PickupThingsController->ShowByIndex(m_LastWriteTimes);
  else PickupThingsShowOverEvent();
}

// With 3 strokes, the index goes 0, 1, 2 and then stays at 2 while m_IsGameOver becomes true. The
// index therefore remains valid for the lists after the last stroke.
void GameController::DrawOverEvent() {
  m_IsGameOver = m_CurrentWriteTimes + 1 >= m_MaxWriteTimes;
  if (m_IsGameOver) return;
  m_ReadyLine[m_CurrentWriteTimes]->ShowMark("EndLine");
  ++m_CurrentWriteTimes;
}

DrawTouchLine* GameController::GetCurTouchLine() const {
  return m_CurrentWriteTimes < std::ssize(m_TouchLines) ? m_TouchLines[m_CurrentWriteTimes].get() : nullptr;
}

void GameController::PickupThingsShowOverEvent() {
  m_Player->Show(m_PlayerStartPos);
  m_TouchLines[m_CurrentWriteTimes]->Init(true);
  if (m_AudioController) m_AudioController->PlayerLetterAudio();
}

// Takes the start from m_PlayerVectors, not from a demonstration, and starts the ready line
// itself, which DrawReadyLine does in the other case.
void GameController::PickupThingsShowOverEventNew() {
  m_Player->Show(m_PlayerVectors[m_CurrentWriteTimes]);
  m_TouchLines[m_CurrentWriteTimes]->Init(true);
  m_ReadyLine[m_CurrentWriteTimes]->ShowMark("StartLine");
  m_ReadyLine[m_CurrentWriteTimes]->DrawStart();
}

// OnRelease sets m_IsChangingScene before it starts this task, so lifting the finger again during
// these 5.2 seconds doesn't start a second one.
Task GameController::GameOver() {
  LogInfo("GameOver!!!");
  if (Profile().hasGoal) {
    WriteGame::GoalMark::_instance->SetOver();
    m_Player->object->SetActive(false);
  }
  co_await Seconds{1.2};
  Profile().finale.Play();
  if (m_LiHuaAnimation) m_LiHuaAnimation->Play("1", 1);
  Object* word = FindTagged("word");
  if (auto* animations = word ? word->Get<WriteGame::AnimationManager>() : nullptr) animations->PlayOver(1);
  co_await Seconds{4};
  ChangeScene();
}

// Ends the letter in scenes of the newer kind, in which the child writes it twice.
void GameController::EndPass() {
  m_Player->Hide();
  if (m_LiHuaAnimation) {
    m_LiHuaAnimation->object->SetLocalScale(1);
    m_LiHuaAnimation->Play("1", 1);
  }
  // Makes LateUpdate ignore the finger until the delayed call below. Otherwise, lifting it again
  // would count another pass, because m_IsGameOver is still true.
  isCameOverAnimationPlaying = true;
  ++m_FinishTime;
  // After the child has written the letter for the last time, m_IsChangingScene stays true, so that a touch
  // doesn't begin a stroke while the next scene loads.
  m_IsChangingScene = m_FinishTime >= Passes;
  auto& helper = LetterWriteHelper::GetInstance();
  helper.InvokeDelay(this, 0.1f,
                     [this] { PlayOneShot(m_WriteControlBehaviour->m_GoodJobClip, object->Position()); });
  // After the first pass m_FinishTime is 1 and the letter begins again; after the second it is 2
  // and the scene changes.
  helper.InvokeDelay(this, 2, [this] {
    isCameOverAnimationPlaying = false;
    if (m_IsChangingScene) ChangeScene();
    else PlayAgain();
  });
}

// Without a goal and without a registered function, the scene stays as it is.
void GameController::ChangeScene() {
  if (Profile().hasGoal) WriteGame::GoalMark::_instance->ChangeScene();
  else if (auto next = TracingLinks::Get().ChangeScene) next();
}

// Leaves m_FinishTime alone, since resetting it would make the letter repeat without end. The
// marks of all strokes are hidden first, because ResetComponent then shows the start mark of the
// first stroke again.
void GameController::PlayAgain() {
  for (auto& ready : m_ReadyLine) {
    ready->Redraw();
    ready->ShowMark("StartLine", false);
    ready->ShowMark("EndLine", false);
  }
  for (size_t i = 0; i < m_TouchLines.size(); ++i) m_TouchLines[i]->Redraw(i == 0);
  m_IsGameOver = IsTouchEnabled = false;
  // Must come before ResetComponent, which uses m_CurrentWriteTimes to choose the stroke where the
  // player appears.
  m_OverParticalTimes = m_LastWriteTimes = m_CurrentWriteTimes = 0;
  ResetComponent();
  m_Player->WriteAgain();
}

void GameController::ResetComponent() {
  // Start looks for this component only in scenes of the newer kind, so in others nothing is shown
  // or played from here on.
  if (!m_WriteControlBehaviour) return LogError("only a new-version scene can be played again");
  PickupThingsShowOverEventNew();
  m_PickupThingsController->ShowPlayAgain();
  PlayOneShot(m_WriteControlBehaviour->m_WriteAgainClip, TracingSoundPoint);
}

}  // namespace sprout
