#pragma once
// Opens the painting scene of a word card, and returns to the list.
#include <string>

namespace sprout::EnglishPaintSceneHelper {

inline int LevelId = 0;  // the number of the word card

void LoadScene(const std::string& sceneName, bool immediately);
void GoLoading();
void ActionBack();
void ActionReset();
inline void Complete() { ActionBack(); }

}  // namespace sprout::EnglishPaintSceneHelper
