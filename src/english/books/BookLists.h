#pragma once
// The lists of the English picture books and their packages, and the requests to the back end about them. A
// book has the same number as its lesson.
#include "english/packages/ModulePackages.h"
#include "english/speech/UploadAudioTokens.h"
#include "navigation/packages/PackageOpener.h"
#include "resources/lists/ListService.h"

namespace sprout {

struct EnglishBookInfo : EnglishListItemInfo {
  std::string BookName, Thumb;
};

class EnglishBookListService : public ListService<EnglishBookInfo>, public Singleton<EnglishBookListService> {
 public:
  EnglishBookListService();
  static std::string GetThumbPath();
  static std::string GetThumbFilePath(int bookId);
};

class EnglishBookResService : public ModulePackages, public Singleton<EnglishBookResService> {
 public:
  EnglishBookResService();
};

namespace EnglishBookDal {
void GetList(ListCallback<EnglishBookInfo> callback);
void GetResList(ListCallback<EnglishModuleResInfo> callback);
void GetToken(int book_id, int user_id, int quantity,
              std::function<void(ApiModelInfo<EnglishUploadAudioTokenInfo>)> callback);
// Uploads one recording to the file storage. `p` holds the address and the fields of the upload form.
void UploadAudio(const std::string& imgPath, std::map<std::string, std::string> p,
                 std::function<void(bool isOk, std::string message)> callback);
// decodes Base64; returns an empty text if `value` is not valid
std::string UnBase64String(std::string_view value);
}  // namespace EnglishBookDal

template <>
inline constexpr ListSource SourceOf<EnglishBookListService>{&EnglishCacheTimeInfo::BookListTime,
                                                             EnglishBookDal::GetList};

extern const PackageKind EnglishBooks;

// The base class of all screens that open English books.
class EnglishBookOpener : public PackageOpener {
 protected:
  EnglishBookOpener() : PackageOpener(EnglishBooks) {}
  void RequestBookList() { RequestList(); }
};

bool HasFinishedWork();  // returns whether the child has completely recorded at least one English book
void InstallBooks();

}  // namespace sprout
