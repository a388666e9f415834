#include "sharing/SharedPicture.h"

#include <filesystem>
#include <map>

#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "engine/files/ScriptReach.h"

namespace sprout {
namespace {

// Returns the newest SharedPicture for a file path. The path is normalised first, so that "a//b" and "a/b"
// are the same file.
std::weak_ptr<SharedPicture>& Latest(const std::string& path) {
  static std::map<std::filesystem::path, std::weak_ptr<SharedPicture>> all;
  return all[std::filesystem::path(path).lexically_normal()];
}

}  // namespace

std::shared_ptr<SharedPicture> SharedPicture::Begin(std::string path) {
  auto made = std::make_shared<SharedPicture>();
  made->path = std::move(path);
  if (!MayShowMedia(made->path)) return made;
  if (auto earlier = std::exchange(Latest(made->path), made).lock()) {
    earlier->isReplaced = true;
    made->waiting = std::exchange(earlier->waiting, {});
  }
  if (FileExists(made->path)) (void)Delete(made->path);
  return made;
}

void SharedPicture::WhenReady(const std::string& path, std::function<void(bool)> then) {
  if (!MayShowMedia(path)) return then(false);
  auto coming = Latest(path).lock();
  if (coming && !coming->isWritten) coming->waiting.push_back(std::move(then));
  else then(FileExists(path));
}

// Writes the picture to a temporary file. This file gets its final name only if no newer picture for the same
// path was begun meanwhile, so that an old picture never replaces a newer one.
void SharedPicture::Write(const Picture& picture) {
  if (!MayShowMedia(path)) return LogWarning("{} is no place for a shared picture", path);
  static int drafts = 0;
  const std::string draft = fmt::format("{}.{}", path, ++drafts);
  auto save = [draft, width = picture.width(), height = picture.height(), pixels = picture.Read()] {
    return WriteFile(draft, Picture::EncodePng(width, height, pixels));
  };
  Work(std::move(save), [self = shared_from_this(), draft](Result<void> saved) {
    if (saved) self->PutInPlace(draft);
    else LogWarning("{}", saved.error().detail);
  });
}

void SharedPicture::PutInPlace(const std::string& draft) {
  isWritten = !isReplaced && MoveFile(draft, path);
  if (!isWritten) return (void)Delete(draft);
  for (auto& then : std::exchange(waiting, {})) then(true);
}

SharedPicture::~SharedPicture() {
  // Calls the waiting functions a little later, since a scene may be closing now, and they could use its
  // objects.
  for (auto& then : waiting) RunOnMain([then] { then(false); });
}

}  // namespace sprout
