#include "literacy/home/LearnedDialogs.h"

#include "engine/core/World.h"
#include "literacy/home/HomeDialogs.h"
#include "literacy/map/MLevelItem.h"
#include "literacy_games/dictionary/ChineseDictionaryItem.h"
#include "platform/DataConverter.h"
#include "platform/PreferenceKeys.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/stores/StudyProgressService.h"
#include "ui/AudioHelper.h"
#include "ui/Say.h"

namespace sprout {
namespace {

constexpr int Columns = 6;

std::string WordOfLevel(int level) {
  const auto* character = ChineseDictionaryService::getInstance().GetChineseByLevelId(level);
  return character ? character->word : "";
}

bool IsSkipped(const LevelListInfo& level) {
  return ChineseSkipService::getInstance().Has(DataConverter::ToInt(level.wordId));
}

}  // namespace

// ---- The entries in the lists of learned characters ----

void TotalLiteracyItem::SetItemData(const LevelListInfo& learnData) {
  CharacterCell& cell = Take(learnData);
  const bool isSkipped = IsSkipped(learnData);
  cell.ShowCharacter(WordOfLevel(learnData.LevelId),
                     isSkipped ? "Sprites/ChineseNew/skip" : "Sprites/ChineseNew/study");
  cell.skipImg->SetActive(isSkipped);
}

void LearnTodayItem::SetItemData(const StudyProgressInfo& learnData, const std::set<int>& learningLevels) {
  CharacterCell& cell = Take(learnData);
  const bool isLearning = learningLevels.contains(learnData.LevelId);
  cell.ShowCharacter(WordOfLevel(learnData.LevelId),
                     isLearning ? "Sprites/ChineseNew/un_master" : "Sprites/ChineseNew/study");
  cell.unMasterImg->SetActive(isLearning);
}

// ---- The lists of learned characters ----

int LearnedDialog::LearnedAndSkippedCount() {
  return StudyProgressService::getInstance().GetListNoExamCount() +
         static_cast<int>(ChineseSkipService::getInstance().GetListForInt().size());
}

void LearnedDialog::FillWithCourse(CharacterGrid& grid) {
  std::set<int> learned;
  for (const StudyProgressInfo& level : StudyProgressService::getInstance().GetListNoExam())
    learned.insert(level.LevelId);
  auto levels = std::make_shared<std::vector<LevelListInfo>>();
  for (const LevelListInfo& level : LevelListInfoService::getInstance().GetList())
    if (learned.contains(level.LevelId) || IsSkipped(level)) levels->push_back(level);
  grid.Fill(levels->size(), Columns, [this, levels](Object* cell, int index) {
    auto* item = cell->GetOrAdd<TotalLiteracyItem>();
    item->SetItemData((*levels)[index]);
    item->OnClickSkipAction([this](LevelListInfo level, Object*) { ClickLevel(level); });
  });
}

void LearnedDialog::FillWithNewest(CharacterGrid& grid, int count) {
  auto levels =
      std::make_shared<std::vector<StudyProgressInfo>>(StudyProgressService::getInstance().GetListNoExam());
  std::ranges::reverse(*levels);
  auto learning = std::make_shared<std::set<int>>();
  for (const auto& data : ChineseDictionaryService::getInstance().GetChineseDataListByType(LearningView))
    learning->insert(data.levelId);
  const size_t shown = std::min<size_t>(std::max(count, 0), levels->size());
  grid.Fill(shown, Columns, [this, levels, learning](Object* cell, int index) {
    auto* item = cell->GetOrAdd<LearnTodayItem>();
    item->SetItemData((*levels)[index], *learning);
    item->OnClickSkipAction([this](StudyProgressInfo level, Object*) { Confirm(level.LevelId); });
  });
}

// ---- Opening a learned level again ----

void LearnedDialog::ClickLevel(const LevelListInfo& level) {
  if (IsSkipped(level)) MLevelItem::ShowSkipTip();
  else Confirm(level.LevelId);
}

void LearnedDialog::Confirm(int level) {
  if (auto* tip = FindFirst<DialogSkipTip>()) tip->ClickClose();
  levelId = level;
  confirmDialog->SetActive(true);
  ShowCharacterPicture(*confirmWord, WordOfLevel(level));
}

void LearnedDialog::ClickConfirmYes() {
  const LevelListInfo* levelInfo = LevelListInfoService::getInstance().GetInfo(levelId);
  auto* plate = FindFirst<MLevelItem>();
  if (!levelInfo || !plate) return ShowMsg("没有找到这一关，请稍后再试");
  plate->ClickItemWord(*levelInfo, levelId);
}

void LearnedDialog::ClickClose() { Destroy(object); }

// ---- The three dialogs with learned characters ----

void TotalLiteracyDialog::Awake() {
  textTotal->text = std::to_string(LearnedAndSkippedCount());
  FillWithCourse(*vertical1);
}

void TwoTabDialog::ShowFigures(int today, int total) {
  LearnToday1->text = std::to_string(today);
  LearnToday2->text = std::to_string(today);
  LearnTotal1->text = std::to_string(total);
  LearnTotal2->text = std::to_string(total);
}

void TwoTabDialog::Select(bool isToday) {
  if ((isToday ? TodaySelect : TotalSelect)->IsActiveItself()) return;
  TodaySelect->SetActive(isToday);
  TodayUnSelect->SetActive(!isToday);
  TotalSelect->SetActive(!isToday);
  TotalUnSelect->SetActive(isToday);
  Selected(isToday);
}

void TotalLearnDialog::Awake() {
  const int today = UserDefaultKey::LearnTodayCount.Get();
  ShowFigures(today, LearnedAndSkippedCount());
  FillWithCourse(*vertical1);
  FillWithNewest(*vertical2, today);
}

void TotalLearnDialog::SetDialogType(int type) {
  if (type == 1) ClickTotal();
  else ClickToday();
}

void TotalLearnDialog::Selected(bool isToday) {
  vertical1->object->SetActive(!isToday);
  vertical2->object->SetActive(isToday);
}

void LearnTodayDialog::Awake() {
  const int today = UserDefaultKey::LearnTodayCount.Get();
  const int total = StudyProgressService::getInstance().GetListNoExamOrNoSkip();
  ShowFigures(today, total);
  FillWithNewest(*vertical1, today);
  FillWithNewest(*vertical2, total);
}

void LearnTodayDialog::Selected(bool isToday) {
  vertical1->object->SetActive(isToday);
  vertical2->object->SetActive(!isToday);
  AudioHelper::PlayAudio(AudioHelper::SceneVoice(),
                         isToday ? "Main/new/learn_today" : "Main/new/learn_total");
}

DESCRIBE(TotalLiteracyItem);
DESCRIBE(LearnTodayItem);
DESCRIBE(LearnedDialog, Field(vertical1), Field(confirmDialog), Field(confirmWord), Method(ClickConfirmYes),
         Method(ClickConfirmNo), Method(ClickClose));
DESCRIBE(TotalLiteracyDialog, Base(LearnedDialog), Field(textTotal));
DESCRIBE(TwoTabDialog, Base(LearnedDialog), Field(vertical2), Field(TodaySelect), Field(TodayUnSelect),
         Field(TotalSelect), Field(TotalUnSelect), Field(LearnToday1), Field(LearnToday2), Field(LearnTotal1),
         Field(LearnTotal2), Method(ClickToday), Method(ClickTotal));
DESCRIBE(TotalLearnDialog, Base(TwoTabDialog), Method(SetDialogType));
DESCRIBE(LearnTodayDialog, Base(TwoTabDialog));

}  // namespace sprout
