/*
 * Collects the mistakes found during grading, and slides between the graded test and their review.
 * Report fills the two lists from which the review builds its pages, so the grading must be over
 * before the review starts. The toggle stays hidden until OfferMistakes is called, and from then
 * on each change of it runs ChangeModule.
 */
#include "pinyin/papers/grading/GradeController.h"

#include "engine/core/Type.h"
#include "engine/ui/Toggle.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "ui/GlobalUi.h"

namespace sprout {

DESCRIBE(GradeController, Field(m_ExaminationModule), Field(m_MistakeModule), Field(m_MistakeGradeToggle));

void GradeController::Awake() {
  GameManagerSpell::Provide().ShowBtnBack();
  m_MistakeGradeToggle->changed.Add([this](bool check) { OnToggleButtonClick(check); });
  m_MistakeGradeToggle->object->SetActive(false);
}

// A wrong question is stored once, and each of its wrong parts is stored separately. The
// question's index ties the two lists together.
void GradeController::Report(const SharedQuestion& question, const Verdict& verdict) {
  if (!verdict.isRight) FalseQuestionInformations.push_back(question);
  for (int index : verdict.wrongSubQuestions)
    SubMistakeInformations.push_back({question->questionIndex, index});
}

void GradeController::OfferMistakes() { m_MistakeGradeToggle->object->SetActive(true); }

// Switches between the graded test and the review of the mistakes. The graded test slides up out of the
// screen, and the review comes in from below.
Task GradeController::ChangeModule(bool isMistake) {
  // Locks the toggle during the slide, so that a second tap cannot start the opposite movement on
  // the same two panels.
  m_MistakeGradeToggle->interactable = false;
  const float screenHeight = object->Size().y;
  // On a screen 1000 high, `above` is at 1120 and `below` at -1000.
  const Vec2 above{0, screenHeight + 120}, below{0, -screenHeight};
  Ref<Object> coming = isMistake ? m_MistakeModule : m_ExaminationModule;
  Ref<Object> going = isMistake ? m_ExaminationModule : m_MistakeModule;
  // The panel gets its starting place before it is switched on, so it does not appear at its old
  // place first.
  coming->SetLocalPosition(isMistake ? below : above);
  coming->SetActive(true);
  MoveLocalTo(coming, {}, {.time = 0.5f});
  MoveLocalTo(going, isMistake ? above : below, {.time = 0.5f});
  // Waits a little longer than the slide of 0.5 seconds, so the leaving panel is switched off only
  // after it has arrived outside.
  co_await Seconds{0.6};
  m_MistakeGradeToggle->interactable = true;
  going->SetActive(false);
}

}  // namespace sprout
