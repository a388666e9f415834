#pragma once
// A list from a server whose entries have pictures. The downloaded pictures are stored in a separate folder.
#include "platform/TextHash.h"
#include "resources/lists/ListService.h"

namespace sprout {

template <class Record>
class PicturedListService : public ListService<Record> {
 public:
  PicturedListService(AppType app, std::string_view configName, std::string_view pictures)
      : ListService<Record>(app, configName), pictures(pictures) {}
  std::string GetThumbPath() const {
    return fmt::format("{}{}/", PathHelper::GetSaveDirectory(this->app), pictures);
  }
  std::string GetThumbFilePath(std::string_view url) const { return GetThumbPath() + GetFileName(url); }
  static std::string GetFileName(std::string_view url) { return std::to_string(TextHash(url)) + ".png"; }

 private:
  const std::string pictures;  // the name of the folder in which the pictures of the list are stored
};

}  // namespace sprout
