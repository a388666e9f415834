/*
 * Turns the flat preference entries of the catalogue into lists, and the names in them into
 * picture files. Header names and pictures are found by a category's place in the list, from 1,
 * while the books of a category are found by its id, which GetCategoryId returns. Every list of
 * books runs through places 1 to the stored count, so entries with the same index in different
 * lists belong to the same book. Pictures go through ReadPicture, either directly or on a worker
 * thread.
 */
#include "books/shelf/PicBookIndex.h"

#include <numeric>

#include "books/shelf/PicBookState.h"

namespace sprout {

using Texts = std::vector<std::string>;

// For example, field "name" and place 2 give "PicBookImg_name2".
std::string PicBookIndex::CategoryKey(const char* field, int place) {
  return fmt::format("PicBookImg_{}{}", field, place);
}
std::string PicBookIndex::BookCountKey(int categoryId) {
  return fmt::format("category_id{}-category_id_count", categoryId);
}
// Both numbers are part of the key: field "rank" of the third book in category 7 is
// "category_id7-PicBookListImg_rank3".
std::string PicBookIndex::BookKey(int categoryId, const char* field, int place) {
  return fmt::format("category_id{}-PicBookListImg_{}{}", categoryId, field, place);
}
std::string PicBookIndex::CategoryFolder(int categoryId) {
  return fmt::format("{}Category/{}/", PicBookCatalogueFolder(), categoryId);
}
std::string PicBookIndex::HeaderFile(int place) {
  return StoredFile(PicBookCatalogueFolder() + "Header/" +
                    Preferences::GetText(CategoryKey("address", place)));
}

// Removes every occurrence of `part`, not just one at the end: "a.png.png" becomes "a". An empty
// `part` has to be handled first, since it would be found at the same position again and again and
// the loop would not end.
std::string PicBookIndex::Without(std::string text, std::string_view part) {
  if (part.empty()) return text;
  std::string rest;
  size_t from = 0;
  for (size_t at; (at = text.find(part, from)) != text.npos; from = at + part.size())
    rest.append(text, from, at - from);
  return rest.append(text, from);
}

// Changes only the file name, so a folder with ".png" in its name keeps it: "x.png/a.png" becomes
// "x.png/a". Without a slash, rfind returns npos, and adding 1 wraps around to 0, so the whole
// path counts as the name.
std::string PicBookIndex::StoredFile(const std::string& path) {
  const size_t name = path.rfind('/') + 1;
  return path.substr(0, name) + Without(path.substr(name), ".png");
}

std::vector<int> PicBookIndex::GetCategoryId() {
  std::vector<int> ids;
  const std::string text = Preferences::GetText(CategoryIdsKey);
  // "3,5" gives 3 and 5. The last number has no comma after it, so its end is limited to the
  // text's length. A comma at the very end adds no entry, and an empty text gives an empty list.
  for (size_t from = 0; from < text.size();) {
    const size_t end = std::min(text.find(',', from), text.size());
    ids.push_back(int(ParseNumber(text.substr(from, end - from))));
    from = end + 1;
  }
  return ids;
}

Texts PicBookIndex::CategoryTexts(const char* field) {
  Texts texts;
  for (int n = 1, count = Preferences::GetInt(CategoryCountKey); n <= count; ++n)
    texts.push_back(Preferences::GetText(CategoryKey(field, n)));
  return texts;
}

Texts PicBookIndex::BookTexts(int categoryId, const char* field) {
  Texts texts;
  for (int k = 1, count = Preferences::GetInt(BookCountKey(categoryId)); k <= count; ++k)
    texts.push_back(Preferences::GetText(BookKey(categoryId, field, k)));
  return texts;
}

Texts PicBookIndex::GetCategoryName() { return CategoryTexts("name"); }
Texts PicBookIndex::GetCategoryImgAddresse() { return CategoryTexts("address"); }
Texts PicBookIndex::GetListItemName(int Category_id) { return BookTexts(Category_id, "name"); }

Texts PicBookIndex::GetListItemImgAddress(int Category_id) {
  Texts names = BookTexts(Category_id, "address");
  for (std::string& name : names) name = Without(name, ".png");
  return names;
}

Texts PicBookIndex::ThumbnailFiles(int categoryId) {
  Texts files = GetListItemImgAddress(categoryId);
  const std::string folder = CategoryFolder(categoryId);
  for (std::string& file : files) file.insert(0, folder);
  return files;
}

std::vector<int> PicBookIndex::GetHuibenId(int Category_id) {
  std::vector<int> ids;
  for (int k = 1, count = Preferences::GetInt(BookCountKey(Category_id)); k <= count; ++k)
    ids.push_back(Preferences::GetInt(BookKey(Category_id, "huibenId", k)));
  return ids;
}

// Categories alone are not enough: at least one of them must have a book.
bool PicBookIndex::HasBooks() {
  return Preferences::Has(CategoryCountKey) && std::ranges::any_of(GetCategoryId(), [](int id) {
           return Preferences::GetInt(BookCountKey(id)) > 0;
         });
}

EliteContent PicBookIndex::GetElites() {
  EliteContent elites;
  for (int id : GetCategoryId())
    for (int k = 1, count = Preferences::GetInt(BookCountKey(id)); k <= count; ++k) {
      // Only books whose "elite" entry is 1 are featured. A book that passes is added to all four
      // lists, which keeps them equally long, as Sort requires.
      if (Preferences::GetInt(BookKey(id, "elite", k)) != 1) continue;
      elites.huiben_id.push_back(Preferences::GetInt(BookKey(id, "huibenId", k)));
      elites.image.push_back(CategoryFolder(id) + Preferences::GetText(BookKey(id, "address", k)));
      elites.name.push_back(Preferences::GetText(BookKey(id, "name", k)));
      elites.rank.push_back(Preferences::GetInt(BookKey(id, "rank", k)));
    }
  elites.Sort();
  return elites;
}

// Sorts positions instead of the books and then rebuilds the four lists in that order. Ranks {1,
// 3, 3} give the positions {1, 2, 0} and so the ranks {3, 3, 1}. Comparing positions when ranks
// are equal is what keeps the order of such books, since this sort doesn't promise it. The copy is
// needed because the loop overwrites entries that it reads later.
void EliteContent::Sort() {
  std::vector<int> order(rank.size());
  std::iota(order.begin(), order.end(), 0);
  std::ranges::sort(order, [&](int a, int b) { return rank[a] != rank[b] ? rank[a] > rank[b] : a < b; });
  const EliteContent before = *this;
  for (size_t i = 0; i < order.size(); ++i) {
    image[i] = before.image[order[i]];
    name[i] = before.name[order[i]];
    huiben_id[i] = before.huiben_id[order[i]];
    rank[i] = before.rank[order[i]];
  }
}

// A file that can't be read gives null without a log entry. Only a file that was read but can't be
// decoded is logged and deleted.
Asset<Picture> PicBookIndex::ReadPicture(const std::string& file, std::string name) {
  Result<std::string> bytes = ReadFile(file);
  if (!bytes) return nullptr;
  auto picture = Picture::Decode(std::move(*bytes), file);
  if (!picture) {
    LogWarning("{}", picture.error().detail);
    if (auto gone = Delete(file); !gone) LogWarning("{}", gone.error().detail);
    return nullptr;
  }
  (*picture)->name = std::move(name);
  return *picture;
}

// A picture that can't be read stays in the list as null, so that positions still match the files.
// Names are numbered from 1, as in "page_1".
static PicBookIndex::Pictures ReadPictures(const Texts& files, const char* prefix) {
  PicBookIndex::Pictures pictures;
  for (const std::string& file : files)
    pictures.push_back(PicBookIndex::ReadPicture(PicBookIndex::StoredFile(file),
                                                 fmt::format("{}{}", prefix, pictures.size() + 1)));
  return pictures;
}

std::vector<Asset<Picture>> EliteContent::Convert() const { return ReadPictures(image, "page_"); }

PicBookIndex::Pictures PicBookIndex::GetCategoryImgSprites() {
  Texts files;
  for (int n = 1; n <= Preferences::GetInt(CategoryCountKey); ++n) files.push_back(HeaderFile(n));
  return ReadPictures(files, "header_");
}

PicBookIndex::Pictures PicBookIndex::GetListItemSprites(int Category_id) {
  return ReadPictures(ThumbnailFiles(Category_id), "page_");
}

void PicBookIndex::GetCategoryImgSprites(int id, std::function<void(Asset<Picture>)> action) {
  // The path is put together before the work is handed over, so the worker doesn't read the
  // preferences. `id` is the category's place in the list here, not the id from GetCategoryId.
  Work([file = HeaderFile(id), id] { return ReadPicture(file, fmt::format("header_{}", id)); },
       std::move(action));
}

void PicBookIndex::GetListItemSprites(int Category_id, std::function<void(Pictures)> action) {
  Work([files = ThumbnailFiles(Category_id)] { return ReadPictures(files, "page_"); }, std::move(action));
}

}  // namespace sprout
