#pragma once
// The name of a file by its content, as object storage computes it: packages carry it, so that a download can
// be checked against its own address.
#include <string>
#include <string_view>

namespace sprout::QETag {

inline constexpr int BLOCK_SIZE = 4 << 20, BLOCK_SHA1_SIZE = 20;

// 28 characters, or none when the file cannot be read. Reads it in blocks; a large one belongs on a worker.
std::string CalcHash(const std::string& filePath);
std::string CalcSHA1(std::string_view data);  // the bytes of the digest
std::string UrlSafeBase64Encode(std::string_view data);

}  // namespace sprout::QETag
