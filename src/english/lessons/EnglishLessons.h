#pragma once
// The parts of an English lesson in their order: films, cards, the speaking exercise, the lesson's own game,
// and the reward.
#include "engine/core/Task.h"
#include "lessons/LessonFlow.h"
#include "resources/lists/EnglishLevelResService.h"

namespace sprout {

LessonFlow& EnglishLessonFlow();

// Marks a package of the running lesson as damaged, so that it is downloaded again when the child opens the
// lesson next time.
void FetchAgain(EnglishLevelResType package);
// Marks a package of the running lesson as damaged, as FetchAgain does, and skips the part of the lesson that
// needs it. Calls `next` when the present scene has fully opened.
Task PassOverDamaged(EnglishLevelResType package, Action next);

namespace LevelSceneHelper {
void LoadCardScene();
void LoadReadScene();
void LoadGameScene();
}  // namespace LevelSceneHelper

}  // namespace sprout
