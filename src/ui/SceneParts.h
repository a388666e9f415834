#pragma once
// Small components that scenes and templates name.
#include "engine/text/Typeface.h"
#include "engine/ui/TextInput.h"

namespace sprout {

// Gives objects that are no components their turn in each frame, and hosts their tasks.
class ResumableTaskAdaptor : public Component {
 public:
  Event<> listener;
  void SendUpdate() { listener.Raise(); }
  void Update() override { SendUpdate(); }
};

// Every press selects it anew, so that the keyboard comes back when it was put away.
class CustomInputField : public TextInput {
 public:
  void OnPointerDown(const PointerEvent& event) override;
};

// Changes the typeface of every text, hidden ones too, for as long as it exists.
class FontReplace : public Component {
 public:
  Typeface font = Typeface::Chinese, ori = Typeface::Usual;
  void SetFont() const { SetTypeface(font); }
  void SetOriginal() const { SetTypeface(ori); }
  void OnDestroy() override { SetTypeface(Typeface::Usual); }
};

// On forms and pages of parents that lie over a child's screen: no rest comes while one is shown.
class ForParents : public Component {};

}  // namespace sprout
