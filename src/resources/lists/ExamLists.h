#pragma once
// The list of literacy's tests, and the list of their packages.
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

struct ExamListInfo : ListItemInfo {  // LevelId is the number of the test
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
