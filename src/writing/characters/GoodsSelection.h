#pragma once
// Slots that arriving pieces fill, one for each round. A full one can fly off.
#include "engine/core/Frame.h"
#include "engine/ui/Image.h"

namespace sprout {

class GoodsSelection : public Component {
 public:
  bool threeTimes = false;           // the reward counts rounds, not steps
  bool LaunchItem = false;           // a full slot flies off
  std::vector<Ref<Object>> objects;  // the slots; what flies is two levels above a slot's picture
  std::vector<Vec3> position;        // two points on its way
  Ref<Image> current, previous;
  int max_count = 1;  // pieces that fill a slot
  int step = 1;       // the present slot, from 1
  float targetAmount = 0;
  bool startFill = false, isLaunched = false;
  Action FillCallback;  // a full slot has gone

  Image* GetObjectsImage(int index) const;
  void SetState();  // all are empty
  void SelectCurrent(int slot);
  void Fill();  // a piece has arrived
  void LaunchTween();

  void Start() override;
  void Update() override;

 private:
  void Finish();
  int m_index = 0;
  float temp_amount = 0;
};

}  // namespace sprout
