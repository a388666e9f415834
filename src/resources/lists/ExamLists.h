#pragma once
// The list of the literacy sub-app's tests, and the list of the packages that belong to them.
#include "resources/lists/LevelResService.h"
#include "resources/lists/PicturedListService.h"

namespace sprout {

struct ExamResInfo : ResInfo {
  LevelResType ResType = LevelResType::Game;
  void JsonMap(const Value& data) override;
};
class ExamResService : public ResService<ExamResInfo>, public Singleton<ExamResService> {
 public:
  ExamResService();
};

// An entry in the list of tests; `LevelId` is the number of the test, not of a level.
struct ExamListInfo : ListItemInfo {
  std::string Name, Thumb;
  int SceneId = 0;  // the number of the level that contains the test
  int GenericId = 0;
};
class ExamListService : public PicturedListService<ExamListInfo>, public Singleton<ExamListService> {
 public:
  ExamListService();
  const ExamListInfo* GetInfoByExamId(int examId) { return GetInfo(examId); }
  const ExamListInfo* GetInfoBySceneId(int sceneId);
};

}  // namespace sprout
