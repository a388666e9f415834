#pragma once
// The order of an English lesson: films, its cards, follow-talk, the lesson's own game, and the reward.
#include "engine/core/Task.h"
#include "lessons/LessonFlow.h"
#include "resources/lists/EnglishLevelResService.h"

namespace sprout {

LessonFlow& EnglishLessonFlow();

// Marks a damaged package of the running lesson. It is downloaded again when the lesson is opened next.
void FetchAgain(EnglishLevelResType package);
// Marks a damaged package in the same way, and continues the lesson with `next` once its scene is open.
Task PassOverDamaged(EnglishLevelResType package, Action next);

namespace LevelSceneHelper {
void LoadCardScene();
void LoadReadScene();
void LoadGameScene();
}  // namespace LevelSceneHelper

}  // namespace sprout
