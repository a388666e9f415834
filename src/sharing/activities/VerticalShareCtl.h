#pragma once
// The invitation poster: a background from the back end, with the learner's QR code in its lower right
// corner.
#include <functional>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "sharing/Watermark.h"

namespace sprout {

class SharedPicture;

class VerticalShareCtl : public Component {
 public:
  static std::string PosterPath();
  // `callback` runs when the file is written, `failed` if that fails.
  void SaveImage(Asset<Picture> qrcoce, Action callback = {}, Action failed = {});

  // Draws into `backTextrue` and returns it. Null if `upTeture` doesn't fit into it.
  static std::shared_ptr<Picture> TextureOverlay(std::shared_ptr<Picture> backTextrue,
                                                 const Picture& upTeture, WaterMarkConrner w, Vec2 dis);
  static std::shared_ptr<Picture> ReSetTextureSize(const Picture& tex, int width, int height);

 protected:
  virtual void FetchBackground(std::function<void(Asset<Picture>)> then) const;

 private:
  static void OutputRt(const Picture& png, SharedPicture& file);
};

class VerticalShareCtlEnglish : public VerticalShareCtl {
  void FetchBackground(std::function<void(Asset<Picture>)> then) const override;
};

}  // namespace sprout
