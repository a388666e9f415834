#pragma once
// The poster that can be shared after a mathematics level. In a small window its whole canvas is scaled down.
#include "sharing/PosterComposer.h"

namespace sprout {

class SharedPicture;

class GameShare : public PosterComposer {
 public:
  void SyntheticGameShareImage(Asset<Picture> bg, std::string savePath, std::string fileName);
  std::string QrText() const override;

 private:
  DESCRIBED;
  Task StartRender(Ref<Image> ima, std::shared_ptr<SharedPicture> file);

  Ref<Image> imgShare;
  std::string saveFileName, savePath;
};

}  // namespace sprout
