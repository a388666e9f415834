/*
 * Takes one film at a time from Play to End. Play stores the film's kind and path, and Update
 * derives from them and the panel's state which buttons are visible in each frame. News from the
 * video and taps on the buttons both lead to End, where isRunning lets only the first of them
 * report.
 */
#include "host/DevicePlayer.h"

#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "engine/scene/Template.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "video/panel/VideoChapters.h"

namespace sprout {
namespace {
void Send(const char* message, std::string text = {}) { SendToObject("HevcVideo", message, std::move(text)); }
}  // namespace

DevicePlayer& DevicePlayer::Get() {
  Ref player = FindFirst<DevicePlayer>();
  if (!player) player = Ref(Create("Prefabs/Video/DevicePlayer"))->Get<DevicePlayer>();
  return *player;
}

void DevicePlayer::Awake() {
  panel->videoPlayer->told.Add([self = Ref(this)](VideoNews news, VideoError) {
    if (self) self->VideoEvent(news);
  });
}

void DevicePlayer::Play(Kind newKind, std::string address) {
  kind = newKind;
  path = address.starts_with("file://") ? address.substr(address.find('/') + 2) : address;
  isRunning = true;
  SetChapters("");
  progressBar->SetActive(kind == Kind::Lesson);
  panel->Open(path);
  panel->ShowControls(kind == Kind::Lesson);
}

void DevicePlayer::SetChapters(std::string_view configText) {
  ShowChapters(
      *chapters, configText, [this](std::string name) { return Paths::Join(Paths::Folder(path), name); },
      [this](int frame) {
        panel->videoPlayer->SeekToFrame(frame);
        panel->ShowControls(true);
      });
}

void DevicePlayer::Update() {
  const bool hasControls = isRunning && panel->IsShowControl();
  btnBack->SetActive(hasControls && kind != Kind::Opening);
  // In lessons and stories, skipping also has to be allowed through AllowSkip. Other films can be
  // skipped as long as they run.
  btnSkip->SetActive(IsInLesson() ? hasControls && isNextReady : isRunning);
  chapters->SetActive(hasControls);
}

void DevicePlayer::VideoEvent(VideoNews news) {
  if (news == VideoNews::FirstFrame && IsInLesson()) Send("PlayFirstFrameCallback");
  // Only a lesson that plays to its end reports coins; an error or a skip ends it without them.
  if (news == VideoNews::Finished) End("FinishPlayCallback", kind == Kind::Lesson ? "AddGoldCoin" : nullptr);
  if (news == VideoNews::Error) End("FinishPlayCallback");
}

void DevicePlayer::ClickSkip() {
  const Ref self(this);
  // The answer may come after the player is gone, so the callbacks check the reference first.
  const auto skip = [self] {
    if (self) self->End("SkinCallback", self->IsInLesson() ? "OnClickSkip" : nullptr);
  };
  GameManagerSpell* ui = Asker();
  if (!ui) return skip();
  panel->PauseVideo();
  ui->ShowConfirmBox("小朋友，你确定要跳过吗？", skip, [self] {
    if (self) self->panel->ResetVideo();
  });
}

void DevicePlayer::ClickBack() {
  const auto leave = [self = Ref(this)] {
    if (self) self->End("ClickBackCallback");
  };
  if (GameManagerSpell* ui = Asker()) ui->AskToLeave(LeaveQuestion, leave);
  else leave();
}

GameManagerSpell* DevicePlayer::Asker() const {
  return IsInLesson() ? GameManagerSpell::Instance() : nullptr;
}

// Ends the film and sends `message`. If `report` is given, that message is sent first, with the name of the
// film's file.
void DevicePlayer::End(const char* message, const char* report) {
  // Makes later calls do nothing, for example when the user confirms skipping a film that has
  // finished behind the question.
  if (!std::exchange(isRunning, false)) return;
  panel->videoPlayer->Pause();
  if (report) Send(report, Paths::Name(path));
  Send(message);
}

DESCRIBE(DevicePlayer, Field(panel), Field(btnBack), Field(btnSkip), Field(chapters), Field(progressBar),
         Method(ClickSkip), Method(ClickBack));

}  // namespace sprout
