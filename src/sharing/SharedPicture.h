#pragma once
// A picture file that is on its way to be shared. Whoever shares its path waits for it, so that an older file
// of the same name is never sent.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

class SharedPicture : public std::enable_shared_from_this<SharedPicture> {
 public:
  // The picture has failed when it is let go without having been written, and when it would leave the data
  // folder. It replaces an earlier one of the same path, also for those who wait.
  static std::shared_ptr<SharedPicture> Begin(std::string path);
  // Tells whether the file can be shared: at once, unless it is still being made.
  static void WhenReady(const std::string& path, std::function<void(bool isThere)> then);

  void Write(const Picture& picture);  // as PNG, by a worker
  const std::string& Path() const { return path; }
  ~SharedPicture();

 private:
  void PutInPlace(const std::string& draft);

  std::string path;
  bool isWritten = false, isReplaced = false;
  std::vector<std::function<void(bool)>> waiting;
};

}  // namespace sprout
