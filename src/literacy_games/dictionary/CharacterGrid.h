#pragma once
// The pooled grid of all screens that list characters; its template is Prefabs/Dictionary/Grid.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "ui/lists/PooledGrid.h"

namespace sprout {

class CharacterGrid : public UIVertical {
 public:
  // From its top. The columns share the width that the template gives them.
  void Fill(size_t count, int columns, UpdateListItemEvent binder);
  // Scrolls by this share of the content's rows, less `rowsBefore` rows that stay in sight.
  void ScrollTo(float share, int rowsBefore = 0);

 private:
  DESCRIBED;
  int width = 0;
  Ref<Object> empty;  // shown while there is nothing else
  bool hasPool = false;
};

// A cell of the grid. The item component that a screen adds beside it decides what it shows.
class CharacterCell : public Component {
 public:
  Ref<Image> img, wordImg;
  Ref<Object> text;  // the area of the character, which its offsets move
  Ref<Object> indexImg, selectImg, skipImg, unMasterImg;
  Ref<Text> indexTxt;
  Action tapped;

  void ShowCharacter(const std::string& word, const std::string& background);  // without any mark
  void ShowIndex(int number, bool hasBackground);
  void OnClick();
};

// The base of those items: it knows the record that its cell stands for, and hands it to the screen at a tap.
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

// The character's picture in black; without a character it shows nothing.
void ShowCharacterPicture(Image& image, const std::string& word);
// Each child of the bar is a tab, whose first child is its usual look and whose second the selected one.
void SelectTab(Object& bar, int index);
void DestroyChildren(Object* parent);  // nothing without one
// Moves the corners of a rectangle that fills its parent.
void SetCornerOffsets(Object& area, Vec2 lowerLeft, Vec2 upperRight);

}  // namespace sprout
