// Rows of the developers' menu for parts of the mathematics sub-app that no screen uses.
#include "developer/MakersMenu.h"
#include "engine/core/World.h"
#include "math/home/RocketFlyControl.h"
#include "math/packages/MathLevelResService.h"
#include "math/packages/MathQueues.h"
#include "navigation/SubAppEntry.h"
#include "platform/AppConst.h"
#include "ui/Say.h"

namespace sprout {
namespace {

// Runs `show` once the first level card exists, which is taken as the sign that the home screen is
// there.
Task OnceAtHome(Action show) {
  co_await Until{[] { return FindObject("levelItem1") != nullptr; }};
  // Waits until the rocket on the home screen has flown in.
  co_await Seconds{3};
  // The developer may have left the home screen during the three seconds, and `show` looks for
  // objects on it. So the card is checked again.
  if (FindObject("levelItem1")) show();
}

Action AtHome(Action show) {
  // Passes its own openPage to the entry, which opens the home screen and then starts the wait.
  // The task is global because it must go on across the change of scenes.
  return [show] {
    auto open = [show] {
      OpenHomeOf(AppType::Math);
      StartGlobalTask(OnceAtHome(show));
    };
    EnterSubApp(AppType::Math, {.openPage = open});
  };
}

void FlyRocket() {
  FindObject("rocket")->Get<RocketFlyControl>()->MoveZefGoNext({3, 0},
                                                               [] { ShowMsg("The rocket has arrived"); });
}

void FetchLastFilm() {
  auto& packages = MathLevelResService::getInstance();
  const auto film = packages.GetResInfo(MathAppConst::MaxLevelCount, LevelResType::Video);
  // Without an entry for the film of the last level, the row does nothing.
  if (!film) return;
  film->SavePath = packages.GetDownloadSavePath(film->LevelFile);
  auto step = std::make_shared<MathDownloadQueueItem>(film, false);
  step->ActionSaveConfig = [&packages] { packages.SaveConfig(); };
  // The queue must live on after this function returns, so a static pointer holds it. That pointer
  // is itself never destroyed, not even at exit. A new press replaces the queue and lets go of the
  // one before.
  static auto& queue = *new std::shared_ptr<LevelQueue>;
  queue = std::make_shared<LevelQueue>();
  // Both handlers are added before Start, so that neither a quick end nor a quick failure is
  // missed.
  queue->OnQueueComplete.Add([] { ShowMsg("The film is here"); });
  queue->OnQueueQuit.Add([](std::string message) { ShowMsg(message); });
  queue->AddItem(step);
  queue->Start();
}

const MakersPage page("Math pieces",
                      {{"Rocket's flight", AtHome(FlyRocket), "The map moves the rocket by itself"},
                       {"Download panel", AtHome(FetchLastFilm), "The cards show their downloads"}});

}  // namespace
}  // namespace sprout
