#include <fcntl.h>
#include <openssl/evp.h>
#include <sys/file.h>
#include <unistd.h>

#include <atomic>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <thread>

#include "Recipe.h"

namespace sprout::pack {
namespace {
namespace fs = std::filesystem;

// A version for each kind of recipe. Raise it when the same recipe text should give a different file.
constexpr std::array Versions{2, 1, 1, 1, 1, 2, 1, 1};

Result<void> MakeFile(const Recipe& recipe, const std::string& folder, const std::string& file) {
  switch (recipe.kind) {
    case Recipe::Kind::Picture:
      return DrawSvg(recipe.text, recipe.scale, recipe.note, file);
    case Recipe::Kind::Command: {
      std::string command = "set -e; out=" + Quoted(file) + "\n" + recipe.text;
      if (std::system(command.c_str()) != 0 || !fs::exists(file))
        return Error{"the command has failed: " + recipe.text, file};
      return {};
    }
    case Recipe::Kind::Text:
      return Save(file, recipe.text);
    case Recipe::Kind::Zip:
      return WriteZip(recipe.text, folder, file);
    case Recipe::Kind::Film:
      return WriteFilm(recipe.text, folder, file);
    case Recipe::Kind::Mp3:
      return WriteMp3(recipe.text, file);
    case Recipe::Kind::Tune:
      return WriteTune(recipe.text, file);
    case Recipe::Kind::Copy: {
      std::error_code error;
      fs::copy_file(folder + "/" + recipe.text, file, fs::copy_options::overwrite_existing, error);
      if (error) return Error{"cannot copy " + recipe.text, file};
      return {};
    }
  }
  return {};
}

// A folder in the user's cache with files that were made before, so that other working copies and fresh
// clones need not make them again. It may be deleted at any time.
fs::path SharedFolder() {
  constexpr const char* Name = "sprout/content";
  if (const char* cache = std::getenv("XDG_CACHE_HOME")) return fs::path(cache) / Name;
  if (const char* home = std::getenv("HOME")) return fs::path(home) / ".cache" / Name;
  return {};
}

// Locks a shared file while it is made. Another build that needs the same file waits, and then copies it.
class MakingLock {
 public:
  explicit MakingLock(const fs::path& shared) : path(shared.string() + ".lock") {
    std::error_code error;
    fs::create_directories(shared.parent_path(), error);
    handle = open(path.c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0600);
    if (handle >= 0) flock(handle, LOCK_EX);
  }
  MakingLock(const MakingLock&) = delete;
  ~MakingLock() {
    if (handle < 0) return;
    unlink(path.c_str());
    close(handle);
  }

 private:
  std::string path;
  int handle;
};

Result<void> MakeWhole(const Recipe& recipe, const std::string& folder, const std::string& file) {
  auto made = MakeFile(recipe, folder, file);
  CheckRoom(folder);
  if (made && !recipe.text.empty() && !IsWhole(file)) return Error{"the file is incomplete", file};
  return made;
}

void Share(const fs::path& file, const fs::path& shared) {
  static std::atomic<int> number = 0;
  const fs::path copy = shared.string() + fmt::format(".{}.{}", getpid(), number++);
  std::error_code error;
  if (fs::copy_file(file, copy, error)) fs::rename(copy, shared, error);
  if (error) fs::remove(copy, error);
}

// Copies the recipe's file from the shared folder, or makes it. Every file is written under another name
// first and then renamed, so that several builds at once never see half a file.
Result<void> TakeOrMake(const Recipe& recipe, const std::string& hash, const std::string& folder) {
  fs::path target = folder + "/" + recipe.path;
  // The name keeps its ending, since programs choose the file's format by it.
  fs::path fresh = target;
  fresh.replace_filename("fresh-" + target.filename().string());
  fs::path shared = SharedFolder();
  bool shares = !shared.empty() && (recipe.kind < Recipe::Kind::Text || recipe.kind == Recipe::Kind::Film);
  if (shares) shared = shared / hash.substr(0, 2) / (hash + target.extension().string());
  std::error_code error;
  std::optional<MakingLock> lock;
  if (shares && !IsWhole(shared)) lock.emplace(shared);
  constexpr auto Replace = fs::copy_options::overwrite_existing;
  if (!shares || !IsWhole(shared) || !fs::copy_file(shared, fresh, Replace, error)) {
    if (auto made = MakeWhole(recipe, folder, fresh); !made) {
      fs::remove(fresh, error);
      return made;
    }
    if (shares) Share(fresh, shared);
  }
  fs::rename(fresh, target);
  return {};
}

using Job = std::pair<const Recipe*, std::string>;  // a recipe and its hash

// Prints the progress of a long build now and then.
class Progress {
 public:
  explicit Progress(std::span<const std::vector<Recipe*>> stages) {
    for (auto& stage : stages)
      for (const Recipe* recipe : stage) all += Work(*recipe);
  }
  void Advance(const Recipe& recipe) {
    done += Work(recipe);
    const auto now = std::chrono::steady_clock::now();
    const int percent = 100 * done / all;
    if (now < next || percent == told) return;
    next = now + Pause;
    told = percent;
    fmt::print("content: {} %\n", percent);
    std::fflush(stdout);
  }

 private:
  static constexpr std::chrono::seconds Pause{3};
  // One film counts as 300 other files, since it takes that much longer.
  static int Work(const Recipe& recipe) { return recipe.kind == Recipe::Kind::Film ? 300 : 1; }
  int done = 0, all = 0, told = 0;
  std::chrono::steady_clock::time_point next = std::chrono::steady_clock::now() + Pause;
};

// Makes files on all cores, or on as many as the environment variable JOBS allows. Returns the paths of those
// that failed, with the error messages.
std::map<std::string, std::string> MakeAll(std::vector<Job>& jobs, const std::string& folder,
                                           Progress& progress) {
  // The recipes with the longest texts take the longest. They come first, so that no core is still busy with
  // one at the end.
  std::stable_sort(jobs.begin(), jobs.end(),
                   [](auto& a, auto& b) { return a.first->text.size() > b.first->text.size(); });
  std::atomic<size_t> next = 0;
  std::mutex lock;
  std::map<std::string, std::string> failures;
  std::exception_ptr end;  // an error that ends the whole build, such as a full disk
  auto work = [&] {
    try {
      for (size_t i; (i = next++) < jobs.size();) {
        const Recipe& recipe = *jobs[i].first;
        CheckRoom(folder);
        auto done = TakeOrMake(recipe, jobs[i].second, folder);
        std::lock_guard guard(lock);
        if (!done) failures[recipe.path] = done.error().message;
        progress.Advance(recipe);
      }
    } catch (...) {
      std::lock_guard guard(lock);
      end = std::current_exception();
      next = jobs.size();
    }
  };
  std::vector<std::jthread> crew;
  const char* limit = std::getenv("JOBS");
  const int cores = limit ? std::atoi(limit) : int(std::thread::hardware_concurrency());
  size_t hands = std::min<size_t>(std::max(1, cores), jobs.size());
  for (size_t i = 0; i < hands; i++) crew.emplace_back(work);
  crew.clear();
  if (end) std::rethrow_exception(end);
  return failures;
}

// The stage of the build in which a file is made. Files that are made from others belong to a later stage.
int StageOf(const Recipe& recipe) {
  if (recipe.kind == Recipe::Kind::Copy) return 3;
  if (recipe.kind == Recipe::Kind::Zip) return 2;
  return recipe.needs.empty() ? 0 : 1;
}

using Hashes = std::map<std::string, std::string>;  // the hash of each file's recipe, by path
// Stored in place of a recipe's hash if the file could not be made. The file of the last build stays, and the
// next build tries again.
constexpr const char* Failed = "failed";

std::string HashWithNeeds(const Recipe& recipe, const Hashes& made) {
  std::string hash = Hash(recipe);
  for (const std::string& used : recipe.needs) hash += made.at(used);
  return recipe.needs.empty() ? hash : Hash({Recipe::Kind::Text, {}, hash});
}

// Makes the files of one stage. If a recipe's text was computed, and is the same as in the last build, its
// file is not made again.
void MakeStage(const std::vector<Recipe*>& stage, const std::string& folder, Hashes& made,
               std::vector<std::string>& failures, Progress& progress) {
  auto fail = [&](const std::string& path, const std::string& message) {
    failures.push_back(path + ": " + message);
    made[path] = Failed;
  };
  std::vector<Job> jobs;
  for (Recipe* recipe : stage) {
    if (std::ranges::any_of(recipe->needs, [&](auto& used) { return made[used] == Failed; })) {
      fail(recipe->path, "a file that it needs could not be made");
      continue;
    }
    if (recipe->compute) {
      auto text = recipe->compute();
      if (!text) {
        fail(recipe->path, text.error().message);
        continue;
      }
      recipe->text = *text;
    }
    jobs.emplace_back(recipe, HashWithNeeds(*recipe, made));
    fs::create_directories(fs::path(folder + "/" + recipe->path).parent_path());
  }
  for (auto& [path, message] : MakeAll(jobs, folder, progress)) fail(path, message);
}

}  // namespace

std::string Quoted(const std::string& text) {
  std::string quoted = "'";
  for (char letter : text) quoted += letter == '\'' ? "'\\''" : std::string(1, letter);
  return quoted + "'";
}

std::string Digest(std::string_view text) {
  static const EVP_MD* const sha256 = EVP_MD_fetch(nullptr, "SHA256", nullptr);
  unsigned char digest[EVP_MAX_MD_SIZE];
  EVP_Digest(text.data(), text.size(), digest, nullptr, sha256, nullptr);
  return fmt::format("{:02x}", fmt::join(digest, digest + 16, ""));
}

std::string Hash(const Recipe& recipe) {
  return Digest(fmt::format("{} {} {} {}\n{}", int(recipe.kind), Versions[int(recipe.kind)], recipe.scale,
                            recipe.note, recipe.text));
}

Workshop::Workshop(std::string folder) : folder(folder), ledger(folder + "/content.made") {}

Result<void> Workshop::Record(const std::map<std::string, std::string>& made) const {
  std::string lines;
  for (auto& [path, hash] : made) lines += hash + ' ' + path + '\n';
  const std::string fresh = ledger + ".fresh";
  if (auto written = Save(fresh, lines); !written) return written;
  fs::rename(fresh, ledger);
  return {};
}

Result<int> Workshop::Make(std::vector<Recipe> recipes) {
  Hashes old, made;
  std::ifstream file(ledger);
  for (std::string hash, path; file >> hash && std::getline(file >> std::ws, path);) old[path] = hash;

  std::ranges::stable_sort(recipes, {}, StageOf);
  std::array<std::vector<Recipe*>, 4> stages;
  int changed = 0;
  for (Recipe& recipe : recipes) {
    for (const std::string& used : recipe.needs)
      if (!made.contains(used)) return Error{recipe.path + " needs a file that no script makes: " + used, {}};
    std::string hash = HashWithNeeds(recipe, made);
    auto [entry, isNew] = made.emplace(recipe.path, hash);
    if (!isNew && entry->second != hash)
      return Error{"two scripts make different files with the path " + recipe.path, {}};
    if (!isNew) continue;
    auto known = old.find(recipe.path);
    if (known != old.end() && known->second == hash && IsWhole(folder + "/" + recipe.path)) continue;
    stages[StageOf(recipe)].push_back(&recipe);
    changed++;
  }

  for (auto& [path, hash] : old)
    if (!made.contains(path)) fs::remove(folder + "/" + path);
  // All files count as failed until they are made. If something ends this build, the next one makes them.
  Hashes begun = made;
  for (auto& stage : stages)
    for (const Recipe* recipe : stage) begun[recipe->path] = Failed;
  fs::create_directories(folder);
  if (changed) CheckRoom(folder);
  if (auto written = Record(begun); !written) return written.error();

  std::vector<std::string> failures;
  Progress progress(stages);
  for (auto& stage : stages) MakeStage(stage, folder, made, failures, progress);
  if (auto written = Record(made); !written) return written.error();

  if (failures.empty()) return changed;
  std::string message = fmt::format("{} of {} files could not be made", failures.size(), changed);
  for (size_t i = 0; i < failures.size() && i < 10; i++) message += "\n  " + failures[i];
  return Error{message, folder};
}

}  // namespace sprout::pack
