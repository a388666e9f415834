/*
 * Shows the download state of a package by switching parts of the card on and off. UpdateBtnStatus
 * sets the state from a stored record, and the other setters change it while a download runs. A
 * tap is passed on to `actionClick` with the card's ItemId; the card starts no download itself.
 */
#include "navigation/packages/PackageCard.h"

#include "resources/loading/Thumbnail.h"

namespace sprout {

// Parts in neither list keep their state, so each caller names just what it changes. A part in
// both lists ends up hidden.
void PackageCard::Switch(std::initializer_list<Object*> on, std::initializer_list<Object*> off) {
  for (Object* part : on) part->SetActive(true);
  for (Object* part : off) part->SetActive(false);
}

void PackageCard::Awake() {
  if (!textProgress) textProgress = goProgressBg->Child("Text")->Get<Text>();
}

void PackageCard::Update() {
  constexpr float DegreesASecond = 200;
  if (goLoading->IsActive())
    goLoading->SetLocalRotation(goLoading->LocalRotation() + DegreesASecond * Time::Delta());
}

void PackageCard::UpdateBtnStatus(const PackageRecord* resInfo) {
  if (resInfo && resInfo->IsComplete()) Switch({}, {panelLock});
  else if (resInfo && resInfo->DownloadStatus == DownloadStatus::Downloading)
    Switch({panelLock, goProgressBg}, {goDownload});
  else Switch({panelLock, goDownload}, {goProgressBg});
  HideLoading();
}

void PackageCard::SetLoading() { Switch({goLoading}, {goProgressBg, goDownload}); }

void PackageCard::SetDownloading() {
  LogInfo("SetDownloading");
  Switch({goProgressBg}, {goDownload});
}

void PackageCard::SetDownloadPause() {
  LogInfo("SetDownloadPause");
  Switch({goDownload}, {goProgressBg});
}

// `panelLock` isn't touched here; UpdateBtnStatus hides it once the record is complete.
void PackageCard::SetDownloadComplete() {
  LogInfo("SetDownloadComplete");
  Switch({}, {goProgressBg, goDownload});
}

void PackageCard::SetDownloadError() {
  LogInfo("SetDownloadError");
  // Unlike a pause, an error can come while the loading icon is still turning, so that is hidden
  // too.
  Switch({goDownload}, {goProgressBg, goLoading});
}

void PackageCard::SetStatusText(const std::string& text) const { LogInfo("SetStatusText={}", text); }

void PackageCard::SetProgress(float progress, int64_t downloadLength, int64_t totalLength) {
  imgProgress->SetFill(progress);
  // The lengths are in bytes and a megabyte counts as 1,000,000 of them, so 12,345,678 is shown as
  // 12.3. The bar uses `progress` alone and isn't checked against these lengths.
  textProgress->text =
      fmt::format("已下载：{:.1f}/{:.1f}MB", double(downloadLength) / 1e6, double(totalLength) / 1e6);
}

void PackageCard::ClickItem() {
  // Without a handler, the tap is ignored.
  if (actionClick) actionClick(ItemId);
}

void PackageCard::SetImage(const std::string& url, Image* image, const std::string& placeholderName) const {
  ShowThumbnail(url, thumbFilePath, image, placeholderName);
}

DESCRIBE(PackageCard, Field(imgThumb), Field(imgProgress), Field(panelLock), Field(goProgressBg),
         Field(goDownload), Field(goLoading), Field(textTitle), Field(textProgress), Field(ItemId),
         Method(ClickItem));

}  // namespace sprout
