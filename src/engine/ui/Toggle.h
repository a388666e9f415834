#pragma once
// A toggle: a check box, or a radio button in a group.
#include "engine/core/Event.h"
#include "engine/ui/Control.h"

namespace sprout {

class ToggleGroup;

class Toggle : public Control {
 public:
  Told<bool> on{this};  // setting it tells nobody
  Event<bool> changed;
  Ref<Object> mark;  // shown while it is on
  Told<Asset<Picture>> onPicture, offPicture;
  Ref<ToggleGroup> group;  // at most one toggle of a group is on
  std::string sound = "Audios/Effects/click";

  Toggle() : onPicture(this), offPicture(this) {}
  void Set(bool to);  // and reports it when it is new
  void SetSilently(bool to) { on = to; }

  void OnPointerClick(const PointerEvent&) override;
  void OnEnable() override { FieldsChanged(); }
  void FieldsChanged() override;
};

class ToggleGroup : public Component {
 public:
  bool mayBeEmpty = false;              // a second tap switches a toggle off
  std::vector<Toggle*> Active() const;  // those that are on, in the order of the tree
};

}  // namespace sprout
