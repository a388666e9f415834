#pragma once
// Computes a hash of a file's contents, in the way that object storage services do. Packages have this hash
// as their file name, so a downloaded package can be checked without further data.
#include <string>
#include <string_view>

namespace sprout::QETag {

inline constexpr int BLOCK_SIZE = 4 << 20, BLOCK_SHA1_SIZE = 20;

// Returns the hash of a file as a text of 28 characters. If the file can't be read, the text is empty. For
// large files, call it on a worker.
std::string CalcHash(const std::string& filePath);
std::string CalcSHA1(std::string_view data);  // returns the SHA-1 hash as 20 raw bytes
std::string UrlSafeBase64Encode(std::string_view data);

}  // namespace sprout::QETag
