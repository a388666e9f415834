#include "writing/painting/EngLishPaintCategoryInfo.h"

#include "engine/core/Type.h"
#include "net/Reply.h"

namespace sprout {

DESCRIBE(EngLishPaintCategoryInfo, Field(CategoryName), Field(ActiveImage), Field(InActiveImage),
         Field(Audio), Field(ItemId));

void EngLishPaintCategoryInfo::JsonMap(const Value& data) {
  ItemId = JsonDataConverter::GetInt(data, "category_id");
  CategoryName = JsonDataConverter::GetString(data, "name");
  ActiveImage = JsonDataConverter::GetString(data, "active_image");
  InActiveImage = JsonDataConverter::GetString(data, "inactive_image");
  Audio = JsonDataConverter::GetString(data, "audio");
}

}  // namespace sprout
