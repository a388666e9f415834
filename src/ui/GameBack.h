#pragma once
// The back button at the top left of a game, and the pause panel that it opens.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "ui/Standstill.h"

namespace sprout {

using ObjectAction = std::function<void(Object*)>;

class GameBackBehaviour : public Component {
 public:
  // Shows the back button again with the actions that were set before.
  virtual void ShowBtnBack(bool noAlertMsg);
  // Shows the back button. If `actionReset` is set, the button opens the pause panel. Otherwise it asks for
  // confirmation before leaving, unless `noAlertMsg` is true. `actionCustom` receives the button and can
  // change its look or position.
  void ShowBtnBack(Action actionBack, Action actionReset, bool noAlertMsg = false,
                   ObjectAction actionCustom = {});
  void SetBtnBackCustom(ObjectAction actionCustom);
  virtual void HideBtnBack();
  // Hides the back button for a while. GetIsShowStatus still returns true, so callers know that the button
  // must be shown again.
  virtual void HideBtnBackNoStatus();
  bool GetIsShowStatus() const { return isShow; }
  virtual void ClickBtnBack();

  Action ActionBack, ActionReset;
  bool NoAlertMsg = false;

 protected:
  DESCRIBED;
  void Leave();
  bool isShow = false;
  std::string pausePanel;  // the template of the pause panel, which differs between the sub-apps
};

// The pause panel, with buttons to continue, restart or leave.
class GameBackPanel : public Component {
 public:
  Action ActionBack, ActionReset;
  void ClickContinue();
  void ClickReset();
  void ClickReturn();
  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void Close();
  Ref<AudioSource> audioDub;
  std::optional<Standstill> standstill;
};

}  // namespace sprout
