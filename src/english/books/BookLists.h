#pragma once
// The English picture books, their packages, and what the back end is asked about them. A book has the number
// of its lesson.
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
// One recording, to the store that its form `p` names.
void UploadAudio(const std::string& imgPath, std::map<std::string, std::string> p,
                 std::function<void(bool isOk, std::string message)> callback);
std::string UnBase64String(std::string_view value);  // empty when it is none
}  // namespace EnglishBookDal

template <>
inline constexpr ListSource SourceOf<EnglishBookListService>{&EnglishCacheTimeInfo::BookListTime,
                                                             EnglishBookDal::GetList};

extern const PackageKind EnglishBooks;

// The base of all screens that open books.
class EnglishBookOpener : public PackageOpener {
 protected:
  EnglishBookOpener() : PackageOpener(EnglishBooks) {}
  void RequestBookList() { RequestList(); }
};

bool HasFinishedWork();  // the child has recorded one of the course's books
void InstallBooks();

}  // namespace sprout
