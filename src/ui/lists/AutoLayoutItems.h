#pragma once
// A picture from the web on a card of a carousel. It is loaded at half its size when the card comes near the
// middle. On devices with little memory, it is moved to a file while the card is far away.
#include "engine/ui/Image.h"

namespace sprout {

class AutoLayoutItems : public Component {
 public:
  std::string url;
  Asset<Picture> sp;            // the placeholder; without one, no picture is loaded
  int64_t littleMemory = 1199;  // in megabytes; devices with more memory keep the pictures loaded

  void LoadImg();
  void DisposedImg();
  Task NetRequest();  // repeats the request until the picture is loaded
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
