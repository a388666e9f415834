#pragma once
// The pooled list that moves sideways, with pictures that the back ends name by address.
#include "engine/ui/Image.h"
#include "ui/lists/PooledGrid.h"

namespace sprout {

class UIHorizontal : public PooledGrid {
 public:
  void InitData() override;
  void SetOffset(int x, int y) override;
  Vec2 GetPos(int index) const override;
  int GetStartIndex(float x) const override;

  using Callback = std::function<void(int index)>;
  void InitList(int count, Callback callback_method,
                UpdateListItemEvent updateItem);  // marks the tapped item
  // The container's width leaves out the gaps.
  void InitActivityList(int count, Callback callback_method, UpdateListItemEvent updateItem);
  void clickType(Object* eventargs) { SetSelectItem(std::stoi(eventargs->Name())); }
  void SetSelectItem(int itemIndex);

  // Shows the picture of an address on the image, from this device when it was fetched before.
  void SetImage(const std::string& url, Image* image);
  void DownloadImage(const std::string& url, Image* image, const std::string& thumbFilePath);
  void LoadLocalImage(const std::string& url, Image* image, const std::string& thumbFilePath);
  // An address for each entry; of activities the picture is the item's first child, else it lies in the
  // third.
  void SetItemThumb(const std::vector<std::string>& urls, bool areActivities = false);
  static std::string GetThumbPath();
  static std::string GetFileName(const std::string& url);
  static std::string GetThumbFilePath(const std::string& url);

 protected:
  bool MovesSideways() const override { return true; }
  Vec2 SizeFor(int count) const override;
  void Bound(Object& item, int index) override;

 private:
  int selected = -1, m_rectHeigh = 0;
};

}  // namespace sprout
