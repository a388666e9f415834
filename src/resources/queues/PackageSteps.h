#pragma once
// Adds the steps for one package to a LevelQueue. Each step saves the list to which the package belongs.
#include "resources/lists/ResService.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

struct PackageSteps {
  LevelQueue& queue;
  const PackageList& list;
  std::shared_ptr<PackageRecord> package;
  bool maySkip = false;  // if true, the queue continues after a failed download or unpacking

  void Add(std::shared_ptr<PackageStep> step) const {
    step->ActionSaveConfig = [&list = list] { list.SaveConfig(); };
    queue.AddItem(std::move(step));
  }
  // Adds a download unless the package is complete already. Returns true if it was added.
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
