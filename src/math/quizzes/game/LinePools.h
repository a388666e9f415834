#pragma once
// A question in which pairs are connected: the finger draws a line from each source "object_N" to a target
// "object-N". The layout's first five children are the sources, the next five the targets from left to right.
#include "engine/physics/HitShapes.h"

namespace sprout::MathTest {

// A line, named "line_N" after its source. While the component is enabled, the line follows the finger.
class DrawLine : public Component {
 public:
  Ref<Object> line;  // the line's picture: vertical, and 0.1 units long at scale 1
  bool isTrigger = false;
  Vec3 triggerPoint;
  bool right_end = false;
  Ref<Object> temp_object;  // the target at the end of the line

  void SetLineStartPos(Vec2 value);
  void Reach(Vec2 place);
  void UpdateScale(Vec3 value) { line->SetLocalScale(value); }
  // direction from `center` to `vector` in degrees, clockwise from straight up
  static float CalculateAngle(Vec2 vector, Vec2 center);
  void TriggerEvent(Object* o);
  int Source() const;
  void Update() override;
};

class LinePools : public Component {
 public:
  Ref<Object> line_obj;
  int maxCount = 5;

  void Touch(Object* o);
  bool HasLine(int source) const { return GetDrawLineItem(source); }
  DrawLine* GetDrawLineItem(int source) const;
  // marks a source as connected; `endEvents` gets whether all of them are
  void IsLast(int source, const std::function<void(bool)>& endEvents);
  void UnLast(int source);
  bool GetResult();  // whether all lines are right; also fills in the result cards
  void Submit(const std::function<void(bool)>& sender) { sender(GetResult()); }
  void Update() override;

 private:
  int PlaceOf(const Object* target) const;
  std::vector<Ref<DrawLine>> pools;
  std::map<int, bool> check;  // whether each source is connected, by the source's number
};

// Added to the end of a line or to a draggable piece. It reports contacts to the DrawLine or DragListener of
// its parent.
class TriggerListener : public Component, public ContactTarget {
 public:
  void OnContact(const Contact& contact) override;
};

}  // namespace sprout::MathTest
