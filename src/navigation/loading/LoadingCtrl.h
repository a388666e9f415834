#pragma once
// LoadingCtrl loads scenes behind a loading screen, one after another. How a scene is loaded is decided by a
// load controller, which is derived from BaseLoadCtrl:
//
//   auto load = std::make_shared<LoadPackageSceneCtrl>();
//   load->sceneName = "ExamScene";
//   LoadingCtrl::getInstance().RemoveScene();
//   LoadingCtrl::getInstance().AddScene(load);
//   LoadingCtrl::getInstance().GoLoading();
#include <deque>
#include <memory>
#include <string>

#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "ui/Transition.h"

namespace sprout {

class BaseLoadCtrl : public std::enable_shared_from_this<BaseLoadCtrl> {
 public:
  BaseLoadCtrl();  // selects the loading screen of the current sub-app
  virtual ~BaseLoadCtrl() = default;
  virtual void Begin() = 0;  // starts to load the scene; called as soon as the loading screen is visible

  LoadingType LoadSceneType;
  bool AutoTranstion = false;
  // Runs when the back button is pressed, both while the scene is loading and when it is open.
  Action ActionBack;
  Action ActionReset;       // runs when the child wants to start the scene again
  bool NoAlertMsg = false;  // if true, the back button doesn't ask for confirmation
  std::function<void(Object*)> ActionBackCustom;

 protected:
  // Opens a scene and then runs `then`. If loading was cancelled in the meantime, nothing happens.
  void LoadSceneThen(std::string sceneName, Action then);

 private:
  friend class LoadingCtrl;
  bool isGivenUp = false;
};

class LoadingCtrl : public Entity {
 public:
  static LoadingCtrl& getInstance();

  void Init() { sceneQueue = {}; }
  bool HaveScene() const { return !sceneQueue.empty(); }
  void AddScene(std::shared_ptr<BaseLoadCtrl> scene) { sceneQueue.push_back(std::move(scene)); }
  void RemoveScene() { sceneQueue.clear(); }
  void GiveUp();  // cancels the scene that is being loaded and all scenes that are waiting in the queue
  // Loads the next scene in the queue. If the queue is empty, the last scene is loaded again.
  void GoLoading();
  // Leaves the current scene and loads the one from `load`. If the old scene still tries to load something
  // else, such as its next part, this is ignored.
  void TurnBack(std::shared_ptr<BaseLoadCtrl> load);
  void LoadScene();  // starts to load the current scene; the loading screen calls it as soon as it is visible
  // Cancels loading and goes back: `ActionBack` of the current load controller runs. If it has none, the
  // literacy map is opened.
  void GoBack();
  std::shared_ptr<BaseLoadCtrl> GetCurrent() const { return currentItem; }

  bool IsLoading = false;   // true from the start of loading until the new scene is ready
  static bool IsLeaving();  // true while any scene is being opened, even if LoadingCtrl isn't used for it

 private:
  std::deque<std::shared_ptr<BaseLoadCtrl>> sceneQueue;
  std::shared_ptr<BaseLoadCtrl> currentItem;
  std::string sceneLeft;  // the name of the scene that TurnBack is leaving
};

}  // namespace sprout
