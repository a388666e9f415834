#pragma once
// The tests of mathematics, one for each level, and their packages.
#include "math/packages/MathSingleResService.h"
#include "resources/lists/LevelResService.h"
#include "resources/lists/PicturedListService.h"

namespace sprout {

struct MathExamListInfo : ListItemInfo {  // its LevelId is the test's, and that of its package
  std::string Name, Thumb;
  std::string SceneId;  // the level, as a text
  std::string Test;
  int Level() const { return int(ParseNumber(SceneId)); }
  void JsonMap(const Value& data);
};

class MathExamListService : public PicturedListService<MathExamListInfo>,
                            public Singleton<MathExamListService> {
 public:
  MathExamListService();
  std::string GetThumbPath() const override;
};

class ExamListResService : public MathResService<MathModuleResInfo>, public Singleton<ExamListResService> {
 public:
  ExamListResService();
  void Forget(MathModuleResInfo& package);  // the next tap fetches it again
};

namespace MathExamDal {
void GetList(ListCallback<MathExamListInfo> callback);
void GetResList(ListCallback<MathModuleResInfo> callback);
void GetLevelList(ListCallback<LevelListInfo> callback);
}  // namespace MathExamDal

}  // namespace sprout
