#include "english/word_shooting/list/EnglishZazariZuviResService.h"

#include "platform/AppConst.h"

namespace sprout {

EnglishZazariZuviResService::EnglishZazariZuviResService()
    : ModulePackages(EnglishAppConst::ZazariZuviModuleName,
                     {&EnglishCacheTimeInfo::ZazariZuviResTime, EnglishZazariZuviDal::GetResList}) {}

void EnglishZazariZuviDal::GetResList(ListCallback<EnglishModuleResInfo> callback) {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/spell/package", Typed(callback));
}

}  // namespace sprout
