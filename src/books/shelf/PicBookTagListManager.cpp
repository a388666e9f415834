/*
 * Builds one tag per section when the shelf reports listLoadComplete, and keeps tags and shelf in
 * step in both directions. A tap goes through OnClick and OnClick2 to Select and moves the shelf,
 * while scrolling goes through OnValueChange and TagAt to Select and moves the bar. `stop` and
 * `moveAction` block the second path. Tag `id` is at `items[id - 1]`, but its width is at
 * `lengths[id]`.
 */
#include "books/shelf/PicBookTagListManager.h"

#include "books/shelf/PicBookItemManager.h"
#include "resources/kit/CGObject.h"

namespace sprout {

static constexpr float TagWidth = 233, Overlap = 25;

static Ref<Text> TextOf(Ref<Object> item) { return Ref(item->Child(1))->Get<Text>(); }

void PicBookTagListManager::Awake() {
  featuredName = TextOf(object->Child(0))->text;
  manager->listLoadComplete.Add([self = Ref(this)] { self->Initialized(int(self->manager->items.size())); });
}

void PicBookTagListManager::Update() {
  // Calls a copy, because the function may clear or replace `moveAction` while it runs.
  if (Action step = moveAction) step();
  if (!Pointer::WentDown()) return;
  const float outBounds = topbar->Position().y - 0.25f;
  stop = Ref(Camera::Main())->ScreenToWorld(Pointer::Position()).y > outBounds;
}

void PicBookTagListManager::Initialized(int count) {
  while (object->ChildCount() > 1) Destroy(object->Child(1));
  items.clear();
  for (int id = 1; id <= count; ++id) {
    Object* item = id == 1 ? object->Child(0) : Clone(object->Child(0), object);
    item->SetName(fmt::format("Item{}", id));
    // Neighbouring tags are 233 − 25 = 208 apart, so the centres are at 116.5, 324.5 and 532.5.
    // Three tags need a width of 3 × 208 + 25 = 649, the right edge of the last one.
    item->SetAnchoredPosition(
        {TagWidth / 2 + float(id - 1) * (TagWidth - Overlap), item->AnchoredPosition().y});
    item->SetActive(true);
    item->Child(1)->Get<Button>()->click.Set([this, id] { OnClick(id); });
    SetLook(item, false);
    items.push_back(item);
  }
  SetText(0, {featuredName});
  // Without elite books, the first category replaces the featured name on tag 1.
  SetText(manager->hasElites ? 1 : 0, PicBookIndex::GetCategoryName());
  Content()->SetWidth(float(items.size()) * (TagWidth - Overlap) + Overlap);
  label->SetActive(!items.empty());
  // Select first resets the tag `lastId`, and an old number could lie beyond a shorter list.
  lastId = 1;
  if (!items.empty()) Select(1);
}

void PicBookTagListManager::SetText(int startIndex, const std::vector<std::string>& text) {
  for (int j = 0; j < std::ssize(text) && startIndex + j < std::ssize(items); ++j)
    TextOf(items[startIndex + j])->text = text[j];
}

void PicBookTagListManager::ShowLoading() { manager->ShowLoading(); }
void PicBookTagListManager::HideLoading() { manager->HideLoading(); }

void PicBookTagListManager::FlashLoading(double seconds) {
  // Otherwise the timer of an earlier call could hide the display too soon.
  hiding.Cancel();
  ShowLoading();
  hiding = After(seconds, [this] { HideLoading(); }, this);
}

void PicBookTagListManager::SetLook(Object* item, bool isSelected) const {
  item->Child(0)->Get<Image>()->picture = isSelected ? onSelect : unSelect;
  TextOf(item)->color = isSelected ? defaultColor : selectColor;
}

void PicBookTagListManager::Select(int id) {
  SetLook(items[lastId - 1], false);
  SetLook(items[id - 1], true);
  label->SetPosition(items[id - 1]->Position());
  lastId = id;
}

void PicBookTagListManager::OnClick(int id) {
  if (id == lastId) return;
  CGObject::PlaySingleAudio("effect", effect);
  stop = true;
  OnClick2(id);
  FlashLoading(0.5);
}

void PicBookTagListManager::OnClick2(int id) {
  if (id == lastId || id < 1 || id > std::ssize(items)) return;
  Select(id);
  moveAction = nullptr;
  float x = 0;
  // Adds up the widths of the sections before this one: with widths of 900 and 1200, section 3 is
  // at −2100. PutInside then corrects a position beyond the end of the shelf.
  for (int section = 1; section < id; ++section) x -= float(manager->lengths[section]);
  Object* strip = manager->object;
  auto* scrollRect = strip->GetAbove<ScrollView>();
  scrollRect->Stop();
  strip->SetAnchoredPosition({x, strip->AnchoredPosition().y});
  scrollRect->PutInside();
}

int PicBookTagListManager::TagAt(float position) const {
  const int count = int(items.size());
  // At the very start of the shelf, the first tag is always selected. The rule below would select the second
  // tag there if the first section is short.
  if (position < 0.01f) return 1;
  const float line = Ref(Camera::Main())->ViewSize().x / 4;
  const auto xOf = [&](int section) { return manager->items[section - 1]->object->Position().x; };
  if (xOf(count) > line)
    for (int section = count; section >= 1; --section)
      if (xOf(section) < line) return section;
  // Used when the last section has already reached the line, or when no section is left of it.
  // With 8 tags, 0.95 gives tag 8, and 1.0 gives 9, which OnValueChange ignores.
  return int(position * float(count)) + 1;
}

void PicBookTagListManager::OnValueChange(Vec2 vector2) {
  if (items.size() < 2 || moveAction || stop) return;
  const int id = TagAt(vector2.x);
  if (id > std::ssize(items)) return;
  Select(id);
  KeepInView();
}

// Moves the bar by one step of 50 per call, so a tag far outside comes into view over several
// scroll events.
void PicBookTagListManager::KeepInView() {
  const float match = object->GetAbove<Canvas>()->match, edge = Ref(Camera::Main())->ViewSize().x / 2;
  const float x = label->Position().x;
  float way = 0;
  if (x > edge - 1) way = -50;
  else if (x < -edge + 2.4f - (match == 1 ? 0 : match + 0.2f)) way = 50;
  if (way == 0) return;
  Content()->SetAnchoredPosition(Content()->AnchoredPosition() + Vec2{way, 0});
  Content()->GetAbove<ScrollView>()->PutInside();
}

DESCRIBE(PicBookTagListManager, Field(manager), Field(label), Field(topbar), Field(cantTouchWhenAnimation),
         Field(onSelect), Field(unSelect), Field(defaultColor), Field(selectColor), Field(effect),
         Field(lastId), Method(OnClick), Method(OnClick2), Method(OnValueChange));

}  // namespace sprout
