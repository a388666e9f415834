#pragma once
// Holds a skeleton against written poses that it must give; for tests and for the checking tool.
#include "engine/core/Common.h"
#include "engine/core/Result.h"

namespace sprout {

struct PoseComparison {
  int poses = 0, matrices = 0;
  float worstPlace = 0, worstTerm = 0;   // pixels; parts of a matrix
  std::vector<std::string> differences;  // armature, animation, moment, bone or slot, and what differs
};

// Both texts are JSON. Places may differ by 0.05 pixels, matrix terms and alpha by 0.002.
Result<PoseComparison> ComparePoses(std::string_view skeleton, std::string_view poses,
                                    const std::string& source);

}  // namespace sprout
