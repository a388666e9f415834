#pragma once
// The pooled list that moves sideways, with pictures that the back ends name by address.
#include "engine/ui/Image.h"
#include "ui/lists/PooledGrid.h"

namespace sprout {

class UIHorizontal : public PooledGrid {
 public:
  using Callback = std::function<void(int index)>;
  void InitList(int count, Callback callback_method,
                UpdateListItemEvent updateItem);  // marks the tapped item
  void InitActivityList(int count, Callback callback_method, UpdateListItemEvent updateItem);  // without gaps
  void clickType(Object* eventargs) { SetSelectItem(std::stoi(eventargs->Name())); }
  void SetSelectItem(int itemIndex);

  // Shows the picture of an address on the image, from this device when it was fetched before.
  void SetImage(const std::string& url, Image* image);
  // An address for each entry; of activities the picture is the item's first child, else it lies in the
  // third.
  void SetItemThumb(const std::vector<std::string>& urls, bool areActivities = false);
  static std::string GetThumbPath();
  static std::string GetThumbFilePath(const std::string& url);

 protected:
  bool MovesSideways() const override { return true; }
  void Bound(Object& item, int index) override;

 private:
  int selected = -1;
};

}  // namespace sprout
