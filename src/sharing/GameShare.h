#pragma once
// The poster that a family can share after a mathematics level. If the window is smaller than the poster, the
// whole poster is scaled down.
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
