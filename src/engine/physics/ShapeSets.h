#pragma once
// All enabled hit shapes, unsorted. Only for use inside engine/physics.
#include "engine/physics/HitShapes.h"

namespace sprout {

std::vector<FlatShape*>& FlatShapes();
std::vector<DeepBox*>& DeepBoxes();
void SortToFront(std::vector<FlatShape*>& shapes);  // sorts the shapes so that the frontmost one comes first

}  // namespace sprout
