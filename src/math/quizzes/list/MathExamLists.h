#pragma once
// The lists of the mathematics tests and of their packages. Each level has one test.
#include "math/packages/MathQueues.h"
#include "math/packages/MathSingleResService.h"
#include "navigation/packages/PackageSource.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/PicturedListService.h"

namespace sprout {

struct MathExamListInfo : ListItemInfo {  // LevelId is the id of the test and its package, not of the level
  std::string Name, Thumb;
  std::string SceneId;  // the level's id as a string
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
