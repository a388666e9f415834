/*
 * Plays the tap animations of the rides and lets other objects bob while they are in view. A tap
 * arrives as a name, is matched to an animator and starts a task, which waits for the length that
 * Begin returns and then clears isAnimatorIng. The rides share that flag, so a tap that comes
 * while it is set is dropped. MLevelFloating works on its own, frame by frame.
 */
#include "literacy/map/MapProps.h"

#include <cmath>

#include "engine/core/Clock.h"
#include "engine/core/World.h"
#include "engine/draw/Camera.h"
#include "ui/AudioHelper.h"

namespace sprout {

void LevelSceneAnimator1::Start() {
  if (Object* source = FindObject("AudioSourceProp")) audioDubProp = source->Get<AudioSource>();
}

// Ends an animation that was interrupted when another scene covered the map.
void LevelSceneAnimator1::OnEnable() {
  // The flag does not tell which ride was moving, so all animators below go back to idle.
  if (!std::exchange(isAnimatorIng, false)) return;
  for (Animator* prop : object->GetAllBelow<Animator>(true)) prop->Play("1");
}

void LevelSceneAnimator1::AnimatorClickEvent(std::string colliderName) {
  if (isAnimatorIng) return;
  // These two return before objAnimator is set, so an unknown name never replays them.
  if (colliderName == "sweet_cone" && sweetCone) return (void)StartTask(PlaySweetCone());
  if (colliderName == "circustroup_clown" && circustroupClown) return (void)StartTask(PlayClown());

  const std::map<std::string_view, Animator*> props{{"ferri_swheel", ferriSwheel},
                                                    {"octopus", octopus},
                                                    {"slide", slide},
                                                    {"swing", swing},
                                                    {"carousel", carousel},
                                                    {"roller_coaster", rollerCoaster},
                                                    {"river_goose", riverGoose},
                                                    {"bird", bird},
                                                    {"rotary_swing", rotarySwing},
                                                    {"rotary_star", rotaryStar},
                                                    {"pirate", pirate},
                                                    {"water_slide", waterSlide},
                                                    {"rotating_cup", rotatingCup}};
  // A listed ride that this page lacks makes objAnimator null, so the last check starts nothing.
  // Only an unlisted name keeps the earlier ride.
  if (auto named = props.find(colliderName); named != props.end()) objAnimator = named->second;
  if (colliderName == "ferri_swheel" && ferrisWheelStar) StartTask(PlayProp(ferrisWheelStar));
  if (objAnimator) StartTask(PlayProp(objAnimator));
}

float LevelSceneAnimator1::Begin(Animator& prop, int state) {
  isAnimatorIng = true;
  prop.Play(std::to_string(state));
  AudioHelper::PlayAudio(audioDubProp, "Main/prop/" + prop.object->Name());
  return GetLengthByName(prop, std::to_string(state));
}

Task LevelSceneAnimator1::PlayProp(Ref<Animator> prop) {
  co_await Seconds{Begin(*prop, 2)};
  prop->Play("1");
  isAnimatorIng = false;
}

Task LevelSceneAnimator1::PlaySweetCone() {
  co_await Seconds{Begin(*sweetCone, sweetConeNum)};
  sweetCone->Play("1");
  isAnimatorIng = false;
  // The number moves on only after the wait, in the cycle 2, 3, 4, 2.
  sweetConeNum = sweetConeNum >= 4 ? 2 : sweetConeNum + 1;
}

// Plays two animations of the clown one after another. The first tap plays 2 and 3, the second 4 and 1, and
// so on.
Task LevelSceneAnimator1::PlayClown() {
  co_await Seconds{Begin(*circustroupClown, circustroupClownNum)};
  const int second = circustroupClownNum >= 4 ? 1 : circustroupClownNum + 1;
  // Nothing waits for this second animation, so a new tap can cut it short.
  circustroupClown->Play(std::to_string(second));
  circustroupClownNum = second + 1;
  isAnimatorIng = false;
}

void MLevelFloating::Start() {
  oldPos = object->LocalPosition();
  // This divides whole numbers: 10 to 14 give 2 and 15 to 19 give 3, so the default radius of 2
  // becomes 4 or 6.
  radius *= Chance::Int(10, 20) / 5;
}

void MLevelFloating::Update() {
  const Camera* camera = Camera::Main();
  if (!camera) return;
  const Box view = camera->View(), own = object->WorldBounds();
  if (own.Right() < view.x || own.x > view.Right()) return;
  radian += perRadian;
  // Counts from the starting position, not the present one, so errors cannot add up. With the
  // default step of 0.1, a full wave takes about 63 frames.
  object->SetLocalPosition({oldPos.x, oldPos.y + std::cos(radian) * radius, oldPos.z});
}

DESCRIBE(LevelSceneAnimator1, Field(ferriSwheel), Field(ferrisWheelStar), Field(octopus), Field(slide),
         Field(swing), Field(carousel), Field(rollerCoaster), Field(rotarySwing), Field(rotaryStar),
         Field(bird), Field(riverGoose), Field(sweetCone), Field(circustroupClown), Field(pirate),
         Field(waterSlide), Field(rotatingCup), Field(isAnimatorIng), Method(AnimatorClickEvent));
DESCRIBE(MLevelFloating, Field(radian), Field(perRadian), Field(radius));

}  // namespace sprout
