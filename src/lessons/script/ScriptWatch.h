#pragma once
// Calls methods of a level script when something happens to its object. OnParentChanged and OnChildrenChanged
// report a new parent or other children. OnVisible and OnInvisible report that a camera sees the object's
// picture, or that none sees it any more. BeforeDraw and AfterDraw are called in each frame. Only methods
// that the script's class defines are called.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class ScriptBehaviour;

class ScriptWatch {
 public:
  void Begin(const ScriptBehaviour& script);
  void Look(ScriptBehaviour& script);  // must be called once in each frame, before the scene is drawn

 private:
  bool isWanted = false, isVisible = false;
  Ref<Object> parent;
  std::vector<Ref<Object>> children;
};

}  // namespace sprout
