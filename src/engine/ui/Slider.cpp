/*
 * Maps a value between two limits to a place on a track, and back. Arrange and Follow share
 * Travel, so that the knob is drawn where a finger would select the same value. FieldsChanged
 * limits the value and asks for a new layout; Set adds the event for a changed value.
 */
#include "engine/ui/Slider.h"

#include "engine/core/Type.h"

namespace sprout {

float Slider::Fraction() const { return max > min ? std::clamp((value - min) / (max - min), 0.f, 1.f) : 0; }

void Slider::Set(float to) {
  float before = value;
  value = to;
  // Compares after the assignment, which may have limited the value: at a maximum of 10, Set(12)
  // on a value of 10 raises nothing.
  if (value != before) changed.Raise(value);
}

void Slider::FieldsChanged() {
  // The value is NaN if it was computed as a fraction of a length that is still unknown.
  float wanted = std::isnan(value) ? min.get() : value.get();
  // If max is below min, both limits become min, since std::clamp needs them in order.
  float within = std::clamp(wanted, min.get(), std::max(min.get(), max.get()));
  if (value != within) value = within;
  if (object) object->Rearrange();
}

// Leaves half a knob free at each end: a box from -100 to 100 with a knob of 20 gives a start of
// -90 and a length of 180.
float Slider::Travel(float& start) const {
  Box box = object->LocalBox();
  Vec2 size = knob.get() ? knob.get()->Size() : Vec2{};
  start = upright ? box.y + size.y / 2 : box.x + size.x / 2;
  return upright ? box.height - size.y : box.width - size.x;
}

void Slider::Arrange() {
  float start = 0, travel = Travel(start), along = start + travel * Fraction();
  Box box = object->LocalBox();
  Vec2 pivot = object->GetRect().pivot;
  if (Object* moved = knob.get()) {
    RectPlace place = moved->GetRect();
    place.anchorMin = place.anchorMax = pivot;
    place.pivot = {0.5f, 0.5f};
    place.position = upright ? Vec2{box.Center().x, along} : Vec2{along, box.Center().y};
    moved->SetRect(place);
  }
  if (Object* grown = fill.get()) {  // the filled part of the track reaches from its start to the knob
    RectPlace place = grown->GetRect();
    auto axis = [this](Vec2& v) -> float& { return upright ? v.y : v.x; };
    axis(place.anchorMin) = axis(place.anchorMax) = axis(place.pivot) = axis(place.position) = 0;
    // Measured from the edge of the box, not from the start of the travel, so at fraction 0 the
    // fill still reaches the knob's centre.
    axis(place.size) = along - (upright ? box.y : box.x);
    grown->SetRect(place);
  }
}

void Slider::Follow(const PointerEvent& event) {
  if (!Reacts()) return;
  float start = 0, travel = Travel(start);
  Vec2 at = event.On(*object);
  // With limits 0 and 10, a finger 45 along a travel of 180 gives 0.25 and so 2.5, which `whole`
  // rounds to 3. A track without any travel selects min.
  float fraction = travel > 0 ? std::clamp(((upright ? at.y : at.x) - start) / travel, 0.f, 1.f) : 0;
  float wanted = min + (max - min) * fraction;
  Set(whole ? std::round(wanted) : wanted);
}

void Slider::OnPointerDown(const PointerEvent& event) {
  if (!Reacts()) return;
  isHeld = true;
  grabbed.Raise();
  Follow(event);
}
void Slider::OnPointerUp(const PointerEvent&) {
  // Clears the flag before raising the event, and stays silent if the press was refused in
  // OnPointerDown.
  if (std::exchange(isHeld, false)) released.Raise();
}

DESCRIBE(Slider, Base(Control), Field(value), Field(min), Field(max), Field(upright), Field(whole),
         Field(changed), Field(grabbed), Field(released), Field(knob), Field(fill), Method(Set),
         Method(SetSilently));

}  // namespace sprout
