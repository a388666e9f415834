#pragma once
// A remote picture on a carousel's card, fetched at half its size when the card comes near the middle. A
// device with little memory puts it into a folder while the card is far away.
#include "engine/ui/Image.h"

namespace sprout {

class AutoLayoutItems : public Component {
 public:
  std::string url;
  Asset<Picture> sp;            // the placeholder; nothing happens without it
  int64_t littleMemory = 1199;  // in megabytes; devices with more keep their pictures

  void LoadImg();
  void DisposedImg();
  Task NetRequest();  // until the picture has come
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
