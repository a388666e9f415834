/*
 * Plays the recording of the current question and blocks the quiz's controls while it lasts. Touch
 * puts the figure into its talking state and schedules the return, and SetTalking switches the
 * animation and all controls together. IsListening relies on this, as it reads the state from the
 * figure's hit box.
 */
#include "math/quizzes/game/AudioList.h"

#include "engine/physics/HitShapes.h"
#include "math/quizzes/game/ButtonIron.h"
#include "math/quizzes/game/DragListener.h"
#include "math/quizzes/game/MathGameManager.h"
#include "math/quizzes/game/QuestionBoard.h"

namespace sprout {
using namespace MathTest;

AudioInfos AudioList::InfosOf(Asset<Clip> clip) { return {clip, clip ? float(clip->Length()) : 0}; }

void AudioList::Touch(Object* o) {
  constexpr float SilentSeconds = 2;
  SetTalking(*Ref(o), true);
  MathGameManager& game = *MathGameManager::ProxyFace;
  const AudioInfos question = GetAudioInfos(game.step);
  game.PlayPlayer2(question.clip);
  // Without any recordings the figure still talks for two seconds. If only this question's
  // recording is missing, the length is 0.
  After(clips.empty() ? SilentSeconds : question.length, [this, o] { SetTalking(*o, false); }, o);
}

void AudioList::SetTalking(Object& figure, bool talks) {
  if (talks) Ref(figure.Get<Armature>())->Play("2", 0);
  else Ref(figure.Get<Armature>())->Play("1");
  Ref(figure.Get<DeepBox>())->SetEnabled(!talks);
  const Ref layouts = FindFirst<TypeLayoutSelection>();
  if (talks) layouts->DisableButton();
  else layouts->EnableButton();
  // This doesn't enable the button by itself: it also needs a chosen answer.
  Ref(FindFirst<ButtonIron>())->EnableButton(!talks);
  if (auto* drag = FindFirst<DragListener>()) drag->isPlayAudio = talks;
}

void AudioList::EnableAudioTouch(bool value, bool play) {
  Ref(Ref(audio->Child(0))->Get<DeepBox>())->SetEnabled(value);
  // Touch turns the box off again at once, and it comes back on when the question has been read.
  if (play) Touch(audio->Child(0));
}

void AudioList::FadeAudio(float value) { FadeTo(audio, value, {.time = 0.2f}); }

bool AudioList::IsListening() const { return audio && Ref(Ref(audio->Child(0))->Get<DeepBox>())->IsThere(); }

DESCRIBE(AudioList, Field(clips), Field(effect), Method(IsListening));

}  // namespace sprout
