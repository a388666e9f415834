#pragma once
// A Chinese picture book in memory, of the kind whose pictures already contain the pages' text. The pictures
// stay compressed, since each would otherwise take up to 11 MB.
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Result.h"
#include "engine/sound/Clip.h"

namespace sprout {

struct PageBook {
  // The contents of the pages' picture files, in the order of the pages.
  std::vector<std::string> pages;
  // The narration of each page, by the page's index. Some pages have none.
  std::map<int, Asset<Clip>> clips;
  std::string videoBuffer;

  Asset<Clip> Narration(int index) const;

  // Reads a book from its folder for phones or for tablets. The path must end with "/". Reads the book's
  // archive if there is one, otherwise its single files. This is slow, so call it on a worker thread.
  static Result<PageBook> Read(const std::string& folder, const std::string& password);
  // Returns the path of the book's archive; empty if there is none.
  static std::string ArchiveIn(const std::string& folder);
};

// Keeps the book that was opened last in memory, so that it opens immediately the next time.
namespace PicBookDataMemoryCache {
void Init(int bookId, std::shared_ptr<const PageBook> book);
bool IsHasCache(int bookId);
std::shared_ptr<const PageBook> Book();
void Disposed();
// Deletes all downloaded picture books and the files of their catalogue.
void DeleteLocal();
}  // namespace PicBookDataMemoryCache

}  // namespace sprout
