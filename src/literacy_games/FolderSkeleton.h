#pragma once
// Skeletons that lie unpacked in a package's folder, as skeleton.json, texture.json and texture.png.
#include <string>

#include "engine/core/Task.h"

namespace sprout {

// A worker reads the files; then ZefFactory knows the skeleton as `dataName`. Answers whether it does.
Awaited<bool> LoadFolderSkeleton(std::string folder, std::string dataName);

}  // namespace sprout
