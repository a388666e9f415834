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
  int StudyingLevel() const;  // returns the first unfinished lesson, or the last lesson if all are finished
  // Returns the average result in the lesson's game and activities, from 0 to 100.
  static float GetLevelProgress(const Lesson& lesson);
  // Returns the progress in the whole course, 0 to 1. New results are only included after SetTotalProgress
  // was called.
  void SetTotalProgress() { SetTotalProgress(GetList()); }
  void SetTotalProgress(const std::vector<Lesson>& list);
  float GetTotalProgress() const { return totalProgress; }

  // Saves a result for an activity of the lesson, such as reading aloud. If the lesson has two such
  // activities, both get the result.
  void UpdateProgressForLevel(int levelId, LevelResTypeSpell resType, float value, int star = 0);
  // Saves a result for one activity. `index` is the activity's number in the list of its kind, such as the
  // list of writing activities.
  void UpdateProgressForIndex(int index, LevelResTypeSpell resType, float value);

  // Merges the progress that the back end has stored with the progress on this device. `then` receives
  // whether this has succeeded.
  static void SyncWithCloud(Callback then);

 private:
  bool MergeOthers(Lesson& lesson, const Lesson& cloud) override;
  static bool RaiseActivity(Lesson& lesson, LevelResTypeSpell resType, bool isSecond, float value);
  void SaveAndSend(int levelId);

  float totalProgress = 0;
};

}  // namespace sprout
