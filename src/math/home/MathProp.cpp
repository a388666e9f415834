/*
 * Plays the life of one background prop. Start sets it moving if its variant has a path, and a tap
 * starts the task Leave, which plays the reaction, then the exit, and finally destroys the object.
 * The home screen counts the closing message to know when to bring new props.
 */
#include "math/home/MathProp.h"

#include "engine/core/Bus.h"
#include "engine/core/World.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "engine/physics/HitShapes.h"
#include "engine/skeleton/Armature.h"
#include "ui/animation/TweenPath.h"

namespace sprout {
namespace {

struct Variant {
  // `path` is null for variants that do not follow a path.
  const char *path, *exitState;
  float exitSeconds;
};
constexpr Variant All[MathProp::Variants] = {{"props1_path_0", "an1", 4.5f}, {"props2_path_0", "an2", 3.5f},
                                             {nullptr, "an3", 1.1f},         {nullptr, "an4", 1.1f},
                                             {nullptr, "an5", 1.1f},         {nullptr, "an6", 2.5f},
                                             {nullptr, "an7", 3.5f}};

// Variants count from 1, rows from 0. Numbers out of range are clamped: 0 gives the first row and
// 9 the last.
const Variant& RowOf(int variant) { return All[std::clamp(variant, 1, MathProp::Variants) - 1]; }

}  // namespace

DESCRIBE(MathProp, Field(variant), Method(onMoveClick), Method(TweenMoveTo));

void MathProp::Start() {
  if (const char* path = RowOf(variant).path) TweenMoveTo(path, 0.5f);
}

void MathProp::TweenMoveTo(std::string path, float time) {
  if (auto points = TweenPath::GetPath(path))
    MoveAlong(object, *points, {.time = time, .ease = Ease::Linear}, true);
}

void MathProp::onMoveClick() {
  auto* box = object->Get<HitBox>();
  // The hit box stays disabled after the first tap. A second Leave would send Gone twice for one
  // prop and upset the home screen's count.
  if (!box->IsEnabled()) return;
  box->SetEnabled(false);
  StartTask(Leave(this));
}

Task MathProp::Leave(Ref<MathProp> prop) {
  const Variant& row = RowOf(prop->variant);
  auto* figure = prop->object->GetBelow<Armature>();
  co_await Seconds{figure->Play("2", 1).duration};
  figure->Play("1", 0);
  prop->object->Get<Animator>()->Play(row.exitState);
  // The object must outlive its exit animation, so this wait comes from the variant's row.
  co_await Seconds{row.exitSeconds};
  Destroy(prop->object);
  Bus::Send(Gone);
}

}  // namespace sprout
