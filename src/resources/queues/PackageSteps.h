#pragma once
// Adds steps for a package to a LevelQueue: download it, unpack it, and look for a file. Each step saves the
// list to which the package belongs.
#include "resources/lists/ResService.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

struct PackageSteps {
  LevelQueue& queue;
  const PackageList& list;
  std::shared_ptr<PackageRecord> package;
  bool maySkip = false;  // if true, the queue continues even if the package can't be downloaded or unpacked

  void Add(std::shared_ptr<PackageStep> step) const {
    step->ActionSaveConfig = [&list = list] { list.SaveConfig(); };
    queue.AddItem(std::move(step));
  }
  // Adds a step that downloads the package. If the package is already complete, no step is added and the
  // result is false.
  template <class Step = DownloadQueueItem>
  bool Download(auto... options) const {
    if (package->IsComplete()) return false;
    package->SavePath = Zip();
    Add(std::make_shared<Step>(package, maySkip, options...));
    return true;
  }
  void UnpackInto(std::string folder, std::string title = "提示") const {
    Add(std::make_shared<UnZipResQueueItem>(package, maySkip, Zip(), std::move(folder), std::move(title)));
  }
  void LookFor(std::string file, std::string name) const {
    Add(std::make_shared<FileExistQueueItem>(package, false, std::move(file), std::move(name)));
  }
  std::string Zip() const { return list.GetDownloadSavePath(package->LevelFile); }
};

}  // namespace sprout
