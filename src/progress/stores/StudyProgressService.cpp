/*
 * Answers which literacy levels count as learned and passes changed results on to the back end.
 * The queries read `records`, and most of those about learned levels also use SkippedLevels, which
 * turns characters known before the course into level numbers. A new result goes through Raise, is
 * then noted with AddNeedUpdateCloud, and only after that is an upload started. BatchUpdateCloud
 * sends the waiting levels in one request, and isUpdateingCloud keeps a second batch from starting
 * meanwhile. The old service takes the same path with its own profile and requests.
 */
#include "progress/stores/StudyProgressService.h"

#include "accounts/Membership.h"
#include "platform/DataConverter.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/stores/StudyProgressDal.h"
#include "resources/lists/LevelCatalogue.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {
namespace {

using Level = StudyProgressInfo;
const ProgressProfile<Level> Profile{
    StudyProgressService::LESSON_PROGRESS_CONFIG_NAME, {&Level::Game}, StudyProgressDal};
const ProgressProfile<Level> OldProfile{StudyProgressService_Old::LESSON_PROGRESS_CONFIG_NAME,
                                        {&Level::Game, &Level::Star, &Level::Exam},
                                        StudyProgressDal_Old,
                                        true};

// Takes the number of each stored level without looking at its results, so a record with Game 0 is
// included, too.
std::vector<int> LevelsOf(const std::vector<Level>& list) {
  std::vector<int> levels;
  for (const Level& level : list) levels.push_back(level.LevelId);
  return levels;
}

// Returns the levels of all characters that the learner knew before the course. It looks them up together,
// which reads the list of levels only once.
std::vector<int> SkippedLevels() {
  const std::vector<int> words = ChineseSkipService::getInstance().GetListForInt();
  if (words.empty()) return {};
  std::unordered_map<int, int> levels;
  // If several levels have the same character, try_emplace keeps the first one.
  // GetLevleIdForWordId also returns the first match, so both give the same level.
  for (const LevelListInfo& info : LevelListInfoService::getInstance().GetList())
    levels.try_emplace(DataConverter::ToInt(info.wordId), info.LevelId);
  std::vector<int> skipped;
  for (int word : words) {
    auto found = levels.find(word);
    // A character without a level keeps its own number, as in GetLevleIdForWordId.
    skipped.push_back(found == levels.end() ? word : found->second);
  }
  return skipped;
}

}  // namespace

StudyProgressService::StudyProgressService() : ProgressStore(Profile) {}

// Searches for the lowest unfinished level, since the records needn't be sorted: with level 3
// completed and levels 5 and 4 unfinished, the result is 4. If none is unfinished, it is the
// record of the last literacy level, and without such a record a new one for level 1.
Level StudyProgressService::GetCurrentStudy() const {
  const Level* current = nullptr;
  for (const Level& level : *records)
    if (level.LevelId >= 1 && level.LevelId <= LiteracyLevels && level.Game != 1 &&
        (!current || level.LevelId < current->LevelId))
      current = &level;
  if (!current) current = GetProgress(LiteracyLevels);
  return current ? *current : Level{.UserId = Membership.UserId(), .LevelId = 1};
}

int StudyProgressService::OldStudyingLevel() const { return FirstNotDone(LiteracyLevels); }

int StudyProgressService::StudyingLevel(int nowLevelId) const {
  std::vector<int> done = LevelsOf(*records);
  // 0 stands for no level being played, so it must not get into the list.
  if (nowLevelId != 0) done.push_back(nowLevelId);
  return LearnedLevels(done, SkippedLevels()).Next();
}

std::vector<int> StudyProgressService::StudyingLevelList() const {
  return LearnedLevels(LevelsOf(*records), SkippedLevels()).InOrder();
}

std::vector<Level> StudyProgressService::GetListNoExam() const {
  std::vector<Level> levels = *records;
  std::erase_if(levels, [](const Level& level) { return IsTestLevel(level.LevelId); });
  return levels;
}

int StudyProgressService::GetListNoExamCount() const { return static_cast<int>(GetListNoExam().size()); }

// The set counts a level once even if it were listed twice. With the levels 1, 2 and 3 stored,
// none of them a test, and 2 and 9 skipped, the result is 2; erasing 9 has no effect.
int StudyProgressService::GetListNoExamOrNoSkip() const {
  std::unordered_set<int> levels;
  for (const Level& level : GetListNoExam()) levels.insert(level.LevelId);
  for (int level : SkippedLevels()) levels.erase(level);
  return static_cast<int>(levels.size());
}

int StudyProgressService::GetLevleIdForWordId(int wordId) {
  const std::string word = std::to_string(wordId);
  for (const LevelListInfo& info : LevelListInfoService::getInstance().GetList())
    if (info.wordId == word) return info.LevelId;
  return wordId;
}

// An entry without a character is passed over, so its level gets its own number back.
// TaughtCharacter relies on this.
int StudyProgressService::GetWordIdForLevleId(int levelId) {
  for (const LevelListInfo& info : LevelListInfoService::getInstance().GetList())
    if (info.LevelId == levelId && !info.wordId.empty()) return DataConverter::ToInt(info.wordId);
  return levelId;
}

int StudyProgressService::TaughtCharacter(int levelId) {
  const int word = GetWordIdForLevleId(levelId);
  // A test gives 0 only if the lookup has returned the level's own number. If the list names
  // another character for the test, that character is returned.
  return IsTestLevel(levelId) && word == levelId ? 0 : word;
}

std::vector<int> StudyProgressService::DeduplicateList(const std::vector<int>& list) {
  return LearnedLevels(list, {}).InOrder();
}

void StudyProgressService::UpdateProgressForLevel(int levelId, StudyType studyType, int value, int,
                                                  bool isNull, Callback callback) {
  // Other kinds of activity are passed on as 0, because this service keeps only the Game result.
  const int game = studyType == StudyType::Game ? value : 0;
  if (!Raise(levelId, {{&Level::Game, game}}) && !isNull) return;
  AddNeedUpdateCloud(levelId);
  if (isNull) UpdateCloud(std::move(callback));
  else UpdateCloudProgress(std::move(callback));
}

void StudyProgressService::BatchUpdateCloud() {
  // Levels that are noted during a running batch are not lost: they go on waiting for a later
  // call.
  if (isUpdateingCloud) return;
  Value::List rows;
  std::vector<int> sent;
  while (const Level* level = TakeWaiting()) {
    rows.push_back(Record{{{"scene_id", level->LevelId}, {"game", level->Game}}});
    sent.push_back(level->LevelId);
  }
  if (rows.empty()) return;
  // The flag is set only when there is something to send, because nothing but the reply clears it.
  // It is set before the request, so that the reply finds it set however early it comes.
  isUpdateingCloud = true;
  StudyProgressDal.BatchAddProgress(WriteJson(rows), [self = Ref(this), sent](const ApiIntValueInfo& saved) {
    if (!self) return;
    self->isUpdateingCloud = false;
    // After a failed request the loop runs over an empty list. No level is marked as sent then.
    for (int level : saved ? sent : std::vector<int>()) self->MarkSent(level);
  });
}

void StudyProgressService::CompareCloudProgress(std::vector<Level> cloud, bool syncOldProgress,
                                                bool batchAdd) {
  // This has to be read before Merge, which fills the records. Progress taken over from an earlier
  // version is then noted level by level for upload, as the back end doesn't have it under the new
  // numbers.
  const bool isTakenOver = syncOldProgress && records->empty();
  Merge(std::move(cloud));
  for (const Level& level : isTakenOver ? *records : std::vector<Level>()) AddNeedUpdateCloud(level.LevelId);
  if (batchAdd) BatchUpdateCloud();
  else UpdateCloudProgress();
}

void ResetCourse(const ProgressApi<Level>& api, const char* failure, Action then) {
  ShowLoading("正在重置课程");
  api.ResetProgress([failure, then = std::move(then)](const ApiBoolValueInfo& reset) {
    GameManager& manager = GameManager::Instance();
    manager.HideLoading();
    // The prefix `failure` is used only if the server has sent a reason; otherwise the general
    // message is shown alone.
    if (!reset.Data) return manager.ShowMsg(reset.ErrMsg.empty() ? "重置课程失败" : failure + reset.ErrMsg);
    manager.ShowMsg("重置课程成功");
    if (then) then();
  });
}

// The list on the device is deleted only after the server has confirmed the reset, so a failed
// reset keeps it. In that case `callback` isn't called at all; it never gets false.
void StudyProgressService::ResetProgress(Callback callback) {
  ResetCourse(StudyProgressDal, "重置课程失败：", [self = Ref(this), callback = std::move(callback)] {
    if (self) self->DeleteList();
    if (callback) callback(true);
  });
}

void StudyProgressService_Old::ResetProgress() {
  ResetCourse(StudyProgressDal_Old, "重置课程失败:", [] { getInstance().SetList({}); });
}

StudyProgressService_Old::StudyProgressService_Old() : ProgressStore(OldProfile) {}

void StudyProgressService_Old::UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star) {
  // A game result raises Game and Star in one call, while a test result leaves `star` aside. For a
  // book, no field is passed.
  bool isNew = studyType == StudyType::Game   ? Raise(levelId, {{&Level::Game, value}, {&Level::Star, star}})
               : studyType == StudyType::Exam ? Raise(levelId, {{&Level::Exam, value}})
                                              : Raise(levelId, {});
  if (!isNew) return;
  AddNeedUpdateCloud(levelId);
  UpdateCloudProgress();
}

}  // namespace sprout
