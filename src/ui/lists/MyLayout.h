#pragma once
// Arranges objects in a row around a centre.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class MyLayout : public Component {
 public:
  float m_size = 0;                  // half the width of the row
  static MyLayout* Get(Object* go);  // returns the object's layout; adds one if it is missing
  // With `isSupplement`, the row starts at its left end; otherwise the distance to both ends is the same.
  void OpenLayout(const std::vector<Ref<Object>>& transforms, float size, bool isSupplement, bool isOnly);
  void OpenLayout(Object* layoutPoint, const std::vector<Ref<Object>>& transforms,
                  float size);  // a `size` of 1 means 100 pixels
};
class CenterLayout : public Component {};

}  // namespace sprout
