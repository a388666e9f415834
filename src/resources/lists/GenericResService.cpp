#include "resources/lists/GenericResService.h"

#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

DESCRIBE(GenericResInfo, Base(ResInfo), Field(GenericId));

using namespace JsonDataConverter;

void GenericResInfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  GenericId = LevelId = GetInt(data, "library_id");
  ResId = std::to_string(GenericId);
}

GenericResService::GenericResService() : ResService(AppType::Chinese, AppConst::GenericModuleName) {}
void GenericResService::UpdateList(const std::vector<GenericResInfo>& list) {
  ResService::UpdateList(list, [](auto& local, const auto& server) { local.GenericId = server.GenericId; });
}
void GenericResService::RequestResList() { Refresh<GenericResService>(); }
void GenericResDal::GetResList(ListCallback<GenericResInfo> callback) {
  ChineseNetworkService().CallAPI(AppConst::ApiHost + "v1/library/package", Typed(std::move(callback)));
}

}  // namespace sprout
