#pragma once
// Arranges objects in a row whose centre is a given object.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class MyLayout : public Component {
 public:
  float m_size = 0;                  // half of the row's width
  static MyLayout* Get(Object* go);  // returns the MyLayout of the object; adds one if there is none
  // Arranges the objects with equal distances. With `isSupplement`, the first object is at the left end of
  // the row. Otherwise, the first and the last object are equally far from the ends. `isOnly` switches
  // `isSupplement` off.
  void OpenLayout(const std::vector<Ref<Object>>& transforms, float size, bool isSupplement, bool isOnly);
  void OpenLayout(Object* layoutPoint, const std::vector<Ref<Object>>& transforms,
                  float size);  // `size` is half of the row's width, in units of 100 pixels
};
class CenterLayout : public Component {};

}  // namespace sprout
