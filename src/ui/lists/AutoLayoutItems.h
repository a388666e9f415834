#pragma once
// The picture of a card in a carousel. It is downloaded, at half its size, when the card comes near the
// middle. On devices with little memory, the picture is moved to a file while the card is far away.
#include "engine/ui/Image.h"

namespace sprout {

class AutoLayoutItems : public Component {
 public:
  std::string url;
  // The placeholder that is shown until the picture is loaded; without it, no picture is loaded.
  Asset<Picture> sp;
  // The size of the memory in megabytes up to which pictures of distant cards are moved to files. Devices
  // with more memory keep them loaded.
  int64_t littleMemory = 1199;

  void LoadImg();
  void DisposedImg();
  Task NetRequest();  // downloads the picture; a failed request is repeated until the picture is loaded
  void SaveLocal(Asset<Picture> png);

  void OnDisable() override;
  void OnDestroy() override;

 private:
  bool IsCached() const;
  bool isload = false;
  std::string localPath;
  TaskHandle request;
};

}  // namespace sprout
