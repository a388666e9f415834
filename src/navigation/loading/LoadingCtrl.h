#pragma once
// LoadingCtrl handles all scene changes that take a while. A load controller, derived from BaseLoadCtrl,
// loads one scene:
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
  BaseLoadCtrl();  // uses the current sub-app's loading scene
  virtual ~BaseLoadCtrl() = default;
  virtual void Begin() = 0;  // starts loading; called by the covering screen when it is ready

  LoadingType LoadSceneType;
  bool AutoTranstion = false;
  Action ActionBack;        // action of the back button, while loading and later in the scene
  Action ActionReset;       // restarts the scene
  bool NoAlertMsg = false;  // the back button doesn't ask for confirmation
  std::function<void(Object*)> ActionBackCustom;

 protected:
  // Opens the scene and then runs `then`, unless the load was given up meanwhile.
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
  void GiveUp();  // cancels all waiting loads and the current one
  // Starts the next load in the queue, or the current one again if the queue is empty.
  void GoLoading();
  // Leaves the current scene with this load. Anything that the old scene still wants to load, such as its
  // next part, is ignored.
  void TurnBack(std::shared_ptr<BaseLoadCtrl> load);
  void LoadScene();  // called when the covering screen is ready
  // Cancels the current load and goes back, with its ActionBack if it has one, otherwise to the literacy map.
  void GoBack();
  std::shared_ptr<BaseLoadCtrl> GetCurrent() const { return currentItem; }

  bool IsLoading = false;   // true until the scene of the current load is ready
  static bool IsLeaving();  // true while another scene is being opened, with or without LoadingCtrl

 private:
  std::deque<std::shared_ptr<BaseLoadCtrl>> sceneQueue;
  std::shared_ptr<BaseLoadCtrl> currentItem;
  std::string sceneLeft;  // the scene that is being left by TurnBack
};

}  // namespace sprout
