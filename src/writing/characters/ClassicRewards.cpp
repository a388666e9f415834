/*
 * Walks animated reward figures through their states as strokes are finished, and calls
 * `CompleteWrite` once the last animation or flight is over. The Init functions hang sounds and
 * that call on animation states, so they have to run before the figure's first step.
 * `EatFoodAndChangeColor` needs no listeners, because a timer completes it. Listeners and timers
 * hold the scene by reference, so the scene must outlive them.
 */
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "ui/animation/AnimatorMini.h"
#include "writing/characters/Rewards.h"
#include "writing/characters/SceneCaches.h"

namespace sprout::Rewards {
namespace {

// Indices of the parameters in the animator of the cartoon figure that rewards the child.
constexpr int GoesOn = 0, Turn = 1, Side = 2;

// Steps count from 0: with 4 entries in `DB`, step 3 is the last. Without `DB`, every step counts
// as the last.
bool IsLast(const OtherSetting& scene, int step) { return !scene.DB || step >= scene.DB->Count() - 1; }
void Change(OtherSetting& scene, int state) { scene.animator->ChangeState(std::to_string(state)); }

// Runs `action` when the animation state `state` starts or ends. An earlier listener of that state is
// replaced.
void Listen(OtherSetting& scene, const std::string& state, bool atEnd, Action action) {
  // Without the removal, a repeated setup would play sounds and complete the writing twice.
  scene.animator->RemoveListenerAll(state, atEnd);
  scene.animator->AddListener(state, atEnd, std::move(action));
}
void ClipAt(OtherSetting& scene, const std::string& state, int clip) {
  Listen(scene, state, false, [&scene, clip] { scene.PlayClip(clip); });
}
void CompleteAfter(OtherSetting& scene, const std::string& state) {
  Listen(scene, state, true, [&scene] { scene.CompleteWrite(); });
}

// Sets up a toy machine to which each finished stroke adds a part, with a star burst. From the first part on,
// the machine is drawn in front of the scene.
void InitAssembly(OtherSetting& scene) {
  for (int state = 1; state <= 10; ++state)
    Listen(scene, std::to_string(state), false, [&scene, state] {
      Object* boom = state == 1 ? scene.Neighbour("default2") : nullptr;
      // The first part lifts the machine from -3 to 1, and the burst to 2, so that it shows in
      // front of the machine.
      if (state == 1) scene.animator->anim->order = 1;
      if (boom) boom->Get<AnimatorMini>()->anim->order = 2;
      PlayBurst(scene);
      scene.PlayClip(0);
    });
  scene.animator->anim->order = -3;
  scene.animator->SetBool(Turn, false);
}

}  // namespace

void EatFoodAndChangeColor(OtherSetting& scene, int step) {
  // Steps 0 to 4 give states 2, 3, 4, 5 and 2; step 5 gives 2 again.
  int state = step % 5 == 4 ? 2 : step % 5 + 2;
  LogInfo("before: {}", step + 2);
  LogInfo("after: step: {} r: {}", step % 5, state);
  Change(scene, state);
  scene.PlayClip(0);
  if (IsLast(scene, step)) scene.Later(scene.animator->duration + 0.1, [&scene] { scene.CompleteWrite(); });
}

void InitEatChip(OtherSetting& scene) {
  CompleteAfter(scene, "touch (1)");
  ClipAt(scene, "touch", 1);
  scene.animator->SetBool(Turn, true);
}

void EatChip(OtherSetting& scene, int step) {
  // `Turn` goes from true to false at the last stroke, the reverse of the balloon and the flying
  // machine.
  if (IsLast(scene, step)) scene.animator->SetBool(Turn, false);
  scene.animator->ChangeState("eat");
  scene.PlayClip(0);
}

void InitBeatBalloon(OtherSetting& scene) {
  // Matches `BeatBalloon`: step 0 enters state 2, which plays clip 0, and step 4 enters state 6,
  // which plays clip 4.
  for (int clip = 0; clip < 5; ++clip) ClipAt(scene, std::to_string(clip + 2), clip);
  ClipAt(scene, "over", 5);
  CompleteAfter(scene, "jump");
  scene.animator->SetBool(Turn, false);
}

void BeatBalloon(OtherSetting& scene, int step) {
  if (IsLast(scene, step)) scene.animator->SetBool(Turn, true);
  Change(scene, step + 2);
}

void InitFlyMachine(OtherSetting& scene) {
  InitAssembly(scene);
  Listen(scene, "launch", false, [&scene] {
    PlayBurst(scene);
    scene.PlayClip(1);
  });
  Listen(scene, "a", false, [&scene] {
    scene.PlayClip(2);
    FlyAway(scene, scene.animator->anim->object, 0.8, [&scene] { scene.CompleteWrite(); });
  });
}

void FlyMachine(OtherSetting& scene, int step) {
  if (IsLast(scene, step)) scene.animator->SetBool(Turn, true);
  Change(scene, step + 1);
}

void InitRobot(OtherSetting& scene) {
  InitAssembly(scene);
  Listen(scene, "a", false, [&scene] {
    scene.PlayClip(1);
    // The robot still plays "end" after its flight, and the end of that state completes the
    // writing.
    FlyAway(scene, scene.animator->anim->object, 0.81, [&scene] { scene.animator->ChangeState("end"); });
  });
  CompleteAfter(scene, "end");
}

void InitDrink(OtherSetting& scene) {
  Listen(scene, "last", true, [&scene] { scene.PlayClip(5); });
  CompleteAfter(scene, "end");
  scene.animator->SetBool(GoesOn, true);
}

void Drink(OtherSetting& scene, int step) {
  // Before the last stroke, state and clip follow the step: step 1 enters state 3 with clip 1. The
  // last stroke uses "last" and clip 4, whatever its number.
  if (!IsLast(scene, step)) {
    Change(scene, step + 2);
    return scene.PlayClip(step);
  }
  scene.animator->SetBool(GoesOn, false);
  scene.PlayClip(4);
  scene.animator->ChangeState("last");
}

void InitBath(OtherSetting& scene) {
  int clip = 0;
  for (const char* state : {"status1", "status2", "end", "end_loop"}) ClipAt(scene, state, clip++);
  CompleteAfter(scene, "end_loop");
  scene.animator->SetBool(Turn, false);
  scene.player2->Stop();
}

void Bath(OtherSetting& scene, int step) {
  if (IsLast(scene, step)) scene.animator->SetBool(Turn, true);
  int side = scene.animator->GetInteger(Side);
  // `Side` flips between 0 and 1, so strokes alternate between "status1" and "status2". With
  // another value the figure keeps its state.
  if (side != 0 && side != 1) return;
  scene.animator->ChangeState(side == 0 ? "status1" : "status2");
  scene.animator->SetInteger(Side, 1 - side);
}

}  // namespace sprout::Rewards
