#pragma once
// The way into a word card's painting scene, and back to the list.
#include <string>

namespace sprout::EnglishPaintSceneHelper {

inline int LevelId = 0;  // of the card

void LoadScene(const std::string& sceneName, bool immediately);
void GoLoading();
void ActionBack();
void ActionReset();
inline void Complete() { ActionBack(); }

}  // namespace sprout::EnglishPaintSceneHelper
