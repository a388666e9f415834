#pragma once
// A section of the shelf of Chinese picture books: a header and two rows of books. A book's cell is created
// when it first comes near the visible part of the shelf. When it is far away, its cover picture is removed
// from memory. Cells are numbered from 1.
#include "books/shelf/PicBookItemElement.h"

namespace sprout {

struct ShelfSection {
  int categoryId = 0;  // id of the section's category; 0 for the featured books
  std::vector<int> ids;
  std::vector<std::string> names, thumbnails;
  int Width() const { return 235 * int((ids.size() + 1) / 2) + 174; }
  bool operator==(const ShelfSection&) const = default;
};

// Shortens a long name to eight characters and "..".
std::string ShortBookName(const std::string& name);

class PicBookItemListManager : public Component {
 public:
  void Initialized(ShelfSection books);
  Action playEffect;  // called when a book of this section is tapped

  // Sets the picture in the section's header; null keeps the current one.
  void SetHeadImg(Asset<Picture> sprite);
  // The functions SetItemImg and SetItemText show other cover pictures and names than those of the catalogue,
  // also in cells that are created later.
  void SetItemImg(const std::vector<Asset<Picture>>& sprites);
  void SetItemImg(int id, Asset<Picture> sprite);
  // Sets the books' names and shortens long ones.
  void SetItemText(const std::vector<std::string>& texts);
  void SetItemText(const std::vector<std::string>& texts, const std::vector<int>& fontSize);
  // Returns the cell of a book and creates it if necessary; null if there is no book with this number.
  PicBookItemElement* GetElement(int id);
  // True creates and shows the cells of all books in this section. False hides them and removes their
  // pictures from memory.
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
    int fontSize = 0;        // font size of the book's name; 0 keeps the size in the template
    Asset<Picture> picture;  // a cover picture that replaces the usual one; null for none
  };
  std::vector<Look> looks;
  std::vector<Ref<PicBookItemElement>> items;
  // The columns of books near the visible part of the shelf: the first one, and the one after the last.
  int firstColumn = 0, endColumn = 0;
};

}  // namespace sprout
