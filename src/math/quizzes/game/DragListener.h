#pragma once
// A quiz question in which the child sorts six pictures by dragging them into a left and a right area,
// "trigger_obj/left" and "trigger_obj/right". The pictures are the first children of this object. Those whose
// names end with 1 belong on the left, with 2 on the right.
#include "engine/core/Object.h"

namespace sprout::MathTest {

class DragListener : public Component {
 public:
  int indexDeep = 6;  // number of draggable pictures
  // True while the question is being read aloud; the pictures can't be dragged then.
  bool isPlayAudio = true;

  void TriggerEvent(Object* o, Object* self);  // called when a dragged picture enters an area
  void BackTo(Object* target, Object* self);   // called when a dragged picture leaves an area
  void PeekTarget(Object* target, Object* self, int offset);
  void OnDragEvent(Object* o);
  // Stores where the draggable pictures are now. They return there if they are dropped outside the areas.
  void ResetData();
  // Returns whether all pictures are in the areas where they belong. Also shows the answer on the result page
  // and the review page.
  bool GetResult();
  void Submit(const std::function<void(bool)>& sender);

  void Start() override;
  void OnEnable() override;
  void OnDisable() override;
  void Update() override;

 private:
  static constexpr int SlotsASide = 3, Nowhere = -1;
  void PickUp();
  void SendHome(Object* piece);
  void StopListening();
  // Describes for the log which places in the areas have a picture.
  std::string SlotsText() const;
  std::string ReachText() const;
  bool IsArea(const Object* o) const { return o->Parent() && o->Parent()->Name() == "trigger_obj"; }
  bool AreAllPlaced() const { return std::ssize(pools) == indexDeep; }

  Ref<Object> temp_obj;            // the picture that the child is dragging
  std::vector<Ref<Object>> pools;  // the pictures that lie in an area
  // The place of each picture in the areas, by the picture's name.
  std::map<std::string, int> reach;
  std::map<std::string, Vec2> ori;
  std::map<std::string, bool> right;
  // The name of the picture at each place in the areas; empty if the place is free.
  std::array<std::string, 2 * SlotsASide> arr;
  int enterToken = 0, exitToken = 0;
};

}  // namespace sprout::MathTest
