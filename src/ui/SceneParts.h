#pragma once
// Small components for use in scene files and templates.
#include "engine/text/Typeface.h"
#include "engine/ui/TextInput.h"

namespace sprout {

// Lets C++ objects that are no components run tasks, and raises an event for them in each frame.
class ResumableTaskAdaptor : public Component {
 public:
  Event<> listener;
  void SendUpdate() { listener.Raise(); }
  void Update() override { SendUpdate(); }
};

// A text field that opens the on-screen keyboard at each press, even if the field is already selected.
class CustomInputField : public TextInput {
 public:
  void OnPointerDown(const PointerEvent& event) override;
};

// Changes the font of all texts, including hidden ones, while this component exists.
class FontReplace : public Component {
 public:
  Typeface font = Typeface::Chinese, ori = Typeface::Usual;
  void SetFont() const { SetTypeface(font); }
  void SetOriginal() const { SetTypeface(ori); }
  void OnDestroy() override { SetTypeface(Typeface::Usual); }
};

// Marks forms and parents' pages that cover a child's screen. While one of them is visible, they aren't
// interrupted by the break that follows the allowed play time.
class ForParents : public Component {};

}  // namespace sprout
