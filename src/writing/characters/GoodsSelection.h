#pragma once
// A row of slots, one for each round, that fill up as collected pieces arrive. A full slot can fly off.
#include "engine/core/Frame.h"
#include "engine/ui/Image.h"

namespace sprout {

class GoodsSelection : public Component {
 public:
  bool threeTimes = false;  // gives the reward the number of the round instead of the step
  bool LaunchItem = false;  // a full slot flies off the screen
  // the slots; the object that flies off is two levels above a slot's picture
  std::vector<Ref<Object>> objects;
  std::vector<Vec3> position;  // two points on the path of a slot that flies off
  Ref<Image> current, previous;
  int max_count = 1;  // number of pieces that fill a slot
  int step = 1;       // the slot that is being filled, from 1
  float targetAmount = 0;
  bool startFill = false, isLaunched = false;
  Action FillCallback;  // called when a slot is full and, if it flies, has flown off

  Image* GetObjectsImage(int index) const;
  void SetState();  // empties all slots
  void SelectCurrent(int slot);
  void Fill();  // adds a piece that has arrived
  void LaunchTween();

  void Start() override;
  void Update() override;

 private:
  void Finish();
  int m_index = 0;
  float temp_amount = 0;
};

}  // namespace sprout
