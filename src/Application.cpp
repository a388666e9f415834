#include "Application.h"

#include "engine/scene/Scenes.h"
#include "host/DesktopDevice.h"
#include "lessons/Install.h"
#include "literacy/Install.h"
#include "navigation/Install.h"
#include "resources/FileUtil.h"
#include "settings/Install.h"
#include "settings/storage/FullDisk.h"
#include "sharing/Install.h"
#include "sharing/attribution/ActivationReceivers.h"
#include "startup/BackEnds.h"
#include "startup/Install.h"
#include "ui/MessageBox.h"

#define SUB_APP(Name, folder, ...) \
  namespace sprout::folder {       \
  void Install();                  \
  }
#include "platform/SubApps.inc"
#undef SUB_APP

namespace sprout::Application {

// Calls the function Install() of each folder. Folders that others depend on come first.
void Install() {
  // Folders that the sub-apps depend on.
  navigation::Install();
  lessons::Install();
  sharing::Install();

#define SUB_APP(Name, folder, ...) folder::Install();
#include "platform/SubApps.inc"
#undef SUB_APP

  // Folders that depend on the sub-apps.
  settings::Install();
  startup::Install();
}

static Result<void> BeforeFirstFrame() {
  if (auto connected = ConnectBackEnds(); !connected) return connected;
  UseDesktopAnswers();
  CreateActivationReceivers();
  literacy::LoadAhead();
  return {};
}

static void OpenNotice() {
  const SceneLoad load = Scenes::Load("NoticeScene");
  while (!load.IsDone()) App::StepFrame();
}

// Called if the disk is too full to create the local server's database. The application asks the parents to
// free storage and then continues to start.
static void AwaitStorage(const AppSettings& settings) {
  const Action tryAgain = [settings] {
    BeginBackEnds(settings.server);
    if (BeforeFirstFrame()) Scenes::Load(settings.scene);
    else NextFrameDo([settings] { AwaitStorage(settings); });
  };
  AskToFreeStorage([tryAgain] { OpenStorage(tryAgain); }, App::Quit, "退出");
}

Result<void> Start(const AppSettings& settings) {
  Install();
  auto started = App::Start(settings, {.beforeWindow = [&] { BeginBackEnds(settings.server); },
                                       .beforeFirstFrame = BeforeFirstFrame});
  if (started || started.error().message != FileUtil::DiskIsFull) return started;
  OpenNotice();
  AwaitStorage(settings);
  return {};
}

void Explain(const AppSettings& settings, const Error& failure) {
  if (failure.message.empty() || !App::OpenWindow(settings)) return App::Quit();
  OpenNotice();
  const std::string full = FileUtil::CheckDiskFullException(failure);
  FindFirst<MessageBox>(true)->ShowMsgBox(full.empty() ? failure.message : full, App::Quit);
}

void Stop() {
  App::Stop();
  EndBackEnds();
}

}  // namespace sprout::Application
