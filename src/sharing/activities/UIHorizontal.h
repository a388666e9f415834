#pragma once
// A horizontal list that reuses its items. Their pictures are downloaded from the server.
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
  // Fills the list with `count` items. A tapped item is highlighted.
  void InitList(int count, Callback callback_method, UpdateListItemEvent updateItem);
  // Fills the list with `count` activities. Tapped items aren't highlighted, and the list's width doesn't
  // include the gaps between the items.
  void InitActivityList(int count, Callback callback_method, UpdateListItemEvent updateItem);
  void clickType(Object* eventargs) { SetSelectItem(std::stoi(eventargs->Name())); }
  void SetSelectItem(int itemIndex);

  // Shows the picture at the URL `url`. It is downloaded only once and then read from the device.
  void SetImage(const std::string& url, Image* image);
  void DownloadImage(const std::string& url, Image* image, const std::string& thumbFilePath);
  void LoadLocalImage(const std::string& url, Image* image, const std::string& thumbFilePath);
  // Sets the pictures of all items. In a list of activities, an item's first child shows the picture; in
  // other lists, the first child of its third child does.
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
