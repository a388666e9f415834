#pragma once
// The screen with the film about a radical. A tap on the preview picture plays the film in full screen. After
// the film, the game about the radical starts.
#include "video/panel/VideoPanel.h"

namespace sprout {

class PlayerRadicalBehaviour : public Component {
 public:
  // Tells the screen with the list of radicals that the child returns from a film. The list then scrolls to
  // where it was.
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
  Ref<Text> righttime;  // shows the film's position and length
  Ref<Object> btnPlayGame;
  bool isLeaving = false;
};

}  // namespace sprout
