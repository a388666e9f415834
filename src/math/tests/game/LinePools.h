#pragma once
// A question whose pairs are joined: the finger draws a line from each source "object_N" to a target
// "object-N". The layout's first five children are the sources, the next five the targets from left to right.
#include "engine/physics/HitShapes.h"

namespace sprout::MathTest {

// One line, named "line_N" after its source. It follows the finger as long as it is enabled.
class DrawLine : public Component {
 public:
  Ref<Object> line;  // a tenth of a unit long, upright
  bool isTrigger = false;
  Vec3 triggerPoint;
  bool right_end = false;
  Ref<Object> temp_object;  // the target on which it ends

  void SetLineStartPos(Vec2 value);
  void Reach(Vec2 place);
  void UpdateScale(Vec3 value) { line->SetLocalScale(value); }
  static float CalculateAngle(Vec2 vector, Vec2 center);  // degrees from straight up, clockwise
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
  void IsLast(int source, const std::function<void(bool)>& endEvents);  // its line has ended
  void UnLast(int source);
  bool GetResult();  // also marks the cards
  void Submit(const std::function<void(bool)>& sender) { sender(GetResult()); }
  void Update() override;

 private:
  int PlaceOf(const Object* target) const;
  std::vector<Ref<DrawLine>> pools;
  std::map<int, bool> check;  // by source: its line ends on a target
};

// On the tip of a line or on a piece: passes its contacts to the line or the drag board above it.
class TriggerListener : public Component, public ContactTarget {
 public:
  void OnContact(const Contact& contact) override;
};

}  // namespace sprout::MathTest
