#pragma once
// At the first visit of a list a finger points at its first card. Nothing reacts until the guide has spoken,
// and then only that card.
#include "engine/core/Object.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class AudioSource;

struct FirstCardGuide {
  PreferenceKey<int> firstVisitKey;
  const char *maskTemplate, *voice;
  Vec2 maskOffset = {}, fingerOffset = {};  // from the first card's pivot, in design pixels
};

class FirstVisitGuide {
 protected:
  ~FirstVisitGuide() = default;

  void BeginVisit(const FirstCardGuide* guide);  // without one it is as if the child had been here
  // Once the cards are there. `screen` is this very object.
  void ShowGuide(Component* screen, Object* firstCard, AudioSource* voice);
  bool TakesTap(bool isFirstCard);  // ends the guide if it does
  virtual void SetScrolling(bool enabled) = 0;

  bool isFirstVisit = false, canTouch = false;
  Ref<Object> guideMask, DrTip;  // of the guide, or a hint in the scene; gone with the first tap

 private:
  Task Point(Ref<Object> screen, Ref<Object> firstCard, Ref<AudioSource> voice);
  const FirstCardGuide* guide = nullptr;
};

}  // namespace sprout
