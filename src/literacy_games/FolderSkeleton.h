#pragma once
// Loads skeleton animations from the folder of an unpacked package, which has skeleton.json, texture.json and
// texture.png.
#include <string>

#include "engine/core/Task.h"

namespace sprout {

// Reads the skeleton's files on a worker thread and registers the skeleton with ZefFactory under the name
// `dataName`. Resolves to false if that fails.
Awaited<bool> LoadFolderSkeleton(std::string folder, std::string dataName);

}  // namespace sprout
