#pragma once
// The pickups of letter tracing: small objects along a stroke that the child collects in order. One class is
// a single pickup, one has those of a stroke, and one those of the whole letter.
#include "engine/physics/HitShapes.h"
#include "writing/tracing/TracingProfile.h"

namespace sprout {

class PickupThing : public Component {
 public:
  bool IsTrigger = false;  // whether the pickup was ever collected; it is never set back to false
  bool IsTriggerEnabledForShow = false;  // whether the pickup can be collected now
  bool IsNewVersion = false;
  Vec3 ShowActionTarget = FullScale;

  // Shows the pickup; `lastThing` is the one before it on the stroke, or null.
  void Show(PickupThing* lastThing);
  void Hide();
  // Collects the pickup if the animal that the child drags along the stroke touches it, and all earlier
  // pickups are collected.
  void Meet(const DeepBox& marker);
  void Update() override;

 private:
  void Animate();
  bool m_IsStartAction = false, m_IsShowing = false;
  Ref<PickupThing> m_LastThing;
  float m_ActionTime = 0;
  Vec3 m_ActionTarget = FullScale;
};

class ListOfPickupThing : public Component {
 public:
  Vec3 Scale = FullScale;

  Task ShowThings();  // shows the pickups of the stroke one by one, and then lets the child trace it
  Task HideThings();
  void ShowThingsAgain(bool isFirstNum);
  void Meet(const DeepBox& marker);
  int Count() const { return int(m_Things.size()); }
  void Awake() override;

 private:
  void ShowThingsNew();
  void StartAnimation(int index);
  void OnScaleComplete(int position);
  void Show(int index);
  void AllowCollecting();

  std::vector<Ref<PickupThing>> m_Things;
  bool isNewVersion = false;
};

class PickupThingsController : public Component {
 public:
  Vec3 m_Scale = FullScale;  // the scale of the pickups while they are visible
  Vec3 newScale = NewWriteVersionScale;
  Vec3 shadowPosition;
  bool m_IsNewVersion = false;  // whether the scene is of the newer kind; see TracingProfile.h

  void ShowByIndex(int index);
  void Hide();
  void ShowPlayAgain();
  void Meet(const DeepBox& marker);
  int Count() const;  // number of pickups on the current stroke
  void Awake() override;

 private:
  ListOfPickupThing* Current() const;
  void AdaptOlderScene();
  Object* RebuildSprite(Object& owner, int order) const;

  std::vector<Ref<ListOfPickupThing>> m_List;
  int m_CurrentIndex = 0;
};

}  // namespace sprout
