#pragma once
// The dialogs of the literacy home screen that list the characters which the child has learned, either today
// or in total. After a tap on a character, the child can open its level again.
#include <set>

#include "engine/sound/AudioSource.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "progress/stores/StudyProgressInfo.h"
#include "resources/lists/LevelCatalogue.h"

namespace sprout {

// A list entry for a level of the course. It has a mark if the child has skipped the level's character.
class TotalLiteracyItem : public CharacterItem<LevelListInfo> {
 public:
  void SetItemData(const LevelListInfo& learnData);
};

// A list entry for a completed level. It has a mark until the child has finished all four modules of the
// level, and so has mastered its character.
class LearnTodayItem : public CharacterItem<StudyProgressInfo> {
 public:
  void SetItemData(const StudyProgressInfo& learnData, const std::set<int>& learningLevels);
};

// The common base of the three dialogs with learned characters. They load their data once, when they open.
class LearnedDialog : public Component {
 public:
  void ClickConfirmYes();
  void ClickConfirmNo() { confirmDialog->SetActive(false); }
  void ClickClose();

 protected:
  DESCRIBED;
  static int LearnedAndSkippedCount();
  // Fills the list with the learned and the skipped levels, in the order of the course.
  void FillWithCourse(CharacterGrid& grid);
  // Fills the list with the `count` levels that were learned last, beginning with the newest.
  void FillWithNewest(CharacterGrid& grid, int count);
  Ref<CharacterGrid> vertical1;

 private:
  void ClickLevel(const LevelListInfo& level);
  void Confirm(int level);
  Ref<Object> confirmDialog;
  Ref<Image> confirmWord;
  int levelId = 0;
};

class TotalLiteracyDialog : public LearnedDialog {
 public:
  void Awake() override;

 private:
  DESCRIBED;
  Ref<Text> textTotal;
};

class TwoTabDialog : public LearnedDialog {
 public:
  void ClickToday() { Select(true); }
  void ClickTotal() { Select(false); }

 protected:
  DESCRIBED;
  void ShowFigures(int today, int total);
  // Called when the child has selected a tab, to show the tab's list.
  virtual void Selected(bool /*isToday*/) {}
  Ref<CharacterGrid> vertical2;

 private:
  void Select(bool isToday);
  Ref<Object> TodaySelect, TodayUnSelect, TotalSelect, TotalUnSelect;
  Ref<Text> LearnToday1, LearnToday2, LearnTotal1, LearnTotal2;
};

// A dialog with learned characters. Skipped characters count as learned here.
class TotalLearnDialog : public TwoTabDialog {
 public:
  void SetDialogType(int type);  // opens a tab: 1 for all learned characters, any other number for today's
  void Awake() override;

 private:
  void Selected(bool isToday) override;
};

// A dialog with learned characters. Skipped characters don't count as learned here. A voice explains the
// selected tab.
class LearnTodayDialog : public TwoTabDialog {
 public:
  void Awake() override;
  void Start() override { Selected(true); }

 private:
  void Selected(bool isToday) override;
};

}  // namespace sprout
