#pragma once
// The pickups along a letter, which the marker collects in order: a single one, those of a stroke, and those
// of the letter.
#include "engine/physics/HitShapes.h"
#include "writing/tracing/TracingProfile.h"

namespace sprout {

class PickupThing : public Component {
 public:
  bool IsTrigger = false;                // the pickup has been collected; never reset
  bool IsTriggerEnabledForShow = false;  // the pickup may be collected
  bool IsNewVersion = false;
  Vec3 ShowActionTarget = FullScale;

  void Show(PickupThing* lastThing);  // `lastThing` is the pickup before this one, or null
  void Hide();
  void Meet(const DeepBox& marker);  // collects the pickup if the marker touches it and it is its turn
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

  Task ShowThings();  // shows the pickups one by one, then tells the controller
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
  Vec3 m_Scale = FullScale;  // the scale of visible pickups
  Vec3 newScale = NewWriteVersionScale;
  Vec3 shadowPosition;
  bool m_IsNewVersion = false;  // the scene has the new version's design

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
