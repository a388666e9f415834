#include <openssl/evp.h>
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

// Raise one when the same text shall give another file.
constexpr std::array Versions{2, 1, 1, 1};

std::string Hash(const Recipe& recipe) {
  std::string all = fmt::format("{} {} {} {}\n{}", int(recipe.kind), Versions[int(recipe.kind)], recipe.scale,
                                recipe.note, recipe.text);
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned length = 0;
  EVP_Digest(all.data(), all.size(), digest, &length, EVP_sha256(), nullptr);
  std::string text;
  for (int i = 0; i < 16; i++) text += fmt::format("{:02x}", digest[i]);
  return text;
}

std::string Quoted(const std::string& text) {
  std::string quoted = "'";
  for (char letter : text) quoted += letter == '\'' ? "'\\''" : std::string(1, letter);
  return quoted + "'";
}

Result<void> MakeFile(const Recipe& recipe, const std::string& folder, const std::string& file) {
  switch (recipe.kind) {
    case Recipe::Kind::Picture:
      return DrawSvg(recipe.text, recipe.scale, recipe.note, file);
    case Recipe::Kind::Command: {
      std::string command = "set -e; out=" + Quoted(file) + "\n" + recipe.text;
      if (std::system(command.c_str()) != 0 || !fs::exists(file))
        return Error{"the command failed: " + recipe.text, file};
      return {};
    }
    case Recipe::Kind::Text:
      std::ofstream(file, std::ios::binary) << recipe.text;
      return {};
    case Recipe::Kind::Zip:
      return WriteZip(recipe.text, folder, file);
  }
  return {};
}

// Other working copies and fresh clones take over what was once made here. May be deleted at any time.
fs::path SharedFolder() {
  if (const char* cache = std::getenv("XDG_CACHE_HOME")) return fs::path(cache) / "sprout";
  if (const char* home = std::getenv("HOME")) return fs::path(home) / ".cache/sprout";
  return {};
}

// Each step goes beside its target first, so that several builds at once never see half a file.
Result<void> TakeOrMake(const Recipe& recipe, const std::string& hash, const std::string& folder) {
  fs::path target = folder + "/" + recipe.path;
  // The ending stays, as programs choose the file's format by it.
  fs::path fresh = target;
  fresh.replace_filename("fresh-" + target.filename().string());
  fs::path shared = SharedFolder();
  bool shares = !shared.empty() && recipe.kind < Recipe::Kind::Text;
  if (shares) shared = shared / hash.substr(0, 2) / hash;
  std::error_code error;
  if (!shares || !fs::copy_file(shared, fresh, fs::copy_options::overwrite_existing, error)) {
    if (auto made = MakeFile(recipe, folder, fresh.string()); !made) {
      fs::remove(fresh, error);
      return made;
    }
    if (shares) {
      static std::atomic<int> number = 0;
      fs::path copy = shared.string() + fmt::format(".{}.{}", getpid(), number++);
      fs::create_directories(shared.parent_path(), error);
      if (fs::copy_file(fresh, copy, fs::copy_options::overwrite_existing, error))
        fs::rename(copy, shared, error);
    }
  }
  fs::rename(fresh, target);
  return {};
}

using Job = std::pair<const Recipe*, std::string>;  // with its hash

// On all cores. The answer names what failed, with its message.
std::map<std::string, std::string> MakeAll(std::vector<Job>& jobs, const std::string& folder) {
  // Long recipes take long: they come first, so that no core is left with one at the end.
  std::stable_sort(jobs.begin(), jobs.end(),
                   [](auto& a, auto& b) { return a.first->text.size() > b.first->text.size(); });
  std::atomic<size_t> next = 0;
  std::mutex lock;
  std::map<std::string, std::string> failures;
  auto work = [&] {
    for (size_t i; (i = next++) < jobs.size();) {
      const Recipe& recipe = *jobs[i].first;
      if (auto done = TakeOrMake(recipe, jobs[i].second, folder); !done) {
        std::lock_guard guard(lock);
        failures[recipe.path] = done.error().message;
      }
    }
  };
  std::vector<std::jthread> crew;
  size_t hands = std::min<size_t>(std::max(1u, std::thread::hardware_concurrency()), jobs.size());
  for (size_t i = 0; i < hands; i++) crew.emplace_back(work);
  crew.clear();
  return failures;
}

}  // namespace

Workshop::Workshop(std::string folder) : folder(folder), ledger(folder + "/content.made") {}

Result<int> Workshop::Make(std::vector<Recipe> recipes) {
  std::map<std::string, std::string> old, made;
  std::ifstream file(ledger);
  for (std::string hash, path; file >> hash && std::getline(file >> std::ws, path);) old[path] = hash;

  // Archives hold other files, so they come last.
  std::stable_partition(recipes.begin(), recipes.end(),
                        [](const Recipe& recipe) { return recipe.kind != Recipe::Kind::Zip; });
  std::vector<Job> files, archives;
  for (const Recipe& recipe : recipes) {
    bool isArchive = recipe.kind == Recipe::Kind::Zip;
    std::string hash = Hash(recipe);
    if (isArchive)
      for (const std::string& used : FilesInZip(recipe.text)) {
        if (!made.contains(used))
          return Error{"an archive needs a file that nothing makes: " + used, recipe.path};
        hash += made[used];
      }
    if (hash.size() > 32) hash = Hash({Recipe::Kind::Text, {}, hash});
    auto [entry, isNew] = made.emplace(recipe.path, hash);
    if (!isNew) return Error{"two sources make " + recipe.path, {}};
    auto known = old.find(recipe.path);
    if (known != old.end() && known->second == hash && fs::exists(folder + "/" + recipe.path)) continue;
    (isArchive ? archives : files).emplace_back(&recipe, hash);
    fs::create_directories(fs::path(folder + "/" + recipe.path).parent_path());
  }

  std::vector<std::string> failures;
  for (auto* jobs : {&files, &archives})
    for (auto& [path, message] : MakeAll(*jobs, folder)) {
      failures.push_back(path + ": " + message);
      made[path] = "failed";  // the file of the last time stays, and the next build tries again
    }

  for (auto& [path, hash] : old)
    if (!made.contains(path)) fs::remove(folder + "/" + path);
  fs::create_directories(folder);
  std::ofstream record(ledger + ".fresh");
  for (auto& [path, hash] : made) record << hash << ' ' << path << '\n';
  record.close();
  fs::rename(ledger + ".fresh", ledger);

  int changed = int(files.size() + archives.size());
  if (failures.empty()) return changed;
  std::string message = fmt::format("{} of {} files could not be made", failures.size(), changed);
  for (size_t i = 0; i < failures.size() && i < 10; i++) message += "\n  " + failures[i];
  return Error{message, folder};
}

}  // namespace sprout::pack
