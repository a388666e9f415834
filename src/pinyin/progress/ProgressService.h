#pragma once
// The learner's progress in the pinyin lessons and their activities. Each result is saved at once and then
// sent to the back end; only the best one is kept. Example:
//
//   ProgressService::getInstance().UpdateProgressForIndex(readIndex, LevelResTypeSpell::Read, 100);
#include "pinyin/downloads/PinyinPackages.h"
#include "pinyin/progress/StudyDalSpell.h"
#include "platform/Singleton.h"
#include "progress/stores/ProgressStore.h"

namespace sprout {

class ProgressService : public Singleton<ProgressService>,
                        public ProgressStore<StudyProgressInfoPinYin, StudyDalSpell> {
 public:
  using Lesson = StudyProgressInfoPinYin;
  static constexpr int LessonCount = 20;

  ProgressService();
  void ResetList();

  bool IsCompleteWrite(int levelId) const;
  int StudyingLevel() const;  // the first unfinished lesson, or the last lesson if all are finished
  static float GetLevelProgress(const Lesson& lesson);  // the average of all parts of the lesson, 0 to 100
  // The progress in the whole course, 0 to 1. It doesn't include new results until SetTotalProgress is
  // called again.
  void SetTotalProgress() { SetTotalProgress(GetList()); }
  void SetTotalProgress(const std::vector<Lesson>& list);
  float GetTotalProgress() const { return totalProgress; }

  // Saves a result for both activities, if the lesson has two of that kind.
  void UpdateProgressForLevel(int levelId, LevelResTypeSpell resType, float value, int star = 0);
  // Saves a result for one activity; `index` is its number in its list.
  void UpdateProgressForIndex(int index, LevelResTypeSpell resType, float value);

  // Merges the back end's progress into the local one. `then` receives whether that has succeeded.
  static void SyncWithCloud(Callback then);

 private:
  bool MergeOthers(Lesson& lesson, const Lesson& cloud) override;
  static bool RaiseActivity(Lesson& lesson, LevelResTypeSpell resType, bool isSecond, float value);
  void SaveAndSend(int levelId);

  float totalProgress = 0;
};

}  // namespace sprout
