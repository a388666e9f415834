#pragma once
// An English lesson: films, its cards, reading aloud, the level's own game, and the reward.
#include "engine/core/Task.h"
#include "lessons/LessonFlow.h"
#include "resources/lists/EnglishLevelResService.h"

namespace sprout {

LessonFlow& EnglishLessonFlow();

// A package of the running lesson is damaged: it is fetched again when the lesson is opened next.
void FetchAgain(EnglishLevelResType package);
// The same, and goes on with the lesson as soon as its scene stands.
Task PassOverDamaged(EnglishLevelResType package, Action next);

namespace LevelSceneHelper {
void LoadCardScene();
void LoadReadScene();
void LoadGameScene();
}  // namespace LevelSceneHelper

}  // namespace sprout
