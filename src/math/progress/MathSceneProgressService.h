#pragma once
// For each scene of a mathematics level, the number of tasks and how many of them the learner has done. The
// back end uses this for the parents' report. Changed rows are sent together.
#include "platform/Singleton.h"
#include "progress/stores/LearnerList.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

class MathSceneProgressService : public Singleton<MathSceneProgressService>, public Entity {
 public:
  MathSceneProgressService() { ResetList(); }

  const std::vector<SceneProgressInfo>& GetList() const { return *progressList; }
  void ResetList();  // opens the list of the present learner
  void SetList(std::vector<SceneProgressInfo> list) { progressList.Change() = std::move(list); }
  void AddNewProgress(SceneProgressInfo row) { progressList.ChangeUnsaved().push_back(std::move(row)); }
  const SceneProgressInfo* GetProgress(int levelId, std::string_view sceneName) const;
  void SaveConfig() { progressList.Change(); }

  // Stores the result of a scene without sending it. The total is replaced, but the number of finished tasks
  // never decreases.
  void UpdateProgressForScene(int levelId, std::string sceneName, int totalNum, int finishNum);
  void UpdateProgress(const SceneProgressInfo& row);
  void UpdateCloud();
  void CompareCloudProgress(std::vector<SceneProgressInfo> cloud);
  // after a reset of the progress: deletes the rows of all other levels
  void KeepLevels(const std::vector<StudyProgressInfo>& levels);

 private:
  SceneProgressInfo* Find(const SceneProgressInfo& row);
  void Await(const SceneProgressInfo& row);

  LearnerList<SceneProgressInfo> progressList;
  struct Change {
    int number, levelId;
    std::string sceneName;
  };
  std::vector<Change> updateCloudList;
  // a running number for the changes; after a successful upload, only the changes up to that number are
  // removed
  int changes = 0;
};

}  // namespace sprout
