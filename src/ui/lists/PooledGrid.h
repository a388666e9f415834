#pragma once
// A list or grid for many entries that needs only a few objects. These objects, the items, show the entries
// that are visible at the moment. The owner of the list gives the number of entries and a function that fills
// an item with an entry. The name of an item is the number of its entry. One item can be marked as selected.
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/ui/ScrollView.h"

namespace sprout {

class PooledGrid : public Component {
 public:
  using UpdateListItemEvent = std::function<void(Object* item, int index)>;

  int itemWidth = 0, itemHeight = 0;  // the size of the cell in which an item is placed
  // The number of columns and rows that are visible. InitData adds two to the larger number, so that there
  // are items just outside the visible area, too.
  int columnCount = 1, rowCount = 1;
  int offsetX = 0, offsetY = 0;  // the gaps between the items
  Ref<ScrollView> scrollRect;    // the scroll view of the list; if empty, the one on this component's object
  Ref<Object> itemParent;        // the object that contains the items; if empty, the scroll view's content
  // The object from which the items are copied; if empty, the first child of `itemParent`.
  Ref<Object> itemObj;
  Ref<Object> ButtonSelect;  // an object that marks the selected item

  void Init(int width, int heigh, int column, int row);
  virtual void InitData();  // creates the items; call it before Refresh
  virtual void SetOffset(int x, int y);
  // Shows new entries. The scroll position stays the same.
  void Refresh(int count, UpdateListItemEvent updateItem);

  // Returns the child of `itemParent` with this index; creates it if it is missing.
  Object* GetItem(int index);
  void SetItem(Object* item, int index);
  // Returns the item that shows the entry `index`; null if this entry is not visible.
  Object* Item(int index) const;
  virtual Vec2 GetPos(int index) const = 0;
  // Returns the first entry that needs an item when the list is scrolled to `position`, counted from the
  // start of the list.
  virtual int GetStartIndex(float position) const = 0;
  void ShowListCount(Object* trans, int num);
  void OnValueChange(Vec2 pos);

 protected:
  using Tap = std::function<void(Object& item)>;
  // Fills the items with the first entries. With `all`, every entry gets an item of its own. `tap` is called
  // when the button of an item is tapped.
  void Show(int count, UpdateListItemEvent updateItem, Tap tap = {}, bool all = false);
  void Forget();  // forgets which entries the items show, so that all of them are filled again
  int StartAt(float scrolled, int item, int gap, float hidden, int across) const;
  Vec2 Scrolled() const;  // the upper left corner of `itemParent`, relative to that of the visible area
  void ScrollToStart();
  static int Lines(int count, int across) { return (count + std::max(across, 1) - 1) / std::max(across, 1); }

  virtual bool MovesSideways() const = 0;
  // Returns the size that `itemParent` needs for this number of entries.
  virtual Vec2 SizeFor(int count) const = 0;
  virtual void Bound(Object&, int) {}

 private:
  int WindowStart() const;
  void Connect(Object& item);

  int m_createCount = 0, m_listCount = 0, lastStartIndex = 0;
  bool listens = false;
  std::map<int, Ref<Object>> dic_itemIndex;
  UpdateListItemEvent m_updateItem;
  Tap tap;
  std::vector<Ref<Object>> connected;  // the items whose buttons already have a listener for taps
};

// A list that is scrolled vertically.
class UIVertical : public PooledGrid {
 public:
  // The object in the scroll view that contains the list. InitListB and CleanButton reset its position and
  // size. If this field is empty, they only scroll the list to its start.
  Ref<Object> Content;

  // Called when an item is tapped; the item is also marked as selected. The callback receives the text of the
  // item's child "Text" and the number of the entry.
  using Callback = std::function<void(std::string text, int index)>;
  void InitList(int count, Callback callback_method, UpdateListItemEvent updateItem);
  // The following functions show a new list and scroll to its start.
  void InitListB(int count, Callback callback_method, UpdateListItemEvent updateItem);
  void InitList(int count, UpdateListItemEvent updateItem);
  void InitTrainingList(int count, UpdateListItemEvent updateItem) { InitList(count, std::move(updateItem)); }
  // Shows a list of films. With `isShowAll`, every entry gets an item of its own.
  void InitListForVideo(int count, int columnCountNum, UpdateListItemEvent updateItem, bool isShowAll);
  // Marks the item `eventargs` as selected: places the object `ButtonSelect` on it, which shows the text
  // `name`.
  void clickType(Object* eventargs, const std::string& name);
  void CleanButton();  // destroys all items of the list

  Vec2 GetPos(int index) const override;
  int GetStartIndex(float y) const override;

 protected:
  bool MovesSideways() const override { return false; }
  Vec2 SizeFor(int count) const override;

 private:
  void ResetContent();
  void ShowFromTop(int count, UpdateListItemEvent updateItem, float width, bool all);
};
using EnglishUIVertical = UIVertical;

}  // namespace sprout
