#pragma once
// A row of containers, one for each time that the child writes the character. The collectable pictures along
// the strokes fill a container. A full container can fly off.
#include "engine/core/Frame.h"
#include "engine/ui/Image.h"

namespace sprout {

class GoodsSelection : public Component {
 public:
  // Whether the reward's next animation depends on how often the child has completed the character. Otherwise
  // it depends on which stroke was finished.
  bool threeTimes = false;
  bool LaunchItem = false;  // whether a full container flies off the screen
  // The containers. When one flies off, the object two levels above its Image moves.
  std::vector<Ref<Object>> objects;
  std::vector<Vec3> position;  // the two points to which a full container flies, one after the other
  Ref<Image> current, previous;
  int max_count = 1;  // how many collected pictures fill a container
  int step = 1;       // number of the container that is being filled, from 1
  float targetAmount = 0;
  bool startFill = false, isLaunched = false;
  Action FillCallback;  // called when a container is full and, if `LaunchItem` is set, has flown off

  Image* GetObjectsImage(int index) const;
  void SetState();  // empties all containers
  void SelectCurrent(int slot);
  void Fill();  // adds one collected picture to the current container
  void LaunchTween();

  void Start() override;
  void Update() override;

 private:
  void Finish();
  int m_index = 0;
  float temp_amount = 0;
};

}  // namespace sprout
