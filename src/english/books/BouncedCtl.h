#pragma once
// Drops in over the list of books and asks: read the book, or read along? The first time a finger explains
// both.
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"
#include "progress/stats/StatsService.h"

namespace sprout {

class BouncedCtl : public Component {
 public:
  std::function<void(int itemId)> closed;  // without a choice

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
  bool isAnswered = true;  // only the first tap counts
  TaskHandle fading, guiding;
};

}  // namespace sprout
