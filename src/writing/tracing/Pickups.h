#pragma once
// The little things along a letter that the marker collects in their order: one, those of a stroke, and all.
#include "engine/physics/HitShapes.h"
#include "writing/tracing/TracingProfile.h"

namespace sprout {

class PickupThing : public Component {
 public:
  bool IsTrigger = false;                // it has been collected; never cleared
  bool IsTriggerEnabledForShow = false;  // it may be collected
  bool IsNewVersion = false;
  Vec3 ShowActionTarget = FullScale;

  void Show(PickupThing* lastThing);  // the one before it, if any
  void Hide();
  void Meet(const DeepBox& marker);  // collects it when they touch and it is its turn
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

  Task ShowThings();  // tells the controller when all are there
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
  Vec3 m_Scale = FullScale;  // of shown pickups
  Vec3 newScale = NewWriteVersionScale;
  Vec3 shadowPosition;
  bool m_IsNewVersion = false;  // this is a new-version scene

  void ShowByIndex(int index);
  void Hide();
  void ShowPlayAgain();
  void Meet(const DeepBox& marker);
  int Count() const;  // of the present stroke
  void Awake() override;

 private:
  ListOfPickupThing* Current() const;
  void AdaptOlderScene();
  Object* RebuildSprite(Object& owner, int order) const;

  std::vector<Ref<ListOfPickupThing>> m_List;
  int m_CurrentIndex = 0;
};

}  // namespace sprout
