#pragma once
// The list of packages for activities that don't belong to a level, such as the fish tank.
#include "resources/lists/LevelResService.h"

namespace sprout {

struct ModuleResInfo : ResInfo {
  void JsonMap(const Value& data) override;
};
class SingleResService : public ResService<ModuleResInfo>, public Singleton<SingleResService> {
 public:
  SingleResService();
};
struct SingleModuleService {
  void RequestResList() const;
};
namespace SingleModuleDal {
void GetResList(ListCallback<ModuleResInfo> callback);
}

template <>
inline constexpr ListSource SourceOf<SingleResService>{&CacheTimeInfo::SingleModuleTime,
                                                       SingleModuleDal::GetResList};

}  // namespace sprout
