#pragma once
// An English lesson: its cards, then reading aloud, then the level's own game.

namespace sprout::LevelSceneHelper {

void LoadCardScene();
void LoadReadScene();
void LoadGameScene();

}  // namespace sprout::LevelSceneHelper
