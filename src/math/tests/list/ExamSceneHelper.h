#pragma once
// Carries the chosen math test into its scene, and the child back to the list.
#include <string>

namespace sprout::ExamSceneHelper {

inline int ItemId = 0;   // the test that is played, and its package
inline int LevelId = 0;  // the level to which it belongs

void LoadScene(std::string sceneName, bool immediately);
void GoLoading();
void ActionBack();
void ActionReset();  // from the first question
inline void Complete() { ActionBack(); }
void DiscardPackage();  // it is damaged: the next tap fetches it again

}  // namespace sprout::ExamSceneHelper
