#include "writing/characters/OtherSetting.h"

#include "engine/sound/AudioSource.h"
#include "lessons/LevelSceneHelper.h"
#include "ui/animation/AnimatorLite.h"
#include "ui/animation/AnimatorMini.h"
#include "writing/characters/RepeatedRewards.h"
#include "writing/characters/SceneCaches.h"
#include "writing/characters/WriteController.h"

namespace sprout {

DESCRIBE(OtherSetting, Field(animType), Field(animators), Field(clipCache), Field(player1), Field(player2),
         Method(PlayAnim), Method(CompleteWrite), Method(PlayClip));

namespace {
constexpr int StrokeRounds = 3, StrokeCoins = 2;  // of the strokes course

AudioSource* PlayerNamed(const char* name) { return Object::Create(name)->Add<AudioSource>(); }
}  // namespace

void OtherSetting::Start() {
  DB = FindFirst<DBAccess>();
  controller = FindFirst<WriteController>();
  if (!clipCache) clipCache = FindFirst<AudioClipCache>();
  if (!player1) player1 = PlayerNamed("Player1");
  if (!player2) player2 = PlayerNamed("Player2");
  ResetStatus = [this] { InitAnimator(); };
  InitAnimator();
}

Object* OtherSetting::Neighbour(const std::string& name) const {
  Object* group = animator ? animator->object->Parent() : object->Parent();
  return group ? group->Child(name) : FindObject(name);
}

void OtherSetting::InitAnimator() {
  if (!animators.empty()) animator = animators.front();
  Object* machine = Neighbour("Animator");
  animatorLite = machine ? machine->Get<AnimatorLite>() : nullptr;
  reward = MakeRepeatedReward(animType, *this);
  if (reward) reward->Begin();
  else LogWarning("this scene's reward {} is not known", int(animType));
}

void OtherSetting::PlayAnim(int step) {
  if (reward) reward->OnStroke(step);
}

void OtherSetting::PlayClip(int index) {
  if (player2 && clipCache) player2->Play(clipCache->GetAudioClip(index));
}

void OtherSetting::CompleteWrite() {
  if (LevelSceneHelper::playType != LevelPlayType::Stroke) return LevelSceneHelper::CompleteWrite();
  bool again = ++m_roundTimes < StrokeRounds && ResetController;
  LevelSceneHelper::ShowGoldCollector(StrokeCoins, 0, [self = Ref(this), again] {
    if (!self) return;
    if (again) self->PlayAgainAudio([self] { self->ResetController(); });
    else LevelSceneHelper::CompleteWrite();
  });
}

void OtherSetting::PlayAgainAudio(Action callback) {
  Asset<Clip> clip = TryLoad<Clip>("Audios/Common/playagin");
  if (clip) player1->PlayThen(clip, std::move(callback));
  else callback();
}

}  // namespace sprout
