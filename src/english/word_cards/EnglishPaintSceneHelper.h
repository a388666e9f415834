#pragma once
// Opens the scene in which the child paints an English word card, and returns to the list of word cards.
#include <string>

namespace sprout::EnglishPaintSceneHelper {

inline int LevelId = 0;  // the number of the word card that the child paints

void LoadScene(const std::string& sceneName, bool immediately);
void GoLoading();
void ActionBack();
void ActionReset();
inline void Complete() { ActionBack(); }

}  // namespace sprout::EnglishPaintSceneHelper
