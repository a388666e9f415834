#pragma once
// What the whole application may know of the picture book that is open.

namespace sprout::BookSceneHelper {

inline int LevelId = 0;

}  // namespace sprout::BookSceneHelper
