#pragma once
// Things on the areas of a colouring scene that the brush collects; the last one of an area finishes it.
#include "engine/core/Frame.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

class PaintController;

// With a SpriteView and a HitBox, two levels below its manager.
class Item : public Component, public ContactTarget {
 public:
  static constexpr Vec3 RestScale{0.5f, 0.5f, 1};
  Ref<PaintController> controller;

  void Collect();  // only during a stroke, and once
  void ScaleAnimation();
  void ResetStatus();
  void OnContact(const Contact& contact) override;

 private:
  Timer task;
};

struct ItemData {
  Ref<Item> item;
  int mark = 1;  // the area on which it is shown, from 1
};

class ItemManager : public Component {
 public:
  std::vector<ItemData> items;
  int Count = 0;  // collected on the present area

  const ItemData& Current() const { return items.at(size_t(index)); }
  bool isNext() const { return Count == m_MaxCount; }
  void HideItem();  // all but those of the present area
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
