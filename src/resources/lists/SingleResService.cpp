/*
 * Fetches and keeps the package list of a single module, whose entries are found by the server's
 * item id.
 */
#include "resources/lists/SingleResService.h"

#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

DESCRIBE(ModuleResInfo, Base(ResInfo));

using namespace JsonDataConverter;

void ModuleResInfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  // The base has already stored the same id as text in ResId; GetResInfo needs the number.
  LevelId = GetInt(data, "item_id");
}
SingleResService::SingleResService() : ResService(AppType::Chinese, AppConst::SingleModuleName) {}

void SingleModuleService::RequestResList() const { Refresh<SingleResService>(); }
void SingleModuleDal::GetResList(ListCallback<ModuleResInfo> callback) {
  ChineseNetworkService().CallAPI(AppConst::ApiHost + "v1/module/package", Typed(std::move(callback)));
}

}  // namespace sprout
