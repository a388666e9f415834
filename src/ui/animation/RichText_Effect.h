#pragma once
// A typewriter effect, which shows a text letter by letter. It can also lie over another text with the same
// words. Then the letters of the text below fade out while the new ones fade in, so the words seem to change
// their colour as they are read.
#include "engine/text/Text.h"

namespace sprout {

enum class TypewriterState { Completed, Outputting, Interrupted };
DESCRIBE_ENUM(TypewriterState, Completed, Outputting, Interrupted);

// A field of a component. Each assignment calls FieldsChanged of the component, even if the value stays the
// same.
template <class T>
class AlwaysTold {
 public:
  AlwaysTold(Entity* owner, T value) : owner(owner), value(value) {}
  AlwaysTold(const AlwaysTold&) = delete;
  void operator=(T next) {
    value = next;
    owner->FieldsChanged();
  }
  operator T() const { return value; }

 private:
  Entity* owner;
  T value;
};

template <class T>
struct Conversion<AlwaysTold<T>> {
  static Value To(const AlwaysTold<T>& from) { return Conversion<T>::To(from); }
  static bool From(const Value& value, AlwaysTold<T>& to, const Lookup* lookup) {
    T next = to;
    if (!Conversion<T>::From(value, next, lookup)) return false;
    to = next;
    return true;
  }
  static std::string Name() { return Conversion<T>::Name(); }
};

class RichText_Effect : public Component {
 public:
  using OutputEnd = std::function<void(TypewriterState)>;

  bool m_pause = false;
  Ref<Text> target_text;  // the text over which this one lies; its words, size and position are copied
  // Called when the whole text is visible. It is not called if the effect was stopped or OutputText was given
  // another callback.
  Action OutCompleteCallback;
  TypewriterState State = TypewriterState::Completed;
  // The number of letters that appear in a second, but at most one in each frame. If `OutputSpeed` or
  // `FadeRange` is changed while letters are appearing, the whole text becomes visible at once.
  AlwaysTold<float> OutputSpeed{this, 20};
  // The number of letters that fade in at the same time. With 0, letters appear at once, and there are no
  // pauses after punctuation marks.
  AlwaysTold<uint8_t> FadeRange{this, 10};

  void OutputText(std::string text, OutputEnd onOutputEnd = {});
  void OutPut();  // starts the effect with the words of `target_text`
  void CompleteOutput();
  void PauseOrPlay() { m_pause = !m_pause; }
  void ForcePause() { m_pause = true; }
  void CleanText() { Label()->text = ""; }
  void FixedObj();

  void Update() override;
  void OnDisable() override;
  void FieldsChanged() override { CompleteOutput(); }

 private:
  Text* Label() const { return object->Get<Text>(); }
  void SetCharacterAlpha(int index, uint8_t alpha) { Label()->SetCharacterAlpha(index, alpha / 255.f); }
  void SetCharacterAlphaTo0(int index, uint8_t alpha);
  void OnOutputEnd(bool showAll);
  Task OutputFading();
  Task OutputPlain();
  // Makes the letters up to `head` more visible; returns true when all letters are fully visible.
  bool Fade(int head, float intervals);

  TaskHandle outputTask;
  OutputEnd outputEndCallback;
};

}  // namespace sprout
