#include "books/shelf/PicBookLists.h"

namespace sprout {

using namespace JsonDataConverter;

void ListData::JsonMap(const Value& data) {
  huiben_id = GetInt(data, "huiben_id");
  rank = GetInt(data, "rank");
  elite = GetInt(data, "elite");
  category_id = GetInt(data, "category_id");
  name = GetString(data, "name");
  image = GetString(data, "image");
}

void PackageData::JsonMap(const Value& data) {
  package_id = GetInt(data, "package_id");
  huiben_id = GetInt(data, "huiben_id");
  size_byte = GetInt(data, "size_byte");
  ver = GetString(data, "ver");
  file = GetString(data, "file");
}

}  // namespace sprout
