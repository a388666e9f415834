#pragma once
// A hash of a file's contents, as object storage services compute it. Packages are named by it, so that a
// download can be checked against its own URL.
#include <string>
#include <string_view>

namespace sprout::QETag {

inline constexpr int BLOCK_SIZE = 4 << 20, BLOCK_SHA1_SIZE = 20;

// Returns 28 characters, or an empty text if the file can't be read. Call it on a worker for large files.
std::string CalcHash(const std::string& filePath);
std::string CalcSHA1(std::string_view data);  // returns the raw bytes of the hash
std::string UrlSafeBase64Encode(std::string_view data);

}  // namespace sprout::QETag
