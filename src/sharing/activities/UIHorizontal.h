#pragma once
// A horizontal list with reused items, whose pictures are downloaded from the back end.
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
                UpdateListItemEvent updateItem);  // the list highlights the tapped item
  // Like InitList, without a highlight. The width of the list doesn't include the gaps between items.
  void InitActivityList(int count, Callback callback_method, UpdateListItemEvent updateItem);
  void clickType(Object* eventargs) { SetSelectItem(std::stoi(eventargs->Name())); }
  void SetSelectItem(int itemIndex);

  // Shows the picture at `url`, from the local cache if it was downloaded before.
  void SetImage(const std::string& url, Image* image);
  void DownloadImage(const std::string& url, Image* image, const std::string& thumbFilePath);
  void LoadLocalImage(const std::string& url, Image* image, const std::string& thumbFilePath);
  // Sets the pictures of all entries. In activities the picture is the item's first child, otherwise the
  // first child of its third.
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
