#pragma once
// Shown while a child has to rest. It ends by itself, or when a parent says so.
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
  void OnClickCancel() override;  // the tip goes on meanwhile
};

}  // namespace sprout
