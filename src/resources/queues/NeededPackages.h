#pragma once
// Finds out which packages a level needs, and creates the steps that download and unpack them.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/ResService.h"
#include "resources/queues/DownloadStep.h"

namespace sprout {

struct NeededPackage {
  PackageList& list;  // the package list to which `record` belongs
  std::shared_ptr<PackageRecord> record;
  std::string identify;  // tells apart the packages that belong to the same level
  std::string folder;
  std::string Zip() const { return list.GetDownloadSavePath(record->LevelFile); }
};

// Returns the packages that a literacy level needs, for its modules or for its test. If a package needs
// another one that is shared by several levels, the shared one comes first. Packages that the lists don't
// contain are left out. If the list of tests doesn't contain the test, the result is empty.
std::vector<NeededPackage> PackagesOf(const LevelListInfo& level);

// Returns the packages for some modules of a level, in the order of `modules`. The field `identify` is the
// name of the module's folder.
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

// The steps that get packages ready differ between the literacy and the English sub-app. The English ones
// send no error reports. They also unpack packages that are already unpacked, because the unpacking step
// looks for updates.
enum class StepFamily { Literacy, English };

// Creates the steps that get the packages ready. All packages are downloaded first and then unpacked.
// Packages that are already complete get no step.
std::vector<std::shared_ptr<PackageStep>> StepsFor(const std::vector<NeededPackage>& packages,
                                                   const std::function<void(DownloadStep&)>& prepare,
                                                   StepFamily family = StepFamily::Literacy);

}  // namespace sprout
