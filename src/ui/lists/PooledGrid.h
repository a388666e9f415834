#pragma once
// Long lists and grids with a fixed pool of items: the owner says how many entries there are and fills each
// item when it comes to stand for another one. An item's name is always the number of its entry, and the
// items are the first children of the container. One of them can be marked.
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/ui/ScrollView.h"

namespace sprout {

class PooledGrid : public Component {
 public:
  using UpdateListItemEvent = std::function<void(Object* item, int index)>;

  int itemWidth = 0, itemHeight = 0;  // the room for an item
  int columnCount = 1, rowCount = 1;  // that fit; the larger one grows by two with each InitData
  int offsetX = 0, offsetY = 0;       // between the items
  Ref<ScrollView> scrollRect;         // none: that of this object
  Ref<Object> itemParent;             // the container; none: the scroll view's content
  Ref<Object> itemObj;                // the template; none: the container's first child
  Ref<Object> ButtonSelect;           // marks the chosen item

  void Init(int width, int heigh, int column, int row);
  virtual void InitData();  // before the first entries
  virtual void SetOffset(int x, int y);
  void Refresh(int count, UpdateListItemEvent updateItem);  // other entries at the same place

  Object* GetItem(int index);  // that child of the container, or a new one
  void SetItem(Object* item, int index);
  Object* Item(int index) const;  // that stands for the entry; none while it is out of sight
  virtual Vec2 GetPos(int index) const = 0;
  // The first entry that has an item, at this position of the container from where the list begins.
  virtual int GetStartIndex(float position) const = 0;
  void ShowListCount(Object* trans, int num);
  void OnValueChange(Vec2 pos);

 protected:
  using Tap = std::function<void(Object& item)>;
  // Binds the first entries, or all of them. The items' buttons call `tap`.
  void Show(int count, UpdateListItemEvent updateItem, Tap tap = {}, bool all = false);
  void Forget();  // which item stands for which entry
  int StartAt(float scrolled, int item, int gap, float hidden, int across) const;
  Vec2 Scrolled() const;  // the container's upper left corner from that of the window
  void ScrollToStart();
  static int Lines(int count, int across) { return (count + std::max(across, 1) - 1) / std::max(across, 1); }

  virtual bool MovesSideways() const = 0;
  virtual Vec2 SizeFor(int count) const = 0;  // of the container, after Refresh
  virtual void Bound(Object&, int) {}

 private:
  int WindowStart() const;
  void Connect(Object& item);

  int m_createCount = 0, m_listCount = 0, lastStartIndex = 0;
  bool listens = false;
  std::map<int, Ref<Object>> dic_itemIndex;
  UpdateListItemEvent m_updateItem;
  Tap tap;
  std::vector<Ref<Object>> connected;  // items whose buttons are listened to
};

// Moves up and down.
class UIVertical : public PooledGrid {
 public:
  Ref<Object> Content;  // when set, InitListB and CleanButton give it the place and size of the name picker

  // A tapped item is marked; the callback gets the words of its child "Text" and its number.
  using Callback = std::function<void(std::string text, int index)>;
  void InitList(int count, Callback callback_method, UpdateListItemEvent updateItem);
  void InitListB(int count, Callback callback_method, UpdateListItemEvent updateItem);  // from its beginning
  void InitList(int count, UpdateListItemEvent updateItem);
  void InitTrainingList(int count, UpdateListItemEvent updateItem) { InitList(count, std::move(updateItem)); }
  // With isShowAll every entry has its own item.
  void InitListForVideo(int count, int columnCountNum, UpdateListItemEvent updateItem, bool isShowAll);
  void clickType(Object* eventargs, const std::string& name);  // marks that item with these words
  void CleanButton();                                          // destroys the items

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
