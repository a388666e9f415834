#pragma once
// The grid with reused cells that all lists of characters share. Its template is Prefabs/Dictionary/Grid.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "ui/lists/PooledGrid.h"

namespace sprout {

class CharacterGrid : public UIVertical {
 public:
  // Shows `count` items, scrolled to the top. The columns share the template's width.
  void Fill(size_t count, int columns, UpdateListItemEvent binder);
  // Scrolls down by `share` of the rows (0 to 1), minus `rowsBefore` rows that stay visible above.
  void ScrollTo(float share, int rowsBefore = 0);

 private:
  DESCRIBED;
  int width = 0;
  Ref<Object> empty;  // shown if the list is empty
  bool hasPool = false;
};

// A cell of the grid. Each screen adds its own item component, which fills the cell.
class CharacterCell : public Component {
 public:
  Ref<Image> img, wordImg;
  Ref<Object> text;  // contains the character; its offsets move the character in the cell
  Ref<Object> indexImg, selectImg, skipImg, unMasterImg;
  Ref<Text> indexTxt;
  Action tapped;

  void ShowCharacter(const std::string& word, const std::string& background);  // hides all marks
  void ShowIndex(int number, bool hasBackground);
  void OnClick();
};

// The base of item components: keeps the record that the cell shows, and passes it to the screen when the
// cell is tapped.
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

// Shows the character's picture in black; hides the image if `word` is empty.
void ShowCharacterPicture(Image& image, const std::string& word);
// Selects a tab. Each child of `bar` is a tab, with its normal look as first child and its selected look as
// second.
void SelectTab(Object& bar, int index);
void DestroyChildren(Object* parent);  // does nothing if `parent` is null
// Makes `area` fill its parent, apart from these offsets of its corners.
void SetCornerOffsets(Object& area, Vec2 lowerLeft, Vec2 upperRight);

}  // namespace sprout
