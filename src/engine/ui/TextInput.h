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
  Told<std::string> text{this};  // setting it tells nobody
  Told<Ref<Text>> label;         // shows it
  Ref<Object> hint;              // shown while it is empty
  Told<Typing> typing{this};     // secrets show as dots
  int limit = 0;                 // of characters; 0: none
  Event<std::string> changed;    // by the user
  Event<std::string> ended;      // confirmed, or left for something else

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
  void Erase(int from, int to);  // characters
  void Report(std::string before);
  void ShowMarks();

  std::string composed;  // by the input method, not yet part of the text
  int composedCursor = 0, cursor = 0;
  bool hasFocus = false, cursorShows = false;
  Timer blinking;
};

}  // namespace sprout
