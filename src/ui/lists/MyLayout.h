#pragma once
// Spreads things in a row around a middle.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class MyLayout : public Component {
 public:
  float m_size = 0;                  // half the row's width
  static MyLayout* Get(Object* go);  // added when there is none
  // A supplement row begins at its left end, others keep the same distance to both ends.
  void OpenLayout(const std::vector<Ref<Object>>& transforms, float size, bool isSupplement, bool isOnly);
  void OpenLayout(Object* layoutPoint, const std::vector<Ref<Object>>& transforms,
                  float size);  // in hundreds
};
class CenterLayout : public Component {};

}  // namespace sprout
