#pragma once
// The list of the mathematics quizzes, and the list of their packages. Each level has one quiz.
#include "math/packages/MathQueues.h"
#include "math/packages/MathSingleResService.h"
#include "navigation/packages/PackageSource.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/PicturedListService.h"

namespace sprout {

// A quiz in the list. Despite its name, the inherited field LevelId is the id of the quiz and its package,
// not of the level.
struct MathExamListInfo : ListItemInfo {
  std::string Name, Thumb;
  std::string SceneId;  // the id of the quiz's level, as text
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
