/*
 * Turns the text that a subclass returns from QrText into a square picture, and copies parts of
 * the camera's view into new pictures. The render texture is made at the first capture and kept,
 * so later captures reuse its size.
 */
#include "sharing/PosterComposer.h"

#include "engine/core/Type.h"
#include "platform/ApplicationUtil.h"
#include "platform/BuildSettings.h"
#include "platform/QrPixels.h"

namespace sprout {

std::vector<Pixel> PosterComposer::Encode(const std::string& textForEncoding, int width, int height) const {
  return QrPixels(textForEncoding, width, height);
}

void PosterComposer::CreatQrcodeImage(Image* image) {
  constexpr int Side = 256;
  Ref(image)->SetPicture(Picture::FromPixels(Side, Side, Encode(QrText(), Side, Side)));
}

std::string PosterComposer::DefaultSharePage(const char* webHost) {
  return ApplicationUtil::SetDomainApi(Setting{webHost} + "/h5/share");
}

std::shared_ptr<Picture> PosterComposer::RenderRegion(Vec2 corner, Vec2 size) {
  m_camera->SetEnabled(true);
  if (!m_renderTexture) {
    const Vec2 pixels = m_camera->PixelSize();
    m_renderTexture = Picture::Blank(int(pixels.x), int(pixels.y));
    m_camera->target = m_renderTexture;
  }
  // The camera must draw before Read, which otherwise returns what the texture held earlier.
  m_camera->Render();
  // Makes up for small rounding errors before the cut to whole pixels: 299.995 becomes 300, but
  // 299.5 still becomes 299.
  auto whole = [](float length) { return int(length + 0.01f); };
  const Area region{whole(corner.x), whole(corner.y), whole(size.x), whole(size.y)};
  return Picture::FromPixels(region.width, region.height, m_renderTexture->Read(region));
}

DESCRIBE(PosterComposer, Field(m_camera), Field(imgw), Field(imgh), Field(qrCodeimg), Method(QrText),
         Method(CreatQrcodeImage));

}  // namespace sprout
