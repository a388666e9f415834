#pragma once
// Reads the catalogue of the Chinese picture books that is stored on the device. The names and ids of
// categories and books are in the preferences, their pictures in the folder "Huiben/". Preference keys
// contain the position of a category or book in its list, counted from 1.
#include <functional>
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

// The featured books. The lists have the same length, with one entry for each book.
struct EliteContent {
  // `image` has the paths of the cover pictures, with their file extensions.
  std::vector<std::string> image, name;
  std::vector<int> huiben_id, rank;
  // Sorts the books by rank, the highest first. Books of the same rank keep their order.
  void Sort();
  std::vector<Asset<Picture>> Convert() const;
};

// Functions that read the stored catalogue. They return null for pictures that can't be read.
class PicBookIndex {
 public:
  using Pictures = std::vector<Asset<Picture>>;

  static std::vector<int> GetCategoryId();
  static std::vector<std::string> GetCategoryName();
  static std::vector<std::string> GetCategoryImgAddresse();
  // Returns the names of the books' picture files without ".png", as they are stored.
  static std::vector<std::string> GetListItemImgAddress(int Category_id);
  static std::vector<std::string> GetListItemName(int Category_id);
  static std::vector<int> GetHuibenId(int Category_id);
  static EliteContent GetElites();
  static bool HasBooks();

  static Pictures GetCategoryImgSprites();
  static Pictures GetListItemSprites(int Category_id);
  // These two functions read pictures on a worker thread. The first one reads the header picture of a
  // category, the second one the cover pictures of the category's books. `id` and `Category_id` are the
  // category's number, from 1.
  static void GetCategoryImgSprites(int id, std::function<void(Asset<Picture>)> action);
  static void GetListItemSprites(int Category_id, std::function<void(Pictures)> action);

  static std::vector<std::string> ThumbnailFiles(int categoryId);
  // Removes ".png" from a path, since picture files are stored without this extension.
  static std::string StoredFile(const std::string& path);
  // Reads a stored picture; can be called on any thread. A file that isn't a picture is deleted, so that it
  // is downloaded again when the shelf is opened the next time.
  static Asset<Picture> ReadPicture(const std::string& file, std::string name = {});

 protected:
  static constexpr const char *CategoryCountKey = "PicBookCategory_count",
                              *CategoryIdsKey = "category_id_array";
  static std::string CategoryKey(const char* field, int place);
  static std::string BookCountKey(int categoryId);
  static std::string BookKey(int categoryId, const char* field, int place);
  static std::string CategoryFolder(int categoryId);
  static std::string HeaderFile(int place);
  static std::string Without(std::string text, std::string_view part);

 private:
  static std::vector<std::string> CategoryTexts(const char* field);
  static std::vector<std::string> BookTexts(int categoryId, const char* field);
};

}  // namespace sprout
