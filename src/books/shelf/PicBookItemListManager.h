#pragma once
// One section of the shelf: a header and two rows of books. A book's cell is created when it first comes
// close to the visible part of the shelf, and its picture is released when it is far away. Cells are numbered
// from 1.
#include "books/shelf/PicBookItemElement.h"

namespace sprout {

struct ShelfSection {
  int categoryId = 0;  // 0 means the featured books
  std::vector<int> ids;
  std::vector<std::string> names, thumbnails;
  int Width() const { return 235 * int((ids.size() + 1) / 2) + 174; }
  bool operator==(const ShelfSection&) const = default;
};

std::string ShortBookName(const std::string& name);  // shortens names to eight characters and ".."

class PicBookItemListManager : public Component {
 public:
  void Initialized(ShelfSection books);
  Action playEffect;  // runs when a book of the section is tapped

  void SetHeadImg(Asset<Picture> sprite);  // null keeps the present picture
  // Replace the catalogue's pictures and texts, also in cells that are created later.
  void SetItemImg(const std::vector<Asset<Picture>>& sprites);
  void SetItemImg(int id, Asset<Picture> sprite);
  void SetItemText(const std::vector<std::string>& texts);  // long texts are shortened
  void SetItemText(const std::vector<std::string>& texts, const std::vector<int>& fontSize);
  PicBookItemElement* GetElement(int id);  // creates the cell if necessary; null for an invalid number
  // true creates and shows all cells; false hides them and releases their pictures
  void SetItemsActive(bool value);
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
    int fontSize = 0;        // 0 keeps the template's size
    Asset<Picture> picture;  // null shows the book's thumbnail
  };
  std::vector<Look> looks;
  std::vector<Ref<PicBookItemElement>> items;
  int firstColumn = 0, endColumn = 0;  // range of the columns that are close to the visible part
};

}  // namespace sprout
