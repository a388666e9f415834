// Detects contacts after each fixed step, and finds the hit shapes under a finger.
#include "engine/core/Frame.h"
#include "engine/draw/Drawing.h"
#include "engine/physics/ShapeSets.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Pointer.h"

namespace sprout {
namespace {

// The greatest distance between two solid shapes that still counts as touching.
constexpr float Slack = 0.01f;

// The shapes are held as Refs because a contact handler may destroy one while the pair is still in
// a list. It then reads as null, which Tell() checks.
struct Pair {
  Ref<HitShape> a, b;
  bool passes = false;
  bool IsOf(const HitShape* one, const HitShape* other) const {
    return (a.get() == one && b.get() == other) || (a.get() == other && b.get() == one);
  }
};

bool Passes(const HitShape& a, const HitShape& b) { return a.trigger || b.trigger; }

// Sorts the bounds by their left edge, so that a shape is tested only against those that start
// before it ends. If its right edge is at 2, a shape starting at 2.005 is still tested, while one
// at 2.02 ends the inner loop, as the rest start no further left.
std::vector<Pair> FlatPairs() {
  struct Entry {
    FlatShape* shape;
    FlatShape::Outline outline;
    Box bounds;
  };
  std::vector<Entry> entries;
  for (FlatShape* shape : FlatShapes()) {
    if (!shape->IsThere()) continue;
    auto outline = shape->WorldOutline();
    Box bounds = outline.Bounds();
    entries.push_back({shape, std::move(outline), bounds});
  }
  std::sort(entries.begin(), entries.end(), [](auto& a, auto& b) { return a.bounds.x < b.bounds.x; });
  std::vector<Pair> pairs;
  for (size_t i = 0; i < entries.size(); ++i) {
    Entry& a = entries[i];
    for (size_t j = i + 1; j < entries.size() && entries[j].bounds.x <= a.bounds.Right() + Slack; ++j) {
      Entry& b = entries[j];
      if (a.shape->object == b.shape->object || a.bounds.y > b.bounds.Top() + Slack ||
          b.bounds.y > a.bounds.Top() + Slack)
        continue;
      bool passes = Passes(*a.shape, *b.shape);
      // Solid shapes 0.005 apart count as touching, so that shapes resting edge to edge keep their
      // contact despite rounding. With a trigger involved, the outlines must really meet.
      if (a.outline.Gap(b.outline) <= (passes ? 0 : Slack)) pairs.push_back({a.shape, b.shape, passes});
    }
  }
  return pairs;
}

std::vector<Pair> DeepPairs() {
  std::vector<Pair> pairs;
  auto& boxes = DeepBoxes();
  for (size_t i = 0; i < boxes.size(); ++i) {
    if (!boxes[i]->IsThere()) continue;
    for (size_t j = i + 1; j < boxes.size(); ++j) {
      DeepBox &a = *boxes[i], &b = *boxes[j];
      // While no box is held, no pair gets as far as the geometry.
      if ((!a.held && !b.held) || !b.IsThere() || a.object == b.object) continue;
      bool passes = Passes(a, b);
      if (a.Touches(b, passes ? 0 : Slack)) pairs.push_back({&a, &b, passes});
    }
  }
  return pairs;
}

void Tell(HitShape* own, HitShape* other, Contact::When when, bool passes) {
  if (!own || !other || !own->object->IsActive()) return;
  for (ContactTarget* target : own->object->GetAll<ContactTarget>()) {
    // A handler may destroy either shape or a later target, so all three are tested again before
    // each call. An exception ends only the handler that threw it; the next targets are still
    // told.
    if (!own->IsAlive() || !other->IsAlive()) return;
    if (!dynamic_cast<Component*>(target)->IsAlive()) continue;
    try {
      target->OnContact({when, passes, *own, *other});
    } catch (...) {
      LogException("contact of " + own->object->Path());
    }
  }
}
void Tell(const Pair& pair, Contact::When when) {
  Tell(pair.a, pair.b, when, pair.passes);
  Tell(pair.b, pair.a, when, pair.passes);
}

// Keeps the list of touching pairs, so that each fixed step can report which contacts have begun, continue or
// have ended. There is one list for flat shapes and one for boxes with depth.
class Meetings {
 public:
  explicit Meetings(std::vector<Pair> (*find)()) : find(find) {}
  void Step() {
    if (version != ScreenVersion()) {
      // Stored before the handlers run, so that a change they make leads to a new search in the
      // next step. A change that does not alter ScreenVersion() goes unnoticed here.
      version = ScreenVersion();
      Compare(find());
    } else {
      auto same = pairs;
      for (const Pair& pair : same) Tell(pair, Contact::When::Stay);
    }
  }

 private:
  void Compare(std::vector<Pair> now) {
    auto before = std::exchange(pairs, now);
    auto has = [](const std::vector<Pair>& all, const Pair& pair) {
      return std::any_of(all.begin(), all.end(), [&](const Pair& p) {
        // A pair whose trigger flag has changed counts as a different one: it ends as the old kind
        // and begins as the new. The order of the two shapes is ignored, because sorting by
        // position can swap them.
        return p.passes == pair.passes && p.IsOf(pair.a.get(), pair.b.get());
      });
    };
    for (const Pair& pair : before)
      if (!has(now, pair) && !WasLetGo(pair)) Tell(pair, Contact::When::End);
    for (const Pair& pair : now) Tell(pair, has(before, pair) ? Contact::When::Stay : Contact::When::Begin);
  }
  // Boxes released while they overlap drop out of DeepPairs(), which looks like a separation. This
  // recognises them; for flat shapes the casts give null and the result is false.
  static bool WasLetGo(const Pair& pair) {
    auto *a = dynamic_cast<DeepBox*>(pair.a.get()), *b = dynamic_cast<DeepBox*>(pair.b.get());
    return a && b && !a->held && !b->held;
  }
  std::vector<Pair> (*find)();
  std::vector<Pair> pairs;
  uint64_t version = 0;
};

FrameWork contacts(Phase::FixedStep, 20, [] {
  static Meetings &flat = *new Meetings(FlatPairs), &deep = *new Meetings(DeepPairs);
  flat.Step();
  deep.Step();
});

// True if a touch at this point reaches the shape: a component on its object or on one above handles touches,
// no CanvasGroup blocks them, and no mask hides the point.
bool TakesTouch(const HitShape& shape, Vec2 world) {
  return shape.object->GetAbove<PointerTarget>() && CanvasGroup::TakesTouches(*shape.object) &&
         IsInsideMasks(*shape.object, world);
}
Object* FindTouched(Vec2 pixel) {
  ShapeFilter touchable;
  auto covers = [&](auto& shape) {
    if (!touchable.Fits(shape)) return false;
    Vec2 world = PointerEvent{.pixel = pixel}.World(*shape.object);
    return shape.Contains(world) && TakesTouch(shape, world);
  };
  std::vector<FlatShape*> flat;
  for (FlatShape* shape : FlatShapes())
    if (covers(*shape)) flat.push_back(shape);
  SortToFront(flat);
  // A flat shape under the finger wins over boxes with depth, whatever their z.
  if (!flat.empty()) return flat[0]->object;
  DeepBox* nearest = nullptr;
  for (DeepBox* box : DeepBoxes())
    if (covers(*box) && (!nearest || box->Depths() < nearest->Depths())) nearest = box;
  return nearest ? nearest->object : nullptr;
}
// Initialising this constant registers FindTouched() without a call from elsewhere.
const Pointer::ShapeFinder formerFinder = Pointer::SetShapeFinder(FindTouched);

}  // namespace
}  // namespace sprout
