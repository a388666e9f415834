#pragma once
// Constants, preference keys and event names by their names, for level scripts and scene files.
#include <string_view>

#include "engine/core/Value.h"

namespace sprout {

// FindConstant("MathAppConst", "MaxLevelCount"); none when there is no such constant.
Value FindConstant(std::string_view table, std::string_view field);

}  // namespace sprout
