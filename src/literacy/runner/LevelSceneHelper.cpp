/*
 * Resets the shared state of a level and records wrong answers in it. ResetValue includes
 * ResetGameValue, which can also be called alone to clear just KpCount.
 */
#include "literacy/runner/LevelSceneHelper.h"

#include "engine/core/World.h"
#include "platform/PreferenceKeys.h"

namespace sprout::LevelSceneHelper {

void ResetValue() {
  playType = LevelPlayType::Normal;
  lessonType = LessonType::None;
  isShowingToolbar = ReturnFromStroke = haveSkin = isComplete = ForbidPauseScene = false;
  Gold = 0;
  ChineseIndex = 1;
  dicWrong.clear();
  dicWrongSecond.clear();
  dicGold.clear();
  ResetGameValue();
}

void ResetGameValue() { KpCount = 0; }

bool EnablePlayBgAudio() { return UserDefaultKey::BgAudioIndex.Get() != 1; }

void SetWrong(int wordIndex, int questionIndex) {
  // Question indexes up to 5 are counted in dicWrong, higher ones in dicWrongSecond. Keys start at
  // 1.
  ++(questionIndex > 5 ? dicWrongSecond : dicWrong)[wordIndex + 1];
}

void SetWrong(int num) {
  // The first call in a scene stores 1, whatever `num` is; later calls can only lower the value.
  auto [entry, isNew] = dicWrongMath.try_emplace(World::Active()->name, 1);
  if (!isNew) entry->second = std::min(entry->second, num);
}

}  // namespace sprout::LevelSceneHelper
