#pragma once
// One section of the shelf: a header and two rows of books. A cell is made when it first comes near the
// screen, and holds its picture only while it is near. Cells count from 1.
#include "books/shelf/PicBookItemElement.h"

namespace sprout {

struct ShelfSection {
  int categoryId = 0;  // 0: the featured books
  std::vector<int> ids;
  std::vector<std::string> names, thumbnails;
  int Width() const { return 235 * int((ids.size() + 1) / 2) + 174; }
  bool operator==(const ShelfSection&) const = default;
};

std::string ShortBookName(const std::string& name);  // at most eight characters and ".."

class PicBookItemListManager : public Component {
 public:
  void Initialized(ShelfSection books);
  Action playEffect;  // of its cells

  void SetHeadImg(Asset<Picture> sprite);  // none changes nothing
  void SetItemImg(int id, Asset<Picture> sprite);
  PicBookItemElement* GetElement(int id);  // none when there is no such book
  void SetItemsActive(bool value);         // false gives the pictures back
  void Show() { SetItemsActive(true); }
  void Recycle();

 private:
  DESCRIBED;
  void ShowColumns(int first, int end);
  void LoadThumbnail(int id);
  bool IsNear(int id) const { return (id - 1) / 2 >= firstColumn && (id - 1) / 2 < endColumn; }

  Ref<Image> head;
  Vec2 spacing{25, 16};
  ShelfSection section;
  std::vector<Ref<PicBookItemElement>> items;
  int firstColumn = 0, endColumn = 0;  // those near the screen
};

}  // namespace sprout
