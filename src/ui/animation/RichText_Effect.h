#pragma once
// A typewriter effect: shows a text letter by letter. Placed over another text with the same words, it fades
// in each letter while the lower one fades out, so that a page seems to be coloured while it is read.
#include "engine/text/Text.h"

namespace sprout {

enum class TypewriterState { Completed, Outputting, Interrupted };
DESCRIBE_ENUM(TypewriterState, Completed, Outputting, Interrupted);

// A field that calls its owner's FieldsChanged at each assignment, even if the value stays the same.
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
  Ref<Text> target_text;  // the text below, whose words, size and position are copied
  // Called at the end if no other callback was given and the output was not stopped.
  Action OutCompleteCallback;
  TypewriterState State = TypewriterState::Completed;
  // Changing one of these two completes the running output.
  AlwaysTold<float> OutputSpeed{this, 20};  // letters a second, but at most one in each frame
  // The number of letters that fade at the same time; 0: they appear at once, without pauses for punctuation.
  AlwaysTold<uint8_t> FadeRange{this, 10};

  void OutputText(std::string text, OutputEnd onOutputEnd = {});
  void OutPut();  // outputs the words of target_text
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
  bool Fade(int head, float intervals);  // returns true when all letters are fully visible

  TaskHandle outputTask;
  OutputEnd outputEndCallback;
};

}  // namespace sprout
