#pragma once
// Small pictures on the areas of a colouring scene. The child collects them with the brush; collecting an
// area's last one finishes the area.
#include "engine/core/Frame.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

class PaintController;

// A small picture that the brush collects. Its object needs a SpriteView and a HitBox, and lies two levels
// below the ItemManager.
class Item : public Component, public ContactTarget {
 public:
  static constexpr Vec3 RestScale{0.5f, 0.5f, 1};
  Ref<PaintController> controller;

  void Collect();  // collects the picture, unless it was collected before or no brush stroke is in progress
  void ScaleAnimation();
  void ResetStatus();
  void OnContact(const Contact& contact) override;

 private:
  Timer task;
};

struct ItemData {
  Ref<Item> item;
  int mark = 1;  // number of the area on which the collectable picture lies, from 1
};

class ItemManager : public Component {
 public:
  std::vector<ItemData> items;
  int Count = 0;  // number of pictures that were collected on the current area

  const ItemData& Current() const { return items.at(size_t(index)); }
  bool isNext() const { return Count == m_MaxCount; }
  void HideItem();  // hides the collectable pictures on all areas but the current one
  void SetCount();
  void Next();
  void ResetCurrentItem();
  void ResetItem();
  void ResetStatus();
  void Start() override { HideItem(); }

 private:
  bool IsPresent(const ItemData& data) const { return data.mark == index + 1; }
  int m_MaxCount = 0, index = 0;
};

}  // namespace sprout
