#pragma once
// The eight pens and the eraser of a word card. It stands on the object "tool".
#include "writing/painting/DrawerManager.h"
#include "writing/painting/NSButton.h"

namespace sprout {

class PanelManager : public Component {
 public:
  Ref<Object> dottedLine;  // marks the chosen pen
  Ref<Object> red, orange, yellow, green, sky_blue, blue, violet, pink;
  Ref<Object> eraser, eraserDottedLine;
  Ref<Object> butNext, butFinish;
  Ref<Object> moveEraser;  // follows the finger
  bool isMoveEraser = false;
  NSButtonManager buttonManager;  // empty until initButton

  void initButton();
  void ResetPanel();  // back from the eraser to the last pen
  void SetLocked(bool isLocked);

  void Start() override;
  void Update() override;

 private:
  void PickEraser();
  void PickPen(Object* pen, PenColour colour);
  void ShowEraser(bool isChosen);

  Ref<DrawerManager> drawerManager;
  PenColour lastPen;
  Action sender;  // told of the next pen that is picked, once
};

}  // namespace sprout
