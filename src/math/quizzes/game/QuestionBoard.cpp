/*
 * Puts a question on the screen and reacts to taps on its pictures. TypeLayoutSelection shows one
 * layout and shuffles it if it is an ordinary one, TextManager shows a text or a special panel,
 * and TextureManager fills the slots and reports taps to MathGameManager and ButtonIron.
 * SliderController moves the board out to the left and in from the right, with the boxes that
 * receive taps switched off on the way.
 */
#include "math/quizzes/game/QuestionBoard.h"

#include "engine/physics/HitShapes.h"
#include "math/quizzes/game/AudioList.h"
#include "math/quizzes/game/ButtonIron.h"
#include "math/quizzes/game/MathGameManager.h"
#include "math/quizzes/game/MultiSelect.h"
#include "ui/buttons/TriggerButton.h"

namespace sprout {
using namespace MathTest;

static constexpr std::string_view SpecialPrefix = "特殊";
static constexpr Vec3 RestingScale{0.9f, 0.9f, 1};
static constexpr float OutOfSight = 12.64f, SlideSeconds = 0.5f, SlideWait = 0.62f;

static void SwitchBoxes(Object* below, bool on) {
  for (DeepBox* box : below->GetAllBelow<DeepBox>()) box->SetEnabled(on);
}

// Ordinary text can always be shown. A text with the prefix and the number 2 needs the panel
// specials[1]. InitQuestionData relies on this check, as it uses the number without testing it.
bool TextManager::CanShow(const std::string& text) const {
  const int number = NumberAfter(SpecialPrefix, text);
  return !text.starts_with(SpecialPrefix) ||
         (number >= 1 && number <= std::ssize(specials) && specials[number - 1]);
}

void TextManager::InitQuestionData(const std::string& text) {
  const bool isSpecial = text.starts_with(SpecialPrefix);
  question->text = isSpecial ? "" : text;
  // Hides the panels even for ordinary text, because the previous question may have left one open.
  for (auto& panel : specials)
    if (panel) panel->SetActive(false);
  if (!isSpecial) return;
  special = specials.at(NumberAfter(SpecialPrefix, text) - 1);
  special->SetActive(true);
}

void TextManager::UpdateLabel(const std::string& text) {
  label->text = fmt::format("{}/{}", text, MathGameManager::ProxyFace->max_step());
}

void TextManager::InitData(const TextData& data) {
  if (tips) tips->text = data.tips;
  label->text = data.label;
}

void TextManager::Dispose() {
  question->text = "";
  if (special) special->SetActive(false);
}

void SpecialItem::UpdateData(std::string t1, std::string t2, Asset<Picture> picture) {
  iron->SetPicture(std::move(picture));
  question_1->text = std::move(t1);
  question_2->text = std::move(t2);
}

void TextureManager::UpdateSprite(std::span<const Asset<Picture>> sprite) {
  // Surplus pictures are ignored. Surplus slots would keep their old picture, which Fits rules
  // out.
  for (size_t i = 0; i < std::min(sprites.size(), sprite.size()); ++i) {
    sprites[i]->picture = sprite[i];
    Object* slot = sprites[i]->object;
    if (auto* box = slot->Get<DeepBox>()) Destroy(box);
    // Slots with a FlatShape get no DeepBox. The others get a new one after each change of
    // picture.
    if (!slot->Get<FlatShape>()) slot->Add<DeepBox>();
  }
}

void TextureManager::Touch(Object* o) {
  for (auto* slot : Ref(Ref(o)->Parent())->GetAllBelow<TriggerButtonComponent>())
    slot->object->SetLocalScale(slot->object->Name() == o->Name() ? Vec3{1, 1, 1} : RestingScale);
  MathGameManager& game = *MathGameManager::ProxyFace;
  game.temp_object = o;
  const Ref frame = FindFirst<SelectionIron>();
  // Slot numbers start at 1, the pictures of a question at 0.
  frame->UpdateIron(FixedType(game.Question().getSprite(SlotNumber(*o) - 1).type));
  frame->UpdatePosition(o);
  PlaySound("Audios/Effects/pop");
  Ref(FindFirst<ButtonIron>())->OnSelect();
}

void TextureManager::MultiTouch(Object* o) {
  Ref(object->Get<MultiSelect>())->OnSelect(o);
  PlaySound("Audios/Effects/pop");
  // Also called after a deselection; MultiSelect judges an empty choice as wrong.
  Ref(FindFirst<ButtonIron>())->OnSelect();
}

void TextureManager::ResetStatus() {
  for (auto* slot : object->GetAllBelow<TriggerButtonComponent>()) slot->object->SetLocalScale(RestingScale);
}

// Must choose the layout in the same way as MathGameManager::InitData. A layout with four slots
// needs at least four pictures, so that none keeps an old one.
bool TypeLayoutSelection::Fits(const QuestionField& question, int specialsTaken) const {
  const int type = question.getSprite(0).type;
  const Object* layout = type < InRow        ? Ordinary(question.Length() == 2 ? 0 : 1)
                         : type == UpAndDown ? Ordinary(2)
                                             : Special(specialsTaken);
  const auto* slots = layout ? layout->GetBelow<TextureManager>(true) : nullptr;
  return slots && std::ssize(slots->sprites) <= question.Length();
}

void TypeLayoutSelection::ShowOnly(Object* layout) {
  for (auto* all : {&types, &special_types})
    for (auto& each : *all)
      if (each) each->SetActive(each.get() == layout);
  // With null, all layouts are hidden, but `current` keeps the last one for the methods that use
  // it.
  if (layout) current = layout;
}

void TypeLayoutSelection::SelectionLayout(int count) {
  ShowOnly(Ordinary(count == 2 ? 0 : 1));
  RandomPosition();
}

void TypeLayoutSelection::RandomPosition() {
  const auto slots = current->GetAllBelow<TriggerButtonComponent>();
  std::vector<Vec3> places;
  for (auto* slot : slots) places.push_back(slot->object->LocalPosition());
  for (auto* slot : slots) {
    // Draws without putting back, so no two pictures share a place: three slots draw from three,
    // two and one remaining places.
    const auto drawn = places.begin() + Chance::Int(0, int(places.size()));
    slot->object->SetLocalPosition(*drawn);
    places.erase(drawn);
  }
}

void TypeLayoutSelection::DisableButton() { SwitchBoxes(current, false); }
void TypeLayoutSelection::EnableButton() { SwitchBoxes(current, true); }

void SliderController::MoveLeft(Action sender1, Action sender2) {
  MoveTo(object, {-OutOfSight, 0}, {.time = SlideSeconds, .ease = Ease::InQuad});
  DisableAllButton();
  // The wait is a little longer than the slide, so the board is out of sight when SetRight moves
  // it.
  After(SlideWait, [=, this] { SetRight(sender1, sender2); }, this);
}

void SliderController::SetRight(Action sender1, Action sender2) {
  // Runs while the board is out of sight, so `sender1` can exchange the question unseen. The boxes
  // are switched off again afterwards, because UpdateSprite may have added new ones.
  if (sender1) sender1();
  DisableAllButton();
  object->SetPosition({OutOfSight, 0, object->Position().z});
  MoveCenter(std::move(sender2));
}

void SliderController::MoveCenter(Action sender) {
  MoveTo(object, {0, 0}, {.time = SlideSeconds});
  // Taps are possible again only after the board has arrived, and before `sender` runs.
  const auto arrived = [=, this] {
    EnableAllButton();
    AudioList::ProxyFace->FadeAudio(1);
    if (sender) sender();
  };
  After(SlideWait, arrived, this);
}

void SliderController::DisableAllButton() { SwitchBoxes(object, false); }
void SliderController::EnableAllButton() { SwitchBoxes(object, true); }

DESCRIBE(TextManager, Field(tips), Field(label), Field(question), Field(specials));
DESCRIBE(SpecialItem, Field(iron), Field(question_1), Field(question_2), Field(special_obj),
         Method(UpdateData));
DESCRIBE(TextureManager, Field(sprites), Method(Touch), Method(MultiTouch));
DESCRIBE(SelectionIron, Field(irons), Field(selection));
DESCRIBE(TypeLayoutSelection, Field(types), Field(special_types));
DESCRIBE(SliderController);

}  // namespace sprout
