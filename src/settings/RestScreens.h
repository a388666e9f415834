#pragma once
// The screen that a child sees during a break from playing. It closes when the break is over, or earlier if a
// parent solves the parental gate.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "platform/SubApp.h"
#include "ui/GlobalUi.h"

namespace sprout {

class RestBehaviour : public Component {
 public:
  virtual void OnClickCancel();
  void Start() override;

 protected:
  DESCRIBED;
  static void AskParents(GlobalUi& ui, AppType resting);
  Ref<AudioSource> audioDub;

 private:
  Timer tip;  // speaks the tip to rest the eyes, a moment after the screen has opened
};

class RestPinYinBehaviour : public RestBehaviour {
 public:
  // Opens the parental gate. In the pinyin sub-app, the voice that tells the child to rest goes on while the
  // gate is open; in the other sub-apps, it stops.
  void OnClickCancel() override;
};

}  // namespace sprout
