#pragma once
// Tells a script what has happened to its object during a frame, as far as its class has the method:
// OnParentChanged, OnChildrenChanged, OnVisible and OnInvisible (what the object shows has entered or left
// the view of all cameras), then BeforeDraw and AfterDraw.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class ScriptBehaviour;

class ScriptWatch {
 public:
  void Begin(const ScriptBehaviour& script);
  void Look(ScriptBehaviour& script);  // once a frame, before it is drawn

 private:
  bool isWanted = false, isVisible = false;
  Ref<Object> parent;
  std::vector<Ref<Object>> children;
};

}  // namespace sprout
