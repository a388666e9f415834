#pragma once
// The name of a file by its content, as object storage computes it: packages carry it, so that a download can
// be checked against its own address.
#include <string>

#include "engine/core/Result.h"

namespace sprout {

// 28 characters; reads the file in blocks, on a worker when it is large.
Result<std::string> ContentHash(const std::string& path);

}  // namespace sprout
