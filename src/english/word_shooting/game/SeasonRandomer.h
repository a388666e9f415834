#pragma once
// Chooses a random season for each word-shooting game. The season decides the background and the music.
#include "engine/core/ScenePart.h"
#include "engine/sound/AudioSource.h"

namespace sprout::ZazariZuvi {

class SeasonRandomer : public ScenePart<SeasonRandomer> {
 public:
  std::vector<Ref<Object>> sprites;
  Ref<Object> current_sprite;
  void Start() override;
};

class BackgroundMusicManager : public ScenePart<BackgroundMusicManager> {
 public:
  Ref<AudioSource> player;
  std::vector<Asset<Clip>> clips;  // the background music, one piece for each season
  void Play(Asset<Clip> clip) const;
};

}  // namespace sprout::ZazariZuvi
