/*
 * Composes a poster from a background and a QR code and writes it to a picture file.
 * SyntheticGameShareImage fills in the pictures and starts StartRender, which shrinks the layout
 * if needed, writes the centered part of the view and then turns the camera off.
 */
#include "sharing/GameShare.h"

#include "engine/core/Type.h"
#include "engine/draw/Canvas.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "sharing/SharedPicture.h"

namespace sprout {

std::string GameShare::QrText() const {
  std::string address = MathUserDefaultKey::ShareAppUrl.Get();
  if (address.empty()) address = DefaultSharePage("addresses.chineseWeb") + "?";
  return fmt::format("{}channel_id={}", address, ApplicationUtil::GetChannelId());
}

void GameShare::SyntheticGameShareImage(Asset<Picture> bg, std::string folder, std::string fileName) {
  savePath = std::move(folder);
  saveFileName = std::move(fileName);
  auto file = SharedPicture::Begin(savePath + saveFileName);
  if (!bg) return;
  imgShare->SetPicture(std::move(bg));
  CreatQrcodeImage(qrCodeimg);
  StartTask(StartRender(imgShare, file));
}

Task GameShare::StartRender(Ref<Image> ima, std::shared_ptr<SharedPicture> file) {
  const Vec2 view = m_camera->PixelSize();
  Vec2 size{imgw, imgh};
  if (view.x < imgw || view.y < imgh) {
    // The scarcer side sets the scale. For a poster of 1000 x 2000 in a view of 800 x 1800, 0.8 is
    // less than 0.9, so the width decides and `size` becomes 800 x 1600.
    const bool isWidthShort = view.x / imgw < view.y / imgh;
    Canvas* layer = Canvas::Of(*ima->object);
    layer->factor = 0;
    layer->design = size;
    layer->match = isWidthShort ? 0 : 1;
    co_await NextFrame{};
    size = size * (isWidthShort ? view.x / imgw : view.y / imgh);
  }
  file->Write(*RenderRegion((view - size) / 2, size));
  m_camera->SetEnabled(false);
}

// Scripts can't call SyntheticGameShareImage, since it can write a file to any folder.
DESCRIBE(GameShare, Base(PosterComposer), Field(imgShare));

}  // namespace sprout
