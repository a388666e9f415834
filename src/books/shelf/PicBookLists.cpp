/*
 * Names the fields of both row types, which lets CatalogueReply fill its rows through ReadModel.
 */
#include "books/shelf/PicBookLists.h"

namespace sprout {

using namespace JsonDataConverter;

DESCRIBE(ListData, Field(huiben_id), Field(rank), Field(elite), Field(category_id), Field(name),
         Field(image));

DESCRIBE(PackageData, Field(package_id), Field(huiben_id), Field(size_byte), Field(ver), Field(file));

}  // namespace sprout
