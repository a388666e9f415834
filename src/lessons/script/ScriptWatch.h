#pragma once
// Calls a script's methods for events that concern its object, if its class has them: OnParentChanged,
// OnChildrenChanged, OnVisible and OnInvisible (the object's picture has entered or left the view of all
// cameras), BeforeDraw and AfterDraw.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class ScriptBehaviour;

class ScriptWatch {
 public:
  void Begin(const ScriptBehaviour& script);
  void Look(ScriptBehaviour& script);  // call once per frame, before drawing

 private:
  bool isWanted = false, isVisible = false;
  Ref<Object> parent;
  std::vector<Ref<Object>> children;
};

}  // namespace sprout
