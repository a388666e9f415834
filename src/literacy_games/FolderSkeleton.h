#pragma once
// Loads skeletons from an unpacked package folder, which has skeleton.json, texture.json and texture.png.
#include <string>

#include "engine/core/Task.h"

namespace sprout {

// Reads the files on a worker thread and registers the skeleton with ZefFactory as `dataName`. Resolves to
// false on failure.
Awaited<bool> LoadFolderSkeleton(std::string folder, std::string dataName);

}  // namespace sprout
