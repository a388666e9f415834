/*
 * Fetches the categories and then the books, and writes both into Preferences under numbers that
 * start at 1, while pictures not yet on the disk go into `downloadTask`. Refresh keeps this order
 * because RequestCategory fills `category_ids` and `count`, which the book list and the header
 * pictures need. StartDownload then starts several DownloadInTurn tasks, which share the queue
 * through `nextDownload`, `taskCount` and `retriesLeft`. GetCategoryCount and the RequestBookList
 * with an id do parts of the same work through the same helpers.
 */
#include "books/shelf/PicBookRequest.h"

#include <fmt/ranges.h>

#include "books/shelf/BookResService.h"
#include "books/shelf/PicBookState.h"
#include "platform/AppConst.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {
namespace {

constexpr int ParallelDownloads = 6, TriesOfPicture = 3;
constexpr const char* CategoryPrefixKey = "PicBook_CDN_CategoryPrefix";

// Without a slash, rfind returns npos, and npos + 1 wraps round to 0. LastPart then returns the
// whole text and Prefix an empty one. "a/b/c.png" is split into "a/b/" and "c.png".
std::string LastPart(const std::string& url) { return url.substr(url.rfind('/') + 1); }
std::string Prefix(const std::string& url) { return url.substr(0, url.rfind('/') + 1); }

Awaited<ApiReply> Ask(const std::string& path) { return NetworkService().Get(AppConst::ApiHost + path); }

void Note(const Result<void>& done) {
  if (!done) LogWarning("{}", done.error().detail);
}

void Keep(std::string file, std::string text) {
  RunOnWorker([file = std::move(file), text = std::move(text)] { Note(WriteFile(file, text)); });
}

// Downloads a picture. The file is saved only if it really is a picture, since some servers send an error
// page in its place.
Fetching<WebReply> FetchInto(const PicBookRequest::Download& picture) {
  WebRequest request{.url = picture.url, .timeout = 20};
  request.prepare = [file = picture.file](const WebReply& reply) {
    if (reply.Good() && Picture::Decode(reply.body, file)) Note(WriteFile(file, reply.body));
  };
  return FetchReply(std::move(request));
}

}  // namespace

void PicBookRequest::GetServerData(Component* adaptor, std::function<void(int)> fileCount) {
  Note(CreateFolder(PicBookCatalogueFolder()));
  adaptor->StartTask(Refresh(adaptor, std::move(fileCount)));
}

Task PicBookRequest::Refresh(Component* adaptor, std::function<void(int)> fileCount) {
  co_await RequestCategory();
  GetBookPackageList();
  Preferences::Set(CategoryIdsKey, fmt::format("{}", fmt::join(category_ids, ",")));
  co_await RequestBookList();
  co_await QueueHeaders({});
  MaxTaskCount = std::max(1, int(downloadTask.size()));
  if (fileCount) fileCount(MaxTaskCount);
  StartDownload(adaptor);
  CreateLocalPackage(adaptor);
  // Set last, because IsComplete would be true for a queue that is still empty: 0 finished
  // pictures are enough for 0 entries.
  downloadStart = true;
}

void PicBookRequest::Failed() {
  LogInfo("获取列表超时");
  ++failures;
  if (listFailed) listFailed();
}

// A good reply with an empty list counts as a failure too, so the caller goes on only when there
// is at least one category.
Task PicBookRequest::RequestCategory() {
  for (failures = 0;;) {
    const ApiReply reply = co_await Ask("v1/huiben-v2/category");
    if (const Rows categories = ListModel(reply).data; !categories.empty())
      co_return StoreCategories(categories, reply.text);
    Failed();
    co_await Seconds{RetryPause(failures)};
  }
}

// Needs at least one category, since the prefix is taken from the first picture. Only the last
// part of each address is stored, and QueueHeaders puts the prefix in front again.
void PicBookRequest::StoreCategories(const Rows& categories, const std::string& text) {
  const std::string prefix = Prefix(categories[0].image);
  Preferences::Set(CategoryPrefixKey, prefix);
  count = int(categories.size());
  // A stored number of 0 means that there is nothing to wipe. This must come before the new number
  // is stored, because WipeCatalogue reads the old one to find the entries: with 8 stored and 7
  // received, it has to remove number 8 as well.
  if (const int stored = Preferences::GetInt(CategoryCountKey); stored != 0 && stored != count)
    WipeCatalogue();
  Preferences::Set(CategoryCountKey, count);
  category_ids.clear();
  for (int n = 1; const ListData& category : categories) {
    Preferences::Set(CategoryKey("address", n), LastPart(category.image));
    Preferences::Set(CategoryKey("name", n++), category.name);
    category_ids.push_back(category.category_id);
  }
  Keep(PicBookCatalogueFolder() + "Category.txt", Without(text, prefix));
}

void PicBookRequest::WipeCatalogue() {
  for (int id : GetCategoryId()) {
    // The number of books limits this loop, so its key is removed only afterwards.
    for (int k = Preferences::GetInt(BookCountKey(id)); k >= 1; --k)
      for (const char* field : {"address", "name", "huibenId", "elite"})
        Preferences::Remove(BookKey(id, field, k));
    Preferences::Remove(BookCountKey(id));
  }
  for (int n = Preferences::GetInt(CategoryCountKey); n >= 1; --n)
    for (const char* field : {"address", "name"}) Preferences::Remove(CategoryKey(field, n));
  // The saved scroll positions belong to the old set of sections.
  for (const char* key : {PicBookKeys::TagsX, PicBookKeys::Section, PicBookKeys::StripX})
    Preferences::Remove(key);
  for (const char* folder : {"Category", "Header", "Package"})
    Note(Delete(PicBookCatalogueFolder() + folder));
}

Task PicBookRequest::RequestBookList() {
  Rows books;
  for (failures = 0;;) {
    const ApiReply reply = co_await Ask("v1/huiben-v2/list?category_id=&pageSize=99999");
    books = ListModel(reply).data;
    if (!books.empty()) break;
    Failed();
    co_await Seconds{RetryPause(failures)};
  }
  std::vector<Download> pictures;
  std::map<int, int> counts;
  // Starting each category at 0 makes sure that a number is stored even for a category without
  // books. Books of an unknown category are skipped. For the categories 3 and 5 and books of 5, 3,
  // 5, the places are 1, 1, 2, and the stored numbers are 1 for category 3 and 2 for category 5.
  for (int id : category_ids) counts[id] = 0;
  for (const ListData& book : books)
    if (auto known = counts.find(book.category_id); known != counts.end())
      pictures.push_back(StoreBook(book, ++known->second));
  for (auto [id, number] : counts) Preferences::Set(BookCountKey(id), number);
  co_await QueueMissing(std::move(pictures));
}

PicBookRequest::Download PicBookRequest::StoreBook(const ListData& book, int place) {
  const int id = book.category_id;
  Preferences::Set(BookKey(id, "address", place), LastPart(book.image));
  Preferences::Set(BookKey(id, "name", place), book.name);
  Preferences::Set(BookKey(id, "huibenId", place), book.huiben_id);
  Preferences::Set(BookKey(id, "elite", place), book.elite);
  Preferences::Set(BookKey(id, "rank", place), book.rank);
  return {book.image, StoredFile(CategoryFolder(id) + LastPart(book.image))};
}

void PicBookRequest::CreateLocalCategory(Component* adaptor, Action method) {
  adaptor->StartTask(QueueHeaders(std::move(method)));
}

void PicBookRequest::CreateLocalCategory(Component* adaptor) {
  CreateLocalCategory(adaptor, [this, adaptor] { StartDownload(adaptor); });
}

// Uses `count` from StoreCategories; while that is 0, nothing is queued, but `then` is still
// called.
Task PicBookRequest::QueueHeaders(Action then) {
  std::vector<Download> headers;
  const std::string prefix = Preferences::GetText(CategoryPrefixKey);
  for (int n = 1; n <= count; ++n)
    headers.push_back({prefix + Preferences::GetText(CategoryKey("address", n)), HeaderFile(n)});
  co_await QueueMissing(std::move(headers));
  if (then) then();
}

Task PicBookRequest::QueueMissing(std::vector<Download> pictures) {
  // The function owns its list and uses no member of this object, so it can look at the files away
  // from the main thread. The queue is changed only after the co_await.
  const auto look = [pictures = std::move(pictures)] {
    std::vector<Download> missing;
    for (const Download& picture : pictures) {
      const std::string name = LastPart(picture.file);
      if (!IsWebAddress(picture.url) || !Paths::StaysInside(name) || FileExists(picture.file)) continue;
      // A file may still lie under the plain name from the address. If both names are equal,
      // nothing is deleted here, since that file has just been found missing.
      const std::string stale = Prefix(picture.file) + LastPart(picture.url);
      if (FileExists(stale)) Note(Delete(stale));
      missing.push_back(picture);
    }
    return missing;
  };
  Awaited<std::vector<Download>> found;
  Work(look, found);
  const std::vector<Download> missing = co_await found;
  // Appending keeps `nextDownload` valid for downloads that are already running.
  downloadTask.insert(downloadTask.end(), missing.begin(), missing.end());
}

void PicBookRequest::StartDownload(Component* adaptor) {
  for (int i = 0; i < ParallelDownloads; ++i) adaptor->StartTask(DownloadInTurn());
}

// Downloads the missing pictures one after the other. After an error, a picture stays missing until the shelf
// is opened the next time.
Task PicBookRequest::DownloadInTurn() {
  // The task ends when the queue is used up, so pictures that are queued later need another
  // StartDownload.
  while (nextDownload < downloadTask.size()) {
    // The index moves on before the first co_await, so no other task takes the same picture. The
    // entry is copied because QueueMissing can enlarge the vector during the wait, which would
    // make a reference invalid.
    const Download picture = downloadTask[nextDownload++];
    for (int tries = 1;; ++tries) {
      const WebReply reply = co_await FetchInto(picture);
      // The shared number falls only when another try would follow. A picture that fails three
      // times uses 2 of the 12, so after six such pictures the others get a single try.
      if (reply.Good() || tries == TriesOfPicture || retriesLeft-- <= 0) break;
      co_await Seconds{RetryPause(tries)};
    }
    // Pictures that were given up count too; otherwise IsComplete would never become true after an
    // error.
    ++taskCount;
  }
}

void PicBookRequest::GetBookPackageList() { BookResService::getInstance().RequestResList(); }

void PicBookRequest::CreateLocalPackage(Component* adaptor) { adaptor->StartTask(RequestPackage()); }

Task PicBookRequest::RequestPackage() {
  const ApiReply reply = co_await Ask(Res);
  const PackageModel packages(reply);
  if (packages.data.empty()) co_return;
  const std::string prefix = Prefix(packages.data.front().file);
  Preferences::Set("PicBook_CDN_PackagePrefix", prefix);
  // The prefix comes from the first row, so it may be cut from the text only if all rows have it.
  // "a/b/1.zip" and "a/b/2.zip" share "a/b/", but one more row with "a/c/3.zip" keeps the text
  // whole.
  const bool isShared = std::ranges::all_of(
      packages.data, [&](const PackageData& row) { return row.file.starts_with(prefix); });
  if (!isShared) Preferences::Set("PicBook_CDN_PackagePrefixPass", 1);
  Note(CreateFolder(PicBookCatalogueFolder() + "Package"));
  Keep(PicBookCatalogueFolder() + "Res.txt", isShared ? Without(reply.text, prefix) : reply.text);
}

void PicBookRequest::GetCategoryCount(Component* adaptor) {
  Note(CreateFolder(PicBookCatalogueFolder()));
  adaptor->StartTask(RefreshCategories(adaptor));
}

Task PicBookRequest::RefreshCategories(Component* adaptor) {
  co_await RequestCategory();
  CreateLocalCategory(adaptor);
  CreateLocalPackage(adaptor);
  GetBookPackageList();
}

// Asks only once. `current_index` and `method` also move on after a failed request, so a caller
// that goes through the categories isn't held up by one of them.
Task PicBookRequest::RequestBookList(int id, Component* adaptor, Action method) {
  const ApiReply reply = co_await Ask(fmt::format("v1/huiben-v2/list?category_id={}", id));
  if (reply.ok) {
    const Rows books = ListModel(reply).data;
    // Here an empty list is a valid answer and stores 0, unlike in the update of all books.
    Preferences::Set(BookCountKey(id), int(books.size()));
    std::vector<Download> pictures;
    for (const ListData& book : books) pictures.push_back(StoreBook(book, int(pictures.size()) + 1));
    if (!books.empty()) Keep(CategoryFolder(id) + "BookList.txt", reply.text);
    co_await QueueMissing(std::move(pictures));
    StartDownload(adaptor);
  } else {
    LogInfo("获取绘本<{}>超时", id);
  }
  ++current_index;
  if (method) method();
}

}  // namespace sprout
