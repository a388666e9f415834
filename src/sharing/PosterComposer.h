#pragma once
// The base class of posters that can be shared. A poster is a canvas with a QR code, which is drawn into a
// picture by a camera that sees nothing else. Its object must not be inside another canvas.
#include "engine/draw/Camera.h"
#include "engine/ui/Image.h"

namespace sprout {

class PosterComposer : public Component {
 public:
  std::vector<Pixel> Encode(const std::string& textForEncoding, int width, int height) const;
  void CreatQrcodeImage(Image* image);
  virtual std::string QrText() const = 0;

  Ref<Camera> m_camera;
  float imgw = 0, imgh = 0;  // width and height of the poster in pixels
  Ref<Image> qrCodeimg;

 protected:
  // Returns the URL that the poster's QR code opens by default. `webHost` is the name of a build setting with
  // the address of the website.
  static std::string DefaultSharePage(const char* webHost);
  // Draws a part of the poster into a picture. The poster's camera remains switched on.
  std::shared_ptr<Picture> RenderRegion(Vec2 corner, Vec2 size);

 private:
  std::shared_ptr<Picture> m_renderTexture;
};

}  // namespace sprout
