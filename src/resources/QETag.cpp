#include "resources/QETag.h"

#include <fstream>

#include "engine/files/Digest.h"

namespace sprout::QETag {

std::string CalcSHA1(std::string_view data) { return Sha1Bytes(data); }

std::string UrlSafeBase64Encode(std::string_view data) {
  std::string text = EncodeBase64(data);
  std::ranges::replace(text, '+', '-');
  std::ranges::replace(text, '/', '_');
  return text;
}

// Files are hashed in blocks. If a file has only one block, the result is the hash of this block. Otherwise
// it is the hash of all blocks' hashes. The first byte of the result tells which of the two it is.
std::string CalcHash(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) return {};
  file.seekg(0, std::ios::end);
  // The buffer is only as long as the file, because most files are much shorter than a block.
  const std::streamsize size = std::clamp<std::streamsize>(file.tellg(), 1, BLOCK_SIZE);
  file.seekg(0);
  std::string block(static_cast<size_t>(size), '\0'), digests;
  do {
    file.read(block.data(), size);
    if (file.bad()) return {};
    if (file.gcount() || digests.empty())
      digests += CalcSHA1(std::string_view(block).substr(0, static_cast<size_t>(file.gcount())));
  } while (file);
  return UrlSafeBase64Encode(digests.size() == BLOCK_SHA1_SIZE ? "\x16" + digests
                                                               : "\x96" + CalcSHA1(digests));
}

}  // namespace sprout::QETag
