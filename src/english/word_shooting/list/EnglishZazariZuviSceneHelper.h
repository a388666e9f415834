#pragma once
// Leads into a word-shooting level and out of it.
#include <string>
#include <vector>

namespace sprout::EnglishZazariZuviSceneHelper {

inline int LevelId = 0;              // the running level
inline bool IsNewMainScene = false;  // a level was opened from the home; from then on all lead back there

// Films and scenes of the present level. Without `immediately` they wait for the next load that starts.
void LoadVideo(std::string videoName, bool immediately);
void LoadVideo(std::vector<std::string> videoNameList, bool immediately);
void LoadScene(std::string sceneName, bool immediately);

void LoadPackageScene(std::string sceneName, bool clearResource);
void GoLoading();
void ActionBack();
void ActionReset();  // the letter or the game anew, from the opening film
// Through the film. The letter is written before the game, once until the application ends: who goes back
// instead comes to the game with the next tap.
void Enter(int levelId);
inline void Complete() { ActionBack(); }

}  // namespace sprout::EnglishZazariZuviSceneHelper
