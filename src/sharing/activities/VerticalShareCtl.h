#pragma once
// The poster that invites friends: a background from the server, with the learner's QR code in its lower
// right corner.
#include <functional>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "sharing/Watermark.h"

namespace sprout {

class SharedPicture;

class VerticalShareCtl : public Component {
 public:
  static std::string PosterPath();
  // Makes the poster with the QR code `qrcoce` and saves it as a file. Then `callback` runs, or `failed`
  // after an error.
  void SaveImage(Asset<Picture> qrcoce, Action callback = {}, Action failed = {});

  // Draws `upTeture` into the corner `w` of the picture `backTextrue` and returns the result. Returns null if
  // it is too large for that.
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
