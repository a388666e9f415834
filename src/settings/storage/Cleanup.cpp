/*
 * Run copies its targets and lists into two steps: the first deletes and collects an Outcome, the
 * second uses that Outcome to decide which package records are reset. Paths in Outcome and those
 * from folderOf must be written alike, because they are compared as text.
 */
#include "settings/storage/Cleanup.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "resources/queues/Unpacking.h"

namespace sprout {
namespace {

constexpr std::string_view Aside = ".deleted";

struct Outcome {
  int failures = 0;
  // Folders that could not be deleted and still have all their files. Each path ends with "/".
  std::vector<std::string> untouched;

  // The final "/" keeps similar names apart: an untouched "Item1/" matches "Item1/" and anything
  // inside it, but not "Item12/".
  bool IsUntouched(const std::string& folder) const {
    return std::ranges::any_of(untouched, [&](const std::string& kept) { return folder.starts_with(kept); });
  }
};

// Deletes a file or a folder. Returns false if any part of it is left.
bool Remove(std::string path, Outcome& outcome) {
  // Without this, "a/b/" would become "a/b/.deleted", a path inside the folder that is to be
  // moved.
  if (path.ends_with('/')) path.pop_back();
  if (!FolderExists(path) || path.ends_with(Aside)) return bool(Delete(path));
  const std::string aside = path + std::string(Aside);
  // Leftovers of an earlier attempt are removed first to free the name. If the move succeeds but
  // the last deletion fails, this counts as a failure, yet the folder isn't listed as untouched,
  // so its package is still reset.
  if (Delete(aside) && MoveFile(path, aside)) return bool(Delete(aside));
  outcome.untouched.push_back(path + "/");
  return false;
}

void Remove(const Cleanup::Target& target, Outcome& outcome) {
  if (!FolderExists(target.path) && !FileExists(target.path)) {
    if (!target.missing.empty()) LogInfo("{}", target.missing);
    return;
  }
  // A plain target adds at most 1 failure, a module 1 for each entry that is left.
  int failures = 0;
  if (!target.isModule) failures = !Remove(target.path, outcome);
  else
    for (const std::string& name : ListFolder(target.path))
      if (!name.ends_with("Config")) failures += !Remove(Paths::Join(target.path, name), outcome);
  if (failures > 0) LogError("{}{}", target.failed, target.path);
  outcome.failures += failures;
}

void Reset(const Cleanup::Records& list, const Outcome& outcome) {
  bool isChanged = false;
  for (const auto& record : list.reset) {
    if (!outcome.untouched.empty() && outcome.IsUntouched(list.folderOf(*record))) continue;
    record->Forget();
    record->IsNoBgDownload = true;
    isChanged = true;
  }
  // Saves once for the whole list, and not at all if every record was skipped.
  if (isChanged) list.save();
}

}  // namespace

Cleanup::Target Cleanup::Module(std::string folder, std::string missing) {
  return {std::move(folder), std::move(missing), "删除资源文件夹失败，文件夹路径=", true};
}

void Cleanup::Add(Cleanup other) {
  std::ranges::move(other.targets, std::back_inserter(targets));
  std::ranges::move(other.lists, std::back_inserter(lists));
  if (!other.doneLog.empty()) doneLog = std::move(other.doneLog);
}

void Cleanup::Run(std::function<void(int failures)> then) const {
  const auto remove = [targets = targets] {
    Outcome outcome;
    for (const Target& target : targets) Remove(target, outcome);
    return outcome;
  };
  // Everything is copied, because the Cleanup may be gone by the time this runs.
  const auto finish = [lists = lists, doneLog = doneLog, then = std::move(then)](const Outcome& outcome) {
    for (const Records& list : lists) Reset(list, outcome);
    if (outcome.failures == 0 && !doneLog.empty()) LogInfo("{}", doneLog);
    then(outcome.failures);
  };
  AfterUnpacking([remove, finish] { Work(remove, finish); });
}

}  // namespace sprout
