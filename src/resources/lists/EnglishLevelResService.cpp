#include "resources/lists/EnglishLevelResService.h"

#include "platform/AppConst.h"
#include "resources/lists/SingleResService.h"

namespace sprout {

DESCRIBE(EnglishLevelResInfo, Base(EnglishResInfo), Inherited(ResType));
DESCRIBE(EnglishModuleResInfo, Base(EnglishResInfo));

using namespace JsonDataConverter;

void EnglishModuleResInfo::JsonMap(const Value& data) {
  EnglishResInfo::JsonMap(data);
  LevelId = GetInt(data, "item_id");
}

EnglishLevelResService::EnglishLevelResService()
    : LevelPackageList(AppType::English, EnglishAppConst::LevelModuleName) {}

void EnglishLevelResService::RequestResList() { Refresh<EnglishLevelResService>({}, AlwaysOnKestrom()); }
void EnglishLevelResService::RequestResList1() { Refresh<EnglishLevelResService>(); }
void EnglishLevelResService::RequestResList2() { Refresh<EnglishLevelResService>({}, Refetch::Always); }

void EnglishLevelDal::GetResList(ListCallback<EnglishLevelResInfo> callback) {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/res/package", Typed(std::move(callback)));
}

}  // namespace sprout
