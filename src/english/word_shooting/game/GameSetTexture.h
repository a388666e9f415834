#pragma once
// The result screen of the word-shooting game. Its picture depends on the season and on whether the child has
// won. It has buttons to share, play again and go home.
#include "engine/core/ScenePart.h"
#include "engine/draw/Picture.h"
#include "ui/buttons/TapButton.h"

namespace sprout::ZazariZuvi {

// Shows the final screen. Its objects are hidden until the game ends.
class GameSetTexture : public ScenePart<GameSetTexture> {
 public:
  // `share1` shares with a friend in WeChat, `share2` with all friends (WeChat Moments).
  Ref<TapButton> share1, share2;
  // Four pictures for a won game, one for each season, and then four for a lost game.
  std::vector<Asset<Picture>> sprites;

  // Shows the final picture for a won game. `season` is the name of the background, which tells the season.
  void SetUpSprite(std::string_view season) { ShowEnd(season, 0); }
  void SetUpGameOverSprite(std::string_view season);
  void AddShare1Listener(Action action) const { share1->addOnClickEventListener(std::move(action)); }
  void AddShare2Listener(Action action) const { share2->addOnClickEventListener(std::move(action)); }

  void Start() override;

 private:
  void ShowEnd(std::string_view season, int firstSprite);
  void ShareAndLeave(const char* weChatScene);
};

}  // namespace sprout::ZazariZuvi
