#pragma once
// Downloads the package of a training level, then opens the level.
#include "engine/core/Object.h"

namespace sprout {

class LevelQueuePinYin;

class TrainDownloadBehaviour : public Component {
 public:
  void BeginTrain(int levelId);

  void Start() override;
  void OnDestroy() override;

 private:
  void ReRequestResInfo();
  void OnQueueComplete();
  void OnQueueQuit(const std::string& message);
  void PauseBackground();
  void EndDownload();

  std::shared_ptr<LevelQueuePinYin> levelQueue;
  // The cancel button on the progress panel. Some devices hide it, but it is always shown for a training
  // level.
  Ref<Object> progressCancelBtn;
  bool cancelBtnActive = false, hasPausedBackground = false;
  bool isRequestResInfo = false;  // true if this screen has already reloaded the list of packages
};

}  // namespace sprout
