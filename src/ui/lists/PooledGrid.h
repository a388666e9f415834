#pragma once
// A virtualised list or grid for many entries, with a fixed number of items. The owner gives the number of
// entries and a function that fills an item with an entry. Items are the first children of the container, and
// each has the number of its entry as its name. One item can be marked as selected.
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/ui/ScrollView.h"

namespace sprout {

class PooledGrid : public Component {
 public:
  using UpdateListItemEvent = std::function<void(Object* item, int index)>;

  int itemWidth = 0, itemHeight = 0;  // the size of an item's cell
  // The number of visible columns and rows; InitData adds two to the larger one.
  int columnCount = 1, rowCount = 1;
  int offsetX = 0, offsetY = 0;  // the gaps between items
  Ref<ScrollView> scrollRect;    // the scroll view; none: the one on this object
  Ref<Object> itemParent;        // the container of the items; none: the scroll view's content
  Ref<Object> itemObj;           // the template of the items; none: the container's first child
  Ref<Object> ButtonSelect;      // the marker for the selected item

  void Init(int width, int heigh, int column, int row);
  virtual void InitData();  // creates the items; call it before the first list is shown
  virtual void SetOffset(int x, int y);
  // Shows other entries and keeps the scroll position.
  void Refresh(int count, UpdateListItemEvent updateItem);

  Object* GetItem(int index);  // the container's child with this index; creates it if it is missing
  void SetItem(Object* item, int index);
  Object* Item(int index) const;  // the item that shows this entry; null if that is not visible
  virtual Vec2 GetPos(int index) const = 0;
  // The first entry with an item when the container is scrolled to this position, counted from the start of
  // the list.
  virtual int GetStartIndex(float position) const = 0;
  void ShowListCount(Object* trans, int num);
  void OnValueChange(Vec2 pos);

 protected:
  using Tap = std::function<void(Object& item)>;
  // Fills items for the first entries, or for all of them. Tapping an item's button calls `tap`.
  void Show(int count, UpdateListItemEvent updateItem, Tap tap = {}, bool all = false);
  void Forget();  // forgets which item shows which entry
  int StartAt(float scrolled, int item, int gap, float hidden, int across) const;
  Vec2 Scrolled() const;  // the container's upper left corner, relative to that of the viewport
  void ScrollToStart();
  static int Lines(int count, int across) { return (count + std::max(across, 1) - 1) / std::max(across, 1); }

  virtual bool MovesSideways() const = 0;
  // The size of the container for this number of entries; used by Refresh.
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
  std::vector<Ref<Object>> connected;  // the items whose buttons have a listener
};

// A list that scrolls vertically.
class UIVertical : public PooledGrid {
 public:
  // If set, InitListB and CleanButton give this object the size and position for choosing a name.
  Ref<Object> Content;

  // Called when an item is tapped, which also marks it. It receives the text of the item's child "Text" and
  // the entry's number.
  using Callback = std::function<void(std::string text, int index)>;
  void InitList(int count, Callback callback_method, UpdateListItemEvent updateItem);
  // Show a new list and scroll to its start.
  void InitListB(int count, Callback callback_method, UpdateListItemEvent updateItem);
  void InitList(int count, UpdateListItemEvent updateItem);
  void InitTrainingList(int count, UpdateListItemEvent updateItem) { InitList(count, std::move(updateItem)); }
  // With isShowAll, every entry has its own item.
  void InitListForVideo(int count, int columnCountNum, UpdateListItemEvent updateItem, bool isShowAll);
  void clickType(Object* eventargs, const std::string& name);  // marks the item; `name` is its text
  void CleanButton();                                          // destroys all items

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
