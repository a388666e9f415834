/*
 * Ties the members of a word card category to the server's names for them, for example ItemId to
 * category_id.
 */
#include "writing/painting/EngLishPaintCategoryInfo.h"

#include "engine/core/Type.h"
#include "net/Reply.h"

namespace sprout {

DESCRIBE(EngLishPaintCategoryInfo, ReplyField(CategoryName, name), ReplyField(ActiveImage, active_image),
         ReplyField(InActiveImage, inactive_image), ReplyField(Audio, audio),
         ReplyField(ItemId, category_id));

}  // namespace sprout
