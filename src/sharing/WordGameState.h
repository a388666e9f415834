#pragma once
// What posters know of the English word-shooting game.

namespace sprout::EnglishZazariZuviSceneHelper {

inline int LevelId = 0;  // the running level

}  // namespace sprout::EnglishZazariZuviSceneHelper
