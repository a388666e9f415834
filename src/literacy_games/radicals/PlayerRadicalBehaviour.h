#pragma once
// The screen with the film of a radical's lesson. A tap on the film's cover plays it in full screen; after
// the film, the lesson's game starts.
#include "video/panel/VideoPanel.h"

namespace sprout {

class PlayerRadicalBehaviour : public Component {
 public:
  // True when the child returns from the film to the screen of the radicals and strokes course, which reads
  // it.
  static inline bool ReturnFromeen = false;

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
  Ref<Text> righttime;  // shows the position and length of the film on its cover
  Ref<Object> btnPlayGame;
  bool isLeaving = false;
};

}  // namespace sprout
