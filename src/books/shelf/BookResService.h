#pragma once
// The list of download packages of the Chinese picture books.
#include "resources/lists/ListRequest.h"
#include "resources/lists/ResService.h"

namespace sprout {

struct BookResInfo : ResInfo {
  int GenericId = 0;
  int huiben_id = 0;  // id of the book in the package
  void JsonMap(const Value& data) override;
};

class BookResService : public ResService<BookResInfo>, public Singleton<BookResService> {
 public:
  BookResService();
  void UpdateList(std::vector<BookResInfo> apiLevelList);
  // Downloads the list of packages, even if the server reports no change. If that fails, the old list is
  // kept.
  void RequestResList();
  int SetDownloadCount(int count) { return downloadCount += count; }
  void ResetDownloadCount() { downloadCount = 0; }

 private:
  int downloadCount = 0;
};

namespace BookListDal {
void GetPicBookRes(ListCallback<BookResInfo> callback);
}

}  // namespace sprout
