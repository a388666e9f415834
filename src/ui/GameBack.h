#pragma once
// The way out of a game: a back button at the top left, and a pause panel.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

using ObjectAction = std::function<void(Object*)>;

class GameBackBehaviour : public Component {
 public:
  virtual void ShowBtnBack(bool noAlertMsg);  // shows the back button again with its last actions
  // Shows the back button. With `actionReset`, pressing it opens the pause panel; without, it asks before
  // leaving, unless noAlertMsg is set. `actionCustom` receives the button, to change its look or position.
  void ShowBtnBack(Action actionBack, Action actionReset, bool noAlertMsg = false,
                   ObjectAction actionCustom = {});
  void SetBtnBackCustom(ObjectAction actionCustom);
  virtual void HideBtnBack();
  // Hides the button for a while; GetIsShowStatus stays true, so that it can be shown again.
  virtual void HideBtnBackNoStatus();
  bool GetIsShowStatus() const { return isShow; }
  virtual void ClickBtnBack();

  Action ActionBack, ActionReset;
  bool NoAlertMsg = false;

 protected:
  DESCRIBED;
  void Leave();
  bool isShow = false;
  std::string pausePanel;  // the pause panel's template for this sub-app
};

// The pause panel, with buttons to continue, restart or leave.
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
