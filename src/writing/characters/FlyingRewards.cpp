/*
 * Animates flying rewards whose states are named by a colour letter and a part, and supplies the
 * two-leg flight and the burst that other figures share. `InitFlying` hangs sounds and the
 * departure on the states; `NewFlyMachine` then shows parts as strokes are counted. A round in "b"
 * or "p" ends with the machine back in place as "g" and the game reset, and the round in "g"
 * completes the writing.
 */
#include "engine/core/Clock.h"
#include "engine/motion/Tween.h"
#include "engine/skeleton/Armature.h"
#include "ui/animation/AnimatorLite.h"
#include "ui/animation/AnimatorMini.h"
#include "ui/animation/TweenPath.h"
#include "writing/characters/Rewards.h"
#include "writing/characters/WriteController.h"

namespace sprout::Rewards {
namespace {

// The colours of the flying machine, each as the first letter of its animation states' names. The last colour
// is for the second time that the child writes the character.
constexpr const char* Colours[] = {"b", "p", "g"};

// The scene must have one of the two animators; `animator` wins if both are set.
Armature& Machine(const OtherSetting& scene) {
  return scene.animator ? *scene.animator->anim : *scene.animatorLite->anim;
}

void FlyLeg(Object* figure, const char* path, bool jumpsToStart) {
  auto way = TweenPath::GetPath(path);
  // A missing or empty path leaves the figure where it is, while the timers of `FlyAway` run on.
  if (!way || way->empty()) return;
  if (jumpsToStart) figure->SetPosition(Vec2(way->front()));
  MoveAlong(figure, *way, {.time = 0.8f, .ease = Ease::Linear});
}

void FireBurst(OtherSetting& scene, int index) {
  Object* bursts = scene.Neighbour("boom_anim");
  Ref<Object> burst = bursts ? bursts->Child(index) : nullptr;
  if (!burst) return;
  burst->SetActive(true);
  for (auto* armature : burst->GetAllBelow<Armature>()) armature->Play("1");
  scene.Later(OtherSetting::GetAnimDuration(burst->GetBelow<Armature>(), "1"),
              [burst] { burst->SetActive(false); });
}

void OnOver(OtherSetting& scene, bool isLastRound) {
  Armature& machine = Machine(scene);
  // `home` is captured while the arguments are built, before `FlyAway` moves the machine. The
  // callback comes after 0.81 + 0.8 seconds in the last round, otherwise after 0.81 + 1.5.
  FlyAway(scene, machine.object, isLastRound ? 0.8 : 1.5,
          [&scene, &machine, isLastRound, home = machine.object->Position()] {
            StopTweens(machine.object);
            machine.object->SetPosition(home);
            if (isLastRound) return scene.CompleteWrite();
            machine.order = -3;
            scene.animatorLite->Play("g_idle");
            scene.controller->ResetGame();
          });
}

// Sets up the flying machine. `fire`, `fade` and `over` are the indices of the sounds that play in the
// animation states of these names; -1 plays no sound.
void InitFlying(OtherSetting& scene, int fire, int fade, int over) {
  AnimatorLite& machine = *scene.animatorLite;
  machine.SetEnabled(true);
  // A draw of 0 gives "b_idle". The listeners below cover all colours, because "g" follows in the
  // next round.
  machine.SetAsDefaultState(Chance::Int(0, 2) ? "p_idle" : "b_idle");
  for (std::string colour : Colours) {
    machine.AddListener(colour + "_1", false, [&scene] { Machine(scene).order = 5; });
    machine.AddListener(colour + "_fire", false, [&scene, fire] { scene.PlayClip(fire); });
    if (fade >= 0) machine.AddListener(colour + "_fade", false, [&scene, fade] { scene.PlayClip(fade); });
    machine.AddListener(colour + "_over", false, [&scene, over, isLastRound = colour == "g"] {
      if (over >= 0) scene.PlayClip(over);
      OnOver(scene, isLastRound);
    });
  }
}

void _PlayFlyMachine(OtherSetting& scene, int index) {
  // Keeps the colour of the current state: from "p_idle", index 1 leads to "p_1".
  scene.animatorLite->Play(fmt::format("{}_{}", scene.animatorLite->CurrentState().substr(0, 1), index));
  if (scene.animType == AnimType::new_FlyMachine) scene.Later(0.2, [&scene] { scene.PlayClip(0); });
  else scene.PlayClip(5);
}

}  // namespace

void FlyAway(OtherSetting& scene, Object* figure, double seconds, Action then) {
  FlyLeg(figure, "1p", false);
  // The first leg takes 0.8 seconds, so it's over before the figure jumps to the second path.
  // `then` runs `seconds` after that jump.
  scene.Later(0.81, [&scene, figure = Ref(figure), seconds, then = std::move(then)] {
    FlyLeg(figure, "2p", true);
    scene.Later(seconds, then);
  });
}

void PlayBurst(OtherSetting& scene) {
  Object* boom = scene.Neighbour("default2");
  if (auto* machine = boom ? boom->Get<AnimatorMini>() : nullptr) machine->anim->Play("1");
}

void InitNewRobot(OtherSetting& scene) { InitFlying(scene, 0, 1, -1); }
void InitNewFlyMachine(OtherSetting& scene) { InitFlying(scene, 1, -1, 2); }

void NewFlyMachine(OtherSetting& scene, int step) {
  auto [kind, number] = CountStroke(scene, step);
  if (kind == CountedStroke::Nothing) return;
  // The two third kinds share the burst of `PlayBurst`, delayed or at once. Other strokes light
  // their own child of "boom_anim": number 1 uses child 0.
  if (kind == CountedStroke::ThirdStroke) scene.Later(0.2, [&scene] { PlayBurst(scene); });
  else if (kind == CountedStroke::ThirdEnd) PlayBurst(scene);
  else scene.Later(0.4, [&scene, number] { FireBurst(scene, number - 1); });
  // At step 2 the part is one behind the count, so number 3 would show part 2.
  _PlayFlyMachine(scene, step == 2 ? number - 1 : number);
}

}  // namespace sprout::Rewards
