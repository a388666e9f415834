#pragma once
// A toggle: a check box, or a radio button in a group.
#include "engine/core/Event.h"
#include "engine/ui/Control.h"

namespace sprout {

class ToggleGroup;

class Toggle : public Control {
 public:
  Observed<bool> on{this};  // the toggle's state; setting it raises no event
  Event<bool> changed;
  Ref<Object> mark;  // an object, such as a check mark, that is visible while the toggle is on
  Observed<Asset<Picture>> onPicture, offPicture;
  Ref<ToggleGroup> group;  // the group of the toggle, in which only one toggle can be on
  std::string sound = "Audios/Effects/click";

  Toggle() : onPicture(this), offPicture(this) {}
  void Set(bool to);  // switches the toggle on or off, and raises an event if that changes it
  void SetSilently(bool to) { on = to; }

  void OnPointerClick(const PointerEvent&) override;
  void OnEnable() override { FieldsChanged(); }
  void FieldsChanged() override;
};

class ToggleGroup : public Component {
 public:
  bool mayBeEmpty = false;              // if true, tapping the toggle that is on switches it off
  std::vector<Toggle*> Active() const;  // the toggles that are on, in tree order
};

}  // namespace sprout
