/*
 * Confirms the child's answer and moves the quiz on. Touch silences the figure and calls the
 * handler for the question's type by name. The handler takes the verdict from the chosen picture
 * or from the component that manages this kind of question, and passes it to Conclude. Conclude
 * records it, plays the sound and slides to the next question, except after a wrong answer in test
 * mode.
 */
#include "math/quizzes/game/ButtonIron.h"

#include "engine/physics/HitShapes.h"
#include "math/quizzes/game/DelegateExtension.h"
#include "math/quizzes/game/DragListener.h"
#include "math/quizzes/game/LinePools.h"
#include "math/quizzes/game/MathGameManager.h"
#include "math/quizzes/game/MultiSelect.h"
#include "math/quizzes/game/QuestionBoard.h"
#include "math/quizzes/game/ResultPages.h"

namespace sprout {
using namespace MathTest;

namespace {

// For each QuestionType, the name of the method that checks the answer.
constexpr std::array Handlers{"CommonPart",      "CommonPart",    "CommonPart",   "CommonPart",
                              "MultiSelectPart", "UpAndDownPart", "DrawLinePart", "DragPart"};

MathGameManager& Game() { return *MathGameManager::ProxyFace; }

void AfterSlidingOut() {
  if (Game().IsLastStep()) {
    Ref(FindFirst<TypeLayoutSelection>())->Dispose();
    Ref(FindFirst<TextManager>())->Dispose();
    AudioList::ProxyFace->DisposeAudioAnimation();
    OverPageManager::ProxyFace->ShowOverPage();
  }
  Game().NextStep();
}

void AfterSlidingIn() {
  // Stores the start positions of the pictures that the child can drag. This has to wait until the panel has
  // slid in, because they move with it.
  if (auto* drag = FindFirst<DragListener>()) drag->ResetData();
  // After the last question there is nothing more to read aloud.
  if (!Game().isOver) AudioList::ProxyFace->EnableAudioTouch(true, true);
}

}  // namespace

const SpriteField& ButtonIron::Chosen() const {
  // Slots count from 1 and sprites from 0, so slot 3 gives sprite 2. The fallback to sprite 0 lets
  // type() work for questions in which no picture is chosen, such as dragging.
  return Game().Question().getSprite(Game().temp_object ? SlotNumber(*Game().temp_object) - 1 : 0);
}

void ButtonIron::SetReady(bool ready) {
  // Only the change from not ready to ready is animated, so choosing another answer doesn't repeat
  // it.
  if (ready && !isSelect) PunchScale(button->object, 0.12f, {.time = 0.4f});
  isSelect = ready;
  // `ready` serves as the index: 0 is the disabled picture, 1 the enabled one. at() throws if
  // `irons` has fewer than two.
  button->picture = irons.at(ready);
  EnableButton(ready);
}

void ButtonIron::EnableButton(bool value) {
  // AudioList calls this with true after every reading, so `isSelect` must keep the button off
  // until there is an answer.
  Ref(button->object->Get<DeepBox>())->SetEnabled(value && isSelect);
}

void ButtonIron::Touch() {
  if (!isSelect) return;
  AudioList::ProxyFace->EnableAudioTouch(false, false);
  AudioList::ProxyFace->FadeAudio(0);
  // Type 7 calls DragPart. A type of 8 calls nothing, nor does -1, which becomes a huge number as
  // size_t. The names in the table must also be listed in DESCRIBE below.
  if (const size_t kind = type(); kind < Handlers.size())
    DelegateExtension::Instance().InvokePrivateMethod(*this, Handlers[kind]);
  // Outside test mode the last question ends the game whatever the answer; in test mode Conclude
  // does this, once the answer is right.
  if (!Game().test_mode && Game().IsLastStep()) Game().GameSet();
  ResetStatus();
}

void ButtonIron::PlayAudio(EffectType effect) {
  Game().SetExamData(effect == EffectType::Right);
  Game().PlayPlayer2(AudioList::ProxyFace->GetEffectAudio(size_t(effect)));
}

void ButtonIron::Conclude(bool isRight) {
  PlayAudio(isRight ? EffectType::Right : EffectType::Wrong);
  // In test mode a wrong answer leaves the question in place for another try.
  if (Game().test_mode && !isRight) return;
  Ref(FindFirst<TextureManager>())->ResetStatus();
  Ref(FindFirst<SelectionIron>())->ResetStaus();
  Ref(FindFirst<TypeLayoutSelection>())->DisableButton();
  // Has to come before the slide, because AfterSlidingOut goes on to the next step.
  if (Game().test_mode && Game().IsLastStep()) Game().GameSet();
  SliderController::ProxyFace->MoveLeft(AfterSlidingOut, AfterSlidingIn);
}

void ButtonIron::MarkResultCard() {
  const OverPageManager& page = *OverPageManager::ProxyFace;
  if (!page.Has_3squareContent()) return;
  // Cards count from 1 but steps from 0. A picture must have been chosen, since `temp_object` is
  // used without a test.
  if (auto* card = page.Get_3squareContent(Game().step + 1))
    card->UpdateMark(SlotNumber(*Game().temp_object) - 1, right());
}

void ButtonIron::CommonPart() {
  MarkResultCard();
  Object* panel = Feedback::ProxyFace->GetPanel(Game().step + 1);
  // Only a wrong answer is noted on the review panel: types below InRow show the chosen picture
  // there, the others mark its slot.
  if (auto* review = panel ? panel->Get<_2or3setPicture>() : nullptr; review && !right()) {
    if (type() < InRow) review->UpdateSprite(Chosen().sprite);
    else review->UpdateMark(SlotNumber(*Game().temp_object) - 1);
  }
  Conclude(right());
}

void ButtonIron::UpAndDownPart() {
  MarkResultCard();
  Conclude(right());
}

void ButtonIron::MultiSelectPart() {
  // The component that holds the child's selection checks it and hands the verdict to Conclude;
  // lines and dragged pictures work the same way.
  Ref(FindFirst<MultiSelect>())->Submit([this](bool isRight) { Conclude(isRight); });
}
void ButtonIron::DrawLinePart() {
  Ref(FindFirst<LinePools>())->Submit([this](bool isRight) { Conclude(isRight); });
}
void ButtonIron::DragPart() {
  Ref(FindFirst<DragListener>())->Submit([this](bool isRight) { Conclude(isRight); });
}

DESCRIBE(ButtonIron, Field(irons), Field(button), Field(isSelect), Method(type), Method(right), Method(Touch),
         Method(CommonPart), Method(MultiSelectPart), Method(UpAndDownPart), Method(DrawLinePart),
         Method(DragPart));

}  // namespace sprout
