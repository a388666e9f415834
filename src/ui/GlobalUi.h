#pragma once
// The global user interface: message and confirmation boxes, the loading and progress panels, the back button
// and the parental gate.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

class GameBackBehaviour;
class LoadingBehaviour;
class MessageBox;
class ParentalGate;
class PlayTime;
class ProgressUI;

// The shared base for all sub-apps. Each sub-app's template contains the panels, which are found by the names
// of their objects.
class GlobalUi : public Component {
 public:
  void ShowMsg(std::string msg, Action actionCancel = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
               std::string cancelTitle = {}, std::string title = {});
  // `leftButtonTitle` is the caption of the button that confirms.
  void ShowConfirmBox(std::string msg, Action actionConfirm = {}, Action actionCancel = {},
                      TextAnchor textAlign = TextAnchor::MiddleCenter, std::string leftButtonTitle = {},
                      std::string rightButtonTitle = {}, std::string title = {});
  void ShowLoading(std::string msg);
  // A panel that doesn't block the screen; see LoadingBehaviour.
  void ShowLoadingBeside(std::string msg, Action closed);
  void HideLoading();
  void ShowProgress(std::string title, std::string msg, bool isloading);
  void UpdateProgress(float progress);
  void UpdateProgress(float progress, int64_t downloadLength, int64_t totalLength);
  void CloseProgress();
  void ShowParentalgate(Action correctAction, Action cancelAction = {}, std::string msg = {});
  void HideParentalgate();
  bool HavePopupCanvas() const;  // true while any box or panel is open
  // Closes all boxes without an answer. A parental gate counts as refused, and downloads that the child waits
  // for are cancelled.
  void CloseBoxes();

  void ShowBtnBack(bool noAlertMsg = false);
  void ShowBtnBack(Action actionBack, Action actionReset, bool noAlertMsg = false,
                   std::function<void(Object*)> actionCustom = {});
  void SetBtnBackCustom(std::function<void(Object*)> actionCustom);
  void HideBtnBack();
  void HideBtnBackNoStatus();
  bool GetIsShowStatus() const;

  // Starts a task that also survives the change to another sub-app. Use it for server requests, so that each
  // one is completed.
  TaskHandle StartTask(Task task);
  // Runs an action after some game time, unless this object is destroyed before.
  void WaitAction(float second, Action actionCallback);

  void Awake() override;
  void OnDestroy() override;
  void OnPause(bool paused) override;
  void OnFocus(bool focused) override { CountPlay(focused); }

 protected:
  DESCRIBED;
  bool IsTimeToLook();  // whether to check the play time now: once a second, beginning at once
  void CountPlay(bool on);
  // The play clock that is counting; null while the child is choosing a sub-app.
  virtual PlayTime* PresentPlay() const = 0;

  Ref<MessageBox> messageBoxBehaviour, confirmBoxBehaviour;  // some sub-apps use the same box for both
  Ref<LoadingBehaviour> loadingBehaviour;
  Ref<GameBackBehaviour> gameBackBehaviour;
  Ref<ParentalGate> parentalgateUI;
  Ref<ProgressUI> progressUI;

 private:
  float triggerTimer = 0;
  int sceneChanges = 0;  // identifies the listener for scene changes, for removing it
  // True while the application is in the background and the play time before that is counted.
  bool isAway = false;
};

}  // namespace sprout
