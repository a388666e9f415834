/*
 * Darkens the picture except for a hole around one object. SpotWhat creates the overlay on first
 * use and reuses it later, fitting the hole to the new target. ReBake only hides the overlay,
 * while NotUseAndCollect also destroys the component's object. Other components, such as
 * SpotLeadUtil, reach the newest ShadowBake through _instance.
 */
#include "ui/animation/ShadowBake.h"

#include "engine/core/World.h"
#include "engine/scene/Template.h"

namespace sprout {
namespace {

Ref<ShadowBake> current;

std::optional<Box> ShownBox(const Object& target) {
  std::optional<Box> shown;
  for (Visual* visual : target.GetAllBelow<Visual>()) {
    Box box = visual->object->HasRect() ? visual->object->WorldBounds() : visual->WorldBounds();
    // Boxes without an area are left out, because they would stretch the result to a place where
    // nothing is seen. If none remains, the result is empty.
    if (box.width > 0 && box.height > 0) shown = shown ? shown->Including(box) : box;
  }
  return shown;
}
Box Around(Vec2 center, Vec2 half) { return {center.x - half.x, center.y - half.y, 2 * half.x, 2 * half.y}; }

}  // namespace

ShadowBake* ShadowBake::_instance() { return current; }
void ShadowBake::Awake() { current = this; }
void ShadowBake::OnDestroy() {
  // A newer ShadowBake may already have taken the place of this one.
  if (!current || current.get() == this) current = nullptr;
}

Spotlight* ShadowBake::SpotWhat(Object* target, int ligthType, float angle, float range) {
  if (!_light) {
    _light = Object::Create("light", object)->Add<Spotlight>();
    _light->order = 500;  // draws the dark overlay in front of the game's objects
  }
  // The radius of a cone of light at distance `range`, which counts as 3 at most. An angle of 60
  // and a range of 10 give 3 * tan(30°), about 1.73.
  float reach = std::min(range, 3.f) * std::tan(angle / 2 * std::numbers::pi_v<float> / 180);
  const Cookie& mask = cookie.at(ligthType);
  const Vec2 center = target->Position();
  Box hole = Around(center, mask.size * reach);
  if (auto shown = ShownBox(*target)) {
    // The hole is symmetrical around the target's position, so the further side counts. If the box
    // reaches from 1 left of it to 3 right of it, the half width is 3.
    const Vec2 far{std::max(center.x - shown->x, shown->Right() - center.x),
                   std::max(center.y - shown->y, shown->Top() - center.y)};
    const bool isCircle = ligthType == static_cast<int>(ShadowBakeLigthType::circle);
    // A circle must reach the corners of the box, so its radius is the diagonal: 5 for distances
    // of 3 and 4.
    hole = hole.Including(Around(center, isCircle ? Vec2{far.Length(), far.Length()} : far));
  }
  _light->object->SetActive(true);
  _light->ShowWorld(hole, 0.1f);
  _light->corner = mask.corner;
  return _light;
}
void ShadowBake::ReBake() {
  if (_light) _light->object->SetActive(false);
}
void ShadowBake::NotUseAndCollect() {
  ReBake();
  Destroy(object);
}

void SpotLeadUtil::Start() {
  if (Object* lead = Create("LeadCommon/lead_obj")) lead->SetName("lead_obj");
  // `_target` must be set if there is a ShadowBake. Without one, only the lead object is created.
  if (ShadowBake* shadow = ShadowBake::_instance()) shadow->SpotWhat(&*_target, 0, 60, 10);
}

DESCRIBE(ShadowBake::Cookie, Field(size), Field(corner));
DESCRIBE(ShadowBake, Field(cookie), Function(_instance), Field(_light), Method(SpotWhat), Method(ReBake),
         Method(NotUseAndCollect));
DESCRIBE(SpotLeadUtil, Field(_target));

}  // namespace sprout
