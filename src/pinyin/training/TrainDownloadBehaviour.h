#pragma once
// Brings the package of a training level to the device, and opens the level.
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
  Ref<Object> progressCancelBtn;  // some devices hide it, but a training can always be cancelled
  bool cancelBtnActive = false, hasPausedBackground = false;
  bool isRequestResInfo = false;  // the list of packages was fetched on this screen
};

}  // namespace sprout
