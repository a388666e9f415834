#pragma once
// The panel that asks how to open an English book: to listen to it, or to read it aloud and record that. The
// panel drops in over the list of books. When the child sees it for the first time, a finger explains both
// buttons.
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"
#include "progress/stats/StatsService.h"

namespace sprout {

class BouncedCtl : public Component {
 public:
  std::function<void(int itemId)> closed;  // called when the child closes the panel without choosing

  void ShowBouncedUI(int id);
  void ClooseBtnClick();
  void PlayBtnClick();
  void RecordBtnClick();
  void TweenOncomplete(std::string param);

 private:
  DESCRIBED;
  float Drop() const;
  void MoveBy(float up, float seconds, const char* completion);
  Task Darken(bool darker);
  Task Guide();
  Task GuideOnRecord();
  void EndGuide();
  Task Enter(const char* voice, const char* scene, StatsSubModule way);

  Ref<Object> BouncedObj, BlackBgObj, playObj, RecordObj, shadowContainer, showdownplayimgBg;
  Ref<Image> BlackBgImg, cover;
  Ref<AudioSource> audioDub;
  Vec3 originalPoint;
  int itemId = 0;
  bool isAnswered = true;  // true if the child has tapped a button; further taps are ignored
  TaskHandle fading, guiding;
};

}  // namespace sprout
