#pragma once
// Updates the stored catalogue of the Chinese picture books: downloads the lists of categories, books and
// packages, and the missing pictures. The downloads end when the component `adaptor` is destroyed. This
// object must live as long as `adaptor`.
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

  // Updates the whole catalogue. `fileCount` is called with MaxTaskCount when the download of the pictures
  // starts. If a list can't be downloaded, the request is repeated after longer and longer pauses.
  void GetServerData(Component* adaptor, std::function<void(int)> fileCount);
  Action listFailed;

  // The number that the progress display shows: one more than the number of pictures that were downloaded or
  // given up.
  int taskCount = 1;
  // The number of pictures to download, at least 1; −1 before it is known.
  int MaxTaskCount = -1;
  bool downloadStart = false;
  std::vector<Download> downloadTask;
  bool IsComplete() const { return downloadStart && taskCount - 1 >= std::ssize(downloadTask); }

  // These functions are the single steps of an update. GetCategoryCount downloads the list of categories,
  // their header pictures and the list of packages. RequestBookList downloads the list of the books in one
  // category.
  void GetCategoryCount(Component* adaptor);
  Task RequestBookList(int id, Component* adaptor, Action method);
  // The number of categories whose list of books has arrived.
  int current_index = 0;
  // Both functions CreateLocalCategory look for missing header pictures of categories. The first one only
  // adds them to the queue of pictures to download. The second one also starts the download.
  void CreateLocalCategory(Component* adaptor, Action method);
  void CreateLocalCategory(Component* adaptor);
  void StartDownload(Component* adaptor);

  static void GetBookPackageList();
  // Stores the list of packages exactly as the server has sent it.
  static void CreateLocalPackage(Component* adaptor);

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
  // The number of failed requests since a list was last downloaded successfully.
  int failures = 0;
  size_t nextDownload = 0;
  // How many more times the download of a picture can be tried again after an error. All pictures share this
  // number, so that an unreachable server is soon given up.
  int retriesLeft = 12;
};

}  // namespace sprout
