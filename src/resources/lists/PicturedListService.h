#pragma once
// A list whose entries have pictures, which are kept in a folder of their own.
#include "platform/TextHash.h"
#include "resources/lists/ListService.h"

namespace sprout {

template <class Record>
class PicturedListService : public ListService<Record> {
 public:
  using ListService<Record>::ListService;
  virtual std::string GetThumbPath() const = 0;
  std::string GetThumbFilePath(std::string_view url) const { return GetThumbPath() + GetFileName(url); }
  static std::string GetFileName(std::string_view url) { return std::to_string(TextHash(url)) + ".png"; }
};

}  // namespace sprout
