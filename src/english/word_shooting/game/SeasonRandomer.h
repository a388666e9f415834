#pragma once
// Each play has one of four seasons, with its background and its music.
#include "engine/sound/AudioSource.h"

namespace sprout::ZazariZuvi {

class SeasonRandomer : public Component {
 public:
  static inline Ref<SeasonRandomer> _instance;
  std::vector<Ref<Object>> sprites;
  Ref<Object> current_sprite;
  void Awake() override { _instance = this; }
  void Start() override;
};

class BackgroundMusicManager : public Component {
 public:
  static inline Ref<BackgroundMusicManager> _instance;
  Ref<AudioSource> player;
  std::vector<Asset<Clip>> clips;  // by season
  void Play(Asset<Clip> clip) const;
  void Awake() override { _instance = this; }
};

}  // namespace sprout::ZazariZuvi
