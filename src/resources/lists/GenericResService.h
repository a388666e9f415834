#pragma once
// The list of the packages that are shared by several literacy levels.
#include "resources/lists/LevelResService.h"

namespace sprout {

struct GenericResInfo : ResInfo {
  int GenericId = 0;
  void JsonMap(const Value& data) override;
  std::string GetItemName() const override { return "通用资源"; }
};
class GenericResService : public ResService<GenericResInfo>, public Singleton<GenericResService> {
 public:
  GenericResService();
  void UpdateList(const std::vector<GenericResInfo>& list);
  void RequestResList();
  int SetDownloadCount(int count) { return downloadCount += count; }

 private:
  int downloadCount = 0;
};
namespace GenericResDal {
void GetResList(ListCallback<GenericResInfo> callback);
}

template <>
inline constexpr ListSource SourceOf<GenericResService>{&CacheTimeInfo::GenericResTime,
                                                        GenericResDal::GetResList};

}  // namespace sprout
