#pragma once
// One refresh of the catalogue: fetches categories, books and packages, writes the index, and brings the
// pictures that are missing. Its tasks run on `adaptor` and end with it; the object must live as long.
#include "books/shelf/PicBookIndex.h"
#include "engine/core/Object.h"
#include "net/Reply.h"

namespace sprout {

class PicBookRequest : public PicBookIndex {
 public:
  static constexpr const char* Res = "v1/huiben-v2/package";

  // A category or a book.
  struct ListData {
    int huiben_id = 0, rank = 0, elite = 0, category_id = 0;
    std::string name, image;
    void JsonMap(const Value& data);
  };
  struct Download {
    std::string url, file;
  };

  // `fileCount` hears MaxTaskCount when the downloads start. Lists that fail are asked for again, at growing
  // intervals.
  void GetServerData(Component* adaptor, std::function<void(int)> fileCount);
  Action listFailed;

  int taskCount = 1;      // downloads that have come or were given up, plus one
  int MaxTaskCount = -1;  // all of them, at least 1
  bool downloadStart = false;
  std::vector<Download> downloadTask;
  bool IsComplete() const { return downloadStart && taskCount - 1 >= std::ssize(downloadTask); }

  // Parts of a refresh on their own: the categories with their headers and the packages; one category's
  // books.
  void GetCategoryCount(Component* adaptor);
  Task RequestBookList(int id, Component* adaptor, Action method);
  int current_index = 0;  // answers to the latter

  static void GetBookPackageList();
  static void CreateLocalPackage(Component* adaptor);  // keeps the list of packages as it came

 private:
  using Rows = std::vector<ListData>;
  Task Refresh(Component* adaptor, std::function<void(int)> fileCount);
  Task RefreshCategories(Component* adaptor);
  Task RequestCategory();
  Task RequestBookList(std::vector<Download>* pictures);
  static Task RequestPackage();
  void Failed();

  void StoreCategories(const Rows& categories, const std::string& text);
  static void WipeCatalogue();
  static Download StoreBook(const ListData& book, int place);
  std::vector<Download> Headers() const;
  Task QueueMissing(std::vector<Download> pictures);
  void StartDownload(Component* adaptor);
  Task DownloadInTurn();

  int count = 0;  // of categories
  std::vector<int> category_ids;
  int failures = 0;  // of lists in a row
  size_t nextDownload = 0;
  int retriesLeft = 12;  // for all pictures together, so that a dead host is soon given up
};

}  // namespace sprout
