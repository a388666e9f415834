#include "english/word_shooting/game/SeasonRandomer.h"

#include "engine/core/Clock.h"

namespace sprout {
namespace ZazariZuvi {

void SeasonRandomer::Start() {
  const int season = Chance::Int(0, int(sprites.size()));
  current_sprite = sprites.at(season);
  for (const auto& background : sprites) background->SetActive(background == current_sprite);
  BackgroundMusicManager::_instance->Play(BackgroundMusicManager::_instance->clips.at(season));
}

void BackgroundMusicManager::Play(Asset<Clip> clip) const {
  player->loop = true;
  player->Play(std::move(clip));
}

}  // namespace ZazariZuvi

DESCRIBE(ZazariZuvi::SeasonRandomer, Field(sprites), Field(current_sprite));
DESCRIBE(ZazariZuvi::BackgroundMusicManager, Field(player), Field(clips));

}  // namespace sprout
