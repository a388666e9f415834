#pragma once
// Shared by all posters: a canvas that only the poster's camera sees, its QR code, and the render
// into a picture. The object must not lie below another canvas.
#include "engine/draw/Camera.h"
#include "engine/ui/Image.h"

namespace sprout {

class PosterComposer : public Component {
 public:
  std::vector<Pixel> Encode(const std::string& textForEncoding, int width, int height) const;
  void CreatQrcodeImage(Image* image);
  virtual std::string QrText() const = 0;

  Ref<Camera> m_camera;
  float imgw = 0, imgh = 0;  // the design size in pixels
  Ref<Image> qrCodeimg;

 protected:
  static std::string DefaultSharePage(const char* webHost);       // by its name in the build's settings
  std::shared_ptr<Picture> RenderRegion(Vec2 corner, Vec2 size);  // leaves the camera enabled

 private:
  std::shared_ptr<Picture> m_renderTexture;
};

}  // namespace sprout
