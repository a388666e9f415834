#pragma once
// Opens and closes the films and scenes of a level of the word-shooting game.
#include <string>
#include <vector>

namespace sprout::EnglishZazariZuviSceneHelper {

inline int LevelId = 0;  // the number of the running word-shooting level
// True if a level was opened from the English home screen. From then on, the child returns there after every
// level.
inline bool IsNewMainScene = false;

// Functions that load films or scenes of the running level. If `immediately` is false, the film or scene is
// only added to a queue, which starts with the next immediate load.
void LoadVideo(std::string videoName, bool immediately);
void LoadVideo(std::vector<std::string> videoNameList, bool immediately);
void LoadScene(std::string sceneName, bool immediately);

void LoadPackageScene(std::string sceneName, bool clearResource);
void GoLoading();
void ActionBack();
void ActionReset();  // restarts the level from the opening film
// Starts a level with its opening film. After the film the child writes the level's letter, and then the game
// begins. The letter is only offered once until the application is closed.
void Enter(int levelId);
inline void Complete() { ActionBack(); }

}  // namespace sprout::EnglishZazariZuviSceneHelper
