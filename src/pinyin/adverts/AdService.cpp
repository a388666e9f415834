#include "pinyin/adverts/AdService.h"

#include "net/Assist.h"
#include "platform/PathHelper.h"
#include "platform/TextHash.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {

AdService::AdService() : savePath(PathHelperSpell::GetSaveDirectory() + "Ad/") {
  (void)CreateFolder(savePath);
}

std::string AdService::GetFileName(std::string_view url) { return fmt::format("{}.png", TextHash(url)); }

bool AdService::ExistsAdImage(const std::string& adUrl) const {
  return !adUrl.empty() && FileExists(savePath + GetFileName(adUrl));
}

void AdService::GetSplashAd() {
  AssistServiceSpell::GetSplashAd([](bool isReceived, std::string, std::optional<SplashAdInfo> record) {
    if (!isReceived) return;
    const SplashAdInfo advert = record && !record->Image.empty() ? *record : SplashAdInfo();
    AppConstSpell::UserDefault_SplashAdImage.Set(advert.Image);
    AppConstSpell::UserDefault_SplashAdLink.Set(advert.Link);
    if (!getInstance().ExistsAdImage(advert.Image))
      StartGlobalTask(getInstance().DownloadAdImage(advert.Image));
  });
}

Task AdService::DownloadAdImage(std::string url) {
  if (!IsWebAddress(url)) co_return;
  const std::string file = savePath + GetFileName(url);
  const Asset<Picture> picture = co_await FetchPicture(url, 30);
  if (!picture) co_return;
  Awaited<Result<void>> written;
  Work([file, width = picture->width(), height = picture->height(),
        pixels = picture->Read()] { return WriteFile(file, Picture::EncodePng(width, height, pixels)); },
       written);
  if (const Result<void> saved = co_await written; !saved)
    LogWarning("DownloadAdImage e={}", saved.error().detail);
}

Awaited<Asset<Picture>> AdService::Read(const std::string& url) const {
  Awaited<Asset<Picture>> answer;
  auto read = [file = savePath + GetFileName(url)]() -> std::shared_ptr<Picture> {
    Result<std::string> bytes = ReadFile(file);
    if (!bytes) return nullptr;
    if (auto picture = Picture::Decode(std::move(*bytes), file)) return *picture;
    (void)Delete(file);
    return nullptr;
  };
  Work(read, answer);
  return answer;
}

}  // namespace sprout
