/*
 * Keeps the pictures of adverts in a folder of their own and remembers the next splash advert in
 * the preferences. GetSplashAd stores the advert before its picture has arrived, so HasSplashAd
 * looks for the file and not just for the address.
 */
#include "pinyin/adverts/AdService.h"

#include "engine/files/Files.h"
#include "net/Assist.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

class AdPictures : public AsyncImageBehaviourSpell {
 public:
  static AdPictures& Instance() { return *Only<AdPictures>("AdPictures"); }
  std::string path() const override { return AdService::GetSavePath(); }
};
DESCRIBE(AdPictures, Base(AsyncImageBehaviourSpell));

AsyncImageBehaviour& AdService::Pictures() { return AdPictures::Instance(); }
std::string AdService::GetSavePath() { return PathHelperSpell::GetSaveDirectory() + "Ad/"; }

bool AdService::ExistsAdImage(const std::string& adUrl) {
  // The name comes from the same loader that stores the pictures, so both agree on the file.
  return !adUrl.empty() && FileExists(GetSavePath() + GetFileName(adUrl));
}

bool AdService::HasSplashAd() { return ExistsAdImage(AppConstSpell::UserDefault_SplashAdImage.Get()); }

void AdService::GetSplashAd() {
  AssistServiceSpell::GetSplashAd([](bool isReceived, std::string, std::optional<SplashAdInfo> record) {
    // Without a reply, the advert stored earlier stays in use.
    if (!isReceived) return;
    // A record without a picture counts as no advert, and its link is dropped too.
    const SplashAdInfo advert = record && !record->Image.empty() ? *record : SplashAdInfo();
    AppConstSpell::UserDefault_SplashAdImage.Set(advert.Image);
    AppConstSpell::UserDefault_SplashAdLink.Set(advert.Link);
    if (!ExistsAdImage(advert.Image)) DownloadAdImage(advert.Image);
  });
}

Awaited<Asset<Picture>> AdService::DownloadAdImage(std::string url) {
  Awaited<Asset<Picture>> answer;
  Pictures().SetImageBlock(std::move(url), answer);
  // Returned without waiting; the caller awaits the picture.
  return answer;
}

}  // namespace sprout
