/*
 * Fills the result cards with the child's answers. The update methods pick an image by position
 * and pass it to the small helpers below, which set a picture and switch the image's object on or
 * off together. The mark pictures come from the scene's StaticImageList, so that component must be
 * awake before a card is marked.
 */
#include "math/quizzes/game/ResultCards.h"

namespace sprout {
using namespace MathTest;

// A null widget is skipped, so callers may pass places that a card does not have. `images` needs
// an entry for the mark, since at() throws otherwise.
static void ShowMark(Image* widget, StaticImageList::Mark mark) {
  if (!widget) return;
  widget->SetPicture(StaticImageList::ProxyFace->images.at(mark));
  widget->object->SetActive(true);
}

static void ShowVerdict(Image* widget, bool right) {
  ShowMark(widget, right ? StaticImageList::Right : StaticImageList::Wrong);
}

static void ClearMark(Image* widget) {
  if (!widget) return;
  widget->SetPicture(nullptr);
  widget->object->SetActive(false);
}

// Returns the widget that shows the mark (right, wrong or selected) for the picture at `position`. If there
// are more pictures than widgets, the last widget is used for all further pictures.
static Image* MarkAt(size_t position, std::initializer_list<Image*> widgets) {
  // With five widgets, position 7 becomes index 4. The list must not be empty, because size() - 1
  // would wrap around.
  return widgets.begin()[std::min(position, widgets.size() - 1)];
}

void _3squareContentSerialized::UpdateMark(int value, bool right) {
  // Clears all four marks first, so that a second call with another position leaves one mark and
  // not two.
  for (Image* mark : {mark1, mark2, mark3, mark4}) ClearMark(mark);
  ShowVerdict(MarkAt(value, {mark1, mark2, mark3, mark4}), right);
}

void _3squareContentSerialized::UpdateIcon(int value) {
  const auto& entries = StaticConfig::ProxyFace->getSprite(value);
  const std::array<Image*, 3> icons{icon1, icon2, icon3};
  if (entries.size() != icons.size()) return;
  for (size_t i = 0; i < icons.size(); ++i) icons[i]->SetPicture(entries[i].sprite);
}

void _2or3setPicture::UpdateMark(int value) {
  // `value` is the child's index from 0. Marks that are already shown stay on.
  if (Object* mark = wrong->object->Child(value)) mark->SetActive(true);
}

void _multiselectSerialized::UpdateSelect(int value, bool right) {
  // The nullptr at the end catches positions from 8 on. Without it, they would change the eighth
  // widget; ShowMark and ClearMark ignore null.
  Image* widget =
      MarkAt(value, {select1, select2, select3, select4, select5, select6, select7, select8, nullptr});
  if (right) ShowMark(widget, StaticImageList::Selected);
  else ClearMark(widget);
}

void _multiselectSerialized::UpdateMark(bool right) { ShowVerdict(mark, right); }

void _lineContentSerialized::UpdateMark(int value, bool right) {
  ShowVerdict(MarkAt(value, {mark1, mark2, mark3, mark4, mark5}), right);
}

void _lineContentSerialized::UpdateLine(int value, int to) {
  // `value` counts from 0 but `to` from 1: value 1 and to 2 switch on "line_2" below the second
  // object on the left. If an object on the way is absent, nothing happens.
  Object* source = object->Child(3) ? object->Child(3)->Child(value) : nullptr;
  if (Object* line = source ? source->Child(fmt::format("line_{}", to)) : nullptr) line->SetActive(true);
}

void _dragContentSerialized::UpdateItem(int value, int item) {
  const std::array pairs{&item1, &item2, &item3, &item4, &item5, &item6};
  if (item < 1 || item > std::ssize(pairs)) return;
  const auto& looks = *pairs[item - 1];
  // For value 1 the first picture is shown and the second hidden; for value 2 it is the other way
  // round.
  for (size_t i = 0; i < looks.size(); ++i) looks[i]->object->SetActive((i == 0) == (value == 1));
}

void _dragContentSerialized::UpdateMark(bool right) {
  ShowVerdict(mark1, right);
  ShowVerdict(mark2, right);
}

DESCRIBE(StaticImageList, Field(images));
DESCRIBE(TitleContentSerialized, Field(userName), Field(userScore));
DESCRIBE(_3squareContentSerialized, Field(number), Field(describe), Field(mark1), Field(mark2), Field(mark3),
         Field(mark4), Field(icon1), Field(icon2), Field(icon3), Method(UpdateIcon), Method(UpdateNumber),
         Method(UpdateDescribe));
DESCRIBE(_2or3setPicture, Field(wrong));
DESCRIBE(_multiselectSerialized, Field(select1), Field(select2), Field(select3), Field(select4),
         Field(select5), Field(select6), Field(select7), Field(select8), Field(mark));
DESCRIBE(_lineContentSerialized, Field(mark1), Field(mark2), Field(mark3), Field(mark4), Field(mark5));
DESCRIBE(_dragContentSerialized, Field(item1), Field(item2), Field(item3), Field(item4), Field(item5),
         Field(item6), Field(mark1), Field(mark2));

}  // namespace sprout
