/*
 * Chooses a reward's figure and passes each finished stroke on to the functions of that reward.
 * The table Kinds links an AnimType to its figure, an optional setup function and a step function.
 * InitAnimator must find the figure before PlayAnim does anything. At the end, CompleteWrite
 * either hands over to onComplete, ends the lesson or starts another practice round through
 * ResetController, which the writing game sets and which leads back to InitAnimator.
 */
#include "writing/characters/OtherSetting.h"

#include "engine/core/Clock.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "lessons/LevelSceneHelper.h"
#include "ui/animation/AnimatorLite.h"
#include "ui/animation/AnimatorMini.h"
#include "writing/characters/Rewards.h"
#include "writing/characters/SceneCaches.h"
#include "writing/characters/WriteController.h"

namespace sprout {

DESCRIBE(OtherSetting, Field(animType), Field(animators), Field(clipCache), Field(player1), Field(player2),
         Method(PlayAnim), Method(CompleteWrite), Method(PlayClip), Method(InitAnimator), Method(anim_Effect),
         Method(animIntoEffect), Function(GetNode));

namespace {
// How often a stroke is practised, and the coins for each time.
constexpr int StrokeRounds = 3, StrokeCoins = 2;

// Which cartoon figure a reward animates: the first one of `animators`, a random one of them, or the one on
// the object "Animator".
enum class Figure { First, Random, Lite };
// One row of the table. `init` may be null, but `step` is called without a check.
struct RewardKind {
  Figure figure;
  void (*init)(OtherSetting&);
  void (*step)(OtherSetting&, int);
};
using namespace Rewards;
// What each kind of reward does, in the order of the AnimType values.
constexpr RewardKind Kinds[] = {
    {Figure::Random, nullptr, EatFoodAndChangeColor},
    {Figure::First, InitEatChip, EatChip},
    {Figure::Random, InitBeatBalloon, BeatBalloon},
    {Figure::First, InitFlyMachine, FlyMachine},
    {Figure::Random, InitDrink, Drink},
    {Figure::First, InitRobot, Robot},
    {Figure::First, InitBath, Bath},
    {Figure::Lite, InitNewEatFoodAndChangeColor, NewEatFoodAndChangeColor},
    {Figure::Lite, InitNewBeatBalloon, NewBeatBalloon},
    {Figure::Lite, InitNewBath, NewBath},
    {Figure::Lite, InitNewRobot, NewRobot},
    {Figure::Lite, InitNewFlyMachine, NewFlyMachine},
    {Figure::Lite, InitNewDrink, NewDrink},
    {Figure::Lite, InitNewEatChip, NewEatChip},
};
// Returns null for a value beyond the table, which leaves the scene without a reward.
const RewardKind* RewardOf(AnimType type) {
  return size_t(type) < std::size(Kinds) ? &Kinds[size_t(type)] : nullptr;
}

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

// Searches beside the chosen figure, or beside this component's object while there is no figure.
// If that object has no parent either, it falls back to FindObject.
Object* OtherSetting::Neighbour(const std::string& name) const {
  Object* group = animator ? animator->object->Parent() : object->Parent();
  return group ? group->Child(name) : FindObject(name);
}

void OtherSetting::InitAnimator() {
  const RewardKind* kind = RewardOf(animType);
  // Clearing isComplete lets CompleteWrite work again in the next practice round. PlayAnim stays
  // without effect until the figure is found.
  isSetUp = isComplete = false;
  if (!kind) return;
  // A Lite reward also takes the first of `animators`: Neighbour searches beside it, and the
  // reward functions use it in the third round.
  if (kind->figure == Figure::Random) GetRandomAnimator();
  else animator = EntryOf(animators, 0);
  bool isClassic = kind->figure != Figure::Lite;
  Object* machine = isClassic ? nullptr : Neighbour("Animator");
  animatorLite = machine ? machine->Get<AnimatorLite>() : nullptr;
  isSetUp = isClassic ? bool(animator) : animatorLite && controller;
  if (!isSetUp) return LogError("{}: the reward {} has no figure", object->Path(), int(animType));
  if (kind->init) kind->init(*this);
  if (!isClassic) return;
  animator->ResetState();
  animator->ApplyBuiltInMotion();
}

// Shows a random one of the reward's cartoon figures and hides the previous one.
void OtherSetting::GetRandomAnimator() {
  // The upper bound is exclusive, so the result is a valid index. If the same figure is drawn
  // again, it simply stays visible.
  Ref<AnimatorMini> chosen = EntryOf(animators, Chance::Int(0, int(animators.size())));
  if (animator && animator != chosen) animator->object->SetActive(false);
  animator = chosen;
  if (animator) animator->object->SetActive(true);
}

// A target without a parent is returned itself, and null gives null.
Object* OtherSetting::GetNode(Object* target) {
  while (target && target->Parent()) target = target->Parent();
  return target;
}

float OtherSetting::GetAnimDuration(const Armature* armature, const std::string& name) {
  return armature ? armature->Duration(name) : 0;
}

// isSetUp becomes true only after RewardOf has found a row, so the result needs no check here.
void OtherSetting::PlayAnim(int step) {
  if (isSetUp) RewardOf(animType)->step(*this, step);
}

void OtherSetting::PlayClip(int index) {
  if (player2 && clipCache) player2->Play(clipCache->GetAudioClip(index));
}

void OtherSetting::CompleteWrite() {
  if (std::exchange(isComplete, true)) return;
  if (onComplete) return onComplete();
  if (LevelSceneHelper::playType != LevelPlayType::Stroke) return LevelSceneHelper::CompleteWrite();
  // Rounds 1 and 2 lead to another round, round 3 ends the lesson. The counter lives as long as
  // this component, because a restart doesn't reset it.
  bool again = ++m_roundTimes < StrokeRounds && ResetController;
  LevelSceneHelper::ShowGoldCollector(StrokeCoins, 0, [self = Ref(this), again] {
    // The coins take time, and this component may be gone when they have arrived.
    if (!self) return;
    if (!again) return LevelSceneHelper::CompleteWrite();
    self->PlayAgainAudio([self] {
      if (self) self->ResetController();  // the child may have left during the voice
    });
  });
}

// Without the voice clip the callback runs at once, so the next round doesn't depend on the sound.
void OtherSetting::PlayAgainAudio(Action callback) {
  Asset<Clip> clip = TryLoad<Clip>("Audios/Common/playagin");
  if (clip) player1->PlayThen(clip, std::move(callback));
  else callback();
}

}  // namespace sprout
