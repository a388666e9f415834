/*
 * Joins a downloaded background and a QR code into one poster and writes it to a fixed file.
 * SaveImage opens the file and registers the outcome handler before it asks for the background,
 * whose arrival starts the drawing and the writing. The English subclass replaces just the source
 * of the background.
 */
#include "sharing/activities/VerticalShareCtl.h"

#include "engine/files/Files.h"
#include "platform/PreferenceKeys.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "sharing/SharedPicture.h"

namespace sprout {

std::string VerticalShareCtl::PosterPath() { return Paths::Join(Folders::Data(), "GameShare/gift.png"); }

void VerticalShareCtl::SaveImage(Asset<Picture> qrcoce, Action callback, Action failed) {
  // The lambda passed to FetchBackground shares ownership of this file, so it stays alive until
  // the background has arrived.
  const auto file = SharedPicture::Begin(PosterPath());
  SharedPicture::WhenReady(file->Path(), [callback, failed](bool isThere) {
    // Both actions may be empty, which is why the chosen one is tested before it is called.
    if (const Action& then = isThere ? callback : failed) then();
  });
  FetchBackground([file, qrcoce](Asset<Picture> background) {
    // Nothing is drawn or written if either picture is missing.
    if (!background || !qrcoce) return;
    // Draws the QR code on a copy, since other screens may show the same background.
    auto copy = Picture::FromPixels(background->width(), background->height(), background->Read());
    if (auto poster = TextureOverlay(copy, *qrcoce, WaterMarkConrner::lowerRight, {80, 130}))
      OutputRt(*poster, *file);
  });
}

void VerticalShareCtl::FetchBackground(std::function<void(Asset<Picture>)> then) const {
  AsyncImageBehaviour::Instance()->GetTexture2D(UserDefaultKey::InviteShareImage.Get(), std::move(then));
}

void VerticalShareCtlEnglish::FetchBackground(std::function<void(Asset<Picture>)> then) const {
  AsyncImageBehaviour::Instance()->SetImageBlock(EnglishUserDefaultKey::InviteShareImage.Get(),
                                                 std::move(then));
}

std::shared_ptr<Picture> VerticalShareCtl::TextureOverlay(std::shared_ptr<Picture> backTextrue,
                                                          const Picture& upTeture, WaterMarkConrner w,
                                                          Vec2 dis) {
  // Room is what remains beside the overlay and its margin. A background 1000 wide with an overlay
  // of 200 and a margin of 80 leaves 720, while one 270 wide leaves -10 and gives null. Negative
  // margins are refused too.
  const Vec2 room = backTextrue->size() - upTeture.size() - Vec2{std::trunc(dis.x), std::trunc(dis.y)};
  if (std::min({room.x, room.y, dis.x, dis.y}) < 0) return nullptr;
  // The namespace must be written out, as the member of the same name hides the free function. The
  // drawing changes the caller's picture in place.
  sprout::TextureOverlay(*backTextrue, upTeture, w, dis);
  return backTextrue;
}

void VerticalShareCtl::OutputRt(const Picture& png, SharedPicture& file) {
  LogInfo("strSaveFile->{}", file.Path());
  file.Write(png);
}

std::shared_ptr<Picture> VerticalShareCtl::ReSetTextureSize(const Picture& tex, int width, int height) {
  return tex.Scaled(width, height);
}

DESCRIBE(VerticalShareCtl, Function(PosterPath));
DESCRIBE(VerticalShareCtlEnglish, Base(VerticalShareCtl));

}  // namespace sprout
