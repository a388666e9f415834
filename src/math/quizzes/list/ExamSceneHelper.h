#pragma once
// Opens the scene of a mathematics test, and returns to the list afterwards.
#include <string>

namespace sprout::ExamSceneHelper {

inline int ItemId = 0;   // id of the running test and its package
inline int LevelId = 0;  // the level to which the test belongs

void LoadScene(std::string sceneName, bool immediately);
void GoLoading();
void ActionBack();
void ActionReset();  // starts again with the first question
inline void Complete() { ActionBack(); }
void DiscardPackage();  // marks a damaged package, so that the next tap downloads it again

}  // namespace sprout::ExamSceneHelper
