#pragma once
// Holds the sounds that are played at the start of a game.
#include <vector>

#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class EnterClipManager : public Component {
 public:
  static EnterClipManager* ProxyFace();
  std::vector<Asset<Clip>> clips{1};
  void Awake() override;
  void OnDestroy() override;
};

}  // namespace sprout
