/*
 * Builds a picture book from an archive or from single files. Both ways give `Collect` a list of
 * names and a function that reads one of them, so the sorting by name is written once. A file that
 * can't be read makes the whole book fail, while a narration that can't be decoded is left out.
 * The memory cache holds one book, so opening another replaces it.
 */
#include "books/pages/PageBook.h"

#include "books/shelf/PicBookState.h"
#include "engine/files/Archive.h"
#include "platform/AppConst.h"
#include "platform/PathHelper.h"

namespace sprout {
namespace {

// Returns the number in a file name such as "page_12.png" or "v3.mp3"; −1 for other names.
int NumberAfter(std::string_view prefix, const std::string& name) {
  const std::string stem = Paths::Stem(name);
  // At most six digits may follow the prefix, so `number` stays below 1,000,000 and can't
  // overflow.
  if (!stem.starts_with(prefix) || stem.size() > prefix.size() + 6) return -1;
  // A bare prefix skips the loop and must give −1, not page 0. For "page_12", `number` goes 0, 1,
  // 1 * 10 + 2 = 12.
  int number = stem.size() > prefix.size() ? 0 : -1;
  for (char digit : stem.substr(prefix.size())) {
    if (digit < '0' || digit > '9') return -1;
    number = number * 10 + digit - '0';
  }
  return number;
}

Result<PageBook> Collect(const std::vector<std::string>& names,
                         const std::function<Result<std::string>(const std::string&)>& read) {
  PageBook book;
  // The map sorts by number, so page 10 follows page 9 whatever the order of the names.
  std::map<int, std::string> pages;
  for (const std::string& name : names) {
    const auto has = [&](const char* part) { return name.find(part) != name.npos; };
    if (!has(".png") && !has(".mp3") && !has(".mp4")) continue;
    Result<std::string> bytes = read(name);
    if (!bytes) return bytes.error();
    if (has(".png")) {
      if (const int number = NumberAfter("page_", name); number >= 0) pages[number] = std::move(*bytes);
    } else if (has(".mp3")) {
      // "title.mp3" belongs to index 0, the cover, and "v1.mp3" to index 1, the page after it.
      const int index = Paths::Stem(name) == "title" ? 0 : NumberAfter("v", name);
      auto clip = Clip::Decode(std::move(*bytes), name);
      if (!clip || index < 0) continue;
      (*clip)->name = fmt::format("v{}", index);
      book.clips[index] = *clip;
    } else {
      book.videoBuffer = std::move(*bytes);
    }
  }
  if (pages.empty()) return Error{BookIsDamaged, "it has no pages"};
  for (auto& [number, bytes] : pages) book.pages.push_back(std::move(bytes));
  return book;
}

int cachedId = 0;
std::shared_ptr<const PageBook> cached;

}  // namespace

Asset<Clip> PageBook::Narration(int index) const {
  const auto found = clips.find(index);
  return found == clips.end() ? nullptr : found->second;
}

std::string PageBook::ArchiveIn(const std::string& folder) {
  for (const char* name : {"0", "res.dat"})
    if (FileExists(folder + name)) return folder + name;
  return {};
}

Result<PageBook> PageBook::Read(const std::string& folder, const std::string& password) {
  const std::string file = ArchiveIn(folder);
  if (file.empty())
    return Collect(ListFolder(folder), [&](const std::string& name) { return ReadFile(folder + name); });
  const Result<Archive> archive = Archive::Open(file, password);
  if (!archive) return archive.error();
  return Collect(archive->Names(), [&](const std::string& name) { return archive->Read(name); });
}

void PicBookDataMemoryCache::Init(int bookId, std::shared_ptr<const PageBook> book) {
  cachedId = bookId;
  cached = std::move(book);
}
// The pointer must be checked too, because `Disposed` leaves the old `cachedId` in place.
bool PicBookDataMemoryCache::IsHasCache(int bookId) { return cached && cachedId == bookId; }
std::shared_ptr<const PageBook> PicBookDataMemoryCache::Book() { return cached; }
// Drops only the cache's share; a reader that still holds the book keeps it alive.
void PicBookDataMemoryCache::Disposed() { cached.reset(); }

void PicBookDataMemoryCache::DeleteLocal() {
  for (std::string_view folder : {AppConst::ChinesePicBookName, std::string_view("Huiben")})
    if (auto gone = Delete(PathHelper::GetSaveDirectory(AppType::Chinese).append(folder)); !gone)
      LogWarning("{}", gone.error().detail);
}

}  // namespace sprout
