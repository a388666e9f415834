#pragma once
// A guide for the first visit to a list: a finger points at the first card. Touches are ignored until the
// guide has spoken, and then only the first card reacts.
#include "engine/core/Object.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class AudioSource;

struct FirstCardGuide {
  PreferenceKey<int> firstVisitKey;
  const char *maskTemplate, *voice;
  Vec2 maskOffset = {}, fingerOffset = {};  // relative to the first card's pivot, in design pixels
};

class FirstVisitGuide {
 protected:
  ~FirstVisitGuide() = default;

  void BeginVisit(const FirstCardGuide* guide);  // without a guide (null), the list opens normally
  // Call when the cards are ready. `screen` must be this object.
  void ShowGuide(Component* screen, Object* firstCard, AudioSource* voice);
  bool TakesTap(bool isFirstCard);  // whether the tap is accepted; if so, the guide ends
  virtual void SetScrolling(bool enabled) = 0;

  bool isFirstVisit = false, canTouch = false;
  // the guide's mask and finger, or a hint in the scene; removed at the first tap
  Ref<Object> guideMask, DrTip;

 private:
  Task Point(Ref<Object> screen, Ref<Object> firstCard, Ref<AudioSource> voice);
  const FirstCardGuide* guide = nullptr;
};

}  // namespace sprout
