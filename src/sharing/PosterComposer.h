#pragma once
// The base of all posters: a canvas that only the poster's own camera sees, a QR code, and rendering into a
// picture. The object must not be below another canvas.
#include "engine/draw/Camera.h"
#include "engine/ui/Image.h"

namespace sprout {

class PosterComposer : public Component {
 public:
  std::vector<Pixel> Encode(const std::string& textForEncoding, int width, int height) const;
  void CreatQrcodeImage(Image* image);
  virtual std::string QrText() const = 0;

  Ref<Camera> m_camera;
  float imgw = 0, imgh = 0;  // size of the design in pixels
  Ref<Image> qrCodeimg;

 protected:
  // `webHost` is the name of the address in the build's settings
  static std::string DefaultSharePage(const char* webHost);
  std::shared_ptr<Picture> RenderRegion(Vec2 corner, Vec2 size);  // the camera stays enabled afterwards

 private:
  std::shared_ptr<Picture> m_renderTexture;
};

}  // namespace sprout
