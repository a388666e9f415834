#pragma once
// A row of slots, one for each time that the child writes the character. The pieces that the pen collects
// fill a slot; a full slot can fly off.
#include "engine/core/Frame.h"
#include "engine/ui/Image.h"

namespace sprout {

class GoodsSelection : public Component {
 public:
  // Whether the game tells the reward how often the character was completed before. Otherwise it tells which
  // stroke was finished.
  bool threeTimes = false;
  bool LaunchItem = false;  // whether a full slot flies off the screen
  // The slots. A slot's picture lies two levels below the object that flies off.
  std::vector<Ref<Object>> objects;
  std::vector<Vec3> position;  // the two points to which a full slot flies, one after the other
  Ref<Image> current, previous;
  int max_count = 1;  // number of collected pieces that fill a slot
  int step = 1;       // number of the slot that is being filled, from 1
  float targetAmount = 0;
  bool startFill = false, isLaunched = false;
  Action FillCallback;  // called when a slot is full and, if `LaunchItem` is set, has flown off

  Image* GetObjectsImage(int index) const;
  void SetState();  // empties all slots
  void SelectCurrent(int slot);
  void Fill();  // adds one collected piece to the current slot
  void LaunchTween();

  void Start() override;
  void Update() override;

 private:
  void Finish();
  int m_index = 0;
  float temp_amount = 0;
};

}  // namespace sprout
