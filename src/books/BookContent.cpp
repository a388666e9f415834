/*
 * Loads templates of the open book and keeps the records around reading it. The book is taken from
 * OpenBook::LevelId at each call, so this must be set before.
 */
#include "books/BookContent.h"

#include "books/OpenBook.h"
#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "progress/rewards/GoldBehaviour.h"
#include "resources/loading/BundleRegistry.h"

namespace sprout {

std::string BookContent::Path(std::string_view name) {
  // For book 12, "Prefabs/Pages" becomes "book12/Prefabs/Pages".
  return fmt::format("book{}/{}", OpenBook::LevelId, name);
}

Object* BookContent::Create(std::string_view name, Object* parent) {
  const auto found = ResourcesUtil::Load<Template>(Path("Prefabs/").append(name));
  return found ? found->Create(parent, name) : nullptr;
}

int BookContent::ShowStrip(std::string_view name, Object* viewport) {
  Object* strip = BookContent::Create(name, viewport);
  if (!strip) return 0;
  strip->SetAnchoredPosition({0, -DesignHeight / 2});
  // If the template is missing, this isn't reached, and the page count of an earlier book stays
  // stored.
  BookTotalPageKey.Set(strip->ChildCount());
  return strip->ChildCount();
}

bool RewardBook(AddGoldType type) {
  if (!GoldService::getInstance().CanRewardGold(type, OpenBook::LevelId)) return false;
  auto* gold = Create("Prefabs/Gold/CanvasGold")->Get<GoldBehaviour>();
  gold->AddType = type;
  gold->LevelId = OpenBook::LevelId;
  gold->CanRewardGold = gold->AutoHideGold = gold->ShowMask = true;
  gold->ShowGoldPig();
  return true;
}

bool IsFirstTime(std::string_view hintKey) {
  constexpr int Shown = 2;
  // Any stored value but 2 counts as not shown yet.
  if (Preferences::GetInt(hintKey) == Shown) return false;
  Preferences::Set(hintKey, Shown);
  return true;
}

}  // namespace sprout
