#pragma once
// The film of a radical's lesson. Tapping its cover plays it in full screen, and at its end the game starts.
#include "video/panel/VideoPanel.h"

namespace sprout {

class PlayerRadicalBehaviour : public Component {
 public:
  static inline bool ReturnFromeen = false;  // tells the course's screen that the child returns from here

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
  Ref<Text> righttime;  // shows the playing time on the cover
  Ref<Object> btnPlayGame;
  bool isLeaving = false;
};

}  // namespace sprout
