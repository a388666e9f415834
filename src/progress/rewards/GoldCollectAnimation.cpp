/*
 * Drives the coin animation as a chain of timers and callbacks. StartCounter shows the coin,
 * OnClick follows from a tap or a timeout, and AddCoin bursts the coin and hands small ones to the
 * ObliqueThrowPool, whose end event starts the mascot's farewell. The static functions enter this
 * chain at different points and share one object, which is found by its name. `coinCount` has to
 * be set before coins land, because Update calculates the shown number from it.
 */
#include "progress/rewards/GoldCollectAnimation.h"

#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "platform/ApplicationUtil.h"
#include "ui/animation/TweenPath.h"

namespace sprout {
namespace {

constexpr std::string_view Collector = "GoldCollecter";
constexpr std::string_view KnowsHow =
    "USER_DEFAULT_CLICK";   // the preference that is set as soon as a child has tapped a coin on this device
constexpr float Below = 5;  // how far below its place the mascot waits out of sight, in world units

// An index into `type`. With fewer than seven layouts, `currentActive` keeps the value it already
// has.
constexpr size_t UsedLayout = 6;

enum Sounds : size_t { Coming, Praise = 4, One, Burst = 8, Two };

}  // namespace

// SetPath has to run before the mascot's place is stored, because it moves and scales the whole
// object. The mascot then waits below that place until AddCoin lifts it.
void GoldCollectAnimation::Awake() {
  if (type.size() > UsedLayout) currentActive = type[UsedLayout];
  currentActive->SetActive(true);
  mascot = currentActive->Child(0);
  SetPath();
  ori_pos = mascot->Position();
  mascot->SetPosition({ori_pos.x, ori_pos.y - Below * object->Scale().y, 0});
  finger->object->SetActive(false);
  PlayClip(Coming);
}

void GoldCollectAnimation::Start() {
  Camera* camera = Camera::Main();
  if (!camera) return;
  camera->layers = camera->layers & ~(1u << 2);
  camera->clears = false;
  if (ApplicationUtil::IsDeviceForPad()) coin->object->SetLocalScale(coin->object->LocalScale().x * 0.8f);
}

// Moves the animation in front of the camera and scales it to the camera's view. The path of the flying coins
// starts at the coin that was tapped and ends in the mascot's pot.
void GoldCollectAnimation::SetPath() {
  if (Camera* camera = Camera::Main()) {
    const Vec3 at = camera->object->Position();
    object->SetPosition({at.x, at.y, object->Position().z});
    // A camera size equal to HalfViewHeight gives scale 1, and twice that size gives scale 2.
    object->SetLocalScale(camera->size / HalfViewHeight);
  }
  // The nodes are stored as positions of this moment, so this step follows the move and the
  // scaling. The path needs at least one child, since `front` requires a list that isn't empty.
  auto* path = currentActive->GetBelow<TweenPath>(true);
  path->nodes.clear();
  for (Object* node : path->object->Children()) path->nodes.push_back(node->Position());
  path->nodeCount = static_cast<int>(path->nodes.size());
  coin_start_position = path->nodes.front();
}

// Ignores an index beyond the list and an entry without a clip.
void GoldCollectAnimation::PlayClip(size_t index) {
  if (index < clips.size() && clips[index]) player->Play(clips[index]);
}

void GoldCollectAnimation::StartCounter() {
  // The same timer first waits for the coin to appear and then counts down `disappearTime`.
  // Cancelling it here keeps a second call from leaving two countdowns running.
  autoCollect.Cancel();
  autoCollect = After(
      coin->Play("1", 1).duration,
      [this] {
        if (!Preferences::Has(KnowsHow)) ShowFinger();
        coin->object->Get<TriggerButtonComponent>()->Interactable = true;
        coin->Play("11", 0);
        autoCollect = After(disappearTime, [this] { OnClick(); }, this);
      },
      this);
}

// Repeats itself: animation "1", then "2", then this function again. `hint` holds whichever timer
// is pending, so cancelling it ends the loop at any stage.
void GoldCollectAnimation::ShowFinger() {
  finger->object->SetActive(true);
  hint = After(
      finger->Play("1", 1).duration,
      [this] { hint = After(finger->Play("2", 1).duration, [this] { ShowFinger(); }, this); }, this);
}

// Runs after a tap as well as after the countdown. Disabling the button makes a further call
// return early, so the coins are thrown once.
void GoldCollectAnimation::OnClick() {
  hint.Cancel();
  autoCollect.Cancel();
  finger->object->SetActive(false);
  auto* button = coin ? coin->object->Get<TriggerButtonComponent>() : nullptr;
  if (!button || !button->IsEnabled()) return;
  button->Interactable = false;
  button->SetEnabled(false);
  Preferences::Set(KnowsHow, 1);
  AddCoin(coinCount);
}

void GoldCollectAnimation::AddCoin(int count) {
  MoveTo(mascot, {ori_pos.x, ori_pos.y}, {.time = 0.5f, .ease = Ease::Linear});
  After(
      coin->Play("22", 1).duration,
      [this, count] {
        coin->object->SetActive(false);
        if (Object* glow = object->Child("glow")) FadeTo(glow, 0.35f, {.time = 0.4f});
        PlayClip(Burst);
        PlayCoinEffect(count);
        ObliqueThrowPool* pool = ObliqueThrowPool::ProxyFace();
        pool->AddCoin(count);
        // Has to be read directly after the throw: Update derives the number of landed coins from
        // how far `Waiting` has dropped below this value.
        thrown = pool->Waiting();
        // If no coins fly, continues at once, as if the last one had landed.
        if (thrown == 0) pool->CollectItem(nullptr);
      },
      this);
}

// Only chooses the sound; PlayCoinClip plays it later. 1 gives clip 5, 2 gives 9 + 2 - 2 = 9, 3
// gives 10, and 4 or more give 11.
void GoldCollectAnimation::PlayCoinEffect(int number) {
  if (number <= 0) return;
  const size_t index = number == 1 ? One : Two + std::min(number, 4) - 2;
  play_clip = [this, index] { PlayClip(index); };
}
void GoldCollectAnimation::PlayCoinClip() {
  if (play_clip) play_clip();
}

// Increases the shown number of coins whenever a flying coin has landed. After the last one, it is the number
// of coins that the child has won.
void GoldCollectAnimation::Update() {
  ObliqueThrowPool* pool = ObliqueThrowPool::ProxyFace();
  // Without a change since the last frame there is nothing to do, so the text jumps once per
  // change. The check for 0 also protects the division below.
  if (!counter || !pool || thrown == 0 || thrown - pool->Waiting() == landed) return;
  landed = thrown - pool->Waiting();
  counter->object->SetActive(true);
  // Multiplies before dividing, as whole numbers are rounded down. With 2 coins won and 10 thrown,
  // 4 landed show +0, 5 show +1 and all 10 show +2.
  counter->text = fmt::format("+{}", coinCount * landed / thrown);
  PunchScale(counter->object, 0.3f, {.time = 0.2f});
}

// Plays nothing itself; it only waits as long as animation "8" lasts. The number is ignored.
void GoldCollectAnimation::PlayFaceAnimationContinue(int, Action sender) {
  After(gold->Duration("8"), std::move(sender));
}

// The fade and the wait both last as long as animation "8". `then` runs before the object is
// destroyed, and the reference is checked afterwards because `then` may already have removed the
// object.
void GoldCollectAnimation::Leave(Action then) {
  FadeTo(object, 0, {.time = gold->Duration("8"), .ease = Ease::InQuad});
  PlayFaceAnimationContinue(0, [self = Ref(this), then = std::move(then)] {
    if (then) then();
    if (self) Destroy(self->object);
  });
}

void GoldCollectAnimation::PlayAnimation(int kind) { object->Child(0)->SetActive(kind != 0); }

GoldCollectAnimation* GoldCollectAnimation::FindOrCreate() {
  Object* found = FindObject(Collector);
  if (!found) found = Create("Prefabs/VuredAraz/GoldCollecter");
  if (!found) return nullptr;
  // Gives a newly created object the name that the next search looks for.
  found->SetName(std::string(Collector));
  return found->Get<GoldCollectAnimation>();
}

// If there is no collector, `sender` runs at once, so the calling screen still continues.
void GoldCollectAnimation::Collect(Award award, Action sender) {
  GoldCollectAnimation* collector = FindOrCreate();
  if (!collector) return sender();
  collector->object->Child("bg")->SetActive(award.isDark);
  collector->coinCount = award.coins;
  collector->StartCounter();
  ObliqueThrowPool::ProxyFace()->BindEndEvent(
      [collector = Ref(collector), award, sender = std::move(sender)] {
        if (award.isPraised) collector->PlayClip(Praise);
        After(
            collector->gold->Play("7").duration,
            [collector, sender] {
              collector->gold->Play("8");
              collector->Leave(sender);
            },
            collector);
      });
}

void GoldCollectAnimation::SayGoodbye(Action then) {
  After(
      gold->Play("55", 1).duration,
      [this, then = std::move(then)] { After(gold->Play("14", 1).duration, then, this); }, this);
}

// Skips the tap and throws the coins directly. If the collector is gone when the last coin lands,
// `sender` runs without the farewell.
void GoldCollectAnimation::ShowGoldCollector(int gold_count, int, Action sender) {
  GoldCollectAnimation* collector = FindOrCreate();
  if (!collector) return sender();
  collector->coinCount = gold_count;
  collector->AddCoin(gold_count);
  ObliqueThrowPool::ProxyFace()->BindEndEvent([collector = Ref(collector), sender = std::move(sender)] {
    if (!collector) return sender();
    collector->SayGoodbye([collector, sender] { collector->Leave(sender); });
  });
}

// Throws no coins: `sender` runs after the two farewell animations.
void GoldCollectAnimation::ShowGoldIsCollect(Action sender) {
  GoldCollectAnimation* collector = FindOrCreate();
  if (!collector) return sender();
  collector->SayGoodbye(std::move(sender));
}

DESCRIBE(GoldCollectAnimation, Field(disappearTime), Field(gold), Field(coin), Field(finger), Field(player),
         Field(clips), Field(coinCount), Field(describe), Field(currentActive), Field(coin_start_position),
         Field(counter), Method(StartCounter), Method(OnClick), Method(AddCoin), Method(PlayCoinEffect),
         Method(PlayFaceAnimationWait), Method(PlayFaceAnimationContinue), Method(PlayAnimation), Field(type),
         Function(ShowGoldCollector), Function(ShowGoldIsCollect));

}  // namespace sprout
