#pragma once
// The id of the picture book that is open at the moment.

namespace sprout::OpenBook {

inline int LevelId = 0;

}  // namespace sprout::OpenBook
