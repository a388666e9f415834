#pragma once
// The global user interface: message and confirm boxes, the loading and progress panels, the back button and
// the parental gate.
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

// Shared by all sub-apps. A template of each look holds the panels, found by the names of their objects.
class GlobalUi : public Component {
 public:
  void ShowMsg(std::string msg, Action actionCancel = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
               std::string cancelTitle = {}, std::string title = {});
  // The first caption is that of the button that confirms.
  void ShowConfirmBox(std::string msg, Action actionConfirm = {}, Action actionCancel = {},
                      TextAnchor textAlign = TextAnchor::MiddleCenter, std::string leftButtonTitle = {},
                      std::string rightButtonTitle = {}, std::string title = {});
  void ShowLoading(std::string msg);
  void ShowLoadingBeside(std::string msg, Action closed);  // see LoadingBehaviour
  void HideLoading();
  void ShowProgress(std::string title, std::string msg, bool isloading);
  void UpdateProgress(float progress);
  void UpdateProgress(float progress, int64_t downloadLength, int64_t totalLength);
  void CloseProgress();
  void ShowParentalgate(Action correctAction, Action cancelAction = {}, std::string msg = {});
  void HideParentalgate();
  bool HavePopupCanvas() const;  // any of them is up
  // Nobody answers any more: parents have not agreed, and downloads that the child waits for end.
  void CloseBoxes();

  void ShowBtnBack(bool noAlertMsg = false);
  void ShowBtnBack(Action actionBack, Action actionReset, bool noAlertMsg = false,
                   std::function<void(Object*)> actionCustom = {});
  void SetBtnBackCustom(std::function<void(Object*)> actionCustom);
  void HideBtnBack();
  void HideBtnBackNoStatus();
  bool GetIsShowStatus() const;

  // Tasks with requests to servers belong here. They go on when this object gives way to that of another
  // application, so that none is left without its end.
  TaskHandle StartTask(Task task);
  void WaitAction(float second, Action actionCallback);  // in game time; ends with this object

  void Awake() override;
  void OnDestroy() override;
  void OnPause(bool paused) override;
  void OnFocus(bool focused) override { CountPlay(focused); }

 protected:
  DESCRIBED;
  bool IsTimeToLook();  // once a second, the first time at once
  void CountPlay(bool on);
  virtual PlayTime* PresentPlay() const = 0;  // to which the time belongs, none when the child only chooses

  Ref<MessageBox> messageBoxBehaviour, confirmBoxBehaviour;  // one box for both in some looks
  Ref<LoadingBehaviour> loadingBehaviour;
  Ref<GameBackBehaviour> gameBackBehaviour;
  Ref<ParentalGate> parentalgateUI;
  Ref<ProgressUI> progressUI;

 private:
  float triggerTimer = 0;
  int sceneChanges = 0;  // the listener
  bool isAway = false;   // the play time up to now is counted
};

}  // namespace sprout
