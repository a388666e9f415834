#include "writing/tracing/WriteGame.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Line.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "platform/PreferenceKey.h"
#include "ui/animation/TweenPath.h"
#include "writing/tracing/PlayerController.h"

namespace sprout {

DESCRIBE(WriteGame::GameController, Alias(WriteGame.GameController), Base(GameController), Order(1));
DESCRIBE(WriteGame::AudioController, Alias(WriteGame.AudioController), Base(AudioController));
DESCRIBE(WriteGame::AudioList, Alias(WriteGame.AudioList), Field(list));
DESCRIBE(WriteGame::Guide, Alias(WriteGame.Guide), Field(clip), Field(speed), Method(ShowFinger),
         Method(Dispose));
DESCRIBE(WriteGame::GoalMark, Alias(WriteGame.GoalMark), Field(scene_Name), Method(SetOver),
         Method(ChangeScene));
DESCRIBE(WriteGame::AnimationManager, Alias(WriteGame.AnimationManager), Field(idle), Field(over),
         Field(move), Method(PlayIdle), Method(PlayOver), Method(PlayMove));
DESCRIBE(WriteGame::ColorSetting, Alias(WriteGame.ColorSetting), Field(color), Field(parent));
DESCRIBE(WriteGame::SpriteReplace, Alias(WriteGame.SpriteReplace), Field(source_sprite), Field(parent));

namespace WriteGame {
namespace {
constexpr PreferenceKey<int> GuideSeen{{"write_course"}};
}

void AudioController::PlayerLetterAudio() {
  if (!m_HadLetterAudioPlay) PlayOneShot(m_LetterAudio, object->Position());
}

void Guide::Start() {
  if (!Preferences::Has(GuideSeen)) GuideSeen.Set(0);
  if (GuideSeen.Get() != 0) Dispose();
}

void Guide::ShowFinger() {
  auto* marker = FindFirst<PlayerController>();
  if (!marker) return;
  // Keeps the child from dragging the animal until the spoken instruction has ended.
  marker->SetEnabled(false);
  StartTask(Show(marker));
}

Task Guide::Show(Ref<Component> marker) {
  co_await Seconds{0.2};
  PlayOneShot(clip, Ref(Camera::Main())->object->Position());
  After(LengthOf(clip), [marker] { marker->SetEnabled(true); }, marker);
  if (Object* finger = object->Child("2")) finger->SetActive(true);
  if (auto way = TweenPath::GetPath("guide"))
    MoveAlong(object, *way, {.speed = speed, .ease = Ease::Linear, .loop = Loop::Restart});
}

void Guide::Dispose() {
  GuideSeen.Set(1);
  Destroy(object);
}

void GoalMark::Awake() {
  ScenePart::Awake();
  if (Object* marker = FindTagged("Player")) player_pos = marker->Position();
}

void GoalMark::SetOver() {
  Object* marker = FindTagged("Player");
  if (!marker) return;
  marker->SetPosition(player_pos);
  marker->SetLocalScale(1);
}

void GoalMark::ChangeScene() {
  LogInfo("The letter leads to {}", scene_Name);
  if (auto load = TracingLinks::Get().LoadScene) load(scene_Name, true);
}

void AnimationManager::Play(int number, int time) {
  if (auto* armature = object->Get<Armature>()) armature->Play(std::to_string(number), time);
}

void ColorSetting::Start() {
  for (auto* line : parent->GetAllBelow<Line>()) {
    line->color = color;
    line->endColor = Color{};
  }
}

void SpriteReplace::Start() {
  for (auto* sprite : parent->GetAllBelow<SpriteView>()) sprite->picture = source_sprite;
  Destroy(this);
}

}  // namespace WriteGame
}  // namespace sprout
