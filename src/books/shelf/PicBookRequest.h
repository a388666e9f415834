#pragma once
// One refresh of the catalogue: fetches categories, books and packages, writes the index, and brings the
// pictures that are missing. Its tasks run on `adaptor` and end with it; the object must live as long.
#include "books/shelf/PicBookIndex.h"
#include "books/shelf/PicBookLists.h"
#include "engine/core/Object.h"

namespace sprout {

class PicBookRequest : public PicBookIndex {
 public:
  static constexpr const char* Res = "v1/huiben-v2/package";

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
  // The headers that are missing: queued for StartDownload, or fetched at once.
  void CreateLocalCategory(Component* adaptor, Action method);
  void CreateLocalCategory(Component* adaptor);
  void StartDownload(Component* adaptor);

  static void GetBookPackageList();
  static void CreateLocalPackage(Component* adaptor);  // keeps the list of packages as it came

 private:
  using Rows = std::vector<ListData>;
  Task Refresh(Component* adaptor, std::function<void(int)> fileCount);
  Task RefreshCategories(Component* adaptor);
  Task RequestCategory();
  Task RequestBookList();
  static Task RequestPackage();
  void Failed();

  void StoreCategories(const Rows& categories, const std::string& text);
  static void WipeCatalogue();
  static Download StoreBook(const ListData& book, int place);
  Task QueueMissing(std::vector<Download> pictures);
  Task QueueHeaders(Action then);
  Task DownloadInTurn();

  int count = 0;  // of categories
  std::vector<int> category_ids;
  int failures = 0;  // of lists in a row
  size_t nextDownload = 0;
  int retriesLeft = 12;  // for all pictures together, so that a dead host is soon given up
};

}  // namespace sprout
