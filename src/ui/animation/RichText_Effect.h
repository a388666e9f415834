#pragma once
// Writes a text letter by letter. Over another text with the same words it fades each letter in while the one
// below fades out, so that a page seems to be coloured as it is read.
#include "engine/text/Text.h"

namespace sprout {

enum class TypewriterState { Completed, Outputting, Interrupted };
DESCRIBE_ENUM(TypewriterState, Completed, Outputting, Interrupted);

// Tells its owner of every assignment, also of the value that it has already.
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
  Ref<Text> target_text;       // what it lies over, and whose words, size and place it takes
  Action OutCompleteCallback;  // a fading output without an own end has ended by itself
  TypewriterState State = TypewriterState::Completed;
  // Setting these two completes what is being written.
  AlwaysTold<float> OutputSpeed{this, 20};  // characters a second, and at most one a frame
  AlwaysTold<uint8_t> FadeRange{this,
                                10};  // so many fade at the same time; 0: they just appear, without pauses

  void OutputText(std::string text, OutputEnd onOutputEnd = {});
  void OutPut();  // the target's words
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
  bool Fade(int head, float intervals);  // true when all of them are there

  TaskHandle outputTask;
  OutputEnd outputEndCallback;
};

}  // namespace sprout
