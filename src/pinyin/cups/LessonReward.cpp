/*
 * Books the result of a finished lesson. Give saves the progress, takes over the coins collected
 * in the lesson and stores the values for later screens. After a first completion, it finally lets
 * AdvanceGuides choose the next tutorial. The steps depend on their order, because some overwrite
 * or clear what others read.
 */
#include "pinyin/cups/LessonReward.h"

#include "pinyin/PinyinState.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/guides/GuideStatus.h"
#include "pinyin/lessons/LessonService.h"
#include "pinyin/play_time/StudyTimeServiceSpell.h"
#include "pinyin/progress/ProgressService.h"
#include "platform/AppConst.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

constexpr int FirstLessonBonus = 20;  // coins for finishing the first lesson without skipping any film

static void AdvanceGuides(int levelId) {
  using enum GuideStatus;
  const LessonService& lessons = LessonService::getInstance();
  if (levelId == 1) {
    // The comparison relies on the order of the enum, so a child who is already further isn't sent
    // back.
    if (StoredGuideStatus() <= Ready_Share) StoreGuideStatus(Ready_Module);
  } else if (levelId == 3) {
    StoreGuideStatus(Finish_Module);
  } else if (levelId == 4) {
    if (StoredGuideStatus() >= Ready_Spell) return;
    StoreGuideStatus(Ready_Spell);
    // Replaces the 5 that Give has just stored, so AdvanceGuides has to run after that assignment.
    ApplicationUtilSpell::quitForLevelId = 0;
  } else {
    // Lesson 2 also comes here, as well as the lessons from 5 on.
    if (lessons.CheckHaveRead(levelId)) AppConstSpell::UserDefault_IndicateRead.Set(1);
    if (lessons.CheckHaveSpell(levelId)) AppConstSpell::UserDefault_IndicateSpell.Set(1);
    if (lessons.CheckHaveExam(levelId)) AppConstSpell::UserDefault_IndicateExam.Set(1);
  }
}

LessonReward LessonReward::Give(int levelId, int star) {
  ProgressService& progress = ProgressService::getInstance();
  // Has to be read before the update below stores the lesson as done.
  LessonReward reward{.firstCompleteLevel = !progress.CompleteGame(levelId)};
  if (reward.firstCompleteLevel) StudyTimeServiceSpell::getInstance().SetLastCompleteTime();
  progress.UpdateProgressForLevel(levelId, LevelResTypeSpell::Game, StudyProgressInfoPinYin::Done, star);
  ApplicationUtilSpell::quitForLevelId = levelId + 1;

  SpellMergeManager& pinyin = SpellMergeManager::getInstance();
  // The list is tested first, so a lesson with skipped films doesn't use up the bonus.
  if (pinyin.skipVideoList.empty() && pinyin.TakeFirstLessonBonus()) pinyin.AddGoldCoin(FirstLessonBonus);
  pinyin.skipVideoList.clear();
  // Reads and clears the counter in one step, so the same coins aren't booked again with the next
  // lesson.
  reward.gold = std::exchange(pinyin.CurrGetGoldNum, 0);
  pinyin.UpdateGoldNumber(std::string(AppConstSpell::PinYin_Main_Course_Cold_Type), reward.gold, levelId);
  UserDefaultKeySpell::Has_Complete_Level_Pass.Set(1);
  UserDefaultKeySpell::LevelGold_Gold.Set(reward.gold);
  UserDefaultKeySpell::LevelGold_LevelId.Set(levelId);
  pinyin.HasGetGoldNumber = true;
  if (reward.firstCompleteLevel) AdvanceGuides(levelId);
  return reward;
}

}  // namespace sprout
