#pragma once
// Only for use inside engine/files: a file descriptor, and messages for the disk's errors.
#include <unistd.h>

#include <cerrno>
#include <string>
#include <string_view>
#include <utility>

#include "engine/core/Result.h"

namespace sprout {

// The names of unfinished files and folders begin with this text, so that listings of folders can leave them
// out.
inline constexpr std::string_view UnfinishedMark = ".new-";

class Descriptor {
 public:
  explicit Descriptor(int number) : number(number) {}
  ~Descriptor() {
    if (number >= 0) close(number);
  }
  Descriptor(const Descriptor&) = delete;
  Descriptor& operator=(const Descriptor&) = delete;
  explicit operator bool() const { return number >= 0; }
  int get() const { return number; }
  bool Close() { return close(std::exchange(number, -1)) == 0; }

 private:
  int number;
};

bool WriteAll(int file, std::string_view bytes);
Error CannotWrite(const std::string& path, int code = errno);

}  // namespace sprout
