#pragma once
// The tests of mathematics, one for each level, and their packages.
#include "math/packages/MathQueues.h"
#include "math/packages/MathSingleResService.h"
#include "navigation/packages/PackageSource.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/PicturedListService.h"

namespace sprout {

struct MathExamListInfo : ListItemInfo {  // its LevelId is the test's, and that of its package
  std::string Name, Thumb;
  std::string SceneId;  // the level, as a text
  std::string Test;
  int Level() const { return int(ParseNumber(SceneId)); }
};

class MathExamListService : public PicturedListService<MathExamListInfo>,
                            public Singleton<MathExamListService> {
 public:
  MathExamListService();
};

struct MathModules {
  using Record = MathModuleResInfo;
  using TimeInfo = MathCacheTimeInfo;
  using Transfers = MathDownloader;
  static constexpr AppType App = AppType::Math;
};

class ExamListResService : public ModulePackagesOf<MathModules>, public Singleton<ExamListResService> {
 public:
  ExamListResService();
};

namespace MathExamDal {
void GetList(ListCallback<MathExamListInfo> callback);
void GetResList(ListCallback<MathModuleResInfo> callback);
void GetLevelList(ListCallback<LevelListInfo> callback);
}  // namespace MathExamDal

template <>
inline constexpr ListSource SourceOf<MathExamListService>{&MathCacheTimeInfo::ExamTime, MathExamDal::GetList};

}  // namespace sprout
