#pragma once
// A question whose six pieces are sorted into the areas "trigger_obj/left" and "trigger_obj/right". The
// pieces are its first children; a name that ends in 1 belongs to the left, one that ends in 2 to the right.
#include "engine/core/Object.h"

namespace sprout::MathTest {

class DragListener : public Component {
 public:
  int indexDeep = 6;        // pieces
  bool isPlayAudio = true;  // nothing can be dragged until the question has been read

  void TriggerEvent(Object* o, Object* self);  // the piece has reached the area
  void BackTo(Object* target, Object* self);   // it has left it
  void PeekTarget(Object* target, Object* self, int offset);
  void OnDragEvent(Object* o);
  void ResetData();  // the pieces are at home where they lie now
  bool GetResult();  // also fills the cards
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
  std::string SlotsText() const;  // for the log: which are taken
  std::string ReachText() const;
  bool IsArea(const Object* o) const { return o->Parent() && o->Parent()->Name() == "trigger_obj"; }
  bool AreAllPlaced() const { return std::ssize(pools) == indexDeep; }

  Ref<Object> temp_obj;              // carried by the finger
  std::vector<Ref<Object>> pools;    // placed
  std::map<std::string, int> reach;  // by piece: its slot
  std::map<std::string, Vec2> ori;
  std::map<std::string, bool> right;
  std::array<std::string, 2 * SlotsASide> arr;  // by slot: its piece, empty while it is free
  int enterToken = 0, exitToken = 0;
};

}  // namespace sprout::MathTest
