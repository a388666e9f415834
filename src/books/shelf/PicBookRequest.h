#pragma once
// Refreshes the catalogue: downloads the lists of categories, books and packages, stores them, and downloads
// missing pictures. Its tasks run on the component `adaptor` and end with it, so this object must live as
// long.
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

  // `fileCount` is called with MaxTaskCount when the downloads start. Lists that can't be downloaded are
  // requested again, with growing pauses.
  void GetServerData(Component* adaptor, std::function<void(int)> fileCount);
  Action listFailed;

  int taskCount = 1;      // number of finished or abandoned downloads, plus one
  int MaxTaskCount = -1;  // number of all downloads, at least 1; -1 before they are known
  bool downloadStart = false;
  std::vector<Download> downloadTask;
  bool IsComplete() const { return downloadStart && taskCount - 1 >= std::ssize(downloadTask); }

  // Single steps of a refresh. GetCategoryCount downloads the categories, their headers and the packages,
  // RequestBookList the books of one category.
  void GetCategoryCount(Component* adaptor);
  Task RequestBookList(int id, Component* adaptor, Action method);
  int current_index = 0;  // number of book lists that were answered
  // Finds missing header pictures. The first function adds them to the queue of StartDownload, the second
  // also starts it.
  void CreateLocalCategory(Component* adaptor, Action method);
  void CreateLocalCategory(Component* adaptor);
  void StartDownload(Component* adaptor);

  static void GetBookPackageList();
  static void CreateLocalPackage(Component* adaptor);  // stores the list of packages as it was received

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

  int count = 0;  // number of categories
  std::vector<int> category_ids;
  int failures = 0;  // failed requests since the last successful list
  size_t nextDownload = 0;
  int retriesLeft = 12;  // shared by all pictures, so that an unreachable server is soon given up
};

}  // namespace sprout
