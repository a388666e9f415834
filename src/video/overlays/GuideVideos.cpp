/*
 * Two films that lie over the current screen. CommonStartViedo introduces an app to newcomers and
 * asks whether to go on when the film stalls; MainPlayerVideoCtl offers a close button after a
 * delay. Both choose their address from stored settings with a fallback, react to the player's
 * news in VideoEvent, and record in the settings that the film needn't be shown again.
 */
#include "video/overlays/GuideVideos.h"

#include "accounts/SubAppProfile.h"
#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"
#include "ui/HintDialog.h"

namespace sprout {
namespace {

constexpr Setting Storage{"addresses.cloudStorage"};
// Times in seconds. After a wait of LongestStall for data, the child is asked whether to go on waiting. The
// close button appears UntilClose after the start, or as soon as the film has waited for data for ShortWait.
constexpr float LongestStall = 5, UntilClose = 9.5f, ShortWait = 1;

// The keys belong to the current app type, whereas IsDue looks them up for the type it is given.
const GuideFilmKeys& PresentKeys() { return ProfileOf(LevelSceneHelper::appType).guideFilm; }

}  // namespace

bool CommonStartViedo::IsDue(AppType home, bool isNewcomer) {
  const GuideFilmKeys& keys = ProfileOf(home).guideFilm;
  // The film is due only for a newcomer whose installed app isn't `home`, if it was neither closed
  // nor seen and an address is stored.
  return isNewcomer && SubApps::Installed().type != home && keys.isClosed.Get() == 0 &&
         keys.isSeen.Get() == 0 && !keys.address.Get().empty();
}

bool CommonStartViedo::ShowIfDue(Object* film, AppType home, bool isNewcomer) {
  const bool isDue = film && IsDue(home, isNewcomer);
  // Either the film is activated or it is removed, so no inactive copy remains.
  if (isDue) film->SetActive(true);
  else Destroy(film);
  return isDue;
}

std::string CommonStartViedo::Address() const {
  const std::string address = PresentKeys().address.Get();
  return address.empty() ? Storage + "bootstrapVideo/shizi.m3u8" : address;
}

void CommonStartViedo::VideoEvent(VideoNews news) {
  // Playback has resumed, so the question is out of date.
  if (news == VideoNews::Started && dialog) Destroy(dialog);
  if (news == VideoNews::Finished) ClickBenotin();
}

void CommonStartViedo::FixedUpdate() {
  loading->SetActive(!dialog &&
                     (videoPlayer->IsBuffering() || videoPlayer->IsSeeking() || videoPlayer->HasFailed()));
  // While the dialog is open no time is counted, so a second one can't appear on top of it.
  if (videoPlayer->IsPlaying() || dialog) return;
  timer += Time::Delta();
  if (timer > LongestStall) AskToWait();
}

void CommonStartViedo::AskToWait() {
  // Gives the film the full five seconds again after the answer.
  timer = 0;
  videoPlayer->Pause();
  dialog = Create("Prefabs/Common/CommonHintDialog", object);
  dialog->SetName("CommonHintDialog");
  if (ApplicationUtil::IsDeviceForPad()) dialog->Child("body")->SetLocalScale(0.75f);
  auto* hint = dialog->Get<CommonHintDialog>();
  hint->actionClose = [this] { ClickClose(); };
  hint->actionConfirm = [this] { PlayAgain(); };
}

void CommonStartViedo::PlayAgain() {
  if (!videoPlayer->HasFailed()) return videoPlayer->Play();
  // A failed film has to be opened again. Its position is read first, so that it can continue from
  // there.
  const double position = videoPlayer->Position();
  PlayVideo();
  videoPlayer->Seek(position);
}

void CommonStartViedo::ClickBenotin() {
  // A film watched to the end sets both keys; one closed early sets only isClosed.
  PresentKeys().isSeen.Set(1);
  ClickClose();
}

void CommonStartViedo::ClickClose() {
  PresentKeys().isClosed.Set(1);
  CloseVideo();
}

DESCRIBE(CommonStartViedo, Base(OverlayVideo), Field(loading), Method(ClickClose), Method(ClickBenotin));

void MainPlayerVideoCtl::Start() {
  OverlayVideo::Start();
  After(UntilClose, [this] { btnClose->SetActive(true); }, this);
}

std::string MainPlayerVideoCtl::Address() const {
  const bool isPad = ApplicationUtil::IsDeviceForPad();
  const std::string phone = UserDefaultKey::guideVideoMobile.Get(), pad = UserDefaultKey::guideVideoPad.Get();
  // The phone address decides whether the stored addresses are used at all. A tablet prefers its
  // own and falls back to the phone's.
  if (phone.empty()) return Storage + (isPad ? "guideVideo/pad.mp4" : "guideVideo/mobile.mp4");
  return isPad && !pad.empty() ? pad : phone;
}

void MainPlayerVideoCtl::FixedUpdate() {
  const bool waits = videoPlayer->IsBuffering();
  loading->SetActive(waits);
  // Waits add up: two of 0.6 seconds are enough to show the close button.
  if (waits) waited += Time::Delta();
  if (waited > ShortWait) btnClose->SetActive(true);
}

void MainPlayerVideoCtl::VideoEvent(VideoNews news) {
  if (news == VideoNews::FirstFrame) hasBegun = true;
  if (news == VideoNews::Finished) ClickClose();
  // Closes the film after an error. It doesn't count as watched, so it is shown again next time.
  if (news == VideoNews::Error) CloseVideo();
}

void MainPlayerVideoCtl::ClickClose() {
  // Before the first frame nothing was seen, so closing leaves the settings unchanged.
  if (!hasBegun) return CloseVideo();
  UserDefaultKey::IsShowMainVideo.Set(1);
  UserDefaultKey::NeedShowVideoClass.Set(2);
  CloseVideo();
}

DESCRIBE(MainPlayerVideoCtl, Base(OverlayVideo), Field(btnClose), Field(loading), Method(ClickClose));

}  // namespace sprout
