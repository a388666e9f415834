#include "sharing/activities/VerticalShareCtl.h"

#include "engine/files/Files.h"
#include "platform/PreferenceKeys.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "sharing/SharedPicture.h"

namespace sprout {
namespace {

Pixel Overlay(Pixel back, Pixel up) {
  if (up.a == 0) return back;
  const Color b = back.ToColor(), u = up.ToColor();
  if (u.a >= 0.5f) return up;
  auto mix = [&](float Color::* channel) { return (b.*channel * b.a + u.*channel * (1 - u.a)) / 2; };
  return Pixel::From({mix(&Color::r), mix(&Color::g), mix(&Color::b), mix(&Color::a)});
}

}  // namespace

std::string VerticalShareCtl::PosterPath() { return Paths::Join(Folders::Data(), "GameShare/gift.png"); }

void VerticalShareCtl::SaveImage(Asset<Picture> qrcoce, Action callback, Action failed) {
  const auto file = SharedPicture::Begin(PosterPath());
  SharedPicture::WhenReady(file->Path(), [callback, failed](bool isThere) {
    if (const Action& then = isThere ? callback : failed) then();
  });
  FetchBackground([file, qrcoce](Asset<Picture> background) {
    if (!background || !qrcoce) return;
    // On a copy, since others may show the same picture.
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
  using enum WaterMarkConrner;
  Area block{int(dis.x), int(dis.y), upTeture.width(), upTeture.height()};
  if (w == uperRight || w == lowerRight) block.x = backTextrue->width() - block.x - block.width;
  if (w == uperLeft || w == uperRight) block.y = backTextrue->height() - block.y - block.height;
  if (block.Within({0, 0, backTextrue->width(), backTextrue->height()}) != block) return nullptr;

  std::vector<Pixel> pixels = backTextrue->Read(block);
  std::ranges::transform(pixels, upTeture.Read(), pixels.begin(), Overlay);
  backTextrue->Write(block, pixels);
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
