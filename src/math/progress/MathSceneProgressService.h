#pragma once
// Stores, for each scene of a mathematics level, how many tasks it has and how many the learner has finished.
// The server needs this for the parents' report.
#include "platform/Singleton.h"
#include "progress/stores/LearnerList.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

class MathSceneProgressService : public Singleton<MathSceneProgressService>, public Entity {
 public:
  MathSceneProgressService() { ResetList(); }

  const std::vector<SceneProgressInfo>& GetList() const { return *progressList; }
  // Opens the stored progress of the learner who is logged in.
  void ResetList();
  void SetList(std::vector<SceneProgressInfo> list) { progressList.Change() = std::move(list); }
  void AddNewProgress(SceneProgressInfo row) { progressList.ChangeUnsaved().push_back(std::move(row)); }
  const SceneProgressInfo* GetProgress(int levelId, std::string_view sceneName) const;
  void SaveConfig() { progressList.Change(); }

  // Stores the result of a scene without sending it to the server. `totalNum` replaces the stored number of
  // tasks, but the number of finished tasks never decreases.
  void UpdateProgressForScene(int levelId, std::string sceneName, int totalNum, int finishNum);
  void UpdateProgress(const SceneProgressInfo& row);
  void UpdateCloud();
  void CompareCloudProgress(std::vector<SceneProgressInfo> cloud);
  // Deletes the stored progress of all levels that aren't in `levels`, after parents have reset the child's
  // progress.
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
  // Counts the changes to the stored progress, so that changes made during an upload are recognised and sent
  // with the next one.
  int changes = 0;
};

}  // namespace sprout
