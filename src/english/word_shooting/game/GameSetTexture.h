#pragma once
// The end of a play: a picture of its season for a win or a loss, and a panel to share, play again or go
// home.
#include "engine/core/ScenePart.h"
#include "engine/draw/Picture.h"
#include "ui/buttons/TapButton.h"

namespace sprout::ZazariZuvi {

// The object's children are hidden until the end.
class GameSetTexture : public ScenePart<GameSetTexture> {
 public:
  Ref<TapButton> share1, share2;        // to a WeChat friend, and to Moments
  std::vector<Asset<Picture>> sprites;  // the four seasons of a win, then those of a loss

  // By the name of the season's background.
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
