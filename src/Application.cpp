#include "Application.h"

#include "english/Install.h"
#include "host/DesktopDevice.h"
#include "knowledge/Install.h"
#include "lessons/Install.h"
#include "literacy/Install.h"
#include "math/Install.h"
#include "pinyin/Install.h"
#include "settings/Install.h"
#include "sharing/Install.h"
#include "sharing/attribution/ActivationReceivers.h"
#include "startup/BackEnds.h"
#include "startup/Install.h"

namespace sprout::Application {

// From the lower folders to the higher ones, one line each.
void Install() {
  // What every screen shares.
  lessons::Install();
  sharing::Install();

  // The sub-apps.
  literacy::Install();
  pinyin::Install();
  english::Install();
  math::Install();
  knowledge::Install();

  // Above them.
  settings::Install();
  startup::Install();
}

static void BeforeFirstFrame() {
  ConnectBackEnds();
  UseDesktopAnswers();
  CreateActivationReceivers();
  literacy::LoadAhead();
}

Result<void> Start(const AppSettings& settings) {
  Install();
  return App::Start(settings, {.beforeWindow = [&] { BeginBackEnds(settings.server); },
                               .beforeFirstFrame = BeforeFirstFrame});
}

void Stop() {
  App::Stop();
  EndBackEnds();
}

}  // namespace sprout::Application
