/*
 * Fills the download panel and switches it between a bar with a ship and a spinner. ShowPanel is
 * called for each file or unpacking step, UpdateProgress moves the bar and the ship in between,
 * and CloseProgress hides the panel. The flag `isShowProgress` links these calls: it tells
 * ShowPanel whether the panel was already open. The variants for the sub-apps replace ShowPanel or
 * override StopEvent and KeepsBar.
 */
#include "ui/ProgressUI.h"

#include "engine/core/Bus.h"
#include "engine/device/HostDevice.h"
#include "platform/MsgConst.h"
#include "ui/AudioHelper.h"

namespace sprout {

// A small ship above the progress bar moves to the right with the progress. It starts at ShipStart and
// travels the distance ShipWay, in the coordinates of the bar.
static constexpr Vec3 ShipStart{-150, 58};
// The ship's x runs from -150 to 140; at a progress of 0.5 it is -150 + 145 = -5.
static constexpr float ShipWay = 290;

void ProgressUI::SetTexts(std::string title, std::string msg, bool isloading) {
  textTitle->text = std::move(title);
  textMsg->text = std::move(msg);
  object->SetActive(true);
  goProgressBarBg->SetActive(!isloading);
  goLoading->SetActive(isloading);
  if (textProgress) textProgress->object->SetActive(!isloading);
}

// A panel without a ship has no spoken request to wait either, because both start here.
void ProgressUI::ShowShip(bool on) {
  if (!Ship) return;
  Ship->SetActive(on);
  if (on) request = AudioHelper::AskToWait(audioSource, "Common/wait", this);
}

void ProgressUI::ResetBar() {
  imgProgressBar->SetFill(0);
  if (textProgress) textProgress->text = "";
  if (Ship) Ship->SetLocalPosition(ShipStart);
}

void ProgressUI::ShowPanel(std::string title, std::string msg, bool isloading) {
  SetTexts(std::move(title), std::move(msg), isloading);
  if (!isloading) {
    // The flag still holds the state before this call, so the ship is shown for the first file and
    // hidden for the next ones. That is why the flag is set only at the end.
    ShowShip(!isShowProgress);
    if (!KeepsBar()) ResetBar();
  }
  isShowProgress = true;
}

void EnglishProgressUI::ShowPanel(std::string title, std::string msg, bool isloading, bool showShip,
                                  bool reload) {
  if (!isloading) LogInfo("ShowPanel msg={}", msg);
  if (isloading || !reload) {
    SetTexts(std::move(title), std::move(msg), isloading);
  } else {
    // With `reload`, only the texts change. The bar, the spinner and the progress text stay as
    // visible as they were, and ResetBar is skipped below.
    textTitle->text = std::move(title);
    textMsg->text = std::move(msg);
    object->SetActive(true);
  }
  if (!isloading) ShowShip(showShip);
  if (!isloading && !reload) ResetBar();
  isShowProgress = true;
}

void ProgressUI::UpdateProgress(float progress) {
  imgProgressBar->SetFill(progress);
  // At a progress of 0 the ship isn't moved; ResetBar is what takes it back to its start.
  if (Ship && progress > 0) Ship->SetLocalPosition(ShipStart + Vec3{progress * ShipWay, 0});
}

void ProgressUI::UpdateProgress(float progress, int64_t downloadLength, int64_t totalLength) {
  UpdateProgress(progress);
  // A megabyte is 1,000,000 bytes here, so 12,345,678 bytes are shown as 12.3.
  if (textProgress)
    textProgress->text =
        fmt::format("已下载：{:.1f}/{:.1f}MB", double(downloadLength) / 1e6, double(totalLength) / 1e6);
}

void ProgressUI::CloseProgress() {
  // Without this, the voice could still ask the child to wait after the panel has closed.
  request.Cancel();
  object->SetActive(isShowProgress = false);
}

std::string_view ProgressUI::StopEvent() const { return MsgConst::StopLevelQueue; }
std::string_view ProgressUISpell::StopEvent() const { return MsgConstSpell::StopLevelQueue; }

void ProgressUI::ClickBtnCancel() {
  // The name comes from a virtual method, so the same button code stops the queue of the sub-app
  // that owns the panel.
  Bus::Send(StopEvent());
  CloseProgress();
}

void ProgressUI::PlayAudio(AudioSource* source, std::string audioPath, Action callback) {
  AudioHelper::PlayAudio(source, audioPath, std::move(callback));
}

void ProgressUISpell::Start() {
  if (!btnCancel || !HostDevice::Get().IsAndroid()) return;
  Value wanted = HostDevice::Get().Call("isHideDownloadBtn");
  // If the host's answer isn't a boolean, the button keeps the state it has in the template.
  if (wanted.AsBool()) btnCancel->SetActive(*wanted.AsBool());
}

DESCRIBE(ProgressUI, Field(textTitle), Field(textMsg), Field(goProgressBarBg), Field(imgProgressBar),
         Field(goLoading), Field(audioSource), Field(Ship), Field(textProgress), Method(IsShowProgress),
         Method(UpdateProgress, void(float), void(float, int64_t, int64_t)), Method(ShowPanel),
         Method(CloseProgress), Method(ClickBtnCancel),
         Method(PlayAudio, void(AudioSource*, std::string), void(AudioSource*, std::string, Action)));
DESCRIBE(EnglishProgressUI, Base(ProgressUI),
         Method(ShowPanel, void(std::string, std::string, bool),
                void(std::string, std::string, bool, bool, bool)));
DESCRIBE(ProgressUISpell, Base(ProgressUI), Field(btnCancel));

}  // namespace sprout
