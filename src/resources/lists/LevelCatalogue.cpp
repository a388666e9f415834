#include "resources/lists/LevelCatalogue.h"

#include "engine/core/Type.h"
#include "net/Reply.h"

namespace sprout {

DESCRIBE(LevelCatalogueInfo, Base(ListItemInfo), ReplyField(LevelId, scene_id),
         ReplyField(categoryId, category_id), Field(name), Field(image), Field(scene_status));
DESCRIBE(LevelListInfo, Base(LevelCatalogueInfo), ReplyField(wordId, word_id), Number(LevelType));
DESCRIBE(LevelCategoryInfo, Base(ListItemInfo), ReplyField(categoryId, category_id), Field(name),
         Field(audio));
DESCRIBE(LevelInfo, ReplyField(LevelId, scene_id), Field(CategoryId), ReplyField(LevelName, name));

using namespace JsonDataConverter;

void LevelListInfo::JsonMap(const Value& data) {
  Conversion<LevelListInfo>::From(data, *this, &LooseKinds());
  LevelType = GetString(data, "type") == "test" ? sprout::LevelType::Exam : sprout::LevelType::Study;
}

}  // namespace sprout
