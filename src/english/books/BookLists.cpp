/*
 * Connects the picture books to the shared code for lists and packages, and makes the requests
 * about books. A recording is uploaded with an address and form fields supplied by the caller, and
 * its result comes back through a callback. The rest tells the shared book code where the English
 * packages are and checks for finished recordings.
 */
#include "english/books/BookLists.h"

#include "books/BookNavigation.h"
#include "books/read_along/Recordings.h"
#include "engine/core/Workers.h"
#include "engine/files/Digest.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "platform/AppConst.h"

namespace sprout {

EnglishBookListService::EnglishBookListService()
    : ListService(AppType::English, EnglishAppConst::BookModuleName) {}
std::string EnglishBookListService::GetThumbPath() {
  return PathHelper::GetSaveDirectory(AppType::English) + "BookThumb/";
}
// GetThumbPath already ends with a slash, so the file name follows directly: book 3 gives
// "BookThumb/thumb_3.png" in the save directory.
std::string EnglishBookListService::GetThumbFilePath(int bookId) {
  return fmt::format("{}thumb_{}.png", GetThumbPath(), bookId);
}

EnglishBookResService::EnglishBookResService()
    : ModulePackages(EnglishAppConst::BookModuleName,
                     {&EnglishCacheTimeInfo::BookResTime, EnglishBookDal::GetResList}) {}

void EnglishBookDal::GetList(ListCallback<EnglishBookInfo> callback) {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/book/list", Typed(callback));
}

void EnglishBookDal::GetResList(ListCallback<EnglishModuleResInfo> callback) {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/book/package", Typed(callback));
}

void EnglishBookDal::GetToken(int book_id, int user_id, int quantity,
                              std::function<void(ApiModelInfo<EnglishUploadAudioTokenInfo>)> callback) {
  const std::string path =
      fmt::format("v1/user-book/audio?book_id={}&user_id={}&quantity={}&test=1", book_id, user_id, quantity);
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + path, Typed(callback));
}

// `p` is taken by value because the lookups below may add entries to it. The callback also runs if
// the file can't be read.
void EnglishBookDal::UploadAudio(const std::string& imgPath, std::map<std::string, std::string> p,
                                 std::function<void(bool, std::string)> callback) {
  const auto answered = [callback](const ApiReply& reply) {
    using JsonDataConverter::GetString;
    // A successful request isn't enough: the reply must also have the error code "0" and report
    // "success" in its data.
    const bool isOk = reply.ok && GetString(reply.Json(), "err_code") == "0" &&
                      GetString(reply.Json()["data"], "ret") == "success";
    callback(isOk, isOk ? "上传成功" : "上传失败");
  };
  TextPairs fields;
  // These form fields are sent in this order. A key that is missing from `p` is sent with an empty
  // value.
  for (const char* key : {"OSSAccessKeyId", "policy", "Signature", "key", "callback"})
    fields.emplace_back(key, p[key]);
  const bool isWhole = p["host"].starts_with("https://") || p["host"].starts_with("http://");
  const std::string url = isWhole ? p["host"] : "https://" + p["host"];
  // The file is read in a job given to Work, and the upload starts from the function that receives
  // the bytes. Both functions hold copies, since UploadAudio may have returned by then.
  Work([imgPath] { return ReadFile(imgPath); },
       [=](Result<std::string> bytes) {
         // An unreadable file takes the same path as a reply, with an empty one, so the caller
         // still gets an answer.
         if (!bytes) return answered({});
         EnglishNetworkService().PostUploadFile(url, fields, Paths::Name(imgPath), std::move(*bytes),
                                                answered);
       });
}

std::string EnglishBookDal::UnBase64String(std::string_view value) { return DecodeBase64(value).ValueOr(""); }

const PackageKind EnglishBooks{
    .packages = []() -> PackageSource& { return EnglishBookResService::getInstance(); },
    .titles = TitlesOf<EnglishBookListService>,
    .listTexts = {"正在获取绘本信息", "获取绘本信息失败"},
    .packageTexts = {"正在获取绘本资源信息", "获取绘本资源信息失败"},
    .mainFile = "resource_android/levelresources",  // not an asset
    .mainFileName = "绘本资源",
    .entering = "进入绘本中...",
    .countsFailedDownloads = true,
};

// Books are numbered like the lessons, so the lesson count bounds the search. It stops at the
// first finished book.
bool HasFinishedWork() {
  for (int id = 1; id <= EnglishLessonCount; ++id)
    if (Recordings(id).IsFinished()) return true;
  return false;
}

// Passes a function rather than the service, so BookNavigation can ask for the English packages
// when it needs them.
void InstallBooks() {
  BookNavigation::UsePackages([]() -> PackageList& { return EnglishBookResService::getInstance(); });
}

// The back end's "book_id", "name" and "image" are read into members with other names.
DESCRIBE(EnglishBookInfo, Base(EnglishListItemInfo), ReplyField(ItemId, book_id), ReplyField(BookName, name),
         ReplyField(Thumb, image));

}  // namespace sprout
