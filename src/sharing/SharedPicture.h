#pragma once
// A picture file that is still being written and will then be shared. Sharing waits for it, so that an older
// file with the same name is never sent.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

class SharedPicture : public std::enable_shared_from_this<SharedPicture> {
 public:
  // Starts a new file and deletes an old one with this path; listeners that wait for the old one now wait for
  // the new one. The file counts as failed if the object is destroyed before Write has finished, or if the
  // path lies outside the data folder.
  static std::shared_ptr<SharedPicture> Begin(std::string path);
  // Calls `then` when the file is written or has failed; at once if it isn't being written.
  static void WhenReady(const std::string& path, std::function<void(bool isThere)> then);

  void Write(const Picture& picture);  // writes a PNG file on a worker thread
  const std::string& Path() const { return path; }
  ~SharedPicture();

 private:
  void PutInPlace(const std::string& draft);

  std::string path;
  bool isWritten = false, isReplaced = false;
  std::vector<std::function<void(bool)>> waiting;
};

}  // namespace sprout
