/*
 * Shows the progress of a download and uses a voice while the panel is open. Start takes the
 * scene's voice or else an audio source on its own object; OnDestroy stops it.
 */
#include "resources/queues/DownloadPanel.h"

#include "resources/download/DownlaodFile.h"
#include "ui/AudioHelper.h"

namespace sprout {

DESCRIBE(DownloadPanel, Field(goProgress), Field(imgProgress), Field(textSlow), Method(SetProgress),
         Method(HideProgress), Method(ClickClose));

void DownloadPanel::Start() {
  audioDub = AudioHelper::SceneVoice();
  if (!audioDub) audioDub = object->GetOrAdd<AudioSource>();
  AudioHelper::AskToWait(audioDub, "Loading/downloading", this);
}

void DownloadPanel::OnDestroy() {
  if (audioDub) audioDub->Stop();
}

void DownloadPanel::SetProgress(float progress) {
  imgProgress->Set(progress);
  textSlow->text = "";
}
void DownloadPanel::ShowSlow() { textSlow->text = SlowNetwork; }
void DownloadPanel::HideProgress() { goProgress->SetActive(false); }

void DownloadPanel::ClickClose() {
  // `actionClose` may already destroy the panel. The Ref then tests false and Destroy isn't called
  // twice.
  const Ref panel = object;
  if (actionClose) actionClose();
  if (panel) Destroy(panel);
}

}  // namespace sprout
