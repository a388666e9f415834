/*
 * Reveals a text letter by letter and tells a callback how the run ended. OutputText ends a run
 * that is under way, sets the new text and starts one of two tasks: OutputFading changes the alpha
 * of the letters, OutputPlain the number of visible ones. Both advance once per frame and finish
 * in OnOutputEnd. `State` must be set before OnOutputEnd is called, because the callback receives
 * it.
 */
#include "ui/animation/RichText_Effect.h"

namespace sprout {

void RichText_Effect::OutputText(std::string text, OutputEnd onOutputEnd) {
  outputTask.Stop();
  // The earlier run's callback must hear of the interruption before `outputEndCallback` is
  // replaced below.
  if (State == TypewriterState::Outputting) {
    State = TypewriterState::Interrupted;
    OnOutputEnd(false);
  }
  Label()->text = std::move(text);
  Label()->ResetCharacterAlpha();
  outputEndCallback = std::move(onOutputEnd);
  // No task is started in this case; the whole text is shown at once and the callback gets
  // Completed.
  if (!IsRunning()) {
    State = TypewriterState::Completed;
    return OnOutputEnd(true);
  }
  outputTask = StartTask(FadeRange > 0 ? OutputFading() : OutputPlain());
}
// `target_text` must be set. Its alpha is reset because an earlier run may have left its letters
// transparent.
void RichText_Effect::OutPut() {
  FixedObj();
  target_text->ResetCharacterAlpha();
  OutputText(target_text->text);
}
void RichText_Effect::FixedObj() {
  Label()->size = target_text->size.get();
  object->SetSize(target_text->object->Size());
}
void RichText_Effect::CompleteOutput() {
  // FieldsChanged calls this method even when no letters are appearing; then there is nothing to
  // complete.
  if (State != TypewriterState::Outputting) return;
  State = TypewriterState::Completed;
  outputTask.Stop();
  OnOutputEnd(true);
}
void RichText_Effect::OnDisable() {
  if (State != TypewriterState::Outputting) return;
  State = TypewriterState::Interrupted;
  outputTask.Stop();
  // The state is Interrupted, but the whole text is shown, so no half-finished text remains.
  OnOutputEnd(true);
}

void RichText_Effect::OnOutputEnd(bool showAll) {
  outputTask = {};
  if (showAll) {
    OutCompleteCallback = nullptr;
    Label()->visibleCharacters = -1;
    Label()->ResetCharacterAlpha();
    if (target_text) target_text->ResetCharacterAlpha();
  }
  // The member is emptied before the call, so each callback runs once, and it may itself pass a
  // new one to OutputText.
  if (auto callback = std::exchange(outputEndCallback, nullptr)) {
    callback(State);
    OutCompleteCallback = nullptr;
  }
}

void RichText_Effect::SetCharacterAlphaTo0(int index, uint8_t alpha) {
  // The text below may be shorter than this one.
  if (target_text && index < target_text->CharacterCount())
    target_text->SetCharacterAlpha(index, alpha / 255.f);
}

bool RichText_Effect::Fade(int head, float intervals) {
  int range = FadeRange;
  bool complete = true;
  // Letters further back need no change: the last one in this window reaches full alpha when
  // `intervals` is 1, which is when `head` moves on.
  for (int i = head; i >= std::max(0, head - range + 1); --i) {
    if (!Label()->HasShape(i)) continue;
    // With a range of 10, `head` 5 and `intervals` 0.5, letter 5 gets 5% of 255, so 12, and letter
    // 4 gets 15%, so 38. The letter below letter 5 gets the rest, 242.
    float value = (intervals + static_cast<float>(head - i)) / static_cast<float>(range) * 255;
    auto alpha = static_cast<uint8_t>(std::clamp(value, 0.f, 255.f));
    SetCharacterAlpha(i, alpha);
    SetCharacterAlphaTo0(i, static_cast<uint8_t>(std::clamp(255 - value, 0.f, 255.f)));
    complete &= alpha == 255;
  }
  return complete;
}

Task RichText_Effect::OutputFading() {
  while (m_pause) {
    Label()->visibleCharacters = 0;
    co_await NextFrame{};
  }
  State = TypewriterState::Outputting;
  Label()->visibleCharacters = -1;
  int last = Label()->CharacterCount() - 1;
  for (int i = 0; i <= last; ++i) SetCharacterAlpha(i, 0);
  float timer = 0, interval = 1 / OutputSpeed;
  for (int head = 0; head <= last;) {
    if (!m_pause) {
      timer += Time::Delta();
      bool complete = Fade(head, timer / interval);
      // At the last letter `head` stays and `timer` keeps growing, so the remaining letters can
      // finish. With a range of 10 and 20 letters per second, the last one takes half a second.
      if (timer >= interval && head < last) {
        timer = 0;
        ++head;
      } else if (timer >= interval && complete) break;
    }
    co_await NextFrame{};
  }
  State = TypewriterState::Completed;
  // With true, the letters of the text below would reappear and OutCompleteCallback would be lost
  // before the next line.
  OnOutputEnd(false);
  if (Action complete = last >= 0 ? OutCompleteCallback : nullptr) complete();
}

Task RichText_Effect::OutputPlain() {
  State = TypewriterState::Outputting;
  float timer = 0, interval = 1 / OutputSpeed;
  // The first letter is visible at once. A text of one letter or none skips the loop.
  for (int shown = 1; shown < Label()->CharacterCount();) {
    Label()->visibleCharacters = shown;
    timer += Time::Delta();
    if (timer >= interval) {
      timer = 0;
      Label()->visibleCharacters = ++shown;
    }
    co_await NextFrame{};
  }
  Label()->visibleCharacters = -1;
  State = TypewriterState::Completed;
  OnOutputEnd(false);
}

void RichText_Effect::Update() {
  if (Keys::WentDown(Key::Space)) PauseOrPlay();
  if (Keys::WentDown(Key::Escape) && target_text) OutputText(target_text->text);
}

DESCRIBE(RichText_Effect, Field(m_pause), Field(target_text), Field(OutCompleteCallback), Field(State),
         Field(OutputSpeed), Field(FadeRange),
         Method(OutputText, void(std::string), void(std::string, RichText_Effect::OutputEnd)), Method(OutPut),
         Method(CompleteOutput), Method(PauseOrPlay), Method(ForcePause), Method(CleanText),
         Method(FixedObj));

}  // namespace sprout
