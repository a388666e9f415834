#pragma once
// Small components for use in scene files and templates.
#include "engine/text/Typeface.h"
#include "engine/ui/TextInput.h"

namespace sprout {

// Raises an event in each frame and hosts tasks, for objects that are no components.
class ResumableTaskAdaptor : public Component {
 public:
  Event<> listener;
  void SendUpdate() { listener.Raise(); }
  void Update() override { SendUpdate(); }
};

// A text field that opens the on-screen keyboard at each press, even if it is selected already.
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

// Marks forms and pages for parents that cover a child's screen. While one is visible, the play clock starts
// no rest.
class ForParents : public Component {};

}  // namespace sprout
