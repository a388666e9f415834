#pragma once
// Which packages a level needs, and the steps that bring them to this device.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/ResService.h"
#include "resources/queues/DownloadStep.h"

namespace sprout {

struct NeededPackage {
  PackageList& list;  // to which the record belongs
  std::shared_ptr<PackageRecord> record;
  std::string identify;  // tells packages of one level apart
  std::string folder;
  std::string Zip() const { return list.GetDownloadSavePath(record->LevelFile); }
};

// The packages of a literacy level: of its modules or its test, each behind the one that it shares with other
// levels. Without those that the lists do not know; nothing at all when they lack the test itself.
std::vector<NeededPackage> PackagesOf(const LevelListInfo& level);

// The packages of a level's modules, in that order; they are known by their folders.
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

// The English steps send no reports, and every package has its unpacking, which finds out about updates.
enum class StepFamily { Literacy, English };

// First all are downloaded, then all are unpacked; what is here already is left out.
std::vector<std::shared_ptr<PackageStep>> StepsFor(const std::vector<NeededPackage>& packages,
                                                   const std::function<void(DownloadStep&)>& prepare,
                                                   StepFamily family = StepFamily::Literacy);

}  // namespace sprout
