#pragma once
// What the whole application may know of the picture book that is open.

namespace sprout::OpenBook {

inline int LevelId = 0;

}  // namespace sprout::OpenBook
