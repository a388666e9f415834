#include "math/packages/MathSingleResService.h"

#include "platform/AppConst.h"

namespace sprout {

DESCRIBE(MathModuleResInfo, Base(MathResInfo));

void MathModuleResInfo::JsonMap(const Value& data) {
  MathResInfo::JsonMap(data);
  LevelId = JsonDataConverter::GetInt(data, "item_id");
}

MathSingleResService::MathSingleResService() : ResService(AppType::Math, MathAppConst::SingleModuleName) {}

}  // namespace sprout
