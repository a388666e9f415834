#include "math/lessons/MathLevelTips.h"

#include "engine/draw/Camera.h"
#include "engine/ui/Button.h"

namespace sprout {
namespace {

constexpr const char *Entry = "1", *SpeechBegins = "2", *Speech = "3", *SpeechEnds = "4", *Idle = "5",
                     *Gesture = "6", *Exit = "7";

}

DESCRIBE(MathLevelTips, Field(positionType), Field(playingAudio), Method(OnClick), Method(HideZef));

float MathLevelTips::GetFrustumHeight() { return Ref(Camera::Main())->ViewSize().y; }
float MathLevelTips::GetFrustumWidth() { return Ref(Camera::Main())->ViewSize().x; }

void MathLevelTips::Awake() {
  tipsZef = object->Child("TipsAnim");
  armatureZef = tipsZef->GetBelow<Armature>(true);
  armatureZef->complete.Add([this](const std::string& name) { HandleZef(name); });
  tipsZef->Child("Button")->Get<Button>()->click.Add([this] { OnClick(); });
}

void MathLevelTips::Start() {
  Every(1, [this] { CountIdleSecond(); }, this);
}

void MathLevelTips::Show(float positionX, float positionY) {
  playingAudio = false;
  const Vec3 camera = Ref(Camera::Main())->object->Position();
  Vec3 place{positionX / 100, positionY / 100, 0};
  if (positionType == PositionType::Left) place.x = camera.x - GetFrustumWidth() / 2 - 0.7595f;
  else if (positionType == PositionType::Right) place.x = camera.x + GetFrustumWidth() / 2 + 0.37f;
  else place.y = camera.y - GetFrustumHeight() / 2 + 0.65f;
  tipsZef->SetPosition(place);
  NextFrameDo([this] { armatureZef->Play(Entry); }, this);
}

void MathLevelTips::PlayAudioPath(AudioSource* source, std::string path, Action end) {
  audioPath = std::move(path);
  audioClip = {};
  BeginSpeech(source, std::move(end));
}

void MathLevelTips::PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action end) {
  audioPath.clear();
  audioClip = std::move(clip);
  BeginSpeech(source, std::move(end));
}

void MathLevelTips::BeginSpeech(AudioSource* source, Action end) {
  speech.Cancel();
  // Stops the mascot's animation from the last tip. Its end would otherwise run the new tip's callback too
  // early.
  armatureZef->Stop();
  audioSource = source;
  actionPlayEnd = std::move(end);
  playingAudio = true;
  speech = NextFrameDo([this] { armatureZef->Play(SpeechBegins); }, this);
}

void MathLevelTips::HandleZef(const std::string& completed) {
  if (completed == Entry || completed == Gesture) return Rest();
  if (completed == SpeechBegins) return Play();
  if (completed != SpeechEnds) return;
  Rest();
  // Marks the tip as ended before its callback runs, since the callback can already start the next tip.
  playingAudio = false;
  if (const Action end = std::exchange(actionPlayEnd, {})) end();
}

void MathLevelTips::Rest() {
  armatureZef->Play(Idle, 0);
  waitTime = 0;
}

void MathLevelTips::Play() {
  const Asset<Clip> clip = audioPath.empty() ? audioClip : Load<Clip>(audioPath);
  if (!clip || !audioSource) {
    armatureZef->Play(SpeechEnds);
    return;
  }
  armatureZef->Play(Speech, 0);
  speech = audioSource->PlayThen(clip, [self = Ref(this)] {
    if (self) self->armatureZef->Play(SpeechEnds);
  });
}

void MathLevelTips::CountIdleSecond() {
  if (waitTime > 5) {
    waitTime = NotCounting;
    if (playingAudio) return;
    armatureZef->Play(Gesture);
  }
  ++waitTime;
}

void MathLevelTips::OnClick() {
  if (playingAudio) return;
  playingAudio = true;
  actionPlayEnd = {};
  waitTime = NotCounting;
  armatureZef->Play(SpeechBegins);
}

void MathLevelTips::HideZef() {
  speech.Cancel();
  waitTime = NotCounting;
  playingAudio = true;
  armatureZef->Play(Exit);
}

}  // namespace sprout
