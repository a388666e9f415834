#pragma once
// A quiz question in which the child connects pairs of pictures by drawing lines. Each line leads from a
// picture "object_N" (the source) to a picture "object-N" (the target). The layout's first five children are
// the sources, the next five the targets from left to right.
#include "engine/physics/HitShapes.h"

namespace sprout::MathTest {

// A line between two pictures. The line from source "object_3" is called "line_3". While this component is
// enabled, the line's end follows the finger.
class DrawLine : public Component {
 public:
  // The picture of a vertical line, which is 0.1 world units long at scale 1.
  Ref<Object> line;
  bool isTrigger = false;
  Vec3 triggerPoint;
  bool right_end = false;
  Ref<Object> temp_object;  // the target picture that the line has reached

  void SetLineStartPos(Vec2 value);
  void Reach(Vec2 place);
  void UpdateScale(Vec3 value) { line->SetLocalScale(value); }
  // Returns the direction from `center` to `vector` in degrees: 0 is straight up, 90 is right.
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
  // Marks the picture `source`, from which a line starts, as connected. `endEvents` receives whether all such
  // pictures are connected now.
  void IsLast(int source, const std::function<void(bool)>& endEvents);
  void UnLast(int source);
  // Returns whether all lines are right. Also shows the answer on the result page and the review page.
  bool GetResult();
  void Submit(const std::function<void(bool)>& sender) { sender(GetResult()); }
  void Update() override;

 private:
  int PlaceOf(const Object* target) const;
  std::vector<Ref<DrawLine>> pools;
  // Whether each picture from which a line starts is connected, by the number in its name.
  std::map<int, bool> check;
};

// Detects when the end of a line or a dragged picture touches something, and tells the DrawLine or
// DragListener of its parent object.
class TriggerListener : public Component, public ContactTarget {
 public:
  void OnContact(const Contact& contact) override;
};

}  // namespace sprout::MathTest
