#pragma once
// The download packages of the Chinese picture books.
#include "resources/lists/ListRequest.h"
#include "resources/lists/ResService.h"

namespace sprout {

struct BookResInfo : ResInfo {
  int GenericId = 0;
  int huiben_id = 0;  // the book's id
  void JsonMap(const Value& data) override;
};

class BookResService : public ResService<BookResInfo>, public Singleton<BookResService> {
 public:
  BookResService();
  void UpdateList(std::vector<BookResInfo> apiLevelList);
  void RequestResList();  // downloads the list even if it seems unchanged; after an error the old list stays
  int SetDownloadCount(int count) { return downloadCount += count; }
  void ResetDownloadCount() { downloadCount = 0; }

 private:
  int downloadCount = 0;
};

namespace BookListDal {
void GetPicBookRes(ListCallback<BookResInfo> callback);
}

}  // namespace sprout
