/*
 * Collects the pictures that the brush reaches and notices when an area has none left. Contacts
 * with the brush lead to Collect, which shrinks the picture away, raises the manager's Count and,
 * once Count equals the number of pictures on the current area, makes the PaintController finish
 * that area. HideItem shows one area's pictures at a time and restarts the count whenever index
 * changes.
 */
#include "writing/characters/Items.h"

#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "writing/characters/PaintController.h"

namespace sprout {

DESCRIBE(Item, Field(controller), Method(ScaleAnimation), Method(ResetStatus));
DESCRIBE(ItemData, Field(item), Field(mark));
DESCRIBE(ItemManager, Field(items), Field(Count), Method(isNext), Method(Next), Method(ResetCurrentItem),
         Method(ResetItem), Method(ResetStatus));

// Only the brush collects the picture. Contacts with the scene's areas, its start and end markers and other
// collectable pictures are ignored, since these may overlap it all the time.
void Item::OnContact(const Contact& contact) {
  const Object& other = *contact.other.object;
  bool isScenery =
      dynamic_cast<HitPolygon*>(&contact.other) || other.Get<Item>() || other.Name().starts_with("touch_");
  if (contact.when != Contact::When::End && !isScenery) Collect();
}

void Item::Collect() {
  auto* box = object->Get<HitBox>();
  if (!controller->isScale || !box->IsRunning()) return;
  ScaleAnimation();
  // The disabled box makes later calls return early, so a picture counts once until ResetStatus.
  box->SetEnabled(false);
  auto* manager = object->GetAbove<ItemManager>();
  ++manager->Count;
  if (manager->isNext()) controller->IsNextAuto();
}

void Item::ScaleAnimation() {
  ScaleTo(object, {0, 0}, {.time = 1.4f, .ease = Ease::OutExpo});
  auto hide = [this] {
    object->Get<SpriteView>()->SetEnabled(false);
    object->SetLocalScale(RestScale);
  };
  // Runs just after the 1.4 seconds of shrinking, so the scale is restored only once the sprite is
  // hidden.
  task = After(1.41, hide, this);
}

void Item::ResetStatus() {
  object->Get<SpriteView>()->SetEnabled(true);
  object->Get<HitBox>()->SetEnabled(true);
  // A hide still pending from ScaleAnimation would otherwise switch the sprite off again after the
  // reset.
  task.Cancel();
  StopTweens(object);
  object->SetLocalScale(RestScale);
}

void ItemManager::HideItem() {
  for (auto& data : items) data.item->object->SetActive(IsPresent(data));
  SetCount();
}

void ItemManager::SetCount() {
  Count = 0;
  // With marks 1, 1 and 2 and index 0, this gives 2.
  m_MaxCount = int(std::ranges::count_if(items, [this](auto& data) { return IsPresent(data); }));
}

void ItemManager::Next() {
  ++index;
  HideItem();
}

void ItemManager::ResetCurrentItem() {
  for (auto& data : items)
    if (Count < m_MaxCount && IsPresent(data)) data.item->ResetStatus();
  Count = 0;
}

void ItemManager::ResetItem() {
  for (auto& data : items) data.item->ResetStatus();
}

void ItemManager::ResetStatus() {
  index = 0;
  HideItem();
  ResetItem();
}

}  // namespace sprout
