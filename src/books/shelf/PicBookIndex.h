#pragma once
// The catalogue of the Chinese books as it is kept on the device: names and numbers in the preferences,
// pictures below "Huiben/". Nothing here touches the network. Categories and books count from 1 in keys.
#include <functional>
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

// The featured books, as parallel lists.
struct EliteContent {
  std::vector<std::string> image, name;  // paths of the thumbnails, with their endings
  std::vector<int> huiben_id, rank;
  void Sort();  // the highest rank first; equal ones keep their order
  std::vector<Asset<Picture>> Convert() const;
};

// A picture that cannot be read is left empty, and the others still come.
class PicBookIndex {
 public:
  using Pictures = std::vector<Asset<Picture>>;

  static std::vector<int> GetCategoryId();
  static std::vector<std::string> GetCategoryName();
  static std::vector<std::string> GetCategoryImgAddresse();
  static std::vector<std::string> GetListItemImgAddress(int Category_id);  // as the files are named
  static std::vector<std::string> GetListItemName(int Category_id);
  static std::vector<int> GetHuibenId(int Category_id);
  static EliteContent GetElites();
  static bool HasBooks();

  static Pictures GetCategoryImgSprites();
  static Pictures GetListItemSprites(int Category_id);
  // The same by a worker. `id` is the category's place.
  static void GetCategoryImgSprites(int id, std::function<void(Asset<Picture>)> action);
  static void GetListItemSprites(int Category_id, std::function<void(Pictures)> action);

  static std::vector<std::string> ThumbnailFiles(int categoryId);
  static std::string StoredFile(const std::string& path);  // pictures are kept without ".png"
  // Any thread. A file that is no picture is deleted, so that the next refresh fetches it again.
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
