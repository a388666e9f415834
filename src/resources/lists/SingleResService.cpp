#include "resources/lists/SingleResService.h"

#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

DESCRIBE(ModuleResInfo, Base(ResInfo));

using namespace JsonDataConverter;

void ModuleResInfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  LevelId = GetInt(data, "item_id");
}
SingleResService::SingleResService() : ResService(AppConst::SingleModuleName) {}

void SingleModuleService::RequestResList() const {
  auto& packages = SingleResService::getInstance();
  RequestList<ModuleResInfo>(CacheTimeService::getInstance(), &CacheTimeInfo::SingleModuleTime,
                             packages.GetList().empty(), SingleModuleDal::GetResList,
                             [](auto& list) { SingleResService::getInstance().UpdateList(list); });
}
void SingleModuleDal::GetResList(ListCallback<ModuleResInfo> callback) {
  FetchList(ChineseNetworkService(), AppConst::ApiHost + "v1/module/package", std::move(callback));
}

}  // namespace sprout
