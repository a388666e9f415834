#pragma once
// A toggle: a check box, or a radio button in a group.
#include "engine/core/Event.h"
#include "engine/ui/Control.h"

namespace sprout {

class ToggleGroup;

class Toggle : public Control {
 public:
  Told<bool> on{this};  // setting it raises no event
  Event<bool> changed;
  Ref<Object> mark;  // visible while the toggle is on
  Told<Asset<Picture>> onPicture, offPicture;
  Ref<ToggleGroup> group;  // in a group, at most one toggle is on
  std::string sound = "Audios/Effects/click";

  Toggle() : onPicture(this), offPicture(this) {}
  void Set(bool to);  // sets the state and raises an event if it is new
  void SetSilently(bool to) { on = to; }

  void OnPointerClick(const PointerEvent&) override;
  void OnEnable() override { FieldsChanged(); }
  void FieldsChanged() override;
};

class ToggleGroup : public Component {
 public:
  bool mayBeEmpty = false;              // true: tapping the active toggle switches it off
  std::vector<Toggle*> Active() const;  // the toggles that are on, in tree order
};

}  // namespace sprout
