#include <cerrno>
#include <cstring>
#include <filesystem>
#include <fstream>

#include "Recipe.h"

namespace sprout::pack {
namespace {
namespace fs = std::filesystem;

// Whether an Ogg file is complete: its last page is marked as the last one.
bool EndsLikeOgg(std::ifstream& file, int64_t size) {
  constexpr int LongestPage = 65307, Flags = 5;
  file.seekg(std::max<int64_t>(0, size - LongestPage));
  const std::string end(std::istreambuf_iterator(file), {});
  const size_t page = end.rfind("OggS");
  return page != std::string::npos && page + Flags < end.size() && end[page + Flags] & 4;
}

// Whether an MP4 file is complete. It consists of boxes, each of which begins with its length; a film needs
// the one with the index, "moov".
bool HasIndexAndAllBoxes(std::ifstream& file, int64_t size) {
  bool hasIndex = false;
  int64_t place = 0;
  for (unsigned char head[8]; place < size;) {
    file.seekg(place);
    if (!file.read(reinterpret_cast<char*>(head), sizeof head)) return false;
    hasIndex |= std::memcmp(head + 4, "moov", 4) == 0;
    const int64_t length = int64_t(head[0]) << 24 | head[1] << 16 | head[2] << 8 | head[3];
    if (length < int64_t(sizeof head)) return false;
    place += length;
  }
  return hasIndex && place == size;
}

}  // namespace

Result<void> Save(const std::string& path, std::string_view bytes) {
  errno = 0;
  std::ofstream file(path, std::ios::binary);
  file.write(bytes.data(), std::streamsize(bytes.size()));
  file.close();
  if (file) return {};
  return Error{fmt::format("cannot be written: {}", std::strerror(errno)), path};
}

bool IsWhole(const std::string& path) {
  std::ifstream file(path, std::ios::binary | std::ios::ate);
  const int64_t size = file ? int64_t(file.tellg()) : 0;
  if (size <= 0) return false;
  if (path.ends_with(".mp4")) return HasIndexAndAllBoxes(file, size);
  if (path.ends_with(".ogg")) return EndsLikeOgg(file, size);
  return true;
}

void CheckRoom(const std::string& folder) {
  // The free space that is needed: more than all workers together write within a moment.
  constexpr uintmax_t Megabyte = 1 << 20, Least = 100;
  for (const fs::path& place : {fs::path(folder), fs::temp_directory_path()}) {
    std::error_code error;
    if (fs::space(place, error).available / Megabyte < Least)
      throw std::runtime_error(
          fmt::format("The disk is full: less than {} MB are free in {}. Delete some files and start again.",
                      Least, place.string()));
  }
}

}  // namespace sprout::pack
