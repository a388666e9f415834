#pragma once
// Opens the scene of a mathematics quiz, and returns to the list of quizzes afterwards.
#include <string>

namespace sprout::ExamSceneHelper {

inline int ItemId = 0;   // id of the running quiz, which is also the id of its package
inline int LevelId = 0;  // id of the level to which the running quiz belongs

void LoadScene(std::string sceneName, bool immediately);
void GoLoading();
void ActionBack();
// Starts the quiz again with its first question.
void ActionReset();
inline void Complete() { ActionBack(); }
// Marks the quiz package as damaged, so that the next tap on the quiz downloads it again.
void DiscardPackage();

}  // namespace sprout::ExamSceneHelper
