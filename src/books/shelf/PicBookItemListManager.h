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
  // Pictures and texts that are given take the place of the catalogue's, also in cells that come later.
  void SetItemImg(const std::vector<Asset<Picture>>& sprites);
  void SetItemImg(int id, Asset<Picture> sprite);
  void SetItemText(const std::vector<std::string>& texts);  // long ones are cut
  void SetItemText(const std::vector<std::string>& texts, const std::vector<int>& fontSize);
  PicBookItemElement* GetElement(int id);  // none when there is no such book
  void SetItemsActive(bool value);         // false gives the pictures back
  void Show() { SetItemsActive(true); }
  void Recycle();

 private:
  DESCRIBED;
  void ShowColumns(int first, int end);
  void LoadThumbnail(int id);
  void ShowCaption(int k);
  bool IsNear(int id) const { return (id - 1) / 2 >= firstColumn && (id - 1) / 2 < endColumn; }

  Ref<Image> head;
  Vec2 spacing{25, 16};
  ShelfSection section;
  struct Look {
    std::string text;
    int fontSize = 0;        // 0: that of the template
    Asset<Picture> picture;  // none: the book's thumbnail
  };
  std::vector<Look> looks;
  std::vector<Ref<PicBookItemElement>> items;
  int firstColumn = 0, endColumn = 0;  // those near the screen
};

}  // namespace sprout
