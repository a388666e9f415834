/*
 * Lays out a pooled grid of characters and draws its cells. Fill sets up the pool and the spacing
 * before InitList shows the items, and ScrollTo moves the content in steps of whole rows. Because
 * cells are reused, ShowCharacter and ShowIndex each undo what the other may have left visible.
 */
#include "literacy_games/dictionary/CharacterGrid.h"

#include <cmath>

#include "engine/core/World.h"

namespace sprout {

void CharacterGrid::Fill(size_t count, int columns, UpdateListItemEvent binder) {
  // InitData runs only once, since each call creates more cells.
  if (!std::exchange(hasPool, true)) InitData();
  columnCount = columns;
  // The width that the cells leave free is divided among the gaps between them: with a width of
  // 1000 and five cells of 180, 100 is left for four gaps of 25. A single column has no gap, and
  // would divide by zero.
  offsetX = columns > 1 ? (width - columns * itemWidth) / (columns - 1) : 0;
  empty->SetActive(count == 0);
  InitList(static_cast<int>(count), std::move(binder));
}

void CharacterGrid::ScrollTo(float share, int rowsBefore) {
  const float row = itemHeight + offsetY;
  // Rounds to a whole row, so that no row is cut off at the top. With a height of 4000, rows of
  // 100 and a share of 0.255, 10.2 becomes row 10; with one row before it, y is 900.
  const float y = (std::round(share * itemParent->Size().y / row) - rowsBefore) * row;
  scrollRect->Stop();
  itemParent->SetAnchoredPosition({itemParent->AnchoredPosition().x, y});
  // The target can lie outside the content: a share of 0 with one row before it gives a negative
  // y.
  scrollRect->PutInside();
  OnValueChange({});
}

void CharacterCell::ShowCharacter(const std::string& word, const std::string& background) {
  for (Object* mark : {indexImg.get(), selectImg.get(), skipImg.get(), unMasterImg.get()})
    mark->SetActive(false);
  indexTxt->text = "";
  img->object->SetActive(true);
  img->SetPicture(Load<Picture>(background));
  // Resets the offsets that a screen may have set for the cell's previous character.
  SetCornerOffsets(*text, {}, {});
  ShowCharacterPicture(*wordImg, word);
}

void CharacterCell::ShowIndex(int number, bool hasBackground) {
  for (Object* part : {img->object, wordImg->object, selectImg.get(), skipImg.get(), unMasterImg.get()})
    part->SetActive(false);
  indexImg->SetActive(hasBackground);
  indexTxt->text = std::to_string(number);
}

void CharacterCell::OnClick() {
  // Calls a copy, so the action can replace `tapped` while it runs, for example by refilling the
  // cell.
  if (Action action = tapped) action();
}

void ShowCharacterPicture(Image& image, const std::string& word) {
  Asset<Picture> picture;
  if (!word.empty()) picture = Load<Picture>("Sprites/ChineseNew/1200/" + word);
  image.object->SetActive(bool(picture));
  image.SetPicture(std::move(picture));
  image.color = Color{0, 0, 0, 1};
}

void SelectTab(Object& bar, int index) {
  for (int k = 0; k < bar.ChildCount(); ++k) {
    bar.Child(k)->Child(0)->SetActive(k != index);
    bar.Child(k)->Child(1)->SetActive(k == index);
  }
}

void DestroyChildren(Object* parent) {
  if (!parent) return;
  // Goes through a copy of the list, because destroying children may change the original.
  for (Object* child : std::vector(parent->Children())) Destroy(child);
}

void SetCornerOffsets(Object& area, Vec2 lowerLeft, Vec2 upperRight) {
  // The area is anchored to all four corners, so `size` is the difference from the parent's size.
  // Corners moved by (10, 0) and (0, -20) give a size of (-10, -20) and a position of (5, -10).
  area.SetRect({.anchorMin = {0, 0},
                .anchorMax = {1, 1},
                .position = (lowerLeft + upperRight) * 0.5f,
                .size = upperRight - lowerLeft});
}

DESCRIBE(CharacterGrid, Base(UIVertical), Field(width), Field(empty));
DESCRIBE(CharacterCell, Field(img), Field(wordImg), Field(text), Field(indexImg), Field(selectImg),
         Field(skipImg), Field(unMasterImg), Field(indexTxt), Method(OnClick));

}  // namespace sprout
