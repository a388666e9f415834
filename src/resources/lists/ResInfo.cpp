/*
 * Registers the fields with which package and list records are stored, and reads a package's
 * fields from a server reply.
 */
#include "resources/lists/ResInfo.h"

#include "net/Reply.h"

namespace sprout {

// PackageId is left out because only ResInfo stores it.
#define PACKAGE_STATE                                                                                     \
  Inherited(ResId), Inherited(LevelId), Inherited(ModuleName), Inherited(Version), Inherited(LevelFile),  \
      Inherited(SizeByte), Inherited(LocalVersion), Inherited(DownloadErrNum), Inherited(SavePath),       \
      Inherited(DownloadStatus), Inherited(IsUnZiped), Inherited(UpdateLevel), Inherited(IsNoBgDownload), \
      Inherited(PreLevelFile)

DESCRIBE(ResInfo, Inherited(PackageId), PACKAGE_STATE);
DESCRIBE(EnglishResInfo, PACKAGE_STATE);
DESCRIBE(MathResInfo, PACKAGE_STATE);
DESCRIBE(ListItemInfo, Field(LevelId));
DESCRIBE(EnglishListItemInfo, Field(ItemId));

// LevelId and the download state are not read here, so derived types have to set LevelId
// themselves.
void PackageRecord::JsonMap(const Value& data) {
  using namespace JsonDataConverter;
  PackageId = GetInt(data, "package_id");
  ResId = GetString(data, "item_id");
  Version = GetString(data, "ver");
  LevelFile = GetString(data, "file");
  SizeByte = GetInt64(data, "size_byte");
}

}  // namespace sprout
