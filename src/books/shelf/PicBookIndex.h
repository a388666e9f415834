#pragma once
// The stored catalogue of the Chinese picture books: names and numbers in the preferences, pictures in the
// folder "Huiben/". This class never uses the network. In preference keys, categories and books are numbered
// from 1.
#include <functional>
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

// The featured books, as lists of equal length.
struct EliteContent {
  // `image` has the paths of the thumbnails, including their extensions
  std::vector<std::string> image, name;
  std::vector<int> huiben_id, rank;
  void Sort();  // sorts by descending rank and keeps the order of equal ranks
  std::vector<Asset<Picture>> Convert() const;
};

// Reads the stored catalogue. Pictures that can't be read are null.
class PicBookIndex {
 public:
  using Pictures = std::vector<Asset<Picture>>;

  static std::vector<int> GetCategoryId();
  static std::vector<std::string> GetCategoryName();
  static std::vector<std::string> GetCategoryImgAddresse();
  // file names without ".png", as they are stored
  static std::vector<std::string> GetListItemImgAddress(int Category_id);
  static std::vector<std::string> GetListItemName(int Category_id);
  static std::vector<int> GetHuibenId(int Category_id);
  static EliteContent GetElites();
  static bool HasBooks();

  static Pictures GetCategoryImgSprites();
  static Pictures GetListItemSprites(int Category_id);
  // Like the functions above, on a worker thread. `id` is the category's number, from 1.
  static void GetCategoryImgSprites(int id, std::function<void(Asset<Picture>)> action);
  static void GetListItemSprites(int Category_id, std::function<void(Pictures)> action);

  static std::vector<std::string> ThumbnailFiles(int categoryId);
  // removes ".png" from the file name, since pictures are stored without it
  static std::string StoredFile(const std::string& path);
  // Can be called on any thread. Deletes a file that isn't a picture, so that the next refresh downloads it
  // again.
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
