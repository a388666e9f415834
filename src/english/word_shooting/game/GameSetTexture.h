#pragma once
// The final screen of the word-shooting game. It shows a picture of the season for a win or a loss, and
// buttons to share, play again or go home.
#include "engine/core/ScenePart.h"
#include "engine/draw/Picture.h"
#include "ui/buttons/TapButton.h"

namespace sprout::ZazariZuvi {

// Shows the final screen, whose child objects are hidden until then.
class GameSetTexture : public ScenePart<GameSetTexture> {
 public:
  Ref<TapButton> share1, share2;        // shares with a WeChat friend; shares in Moments
  std::vector<Asset<Picture>> sprites;  // four pictures for a win, one for each season, then four for a loss

  // Shows the picture for a win; `season` is the name of the season's background.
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
