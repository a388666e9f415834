/*
 * Implements the rewards for characters that are written several times. The Init functions
 * register what happens when the figure writes, idles or reaches certain animation states; the
 * step functions ask CountStroke what a finished stroke completes and choose the animation for it.
 * The first two rounds run on animatorLite, the third on the AnimatorMini in `animator`. The end
 * of a state, reported to a listener, usually decides when the game restarts or ends. The
 * listeners hold the OtherSetting by reference, so it must outlive them.
 */
#include "engine/core/Clock.h"
#include "engine/files/Preferences.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "platform/PreferenceKey.h"
#include "ui/animation/AnimatorLite.h"
#include "ui/animation/AnimatorMini.h"
#include "writing/characters/GoodsSelection.h"
#include "writing/characters/Rewards.h"
#include "writing/characters/SceneCaches.h"
#include "writing/characters/WriteController.h"

namespace sprout::Rewards {
namespace {

constexpr PreferenceKey<int> NewWriteStatusKey{{"DEFAULT_KEY_NEW_WRITE_STATUS"}};

using enum CountedStroke::Kind;

void Play(OtherSetting& scene, const std::string& state) { scene.animatorLite->Play(state); }
bool StateBegins(const OtherSetting& scene, char letter) {
  return scene.animatorLite->CurrentState().starts_with(letter);
}

// Returns the name of the cartoon figure's writing or idle animation in its present colour or shape, such as
// "kiwi_write" or "kiwi_idle".
std::string Pose(const OtherSetting& scene, bool writing = false) {
  const std::string& state = scene.animatorLite->CurrentState();
  // Keeps the part before the first underscore: "y_appear" becomes "y_idle". A state without an
  // underscore keeps its whole name as the beginning.
  return state.substr(0, state.find('_')) + (writing ? "_write" : "_idle");
}

// Makes the cartoon figure change its pose whenever the child begins or stops writing. Once the character is
// complete, the pose stays, because its end animation is already playing.
void PoseWhileWriting(OtherSetting& scene, std::string (*pose)(const OtherSetting&, bool)) {
  scene.controller->writeEvent = [&scene, pose](bool writing) {
    // CountStroke raises writtenRounds with the last stroke, which is what blocks further poses
    // here.
    if (scene.controller->canTouch && scene.writtenRounds < scene.controller->threeTimesCount)
      Play(scene, pose(scene, writing));
  };
}

// Runs an action for one occurrence of a state. The listener is removed before the action runs, so
// an action that registers a new listener for the same state doesn't lose it.
void Once(OtherSetting& scene, const std::string& state, bool atEnd, Action action) {
  scene.animatorLite->AddListener(state, atEnd, [&scene, state, atEnd, action = std::move(action)] {
    Action present = action;  // a copy, since RemoveListener destroys this lambda and its `action`
    scene.animatorLite->RemoveListener(state, atEnd);
    present();
  });
}
void AgainAfter(OtherSetting& scene, const std::string& state) {
  Once(scene, state, true, [&scene] { scene.controller->ResetGame(); });
}
void EndAfter(OtherSetting& scene, const std::string& state) {
  Once(scene, state, true, [&scene] { scene.CompleteWrite(); });
}

constexpr std::string_view CaddyColours = "gybp";
// Returns the colour's place in CaddyColours, which is also its row in GetCaddyType's table, or -1
// for another letter.
int MatchCaddyType(char colour) {
  size_t row = CaddyColours.find(colour);
  return row == CaddyColours.npos ? -1 : int(row);
}

// Changes the cartoon figure to another random colour. It never returns to its first colour, "g".
void GetCaddyType(OtherSetting& scene) {
  // The rows follow the order of CaddyColours, and no row contains its own colour. From "b_idle",
  // row 2 offers y and p; if p is drawn, the animation is "b_p" and caddyType is 4.
  constexpr std::string_view Targets[] = {"ybp", "bp", "yp", "yb"};
  char from = scene.animatorLite->CurrentState()[0];
  int row = MatchCaddyType(from);
  if (row < 0) return LogWarning("the writing figure has no colour {}", from);
  char to = Targets[row][size_t(Chance::Int(0, int(Targets[row].size())))];
  std::string name{from, '_', to};
  int caddyType = MatchCaddyType(to) + 1;
  LogInfo("type: {}, {}, caddyType: {}", row, name, caddyType);
  scene.animatorLite->SetInteger("caddyType", caddyType);
  Play(scene, name);
  if (scene.clipCache) PlayOneShot(scene.clipCache->Item(0));
}

// Called each time the cartoon figure's idle animation ends. Once the child has completed the character,
// starts the game again or, after the second time, ends it.
void OnColourReached(OtherSetting& scene) {
  // The idle animation also ends while the child is still writing; those calls must change
  // nothing.
  if (scene.writtenRounds < scene.controller->threeTimesCount) return;
  scene.animatorLite->SetInteger("caddyType", 0);
  if (scene.writtenRounds < 2) return scene.controller->ResetGame();
  NewWriteStatusKey.Set(1);
  scene.CompleteWrite();
}

void PlayBalloonClip(OtherSetting& scene) { scene.PlayClip(1); }

}  // namespace

// Counts a finished stroke in the animator's parameter "count". Returns what the stroke completes: nothing,
// or the character for the first, second or third time.
CountedStroke CountStroke(OtherSetting& scene, int round) {
  // Round 2 needs the AnimatorMini; without it, or with a round outside 0 to 2, nothing is
  // counted.
  if (round < 0 || round > 2 || (round == 2 && !scene.animator)) return {};
  int number =
      (round == 2 ? scene.animator->GetInteger("count") : scene.animatorLite->GetInteger("count")) + 1;
  // With three strokes, the count goes to 1, then 2, and the third stroke sets it back to 0, so
  // that the next round counts from the beginning. The returned number is still 3.
  bool isLast = number >= scene.controller->Strokes();
  if (round == 2) {
    scene.animator->SetInteger("count", isLast ? 0 : number);
    return {isLast ? ThirdEnd : ThirdStroke, number};
  }
  scene.animatorLite->SetInteger("count", isLast ? 0 : number);
  if (!isLast) return {Stroke, number};
  // Round 0 gives 1 and round 1 gives 2. The third round returns above and leaves writtenRounds as
  // it is.
  scene.writtenRounds = round + 1;
  scene.controller->ResetTrail();
  return {round == 0 ? FirstEnd : SecondEnd, number};
}

// Sets up the reward in which a cartoon figure eats while the child writes, and changes its colour each time
// the character is complete.
void InitNewEatFoodAndChangeColor(OtherSetting& scene) {
  AnimatorLite& machine = *scene.animatorLite;
  machine.SetEnabled(true);
  PoseWhileWriting(scene, Pose);
  for (char colour : CaddyColours) {
    // The first colour is left out, since a change of colour never ends in "g": its idle animation
    // can't mean that a character was completed.
    if (colour != 'g')
      machine.AddListener(fmt::format("{}_idle", colour), true, [&scene] { OnColourReached(scene); });
    machine.AddListener(fmt::format("{}_prepare", colour), false,
                        [&scene] { scene.Later(0.1, [&scene] { scene.PlayClip(2); }); });
  }
}

void NewEatFoodAndChangeColor(OtherSetting& scene, int step) {
  auto kind = CountStroke(scene, step).kind;
  if (kind == Stroke) Play(scene, Pose(scene));
  if (kind == FirstEnd || kind == SecondEnd) GetCaddyType(scene);
  if (kind != ThirdEnd) return;
  // The animator's parameter is set before the state changes, so the new state starts with it in
  // place.
  scene.animator->SetInteger("caddyType", 3);
  scene.animator->ChangeState("3");
  if (auto* effect = scene.anim_Effect() ? scene.anim_Effect()->Get<Armature>() : nullptr) effect->Play("3");
}

void InitNewBeatBalloon(OtherSetting& scene) {
  int chance = Chance::Int(0, 2);
  LogInfo("rand: {}", chance);
  // Chosen before the animator is enabled, so that it can begin with this state. The first letter,
  // p or y, later selects the animation for the first completion.
  scene.animatorLite->SetAsDefaultState(chance ? "p_appear" : "y_appear");
  scene.animatorLite->SetEnabled(true);
  PoseWhileWriting(scene, Pose);
  AgainAfter(scene, "1");
  AgainAfter(scene, "2");
  EndAfter(scene, "over");
}

void NewBeatBalloon(OtherSetting& scene, int step) {
  switch (auto kind = CountStroke(scene, step).kind) {
    case Nothing:
      return;
    case Stroke:
      return Play(scene, Pose(scene));
    case FirstEnd:
    case SecondEnd:
      scene.animatorLite->SetBool("isWrite", false);
      PlayBalloonClip(scene);
      // The listeners from InitNewBeatBalloon restart the game when "1" or "2" ends. The second
      // completion plays "3" instead, which has no such listener.
      if (kind == FirstEnd) return Play(scene, StateBegins(scene, 'y') ? "1" : "2");
      Play(scene, "3");
      scene.PlayClip(2);
      // The delay is the length of player2's clip, so it must be read after PlayClip has started
      // sound 2.
      return scene.Later(LengthOf(scene.player2->clip), [&scene] { scene.PlayClip(3); });
    case ThirdEnd:
      // The last stroke of the third round sets the flag first and then shares the change to state
      // "3" with the other strokes.
      scene.animator->SetBool("complete", true);
      PlayBalloonClip(scene);
      [[fallthrough]];
    case ThirdStroke:
      return scene.animator->ChangeState("3");
  }
}

void InitNewBath(OtherSetting& scene) {
  // The type is 1 or 2, and its number is also the name of the animation that plays while the
  // child writes.
  scene.animatorLite->SetInteger("type", Chance::Int(0, 2) ? 2 : 1);
  scene.animatorLite->SetEnabled(true);
  PoseWhileWriting(scene, [](const OtherSetting& scene, bool writing) {
    return writing ? std::to_string(scene.animatorLite->GetInteger("type")) : "idle";
  });
  scene.animatorLite->AddListener("wash", false, [&scene] { scene.PlayClip(1); });
}

void NewBath(OtherSetting& scene, int step) {
  auto again = [&scene] {
    scene.controller->ResetGame();
    Play(scene, "idle");
  };
  switch (CountStroke(scene, step).kind) {
    case Nothing:
      return;
    case Stroke:
      return Play(scene, "idle");
    case FirstEnd:
      // Swaps 1 and 2, so the second round shows the other animation.
      scene.animatorLite->SetInteger("type", scene.animatorLite->GetInteger("type") == 1 ? 2 : 1);
      Once(scene, "over", true, [&scene, again] { scene.Later(1, again); });
      return Play(scene, "wash");
    case SecondEnd:
      // The first round's listener for "over" removed itself when it ran, so this time the state's
      // end finishes the game instead of restarting it.
      EndAfter(scene, "over");
      return Play(scene, "wash");
    case ThirdEnd:
      scene.animator->SetInteger("type", Chance::Int(0, 2));
      [[fallthrough]];
    case ThirdStroke:
      return scene.animator->ChangeState("3");
  }
}

void InitNewDrink(OtherSetting& scene) {
  scene.animatorLite->SetAsDefaultState(Chance::Int(0, 2) ? "kiwi_idle" : "w_idle");
  scene.animatorLite->SetEnabled(true);
  PoseWhileWriting(scene, Pose);
  // Can be registered from the start, because the first completion plays "w_eat" or "kiwi_eat" and
  // only the second plays "o_eat".
  EndAfter(scene, "o_eat");
}

void NewDrink(OtherSetting& scene, int step) {
  auto finish = [&scene] {
    scene.Later(2, [&scene] { scene.PlayClip(4); });
    scene.animator->ChangeState("o-finish");
  };
  switch (CountStroke(scene, step).kind) {
    case Nothing:
      return;
    case Stroke:
      return Play(scene, Pose(scene));
    case FirstEnd:
      // Waits for the beginning of "o_idle", not its end, and is registered before the eating
      // animation starts, so that it can't be missed.
      Once(scene, "o_idle", false, [&scene] { scene.Later(1, [&scene] { scene.controller->ResetGame(); }); });
      Play(scene, StateBegins(scene, 'w') ? "w_eat" : "kiwi_eat");
      return scene.PlayClip(1);
    case SecondEnd:
      Play(scene, "o_eat");
      return scene.PlayClip(1);
    case ThirdStroke:
      return scene.animator->ChangeState("3");
    case ThirdEnd:
      // If the scene has a GoodsSelection, the ending is left to its FillCallback; otherwise it
      // plays at once.
      if (auto* goods = FindFirst<GoodsSelection>()) goods->FillCallback = finish;
      else finish();
  }
}

void InitNewEatChip(OtherSetting& scene) {
  PoseWhileWriting(
      scene, [](const OtherSetting&, bool writing) { return std::string(writing ? "wantEat" : "hungry"); });
  // Two listeners share the state "over": this one plays a sound when it begins, the next one
  // finishes the game when it ends.
  Once(scene, "over", false, [&scene] { scene.PlayClip(1); });
  EndAfter(scene, "over");
}

void NewEatChip(OtherSetting& scene, int step) {
  auto kind = CountStroke(scene, step).kind;
  if (kind == Stroke) Play(scene, "hungry");
  if (kind != FirstEnd && kind != SecondEnd && kind != ThirdEnd) return;
  scene.PlayClip(0);
  if (kind == ThirdEnd) return scene.animator->ChangeState("preper-3");
  // The first completion restarts the game when "eat" ends. The second sets isEnd instead and
  // leaves the finish to the listener for "over".
  if (kind == FirstEnd) AgainAfter(scene, "eat");
  else scene.animatorLite->SetBool("isEnd", true);
  // Plays one of "1", "2" and "3", since the random number is 0, 1 or 2.
  Play(scene, std::to_string(1 + Chance::Int(0, 3)));
}

}  // namespace sprout::Rewards
