#include "resources/lists/EnglishLevelResService.h"

#include "engine/device/HostDevice.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "resources/lists/SingleResService.h"

namespace sprout {

DESCRIBE(EnglishLevelResInfo, Base(EnglishResInfo), Inherited(ResType));
DESCRIBE(EnglishModuleResInfo, Base(EnglishResInfo));

using namespace JsonDataConverter;

void EnglishModuleResInfo::JsonMap(const Value& data) {
  EnglishResInfo::JsonMap(data);
  LevelId = GetInt(data, "item_id");
}

EnglishLevelResService::EnglishLevelResService() : LevelPackageList(EnglishAppConst::LevelModuleName) {}

void EnglishLevelResService::RequestResList() {
  Request(HostDevice::Get().IsAndroid() && ApplicationUtil::GetUmConfigTagStr() == "Kestrom");
}
void EnglishLevelResService::Request(bool always) {
  RequestList<EnglishLevelResInfo>(EnglishCacheTimeService::getInstance(), &EnglishCacheTimeInfo::ResTime,
                                   always || GetList().empty(), EnglishLevelDal::GetResList,
                                   [this](auto& list) { UpdateList(list); });
}

void EnglishLevelDal::GetResList(ListCallback<EnglishLevelResInfo> callback) {
  FetchList(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/res/package", std::move(callback));
}

}  // namespace sprout
