#pragma once
// The global user interface: message and confirmation boxes, the loading box, the progress panel, the back
// button and the parental gate.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

// A question and the path of its recording.
struct SpokenQuestion {
  const char *text, *voice;
};
inline constexpr SpokenQuestion LeaveQuestion{"确定要退出吗？", "Common/leave"};

class GameBackBehaviour;
class LoadingBehaviour;
class MessageBox;
class ParentalGate;
class PlayTime;
class ProgressUI;

// The base class of the global user interface, shared by all sub-apps. Each sub-app has its own template with
// the panels, which are found by their object names.
class GlobalUi : public Component {
 public:
  void ShowMsg(std::string msg, Action actionCancel = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
               std::string cancelTitle = {}, std::string title = {});
  // `leftButtonTitle` is the caption of the confirming button.
  void ShowConfirmBox(std::string msg, Action actionConfirm = {}, Action actionCancel = {},
                      TextAnchor textAlign = TextAnchor::MiddleCenter, std::string leftButtonTitle = {},
                      std::string rightButtonTitle = {}, std::string title = {});
  // Asks a child whether to leave a game; see MessageBox.
  void AskToLeave(const SpokenQuestion& question, Action leave, Action stay = {});
  void ShowLoading(std::string msg);
  // Shows the loading box without blocking the rest of the screen; see LoadingBehaviour.
  void ShowLoadingBeside(std::string msg, Action closed);
  void HideLoading();
  void ShowProgress(std::string title, std::string msg, bool isloading);
  void UpdateProgress(float progress);
  void UpdateProgress(float progress, int64_t downloadLength, int64_t totalLength);
  void CloseProgress();
  void ShowParentalgate(Action correctAction, Action cancelAction = {}, std::string msg = {});
  void HideParentalgate();
  bool HavePopupCanvas() const;  // true while a message box or any other panel is open
  // Closes all boxes and panels without an answer. An open parental gate counts as refused, and the download
  // shown in the progress panel is cancelled.
  void CloseBoxes();

  void ShowBtnBack(bool noAlertMsg = false);
  void ShowBtnBack(Action actionBack, Action actionReset, bool noAlertMsg = false,
                   std::function<void(Object*)> actionCustom = {});
  void SetBtnBackCustom(std::function<void(Object*)> actionCustom);
  void HideBtnBack();
  void HideBtnBackNoStatus();
  bool GetIsShowStatus() const;

  // Starts a task that continues even if another sub-app is opened. Use it for server requests that must be
  // completed.
  TaskHandle StartTask(Task task);
  // Runs an action after `second` seconds of game time, unless the global user interface is destroyed before.
  void WaitAction(float second, Action actionCallback);

  void Awake() override;
  void OnDestroy() override;
  void OnPause(bool paused) override;
  void OnFocus(bool focused) override { CountPlay(focused); }
  void OnQuit() override { CountPlay(false); }

 protected:
  DESCRIBED;
  bool IsPlayCheckDue();  // returns true once a second, when the play clock has to be checked
  void CountPlay(bool on);
  // The play clock that is running; null while the child is choosing a sub-app.
  virtual PlayTime* CurrentPlayClock() const = 0;

  // The boxes for messages and for questions; in some sub-apps, both are the same box.
  Ref<MessageBox> messageBoxBehaviour, confirmBoxBehaviour;
  Ref<LoadingBehaviour> loadingBehaviour;
  Ref<GameBackBehaviour> gameBackBehaviour;
  Ref<ParentalGate> parentalgateUI;
  Ref<ProgressUI> progressUI;

 private:
  float triggerTimer = 0;
  int sceneChanges = 0;  // the id of the listener for scene changes, needed to remove it
  // True while the application is in the background. The play clock is stopped then.
  bool isAway = false;
};

}  // namespace sprout
