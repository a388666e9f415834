#pragma once
// The way out of a game: the button at the top left and the panel with which it pauses.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

using ObjectAction = std::function<void(Object*)>;

class GameBackBehaviour : public Component {
 public:
  virtual void ShowBtnBack(bool noAlertMsg);  // with the actions of the last time
  // With a reset action a press pauses the game; else it asks before it leaves, unless noAlertMsg is set.
  // actionCustom gets the button, to restyle or move it.
  void ShowBtnBack(Action actionBack, Action actionReset, bool noAlertMsg = false,
                   ObjectAction actionCustom = {});
  void SetBtnBackCustom(ObjectAction actionCustom);
  virtual void HideBtnBack();
  virtual void HideBtnBackNoStatus();  // for a while: GetIsShowStatus still tells whether to show it again
  bool GetIsShowStatus() const { return isShow; }
  virtual void ClickBtnBack();

  Action ActionBack, ActionReset;
  bool NoAlertMsg = false;

 protected:
  DESCRIBED;
  void Leave();
  bool isShow = false;
  std::string pausePanel;  // the template of this look
};

// The pause panel: go on, start again, or leave.
class GameBackPanel : public Component {
 public:
  Action ActionBack, ActionReset;
  void ClickContinue();
  void ClickReset();
  void ClickReturn();
  void Start() override;

 private:
  DESCRIBED;
  void Close();
  Ref<AudioSource> audioDub;
};

}  // namespace sprout
