#pragma once
// The bar above follow-talk, with a marker for each sentence: done, current or to come.
#include "engine/core/ScenePart.h"

namespace sprout::FollowTalk {

// Shows the bar that fits the lesson; none for fewer than three sentences or more than five.
class ToolBarTypeManager : public Component {
 public:
  std::vector<Ref<Object>> Type;  // for three, four and five sentences
  void Start() override;
};

// The markers of the sentences that are done.
class ToolBarManager : public ScenePart<ToolBarManager> {
 public:
  std::vector<Ref<Object>> obj;
  Object* Find(size_t index) const { return obj.at(index); }
};

// The marker of the present sentence.
class ToolBarProcessManager : public ScenePart<ToolBarProcessManager> {
 public:
  std::vector<Ref<Object>> obj;
  Object* Find(size_t index) const { return obj.at(index); }
  void Next();
  void Start() override { ShowCurrent(); }

 private:
  void ShowCurrent();
  size_t current_item_id = 0;
};

}  // namespace sprout::FollowTalk
