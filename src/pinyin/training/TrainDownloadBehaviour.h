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
  // the cancel button, which some devices hide; a training can always be cancelled
  Ref<Object> progressCancelBtn;
  bool cancelBtnActive = false, hasPausedBackground = false;
  bool isRequestResInfo = false;  // this screen has already reloaded the list of packages
};

}  // namespace sprout
