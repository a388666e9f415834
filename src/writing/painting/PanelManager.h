#pragma once
// The toolbox of a painting scene: eight pens and an eraser. The component belongs on the object "tool".
#include "writing/painting/DrawerManager.h"
#include "writing/painting/NSButton.h"

namespace sprout {

class PanelManager : public Component {
 public:
  Ref<Object> dottedLine;  // a dotted line that marks the chosen pen
  Ref<Object> red, orange, yellow, green, sky_blue, blue, violet, pink;
  Ref<Object> eraser, eraserDottedLine;
  Ref<Object> butNext, butFinish;
  Ref<Object> moveEraser;  // the eraser's picture, which follows the finger
  bool isMoveEraser = false;
  NSButtonManager buttonManager;  // the buttons of the pens and the eraser, created by initButton

  void initButton();
  void ResetPanel();  // switches from the eraser back to the last pen
  void SetLocked(bool isLocked);

  void Start() override;
  void Update() override;

 private:
  void PickEraser();
  void PickPen(Object* pen, PenColour colour);
  void ShowEraser(bool isChosen);

  Ref<DrawerManager> drawerManager;
  PenColour lastPen;
  Action sender;  // runs once, when the child picks the next pen
};

}  // namespace sprout
