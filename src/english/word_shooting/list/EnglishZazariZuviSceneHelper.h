#pragma once
// Opens and closes the films and scenes of a word-shooting level.
#include <string>
#include <vector>

namespace sprout::EnglishZazariZuviSceneHelper {

inline int LevelId = 0;  // the running word-shooting level
// a level was opened from the English home, so all levels return there from now on
inline bool IsNewMainScene = false;

// Load films and scenes of the current level. Unless `immediately` is set, they wait until something else
// is loaded.
void LoadVideo(std::string videoName, bool immediately);
void LoadVideo(std::vector<std::string> videoNameList, bool immediately);
void LoadScene(std::string sceneName, bool immediately);

void LoadPackageScene(std::string sceneName, bool clearResource);
void GoLoading();
void ActionBack();
void ActionReset();  // restarts the level's current scene, beginning with the opening film
// Starts a level with its film. Before the game, the child writes the level's letter, but only once until
// the application is closed. After going back there, the next tap opens the game.
void Enter(int levelId);
inline void Complete() { ActionBack(); }

}  // namespace sprout::EnglishZazariZuviSceneHelper
