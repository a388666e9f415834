#pragma once
// A single-line text field, with input method (IME) support for Chinese.
#include "engine/core/Event.h"
#include "engine/core/Frame.h"
#include "engine/text/Text.h"
#include "engine/ui/Control.h"

namespace sprout {

enum class Typing { Anything, Digits, Secret };

class TextInput : public Control, public TypingTarget {
 public:
  Observed<std::string> text{this};  // the typed text; setting it raises no event
  Observed<Ref<Text>> label;         // the component that displays the text
  Ref<Object> hint;                  // an object that is visible while the text is empty
  Observed<Typing> typing{this};     // the kind of text that can be typed; passwords are shown as dots
  int limit = 0;                     // the greatest number of characters; 0: no limit
  Event<std::string> changed;        // raised when the user has changed the text
  Event<std::string> ended;          // raised when the user confirms the text or leaves the field

  TextInput() : label(this) {}
  void SetText(std::string to) { text = std::move(to); }
  void Focus() { Pointer::Select(object); }
  bool HasFocus() const { return hasFocus; }

  void Awake() override;
  void OnEnable() override { FieldsChanged(); }
  void OnDisable() override;
  void FieldsChanged() override;
  void OnPointerDown(const PointerEvent& event) override;
  void OnSelected(bool selected) override;
  void OnTyped(const WindowEvent& event) override;

 private:
  friend class TypingMarks;
  void Insert(std::string_view typed);
  void Erase(int from, int to);  // erases a range of characters; `to` is the one after the last
  void Report(std::string before);
  void ShowMarks();

  std::string composed;  // the input method's unfinished text, which is not yet part of `text`
  int composedCursor = 0, cursor = 0;
  bool hasFocus = false, cursorShows = false;
  Timer blinking;
};

}  // namespace sprout
