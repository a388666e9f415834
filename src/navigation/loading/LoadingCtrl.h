#pragma once
// Every change of scene that takes a while goes through LoadingCtrl. A load controller knows how to bring up
// one scene:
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
  BaseLoadCtrl();  // with the loading scene of the application in use
  virtual ~BaseLoadCtrl() = default;
  virtual void Begin() = 0;  // called by the screen that covers the load, once it is ready

  LoadingType LoadSceneType;
  bool AutoTranstion = false;
  Action ActionBack;        // leaves the load, and later the scene
  Action ActionReset;       // starts the scene anew
  bool NoAlertMsg = false;  // the back button does not ask
  std::function<void(Object*)> ActionBackCustom;

 protected:
  // Brings up the scene, then goes on; not once the load was given up.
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
  void GiveUp();  // the waiting loads and the present one, whose scene no longer comes
  // Shows the screen of the next waiting load, or of the present one again when none waits.
  void GoLoading();
  // Leaves the present scene by this load. What that scene still asks for while the cover comes, such as its
  // next part, is not loaded.
  void TurnBack(std::shared_ptr<BaseLoadCtrl> load);
  void LoadScene();  // the screen is ready
  // Leaves the present load: by its own way back, else to the literacy map.
  void GoBack();
  std::shared_ptr<BaseLoadCtrl> GetCurrent() const { return currentItem; }

  bool IsLoading = false;   // until the scene of the present load is in place
  static bool IsLeaving();  // another scene is on its way, by a load or directly

 private:
  std::deque<std::shared_ptr<BaseLoadCtrl>> sceneQueue;
  std::shared_ptr<BaseLoadCtrl> currentItem;
  std::string sceneLeft;  // by TurnBack
};

}  // namespace sprout
