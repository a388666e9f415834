#pragma once
// A page book in memory. Its pages stay compressed, since a decoded page takes up to 11 MB.
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Result.h"
#include "engine/sound/Clip.h"

namespace sprout {

struct PageBook {
  std::vector<std::string> pages;    // contents of the picture files, in page order
  std::map<int, Asset<Clip>> clips;  // narrations by page index; a page can be without one
  std::string videoBuffer;

  Asset<Clip> Narration(int index) const;

  // Reads a book from the folder for phones or pads, which ends with "/": from its archive if there is one,
  // otherwise from single files. Writes nothing. Slow, so it belongs on a worker thread.
  static Result<PageBook> Read(const std::string& folder, const std::string& password);
  static std::string ArchiveIn(const std::string& folder);  // path of the archive; empty if there is none
};

// Keeps the last opened book in memory, so that reading it again is immediate.
namespace PicBookDataMemoryCache {
void Init(int bookId, std::shared_ptr<const PageBook> book);
bool IsHasCache(int bookId);
std::shared_ptr<const PageBook> Book();
void Disposed();
void DeleteLocal();  // deletes all downloaded books and the files of the catalogue
}  // namespace PicBookDataMemoryCache

}  // namespace sprout
