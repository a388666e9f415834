#pragma once
// The progress bar at the top of the speaking exercise. For each sentence it shows whether it is done,
// current or still to come.
#include "engine/core/ScenePart.h"

namespace sprout::FollowTalk {

// Shows the progress bar that has as many places as the lesson has sentences. Lessons with fewer than three
// or more than five sentences have no progress bar.
class ToolBarTypeManager : public Component {
 public:
  std::vector<Ref<Object>> Type;  // the three progress bars: for three, four and five sentences
  void Start() override;
};

// The marks for finished sentences on the progress bar.
class ToolBarManager : public ScenePart<ToolBarManager> {
 public:
  std::vector<Ref<Object>> obj;
  Object* Find(size_t index) const { return obj.at(index); }
};

// The mark for the current sentence on the progress bar.
class ToolBarProcessManager : public ScenePart<ToolBarProcessManager> {
 public:
  std::vector<Ref<Object>> obj;
  Object* Find(size_t index) const { return obj.at(index); }
  // Moves on to the next sentence. `isDone` tells whether the child has said the previous one; if not, its
  // mark stays empty.
  void Next(bool isDone);
  void Start() override { ShowCurrent(); }

 private:
  void ShowCurrent();
  size_t current_item_id = 0;
};

}  // namespace sprout::FollowTalk
