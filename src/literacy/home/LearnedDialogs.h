#pragma once
// The dialogs of the literacy home that list what the child has learned, today and in all. A tap on a
// character asks whether its level is to be opened again.
#include <set>

#include "engine/sound/AudioSource.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "progress/stores/StudyProgressInfo.h"
#include "resources/lists/LevelCatalogue.h"

namespace sprout {

// A level of the course, which is marked when its character was skipped.
class TotalLiteracyItem : public CharacterItem<LevelListInfo> {
 public:
  void SetItemData(const LevelListInfo& learnData);
};

// A learned level, which is marked while its character is not mastered.
class LearnTodayItem : public CharacterItem<StudyProgressInfo> {
 public:
  void SetItemData(const StudyProgressInfo& learnData, const std::set<int>& learningLevels);
};

// The base of the three dialogs. They read their figures and lists once.
class LearnedDialog : public Component {
 public:
  void ClickConfirmYes();
  void ClickConfirmNo() { confirmDialog->SetActive(false); }
  void ClickClose();

 protected:
  DESCRIBED;
  static int LearnedAndSkippedCount();
  void FillWithCourse(CharacterGrid& grid);             // the learned and the skipped levels, in their order
  void FillWithNewest(CharacterGrid& grid, int count);  // the level that was learned last comes first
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
  virtual void Selected(bool /*isToday*/) {}  // shows the list of that tab
  Ref<CharacterGrid> vertical2;

 private:
  void Select(bool isToday);
  Ref<Object> TodaySelect, TodayUnSelect, TotalSelect, TotalUnSelect;
  Ref<Text> LearnToday1, LearnToday2, LearnTotal1, LearnTotal2;
};

// The total counts skipped characters as learned.
class TotalLearnDialog : public TwoTabDialog {
 public:
  void SetDialogType(int type);  // 1 shows the total, all others today
  void Awake() override;

 private:
  void Selected(bool isToday) override;
};

// The total leaves out skipped characters, and the dialog speaks.
class LearnTodayDialog : public TwoTabDialog {
 public:
  void Awake() override;
  void Start() override { Selected(true); }

 private:
  void Selected(bool isToday) override;
};

}  // namespace sprout
