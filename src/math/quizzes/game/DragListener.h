#pragma once
// A question in which six pieces are sorted into the areas "trigger_obj/left" and "trigger_obj/right". The
// pieces are the first children of this object. Names that end with 1 belong on the left, those with 2 on the
// right.
#include "engine/core/Object.h"

namespace sprout::MathTest {

class DragListener : public Component {
 public:
  int indexDeep = 6;        // number of pieces
  bool isPlayAudio = true;  // the question is being read, so pieces can't be dragged

  void TriggerEvent(Object* o, Object* self);  // handles a piece that enters an area
  void BackTo(Object* target, Object* self);   // handles a piece that leaves an area
  void PeekTarget(Object* target, Object* self, int offset);
  void OnDragEvent(Object* o);
  void ResetData();  // stores the present positions of the pieces as their start positions
  bool GetResult();  // whether all pieces are on the right side; also fills in the result cards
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
  std::string SlotsText() const;  // the occupied slots, for the log
  std::string ReachText() const;
  bool IsArea(const Object* o) const { return o->Parent() && o->Parent()->Name() == "trigger_obj"; }
  bool AreAllPlaced() const { return std::ssize(pools) == indexDeep; }

  Ref<Object> temp_obj;              // the piece that is being dragged
  std::vector<Ref<Object>> pools;    // the pieces that lie in an area
  std::map<std::string, int> reach;  // the slot of each piece, by the piece's name
  std::map<std::string, Vec2> ori;
  std::map<std::string, bool> right;
  // the name of the piece in each slot; empty if the slot is free
  std::array<std::string, 2 * SlotsASide> arr;
  int enterToken = 0, exitToken = 0;
};

}  // namespace sprout::MathTest
