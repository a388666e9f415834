#include "english/word_shooting/list/EnglishZazariZuviResService.h"

#include "platform/AppConst.h"

namespace sprout {

EnglishZazariZuviResService::EnglishZazariZuviResService()
    : ModulePackages(EnglishAppConst::ZazariZuviModuleName,
                     {&EnglishCacheTimeInfo::ZazariZuviResTime, EnglishZazariZuviDal::GetResList}) {}

void EnglishZazariZuviDal::GetResList(ListCallback<EnglishModuleResInfo> callback) {
  FetchList(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/spell/package", callback);
}

}  // namespace sprout
