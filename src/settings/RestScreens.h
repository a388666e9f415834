#pragma once
// The screen that is shown while a child has to rest. It closes when the rest is over, or when a parent
// solves the parental gate.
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
};

class RestPinYinBehaviour : public RestBehaviour {
 public:
  void OnClickCancel() override;  // unlike in the other sub-apps, the spoken tip continues
};

}  // namespace sprout
