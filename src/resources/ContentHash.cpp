#include "resources/ContentHash.h"

#include <fstream>

#include "engine/files/Digest.h"

namespace sprout {

// One digest for a file of one block, else a digest over those of all blocks; the first byte says which.
Result<std::string> ContentHash(const std::string& path) {
  constexpr std::streamsize BlockSize = 4 << 20;
  std::ifstream file(path, std::ios::binary);
  if (!file) return Error{"文件无法读取", "cannot open " + path};
  file.seekg(0, std::ios::end);
  const std::streamsize size = std::clamp<std::streamsize>(file.tellg(), 1, BlockSize);  // most are small
  file.seekg(0);
  std::string block(static_cast<size_t>(size), '\0'), digests;
  do {
    file.read(block.data(), size);
    if (file.bad()) return Error{"文件无法读取", "cannot read " + path};
    if (file.gcount() || digests.empty())
      digests += Sha1Bytes(std::string_view(block).substr(0, static_cast<size_t>(file.gcount())));
  } while (file);
  std::string text = EncodeBase64(digests.size() == 20 ? "\x16" + digests : "\x96" + Sha1Bytes(digests));
  for (char& c : text) c = c == '+' ? '-' : c == '/' ? '_' : c;
  return text;
}

}  // namespace sprout
