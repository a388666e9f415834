#pragma once
// Determines the packages that a level needs, and the steps to download and unpack them.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/ResService.h"
#include "resources/queues/DownloadStep.h"

namespace sprout {

struct NeededPackage {
  PackageList& list;  // the list that contains the record
  std::shared_ptr<PackageRecord> record;
  std::string identify;  // distinguishes the packages of one level
  std::string folder;
  std::string Zip() const { return list.GetDownloadSavePath(record->LevelFile); }
};

// The packages of a literacy level: those of its modules or its test. A shared package comes before the one
// that needs it. Packages missing in the lists are left out; if the test itself is missing, the result is
// empty.
std::vector<NeededPackage> PackagesOf(const LevelListInfo& level);

// The packages of the given modules of a level, in that order. `identify` is the name of the module's folder.
template <class List>
std::vector<NeededPackage> PackagesOf(List& levels, int levelId,
                                      std::initializer_list<typename List::ModuleType> modules) {
  std::vector<NeededPackage> packages;
  for (const auto module : modules) {
    auto record = levels.GetResInfo(levelId, module);
    if (!record) continue;
    const std::string_view folder = record->FolderOf(module);
    packages.push_back(
        {levels, record, std::string(folder.substr(0, folder.size() - 1)), levels.GetPath(levelId, module)});
  }
  return packages;
}

// English steps send no error reports. They unpack every package, because that step also checks for updates.
enum class StepFamily { Literacy, English };

// First the downloads of all packages, then their unpacking. Packages that are complete already are left out.
std::vector<std::shared_ptr<PackageStep>> StepsFor(const std::vector<NeededPackage>& packages,
                                                   const std::function<void(DownloadStep&)>& prepare,
                                                   StepFamily family = StepFamily::Literacy);

}  // namespace sprout
