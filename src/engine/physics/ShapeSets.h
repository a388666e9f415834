#pragma once
// All running hit shapes, in no order. Only for this folder.
#include "engine/physics/HitShapes.h"

namespace sprout {

std::vector<FlatShape*>& FlatShapes();
std::vector<DeepBox*>& DeepBoxes();
void SortToFront(std::vector<FlatShape*>& shapes);  // the frontmost one first

}  // namespace sprout
