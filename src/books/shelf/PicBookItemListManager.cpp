/*
 * Lays out one section in columns of two books and keeps pictures only for the columns from
 * firstColumn up to, but not including, endColumn. Recycle computes these columns from the
 * camera's view, and ShowColumns hides the cells that left the range and creates or shows those
 * that entered it. Captions and replacement pictures are kept in `looks`, apart from the cells, so
 * they can be set before a cell exists. Initialized must come first, as it sets the number of
 * books.
 */
#include "books/shelf/PicBookItemListManager.h"

#include "books/shelf/PicBookIndex.h"
#include "books/shelf/PicBookState.h"
#include "engine/text/Characters.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

// ShelfSection::Width repeats these numbers: 174 for the header and 235 for each column, which is
// the cell's 210 plus a gap of 25. A change here has to be made there too, or sections overlap or
// drift apart.
static constexpr float HeaderWidth = 174;
static constexpr Vec2 CellSize{210, 270};

std::string ShortBookName(const std::string& name) { return Shorten(name, 8, ".."); }

void PicBookItemListManager::Initialized(ShelfSection books) {
  section = std::move(books);
  items.assign(section.ids.size(), {});
  looks.assign(items.size(), {});
  SetItemText(section.names);
  // Tablets get more room between the two rows. The horizontal gap stays 25, so the section's
  // width doesn't change.
  if (ApplicationUtil::IsDeviceForPad()) spacing = {25, 95};
}

void PicBookItemListManager::SetHeadImg(Asset<Picture> sprite) {
  if (sprite) head->picture = sprite;
}

void PicBookItemListManager::SetItemImg(const std::vector<Asset<Picture>>& sprites) {
  for (int id = 1; const Asset<Picture>& sprite : sprites) SetItemImg(id++, sprite);
}

// Numbers outside the section are ignored. Null removes the replacement, and a near cell then
// reads the catalogue's cover again.
void PicBookItemListManager::SetItemImg(int id, Asset<Picture> sprite) {
  if (id < 1 || id > std::ssize(items)) return;
  looks[id - 1].picture = std::move(sprite);
  if (IsNear(id)) LoadThumbnail(id);
}

void PicBookItemListManager::SetItemText(const std::vector<std::string>& texts) {
  for (int k = 0; k < std::min(std::ssize(texts), std::ssize(items)); ++k) {
    looks[k].text = ShortBookName(texts[k]);
    ShowCaption(k);
  }
}

// Shows the texts in full, unlike the version without font sizes. Books beyond the shorter of the
// two lists keep their captions.
void PicBookItemListManager::SetItemText(const std::vector<std::string>& texts,
                                         const std::vector<int>& fontSize) {
  for (int k = 0; k < std::min({std::ssize(texts), std::ssize(fontSize), std::ssize(items)}); ++k) {
    looks[k].text = texts[k];
    looks[k].fontSize = fontSize[k];
    ShowCaption(k);
  }
}

void PicBookItemListManager::ShowCaption(int k) {
  if (!items[k]) return;
  auto* caption = items[k]->object->Child(0)->Get<Text>();
  caption->text = looks[k].text;
  if (looks[k].fontSize > 0) caption->size = float(looks[k].fontSize);
}

PicBookItemElement* PicBookItemListManager::GetElement(int id) {
  if (id < 1 || id > std::ssize(items)) return nullptr;
  const int k = id - 1;
  if (items[k]) return items[k];
  Object* cell = Clone(object->Child(0), object);
  cell->SetName(fmt::format("item{}", id));
  const Vec2 step = CellSize + spacing;
  // Even positions are in the upper row, odd ones below. Position 4 is in column 2 of the upper
  // row: x is 174 + 2 * 235 + 105 = 749, and with the phone spacing y is (270 + 16) / 2 = 143.
  cell->SetAnchoredPosition(
      {HeaderWidth + float(k / 2) * step.x + CellSize.x / 2, k % 2 ? -step.y / 2 : step.y / 2});
  auto* element = cell->Get<PicBookItemElement>();
  element->id = section.ids[k];
  element->categoryId = section.categoryId;
  element->playEffect = playEffect;
  element->SetNeedDownload(!FolderExists(PicBookFolder(element->id)));
  // Must come before ShowCaption, which does nothing for a book without a cell.
  items[k] = element;
  ShowCaption(k);
  cell->SetActive(true);
  return element;
}

// The cell must already exist.
void PicBookItemListManager::LoadThumbnail(int id) {
  if (looks[id - 1].picture) return items[id - 1]->SetThumbnail(looks[id - 1].picture);
  Work([file = section.thumbnails[id - 1]] { return PicBookIndex::ReadPicture(file); },
       [self = Ref(this), id](Asset<Picture> picture) {
         // While the file was read, the cell may have moved away or received a replacement
         // picture. Setting the cover then would fill a hidden cell or overwrite the replacement.
         if (self && self->IsNear(id) && !self->looks[id - 1].picture)
           self->items[id - 1]->SetThumbnail(picture);
       });
}

// The new range is stored first, because IsNear has to test against it. With 12 books, going from
// columns 0-3 to 2-5 hides positions 0 to 3, leaves 4 to 7 alone and shows 8 to 11. Cells in the
// old range exist, since they were created when they entered it. An unchanged range returns at
// once, which matters because Recycle runs in each frame.
void PicBookItemListManager::ShowColumns(int first, int end) {
  if (first == firstColumn && end == endColumn) return;
  const int count = int(items.size());
  const int oldFirst = std::exchange(firstColumn, first), oldEnd = std::exchange(endColumn, end);
  for (int k = 2 * oldFirst; k < std::min(2 * oldEnd, count); ++k)
    if (!IsNear(k + 1)) items[k]->SetNear(false);
  for (int k = 2 * first; k < std::min(2 * end, count); ++k) {
    if (k / 2 >= oldFirst && k / 2 < oldEnd) continue;
    GetElement(k + 1)->SetNear(true);
    LoadThumbnail(k + 1);
  }
}

void PicBookItemListManager::SetItemsActive(bool value) {
  head->object->SetActive(value);
  ShowColumns(0, value ? int(items.size() + 1) / 2 : 0);
}

// A column is near if its left edge lies between `left` and `right`, which are 3 units outside the
// view. If `left` is 644 and `right` 1000, the columns are 2 and 3: 470 / 235 is 2, and 826 / 235
// is rounded up to 4, the end. Clamping gives an empty range when the whole section is out of
// view.
void PicBookItemListManager::Recycle() {
  const float reach = Ref(Camera::Main())->ViewSize().x / 2 + 3;
  const float left = object->ToLocal({-reach, 0}).x, right = object->ToLocal({reach, 0}).x;
  head->object->SetActive(left < HeaderWidth && right > 0);
  const auto columnAt = [&](float x) {
    return std::clamp(int(std::ceil((x - HeaderWidth) / (CellSize.x + spacing.x))), 0,
                      int(items.size() + 1) / 2);
  };
  ShowColumns(columnAt(left), columnAt(right));
}

DESCRIBE(PicBookItemListManager, Field(head), Method(Show), Method(SetItemsActive),
         Method(SetItemText, void(const std::vector<std::string>&),
                void(const std::vector<std::string>&, const std::vector<int>&)));

}  // namespace sprout
