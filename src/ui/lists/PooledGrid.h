#pragma once
// Long lists and grids in the form that screens of all applications use: the owner says how many entries
// there are and fills each item when it comes to stand for another one. An item's name is always the number
// of its entry. One of them can be marked.
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/PooledList.h"

namespace sprout {

class PooledGrid : public PooledList {
 public:
  using UpdateListItemEvent = std::function<void(Object* item, int index)>;

  int itemWidth = 0, itemHeight = 0;  // the room for an item
  int columnCount = 1, rowCount = 1;  // of which the larger one grows by two when the list is prepared
  int offsetX = 0, offsetY = 0;       // between the items
  Ref<Object> itemParent;             // what scrolls
  Ref<Object> ButtonSelect;           // marks the chosen item

  void Init(int width, int heigh, int column, int row);
  void InitData();  // before the first entries
  void SetOffset(int x, int y);
  using PooledList::Refresh;
  void Refresh(int count, UpdateListItemEvent updateItem);  // other entries at the same place

 protected:
  DESCRIBED;
  using Tap = std::function<void(Object& item)>;
  // The items' buttons call `tap`.
  void Show(int count, UpdateListItemEvent updateItem, Tap tap = {});
  virtual bool MovesSideways() const = 0;
  virtual Rim Margins() const { return {}; }
  virtual void Bound(Object&, int) {}

 private:
  void Connect(Object& item);
  Tap tap;
  std::vector<Ref<Object>> connected;  // items whose buttons are listened to
};

// Moves up and down.
class UIVertical : public PooledGrid {
 public:
  // A tapped item is marked; the callback gets the words of its child "Text" and its number.
  using Callback = std::function<void(std::string text, int index)>;
  void InitList(int count, Callback callback_method, UpdateListItemEvent updateItem);
  void InitListB(int count, Callback callback_method, UpdateListItemEvent updateItem);  // from its beginning
  void InitList(int count, UpdateListItemEvent updateItem);
  void InitTrainingList(int count, UpdateListItemEvent updateItem) { InitList(count, std::move(updateItem)); }
  // With isShowAll every entry has its own item.
  void InitListForVideo(int count, int columnCountNum, UpdateListItemEvent updateItem, bool isShowAll);
  void clickType(Object* eventargs, const std::string& name);  // marks that item with these words
  void CleanButton();                                          // shows nothing any more

 protected:
  bool MovesSideways() const override { return false; }
  Rim Margins() const override;

 private:
  float below = 20;  // room at the end
};
using EnglishUIVertical = UIVertical;

}  // namespace sprout
