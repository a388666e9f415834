#include "engine/files/Saving.h"

#include <sys/stat.h>

#include <deque>
#include <filesystem>
#include <mutex>
#include <set>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/Words.h"
#include "engine/core/Workers.h"
#include "engine/files/Descriptor.h"
#include "engine/files/Files.h"

namespace sprout::Saving {
namespace {

struct File {
  std::string path;
  Content content;
  std::string text = {};
  Result<void> done = {};
};
struct Batch {
  std::string root;  // the data folder, ending with "/"
  std::vector<File> files;
  std::vector<std::function<void()>> after;
};

struct Saver {
  std::map<std::string, std::function<Content()>> asked;  // the files to save; used only on the main thread
  // Actions that run after the next save; used only on the main thread.
  std::vector<std::function<void()>> after;
  void (*ask)() = nullptr;
  bool isAwake = false;  // true while a save is scheduled or its data are being collected
  std::mutex writing;    // locked while files are written, so that one save follows the other
  std::mutex lock;
  std::deque<Batch> taken;
  std::multiset<std::string> unwritten;   // the paths of files that are not written yet
  std::map<std::string, Content> failed;  // files that could not be written; the next save includes them
  Timer retry;                            // used only on the main thread
};
Saver& saver() {
  static Saver& one = *new Saver;
  return one;
}

// The file that lists the files of the save that is running. All new files are first written beside their
// targets, then listed here, and then renamed. If the program is interrupted after the list was written,
// Resume completes the save.
std::string ListIn(const std::string& root) { return Paths::Join(root, "saving"); }
std::string StagingPath(const std::string& path) {
  return Paths::Join(Paths::Folder(path), fmt::format("{}next-{}", UnfinishedMark, Paths::Name(path)));
}

void WriteTogether(const std::string& root, std::vector<File>& files) {
  std::string list;
  for (File& file : files) {
    file.done = WriteFile(StagingPath(file.path), file.text, file.content.ownerOnly);
    if (file.done && file.path.starts_with(root)) list += file.path.substr(root.size()) + "\n";
  }
  const bool isListed = !list.empty() && WriteFile(ListIn(root), list);
  for (File& file : files)
    if (file.done) file.done = MoveFile(StagingPath(file.path), file.path);
  if (isListed) (void)Delete(ListIn(root));
}

void Write(Batch& batch) {
  for (File& file : batch.files) file.text = file.content.text();
  if (batch.files.size() > 1) WriteTogether(batch.root, batch.files);
  else
    for (File& file : batch.files) file.done = WriteFile(file.path, file.text, file.content.ownerOnly);
  for (auto& then : batch.after) RunOnMain(std::move(then));
  for (auto& [path, content, text, done] : batch.files) {
    if (done && !content.copy.empty()) done = WriteFile(content.copy, text, content.ownerOnly);
    if (!done) content.failed(done.error());
  }
}

void Wake();

void RetryLater() {
  constexpr double Pause = 5;
  if (!saver().retry.IsPending()) saver().retry = After(Pause, Wake, nullptr, TimeKind::Always);
}

void WriteTaken() {
  Saver& all = saver();
  std::lock_guard order(all.writing);
  for (std::unique_lock guard(all.lock); !all.taken.empty();) {
    Batch batch = std::move(all.taken.front());
    all.taken.pop_front();
    guard.unlock();
    Write(batch);
    guard.lock();
    for (auto& [path, content, text, done] : batch.files) {
      all.unwritten.erase(all.unwritten.find(path));
      all.failed.erase(path);
      if (!done && content.isRetried)
        all.failed[path] = {[text = std::move(text)] { return text; }, [](const Error&) {}, content.copy,
                            content.ownerOnly};
    }
    if (!all.failed.empty()) RunOnMain(RetryLater);
  }
}

// Collects the changed files for the next save. Returns false if there are none.
bool Take() {
  Saver& all = saver();
  all.isAwake = true;
  if (all.ask) all.ask();
  all.isAwake = false;
  Batch batch{Folders::Data() + "/", {}, std::exchange(all.after, {})};
  for (auto& [path, take] : std::exchange(all.asked, {})) batch.files.push_back({path, take()});
  std::lock_guard guard(all.lock);
  for (const File& file : batch.files) all.unwritten.insert(file.path);
  for (auto& [path, content] : std::exchange(all.failed, {})) {
    if (all.unwritten.contains(path)) continue;  // the file has changed since
    all.unwritten.insert(path);
    batch.files.push_back({path, std::move(content)});
  }
  if (batch.files.empty() && batch.after.empty()) return false;
  all.taken.push_back(std::move(batch));
  return true;
}

// Schedules a save at the start of the next frame. It is queued as the result of an empty worker job, so that
// waiting for all workers includes the save.
void Wake() {
  if (std::exchange(saver().isAwake, true)) return;
  RunOnWorker({}, [] {
    if (Take()) RunOnWorker(WriteTaken);
  });
}

bool IsOlder(const std::string& path, double before) {
  struct stat about;
  if (lstat(path.c_str(), &about)) return false;
  return static_cast<double>(about.st_ctim.tv_sec) + static_cast<double>(about.st_ctim.tv_nsec) / 1e9 <
         before;
}

}  // namespace

void Soon(const std::string& path, std::function<Content()> take) {
  Wake();
  saver().asked[path] = std::move(take);
}

void After(std::function<void()> then) {
  Wake();
  saver().after.push_back(std::move(then));
}

void Finish() {
  Take();
  WriteTaken();
}

void Finish(const std::string& path) {
  if (saver().asked.contains(path)) return Finish();
  std::unique_lock guard(saver().lock);
  if (!saver().unwritten.contains(path)) return;
  guard.unlock();
  WriteTaken();
}

Result<std::string> Read(const std::string& path) {
  Finish(path);
  {
    std::lock_guard guard(saver().lock);
    if (auto found = saver().failed.find(path); found != saver().failed.end()) return found->second.text();
  }
  return ReadFile(path);
}

Result<void> Remove(const std::string& path) {
  Finish(path);
  {
    std::lock_guard guard(saver().lock);
    saver().failed.erase(path);
  }
  return Delete(path);
}

void AskBeforeEach(void (*ask)()) { saver().ask = ask; }

void Resume() {
  const auto list = ReadFile(ListIn(Folders::Data()));
  if (!list) return;
  for (std::string_view name : Split(*list, '\n')) {
    const std::string path = Paths::Join(Folders::Data(), name);
    if (!Paths::StaysInside(name) || !FileExists(StagingPath(path))) continue;
    if (auto moved = MoveFile(StagingPath(path), path); !moved) LogError("{}", moved.error().detail);
  }
  if (auto gone = Delete(ListIn(Folders::Data())); !gone) LogError("{}", gone.error().detail);
}

void RemoveUnfinished() {
  constexpr double Lag = 0.02;  // the file system's time stamps may be late by so many seconds
  const std::chrono::duration<double> now = std::chrono::system_clock::now().time_since_epoch();
  RunOnWorker([folder = Folders::Data(), before = now.count() - Lag] {
    std::error_code error;
    for (std::filesystem::recursive_directory_iterator entry(folder, error), end; !error && entry != end;
         entry.increment(error)) {
      if (!Paths::Name(entry->path().native()).starts_with(UnfinishedMark)) continue;
      entry.disable_recursion_pending();
      if (IsOlder(entry->path(), before)) (void)Delete(entry->path());
    }
  });
}

}  // namespace sprout::Saving
