/*
 * Holds a constant table of learning options for each of four sub-apps, and the code that flips
 * and stores their values. The settings page gets its table from Of and works through it, so a
 * sub-app's differences lie in the table and not in the page. Options that a table leaves out are
 * skipped when SetCheckInfo stores the values.
 */
#include "settings/learning/LearningOptions.h"

#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"

namespace sprout {
namespace {

// For the music, 0 is the value that means on. Ask IsOn instead of comparing the stored value with
// 1.
const LearningOptions Literacy{
    .timeLimit = {UserDefaultKey::TimeLimit, 30},
    .timeChanged = MsgConst::LearningTimeChanged,
    .levelLimit = {UserDefaultKey::LevelLimit, 2},
    .passTeaching = {UserDefaultKey::PassTeaching},
    .passChosen = UserDefaultKey::IsLevelFirstSkip,
    .learnInOrder = {UserDefaultKey::LearnInOrder},
    .examNeedVerify = {UserDefaultKey::ExamNeedVerify, 1},
    .freeMode = {UserDefaultKey::FreeModeIndex},
    .music = {.key = UserDefaultKey::BgAudioIndex, .on = 0, .afterStrange = 0},
    .effects = {.key = UserDefaultKey::EffectAudioIndex, .usual = 1, .afterStrange = 1},
    .storage = "Prefabs/Setting/CacheCleanDialog"};
const LearningOptions Math{
    .timeLimit = {MathUserDefaultKey::TimeLimit, 30},
    .timeChanged = MsgConst::MathLearningTimeChanged,
    .levelLimit = {MathUserDefaultKey::LevelLimit, 2},
    .passTeaching = {MathUserDefaultKey::PassTeaching},
    .passChosen = UserDefaultKey::IsLevelFirstSkipMath,
    .freeMode = {MathUserDefaultKey::FreeModeIndex, 1},
    .music = {.key = MathUserDefaultKey::BgAudioIndex, .usual = 1, .afterStrange = 0},
    .effects = {.key = MathUserDefaultKey::EffectAudioIndex, .usual = 1, .afterStrange = 1},
    .storesFreeMode = true,
    .shortNever = "不能",
    .storage = "MathPrefabs/Setting/cacheManager",
    .privacyCentre = "MathPrefabs/Setting/protocolCenter"};
const LearningOptions English{.timeLimit = {EnglishUserDefaultKey::TimeLimit, 60},
                              .timeChanged = MsgConst::EnglishLearningTimeChanged,
                              .levelLimit = {EnglishUserDefaultKey::LevelLimit},
                              .passTeaching = {EnglishUserDefaultKey::PassTeaching},
                              .passChosen = UserDefaultKey::IsLevelFirstSkipAbc,
                              .language = {EnglishUserDefaultKey::LanguageType},
                              .shortNever = "不能跳过",
                              .storage = "EnglishPrefabs/Setting/cacheManager",
                              .privacyCentre = "EnglishPrefabs/Setting/protocolCenter"};
// The level limit is a switch here: Flip turns a stored 2 into 0, and the next flip gives 1.
const LearningOptions Knowledge{.timeLimit = {KnowledgeUserDefaultKey::TimeLimit},
                                .timeChanged = MsgConst::KnowLearningTimeChanged,
                                .levelLimit = {.key = KnowledgeUserDefaultKey::LevelLimit, .afterStrange = 0},
                                .storesAtOpening = false};

}  // namespace

int LearningOption::Flip() const {
  // 0 and 1 swap. Another value, such as 2, becomes `afterStrange`, or stays as it is if the
  // option has none.
  if (const int value = Get(); value == 0 || value == 1) key.Set(1 - value);
  else if (afterStrange) key.Set(*afterStrange);
  return Get();
}

void LearningOptions::SetCheckInfo() const {
  // This comes before the loop, which then stores the 0 for the parent check as well.
  if (RefusesMobileData.IsOn()) ParentCheck.key.Set(0);
  // Writes back what Get returns, so that afterwards each key holds the value that is in effect.
  for (const LearningOption& option :
       {levelLimit, RefusesMobileData, ParentCheck, timeLimit, passTeaching, language})
    if (option) option.key.Set(option.Get());
  // Free mode is kept out of the loop because only tables with `storesFreeMode` store it here.
  if (storesFreeMode) freeMode.key.Set(freeMode.Get());
}

const LearningOptions& LearningOptions::Of(AppType app) {
  // Static, because the result is a reference that must stay valid after the call.
  static const LearningOptions none{};
  switch (app) {
    case AppType::Chinese:
      return Literacy;
    case AppType::Math:
      return Math;
    case AppType::English:
      return English;
    case AppType::Knowledge:
      return Knowledge;
    default:
      return none;
  }
}

}  // namespace sprout
