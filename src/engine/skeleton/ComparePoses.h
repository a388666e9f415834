#pragma once
// Compares a skeleton's poses with expected ones. For tests and the checking tool.
#include "engine/core/Common.h"
#include "engine/core/Result.h"

namespace sprout {

struct PoseComparison {
  int poses = 0, matrices = 0;
  // The greatest differences that were found: `worstPlace` between positions, in pixels, and `worstTerm`
  // between the other values of matrices.
  float worstPlace = 0, worstTerm = 0;
  // One text for each difference: armature, animation, time, bone or slot, and what differs.
  std::vector<std::string> differences;
};

// Compares a skeleton with a list of poses, both as JSON. Positions may differ by 0.05 pixels, matrix terms
// and alpha by 0.002.
Result<PoseComparison> ComparePoses(std::string_view skeleton, std::string_view poses,
                                    const std::string& source);

}  // namespace sprout
