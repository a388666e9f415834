#pragma once
// An English lesson: films, its cards, reading aloud, the level's own game, and the reward.
#include "lessons/LessonFlow.h"

namespace sprout {

LessonFlow& EnglishLessonFlow();

namespace LevelSceneHelper {
void LoadCardScene();
void LoadReadScene();
void LoadGameScene();
}  // namespace LevelSceneHelper

}  // namespace sprout
