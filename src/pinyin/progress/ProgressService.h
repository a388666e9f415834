#pragma once
// The learner's pinyin lessons and their activities. A result is stored at once and then sent; the best
// stays.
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
  int StudyingLevel() const;                            // the first that is not done; at most the last one
  static float GetLevelProgress(const Lesson& lesson);  // 0 to 100, over all that the lesson has
  // The progress in the whole course, 0 to 1. New results count only once it is set again.
  void SetTotalProgress() { SetTotalProgress(GetList()); }
  void SetTotalProgress(const std::vector<Lesson>& list);
  float GetTotalProgress() const { return totalProgress; }

  // For both activities where the lesson has two of that kind.
  void UpdateProgressForLevel(int levelId, LevelResTypeSpell resType, float value, int star = 0);
  // For one activity, by its number in its list.
  void UpdateProgressForIndex(int index, LevelResTypeSpell resType, float value);

  // Fetches the back end's list and merges it; `then` hears whether that has happened.
  static void SyncWithCloud(Callback then);

 private:
  bool MergeOthers(Lesson& lesson, const Lesson& cloud) override;
  static bool RaiseActivity(Lesson& lesson, LevelResTypeSpell resType, bool isSecond, float value);
  void SaveAndSend(int levelId);

  float totalProgress = 0;
};

}  // namespace sprout
