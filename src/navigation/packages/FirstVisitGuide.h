#pragma once
// The tutorial at the first visit to a list of cards. A finger points at the first card, and a voice explains
// what to do. The child can't touch anything until the voice has finished. Then only the first card reacts.
#include "engine/core/Object.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class AudioSource;

struct FirstCardGuide {
  PreferenceKey<int> firstVisitKey;
  const char *maskTemplate, *voice;
  // The positions of the dark overlay that leaves only the first card visible, and of the pointing finger.
  // Both are relative to the first card, in design pixels.
  Vec2 maskOffset = {}, fingerOffset = {};
};

class FirstVisitGuide {
 protected:
  ~FirstVisitGuide() = default;

  // Prepares the tutorial when the list opens. If `guide` is null, the list opens without one.
  void BeginVisit(const FirstCardGuide* guide);
  // Shows the tutorial; call it when the cards are ready. `screen` is the component that derives from
  // FirstVisitGuide.
  void ShowGuide(Component* screen, Object* firstCard, AudioSource* voice);
  bool TakesTap(bool isFirstCard);  // returns true if the tapped card may react; the tutorial ends then
  virtual void SetScrolling(bool enabled) = 0;

  bool isFirstVisit = false, canTouch = false;
  // The objects that the tutorial shows: the dark overlay with the finger, or a hint that the scene contains.
  // They disappear at the first tap.
  Ref<Object> guideMask, DrTip;

 private:
  Task Point(Ref<Object> screen, Ref<Object> firstCard, Ref<AudioSource> voice);
  const FirstCardGuide* guide = nullptr;
};

}  // namespace sprout
