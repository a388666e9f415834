#pragma once
// A page book in memory. Its pages stay encoded, since a decoded one takes up to 11 MB.
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Result.h"
#include "engine/sound/Clip.h"

namespace sprout {

struct PageBook {
  std::vector<std::string> pages;    // picture files, in the order of their numbers
  std::map<int, Asset<Clip>> clips;  // by the page's index; a page may have none
  std::string videoBuffer;

  Asset<Clip> Narration(int index) const;

  // From a device's folder, which ends with "/": its archive, else its loose files. Nothing is written. For
  // workers.
  static Result<PageBook> Read(const std::string& folder, const std::string& password);
  static std::string ArchiveIn(const std::string& folder);  // empty when there is none
};

// The book that was opened last, so that reading it again needs no disk.
namespace PicBookDataMemoryCache {
void Init(int bookId, std::shared_ptr<const PageBook> book);
bool IsHasCache(int bookId);
std::shared_ptr<const PageBook> Book();
void Disposed();
void DeleteLocal();  // all downloaded books, and the catalogue's files
}  // namespace PicBookDataMemoryCache

}  // namespace sprout
