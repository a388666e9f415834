/*
 * Queues requests to save or delete paintings and carries them out one by one on a worker. Add
 * starts a worker only if none is running, and DoJobs goes on until TakeJob finds the queue empty.
 * `lock` guards `waiting` and `isWorking`, but isn't held during encoding or file access, so
 * callers don't wait for those. A job that fails is logged and not repeated.
 */
#include "writing/painting/PaintingCache.h"

#include <deque>
#include <mutex>

#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/draw/PictureFile.h"
#include "engine/files/Files.h"

namespace sprout {
namespace {

// SubstituteLetters uses an index found in one table to read the other, so their lengths must
// match.
static_assert(EncryptKey::Original.size() == 64 && EncryptKey::Replace.size() == 64);

std::string SubstituteLetters(std::string text, std::string_view from, std::string_view to) {
  for (char& c : text)
    if (size_t at = from.find(c); at != from.npos) c = to[at];
  return text;
}

struct Job {
  std::string path;
  std::optional<PixelRows> picture;  // the picture to write; if empty, the file or folder is deleted instead
};
std::mutex lock;
std::deque<Job> waiting;
bool isWorking = false;

std::optional<Job> TakeJob() {
  std::lock_guard locked(lock);
  // Must happen under the same lock as the check for jobs. Otherwise Add could queue a job while
  // the worker is about to stop, and start no new one.
  isWorking = !waiting.empty();
  if (!isWorking) return std::nullopt;
  Job job = std::move(waiting.front());
  waiting.pop_front();
  return job;
}

void DoJobs() {
  while (auto job = TakeJob()) {
    auto done = job->picture ? WriteFile(job->path, WritePng(*job->picture)) : Delete(job->path);
    if (!done) LogWarning("{}", done.error().detail);
  }
}

// Adds a job. Earlier jobs that wait for the same path, or for files inside it, are dropped.
void Add(Job job) {
  std::lock_guard locked(lock);
  // A job that the worker has already taken is no longer in the queue, so it still completes
  // before this one.
  std::erase_if(waiting, [&](const Job& old) { return old.path.starts_with(job.path); });
  waiting.push_back(std::move(job));
  if (!std::exchange(isWorking, true)) RunOnWorker(DoJobs);
}

std::string Root() { return Folders::Data() + std::string(ConstDrawPath::Directory); }

}  // namespace

std::string EncryptKey::Encrypt(std::string value) {
  return SubstituteLetters(std::move(value), Original, Replace);
}
std::string EncryptKey::DeEncrypt(std::string value) {
  return SubstituteLetters(std::move(value), Replace, Original);
}

bool PaintingCache::IsPlainName(std::string_view name) {
  // The length 3 is needed to include the null character, at which a plain literal would end.
  constexpr std::string_view Separators("/\\\0", 3);
  return !name.empty() && name.find_first_of(Separators) == name.npos && name.find("..") == name.npos;
}

std::string PaintingCache::PathOf(const std::string& folder, const std::string& file) {
  return IsPlainName(folder) && IsPlainName(file) ? Root() + folder + "/" + file : std::string();
}

void PaintingCache::Write(const std::string& path, const Picture& picture) {
  // PathOf returns an empty path for a rejected name, and nothing is saved then. The pixels are
  // read on the calling thread; the worker only encodes and writes them.
  if (!path.empty()) Add({path, PixelRows{picture.width(), picture.height(), picture.Read()}});
}

void PaintingCache::Clear() {
  std::string folder = Root();
  // Without its final slash the path names the folder itself. It is still a prefix of the paths
  // from PathOf, so Add drops the saves that wait.
  folder.pop_back();
  Add({folder, std::nullopt});
}

}  // namespace sprout
