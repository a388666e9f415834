#pragma once
// The dialogs of the literacy home that list the characters that the child has learned, today and in all. A
// tap on a character offers to open its level again.
#include <set>

#include "engine/sound/AudioSource.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "progress/stores/StudyProgressInfo.h"
#include "resources/lists/LevelCatalogue.h"

namespace sprout {

// An entry for a level of the course. It has a mark if the child skipped the character.
class TotalLiteracyItem : public CharacterItem<LevelListInfo> {
 public:
  void SetItemData(const LevelListInfo& learnData);
};

// An entry for a learned level. It has a mark until the child has mastered the character.
class LearnTodayItem : public CharacterItem<StudyProgressInfo> {
 public:
  void SetItemData(const StudyProgressInfo& learnData, const std::set<int>& learningLevels);
};

// The common base of the three dialogs. They load their numbers and lists once, when they open.
class LearnedDialog : public Component {
 public:
  void ClickConfirmYes();
  void ClickConfirmNo() { confirmDialog->SetActive(false); }
  void ClickClose();

 protected:
  DESCRIBED;
  static int LearnedAndSkippedCount();
  // shows the learned and the skipped levels in the order of the course
  void FillWithCourse(CharacterGrid& grid);
  void FillWithNewest(CharacterGrid& grid, int count);  // shows the last learned levels, the newest first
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
  virtual void Selected(bool /*isToday*/) {}  // shows the list of the selected tab
  Ref<CharacterGrid> vertical2;

 private:
  void Select(bool isToday);
  Ref<Object> TodaySelect, TodayUnSelect, TotalSelect, TotalUnSelect;
  Ref<Text> LearnToday1, LearnToday2, LearnTotal1, LearnTotal2;
};

// The dialog in which skipped characters count as learned.
class TotalLearnDialog : public TwoTabDialog {
 public:
  void SetDialogType(int type);  // `type` 1 selects the tab with all characters, any other number today's
  void Awake() override;

 private:
  void Selected(bool isToday) override;
};

// The dialog in which skipped characters don't count. It also speaks.
class LearnTodayDialog : public TwoTabDialog {
 public:
  void Awake() override;
  void Start() override { Selected(true); }

 private:
  void Selected(bool isToday) override;
};

}  // namespace sprout
