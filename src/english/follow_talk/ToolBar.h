#pragma once
// The progress bar above follow-talk. It has a marker for each sentence: done, current or still to come.
#include "engine/core/ScenePart.h"

namespace sprout::FollowTalk {

// Activates the bar with as many markers as the lesson has sentences. There is none for fewer than three or
// more than five.
class ToolBarTypeManager : public Component {
 public:
  std::vector<Ref<Object>> Type;  // the bars for three, four and five sentences
  void Start() override;
};

// The markers of finished sentences.
class ToolBarManager : public ScenePart<ToolBarManager> {
 public:
  std::vector<Ref<Object>> obj;
  Object* Find(size_t index) const { return obj.at(index); }
};

// The marker of the current sentence.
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
