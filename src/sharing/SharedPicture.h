#pragma once
// A picture file that will be shared once it is written. Sharing waits for this, so that an older file with
// the same name is never sent.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

class SharedPicture : public std::enable_shared_from_this<SharedPicture> {
 public:
  // Announces a new picture file and deletes an older one with the same path. Functions that wait for the
  // older file now wait for this one. They are told about a failure if the returned object is destroyed
  // before Write has finished, or if the path lies outside the data folder.
  static std::shared_ptr<SharedPicture> Begin(std::string path);
  // Calls `then` once the file at `path` is written or has failed; immediately if it isn't being written.
  static void WhenReady(const std::string& path, std::function<void(bool isThere)> then);

  void Write(const Picture& picture);  // writes the picture as a PNG file on a worker thread
  const std::string& Path() const { return path; }
  ~SharedPicture();

 private:
  void PutInPlace(const std::string& draft);

  std::string path;
  bool isWritten = false, isReplaced = false;
  std::vector<std::function<void(bool)>> waiting;
};

}  // namespace sprout
