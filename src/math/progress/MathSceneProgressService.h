#pragma once
// How many tasks each scene of a mathematics level has, and how many the learner has done. The back end makes
// the parents' report from that; changed rows go there together.
#include "platform/Singleton.h"
#include "progress/stores/LearnerList.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

class MathSceneProgressService : public Singleton<MathSceneProgressService>, public Entity {
 public:
  MathSceneProgressService() { ResetList(); }

  const std::vector<SceneProgressInfo>& GetList() const { return *progressList; }
  void ResetList();  // for the learner of now
  void SetList(std::vector<SceneProgressInfo> list) { progressList.Change() = std::move(list); }
  void AddNewProgress(SceneProgressInfo row) { progressList.ChangeUnsaved().push_back(std::move(row)); }
  const SceneProgressInfo* GetProgress(int levelId, std::string_view sceneName) const;
  void SaveConfig() { progressList.Change(); }

  // The total follows the latest report; what is finished never falls. Nothing is sent yet.
  void UpdateProgressForScene(int levelId, std::string sceneName, int totalNum, int finishNum);
  void UpdateProgress(const SceneProgressInfo& row);
  void UpdateCloud();
  void CompareCloudProgress(std::vector<SceneProgressInfo> cloud);
  void KeepLevels(const std::vector<StudyProgressInfo>& levels);  // after a reset; rows of others go

 private:
  SceneProgressInfo* Find(const SceneProgressInfo& row);
  void Await(const SceneProgressInfo& row);

  LearnerList<SceneProgressInfo> progressList;
  struct Change {
    int number, levelId;
    std::string sceneName;
  };
  std::vector<Change> updateCloudList;
  int changes = 0;  // numbers them, so that an answer takes away only what was sent
};

}  // namespace sprout
