#include "sharing/SharedPicture.h"

#include <filesystem>
#include <map>

#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/files/Files.h"

namespace sprout {
namespace {

// The latest one for each file; "a//b" and "a/b" are the same file.
std::weak_ptr<SharedPicture>& Latest(const std::string& path) {
  static std::map<std::filesystem::path, std::weak_ptr<SharedPicture>> all;
  return all[std::filesystem::path(path).lexically_normal()];
}

}  // namespace

std::shared_ptr<SharedPicture> SharedPicture::Begin(std::string path) {
  auto made = std::make_shared<SharedPicture>();
  made->path = std::move(path);
  Latest(made->path) = made;
  if (FileExists(made->path)) (void)Delete(made->path);
  return made;
}

void SharedPicture::WhenReady(const std::string& path, std::function<void(bool)> then) {
  auto coming = Latest(path).lock();
  if (coming && !coming->isWritten) coming->waiting.push_back(std::move(then));
  else then(FileExists(path));
}

void SharedPicture::Write(const Picture& picture) {
  auto save = [path = path, width = picture.width(), height = picture.height(), pixels = picture.Read()] {
    return WriteFile(path, Picture::EncodePng(width, height, pixels));
  };
  Work(std::move(save), [self = shared_from_this()](Result<void> saved) {
    if (!saved) return LogWarning("{}", saved.error().detail);
    self->isWritten = true;
    for (auto& then : std::exchange(self->waiting, {})) then(true);
  });
}

SharedPicture::~SharedPicture() {
  // Later, since this may be the middle of a scene's end.
  for (auto& then : waiting) RunOnMain([then] { then(false); });
}

}  // namespace sprout
