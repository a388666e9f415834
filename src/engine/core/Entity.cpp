#include "engine/core/Entity.h"

#include <vector>

namespace sprout {
namespace {
struct Slots {
  // Entry 0 of the table of entities is never used, because the number 0 means "no entity".
  std::vector<uint32_t> generations{0};
  std::vector<uint32_t> free;
};
Slots& slots() {
  // The table of entities is never destroyed, because static entities need it until the program ends.
  static Slots& all = *new Slots;
  return all;
}
}  // namespace

bool Entity::Life::Lasts() const { return slot && slots().generations[slot] == generation; }

Entity::Entity() {
  Slots& all = slots();
  if (all.free.empty()) {
    place.slot = all.generations.size();
    all.generations.push_back(1);
  } else {
    place.slot = all.free.back();
    all.free.pop_back();
  }
  place.generation = all.generations[place.slot];
}

Entity::~Entity() { EndLife(); }

void Entity::EndLife() {
  if (!place.Lasts()) return;
  ++slots().generations[place.slot];
  slots().free.push_back(place.slot);
}

}  // namespace sprout
