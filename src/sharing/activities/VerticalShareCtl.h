#pragma once
// The invitation poster: the back end's background with the learner's QR picture in its lower right corner.
#include <functional>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "sharing/Watermark.h"

namespace sprout {

class SharedPicture;

class VerticalShareCtl : public Component {
 public:
  static std::string PosterPath();
  // `callback` runs when the file is there, `failed` when it will not be.
  void SaveImage(Asset<Picture> qrcoce, Action callback = {}, Action failed = {});

  // Gives `backTextrue` itself, or none when the other does not fit in.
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
