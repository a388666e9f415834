#pragma once
// A scrolling grid of Chinese characters that reuses its cells. The dictionary and similar screens use it.
// Its template is Prefabs/Dictionary/Grid.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "ui/lists/PooledGrid.h"

namespace sprout {

class CharacterGrid : public UIVertical {
 public:
  // Shows `count` items in `columns` columns and scrolls to the top. `binder` fills each cell.
  void Fill(size_t count, int columns, UpdateListItemEvent binder);
  // Scrolls to a position in the grid, from 0 (top) to 1 (end). `rowsBefore` rows above it stay visible.
  void ScrollTo(float share, int rowsBefore = 0);

 private:
  DESCRIBED;
  int width = 0;
  Ref<Object> empty;  // a notice that is visible while the grid has no items
  bool hasPool = false;
};

// A cell of the character grid. Each screen adds a component of its own, which fills the cell.
class CharacterCell : public Component {
 public:
  Ref<Image> img, wordImg;
  // Parent of the character's picture; a screen moves it to place the character within the cell.
  Ref<Object> text;
  Ref<Object> indexImg, selectImg, skipImg, unMasterImg;
  Ref<Text> indexTxt;
  Action tapped;

  // Shows a character without its marks, such as "selected" or "skipped".
  void ShowCharacter(const std::string& word, const std::string& background);
  void ShowIndex(int number, bool hasBackground);
  void OnClick();
};

// The base class of components that fill a cell of the character grid. It keeps the record that the cell
// shows, and passes it to the screen when the cell is tapped.
template <class Data>
class CharacterItem : public Component {
 public:
  using Tap = std::function<void(Data data, Object* cell)>;
  void OnClickSkipAction(Tap action) { actionSkip = std::move(action); }
  virtual void OnClickItem() {
    if (Tap action = actionSkip) action(shown, object);
  }

 protected:
  CharacterCell& Take(const Data& data) {
    shown = data;
    CharacterCell& cell = *object->Get<CharacterCell>();
    cell.tapped = [this] { OnClickItem(); };
    return cell;
  }
  Data shown;

 private:
  Tap actionSkip;
};

// Shows the picture of the character `word` in black; hides the image if `word` is empty.
void ShowCharacterPicture(Image& image, const std::string& word);
// Selects a tab. Each child of `bar` is a tab; the tab's first child is its normal look, the second its
// selected look.
void SelectTab(Object& bar, int index);
void DestroyChildren(Object* parent);
// Makes `area` fill its parent, except for a margin: `lowerLeft` and `upperRight` move its corners.
void SetCornerOffsets(Object& area, Vec2 lowerLeft, Vec2 upperRight);

}  // namespace sprout
