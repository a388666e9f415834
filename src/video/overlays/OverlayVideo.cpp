#include "video/overlays/OverlayVideo.h"

#include "engine/core/World.h"
#include "engine/files/Files.h"
#include "platform/BuildSettings.h"
#include "platform/PreferenceKeys.h"
#include "ui/GameManager.h"

namespace sprout {

void OverlayVideo::Start() {
  videoPlayer->told.Add([self = Ref(this)](VideoNews news, VideoError) {
    if (self && !self->isClosed) self->VideoEvent(news);
  });
  PlayVideo();
}

void OverlayVideo::CloseVideo() {
  if (std::exchange(isClosed, true)) return;
  if (videoCloseAction) videoCloseAction();
  closed.Raise();
  Destroy(object);
}

DESCRIBE(OverlayVideo, Field(videoPlayer), Field(closed));

std::string SingleVideoBehaviour::Address() const { return Paths::Join(Folders::BuiltIn(), videoPath); }

void SingleVideoBehaviour::VideoEvent(VideoNews news) {
  if (news == VideoNews::Finished) LogInfo("播放完成");
  if ((news == VideoNews::FirstFrame || news == VideoNews::Error) && GameManager::Exists())
    GameManager::Instance().HideLoading();
  if (news == VideoNews::Finished || news == VideoNews::Error) FinishPlay();
}

DESCRIBE(SingleVideoBehaviour, Base(OverlayVideo), Alias(MainGuideVideo), Field(videoPath),
         Method(ClickClose), Method(FinishPlay));

void OpenVideoBehaviour::Start() {
  // The film is given up if it hasn't started after so many seconds.
  constexpr double Patience = 10;
  OverlayVideo::Start();
  isLoading = true;
  GameManager::Instance().ShowLoading("视频加载中");
  timeLimit = After(Patience, [this] { GiveUp(); }, this, TimeKind::Real);
}

std::string OpenVideoBehaviour::Address() const {
  std::string address = UserDefaultKey::OpenVideo.Get();
  // If the literacy back end hasn't sent an address yet, uses the one from the English back end. The edition
  // built around the English sub-app opens this film before it has contacted the literacy back end.
  if (address.empty()) address = SubApps::English.Key(UserDefaultKey::OpenVideo).Get();
  return address.empty() ? Setting{"addresses.englishContent"} + "/setting/li4RpmuUDLV9KVs5C2lQXiLXLLYh.mp4"
                         : address;
}

void OpenVideoBehaviour::VideoEvent(VideoNews news) {
  if (news == VideoNews::Ready) HideLoading();
  if (news == VideoNews::Finished) Destroy(object);
  if (news == VideoNews::Error) GiveUp();
}

void OpenVideoBehaviour::HideLoading() {
  timeLimit.Cancel();
  if (std::exchange(isLoading, false) && GameManager::Exists()) GameManager::Instance().HideLoading();
}

void OpenVideoBehaviour::GiveUp() {
  CloseVideo();
  GameManager::Instance().ShowMsg("视频没有加载出来，请检查网络后再试。");
}

DESCRIBE(OpenVideoBehaviour, Base(OverlayVideo), Method(ClickCloseVideo));

}  // namespace sprout
