#pragma once
// The film of a radical's lesson: its cover opens it in full screen, and its end leads to the game.
#include "video/panel/VideoPanel.h"

namespace sprout {

class PlayerRadicalBehaviour : public Component {
 public:
  static inline bool ReturnFromeen = false;  // tells the course that the child comes from here

  void coverClick();
  void OnClickPlayGame();
  void OnClickBack();
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  void Finished();

  Ref<VideoPanel> videoControl;
  Ref<Image> cover;
  Ref<Text> righttime;  // on the cover
  Ref<Object> btnPlayGame;
  bool isLeaving = false;
};

}  // namespace sprout
