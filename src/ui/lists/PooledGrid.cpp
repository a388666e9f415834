/*
 * Shows a long list with a small pool of items that move to other entries as the user scrolls.
 * InitData prepares the template and the pool size; Show or Refresh then binds items to entries
 * through GetItem and SetItem. When the scroll view reports a change, OnValueChange takes items
 * that have left the window and gives them to entries that have entered it. The map from entry
 * number to item is the shared state behind all this, and UIVertical supplies the geometry.
 */
#include "ui/lists/PooledGrid.h"

#include "engine/text/Text.h"
#include "engine/ui/Button.h"

namespace sprout {

constexpr Vec2 TopLeft{0, 1};

void PooledGrid::Init(int width, int heigh, int column, int row) {
  itemWidth = width;
  itemHeight = heigh;
  columnCount = column;
  rowCount = row;
  InitData();
}

// Prepares the template and the listener; the items themselves are cloned later by GetItem. Each
// call enlarges the grid by two again, so the counts must be set anew before a repeated call, as
// Init does. For example, 3 columns and 4 rows become 3 by 6, a pool of 18 items.
void PooledGrid::InitData() {
  (columnCount < rowCount ? rowCount : columnCount) += 2;
  m_createCount = std::max(columnCount * rowCount, 0);
  if (!scrollRect) scrollRect = object->Get<ScrollView>();
  if (!itemParent && scrollRect) itemParent = scrollRect->Content();
  if (m_createCount < 1) return LogError("横纵不能为0！");
  // Registers only once, however often InitData runs. The listener holds a Ref and checks it,
  // because the scroll view may outlive this component.
  if (scrollRect && !std::exchange(listens, true))
    scrollRect->changed.Add([self = Ref(this)](Vec2 position) {
      if (self) self->OnValueChange(position);
    });

  // Changing the pivot can shift the content, so the offset is measured before and after, and the
  // difference is added back.
  const Vec2 before = Scrolled();
  itemParent->SetPivot(TopLeft);
  itemParent->SetAnchoredPosition(itemParent->AnchoredPosition() + before - Scrolled());
  if (!itemObj) itemObj = itemParent->Child(0);
  const Vec2 size = itemObj->Size();
  itemObj->SetActive(false);
  // The template leaves `itemParent`, because GetItem addresses the items by child index and
  // CleanButton destroys every child. CleanButton also takes a template that is still inside as a
  // sign that there is nothing to clean.
  if (itemObj->Parent() == itemParent.get()) itemObj->SetParent(object);
  itemObj->SetRect({.anchorMin = TopLeft, .anchorMax = TopLeft, .pivot = TopLeft, .size = size});
}

void PooledGrid::SetOffset(int x, int y) {
  offsetX = x;
  offsetY = y;
}

// Compares upper left corners, so y grows from 0 as the content moves up, while x becomes negative
// as it moves to the left.
Vec2 PooledGrid::Scrolled() const {
  const Box window = itemParent->Parent()->LocalBox(), own = itemParent->LocalBox();
  return Vec2(itemParent->LocalPosition()) + Vec2{own.x - window.x, own.Top() - window.Top()};
}

void PooledGrid::ScrollToStart() {
  if (scrollRect) scrollRect->Stop();
  const Vec2 way = MovesSideways() ? Vec2{Scrolled().x, 0} : Vec2{0, Scrolled().y};
  itemParent->SetAnchoredPosition(itemParent->AnchoredPosition() - way);
}

int PooledGrid::StartAt(float scrolled, int item, int gap, float hidden, int across) const {
  if (scrolled <= item) return 0;
  if (scrolled >= hidden) return std::max(m_listCount - m_createCount, 0);
  return across * (static_cast<int>(std::ceil(scrolled / std::max(item + gap, 1))) - 1);
}

int PooledGrid::WindowStart() const {
  const int start = GetStartIndex(MovesSideways() ? Scrolled().x : Scrolled().y);
  // Keeps a whole pool of entries inside the list: with 20 entries and 18 items the start is at
  // most 2. OnValueChange relies on this, as it doesn't check the end of its window against the
  // list.
  return std::clamp(start, 0, std::max(m_listCount - m_createCount, 0));
}

Object* PooledGrid::GetItem(int index) {
  const bool hasMarker = ButtonSelect && ButtonSelect->Parent() == itemParent.get();
  // The marker must be the last child, otherwise it would shift the child indices of the items. If
  // `index` hits the marker itself, all items are used up and a new one is cloned; the clone may
  // come after the marker, hence the second move.
  if (hasMarker) ButtonSelect->SetSiblingIndex(-1);
  Object* item = itemParent->Child(index);
  if (!item || item == ButtonSelect.get()) item = Clone(itemObj, itemParent);
  if (hasMarker) ButtonSelect->SetSiblingIndex(-1);
  item->SetName(std::to_string(index));
  item->SetLocalScale(1);
  return item;
}

void PooledGrid::SetItem(Object* item, int index) {
  dic_itemIndex[index] = item;
  item->SetLocalPosition(GetPos(index));
  item->SetName(std::to_string(index));
  item->SetActive(true);  // activates the item before it is filled, so that its components are awake by then
  Connect(*item);
  Bound(*item, index);
  // Calls a copy, because the function may fill the list again and thereby replace `m_updateItem`
  // while it is still running.
  if (auto update = m_updateItem) update(item, index);
}

Object* PooledGrid::Item(int index) const {
  auto found = dic_itemIndex.find(index);
  return found == dic_itemIndex.end() ? nullptr : found->second.get();
}

// Children beyond `num` are hidden rather than destroyed, so that a longer list can use them
// again. The marker is left alone, since its visibility depends on the selection.
void PooledGrid::ShowListCount(Object* trans, int num) {
  if (trans->ChildCount() < num) return;
  for (int i = 0; i < trans->ChildCount(); ++i)
    if (trans->Child(i) != ButtonSelect.get()) trans->Child(i)->SetActive(i < num);
}

// Items are reused for many entries, so each gets only one listener; a second one would report
// every tap twice. The listener looks up `tap` at the moment of the click, which lets Show change
// the handler without touching the buttons.
void PooledGrid::Connect(Object& item) {
  auto* button = item.GetBelow<Button>(true);
  if (!button || std::find(connected.begin(), connected.end(), Ref(&item)) != connected.end()) return;
  std::erase(connected, nullptr);
  connected.emplace_back(&item);
  button->click.Add([self = Ref(this), item = Ref(&item)] {
    auto call = self ? self->tap : nullptr;
    if (!call) return;
    LogInfo("click >>>{}", item->Name());
    call(*item);
  });
}

void PooledGrid::Forget() {
  dic_itemIndex.clear();
  m_listCount = lastStartIndex = 0;
}

void PooledGrid::Show(int count, UpdateListItemEvent updateItem, Tap newTap, bool all) {
  Forget();
  tap = std::move(newTap);
  m_updateItem = std::move(updateItem);
  m_listCount = std::max(count, 0);
  if (ButtonSelect) ButtonSelect->SetActive(false);
  const int shown = all ? m_listCount : std::min(m_listCount, m_createCount);
  // Fills from entry 0 whatever the scroll position is, which matches the start index that Forget
  // has reset. The final call to OnValueChange then moves the items to where the list really
  // stands.
  for (int i = 0; i < shown; ++i) SetItem(GetItem(i), i);
  ShowListCount(itemParent, shown);
  OnValueChange({});  // updates the visible entries, because the list may already be scrolled
}

void PooledGrid::Refresh(int count, UpdateListItemEvent updateItem) {
  if (count < 0) return LogError("列表有问题！");
  Forget();
  m_updateItem = std::move(updateItem);
  m_listCount = count;
  // The size comes first, because the scroll range and thus WindowStart depend on it. Unlike Show,
  // this binds the items directly to the current window and keeps the tap handler.
  itemParent->SetSize(SizeFor(count));
  const int start = lastStartIndex = WindowStart(), shown = std::min(count, m_createCount);
  for (int i = 0; i < shown; ++i) SetItem(GetItem(i), start + i);
  ShowListCount(itemParent, shown);
}

void PooledGrid::OnValueChange(Vec2) {
  if (m_listCount <= m_createCount) return;
  const int start = WindowStart(), end = start + m_createCount;
  // Most scroll events don't move the window to another start, so they end here.
  if (std::exchange(lastStartIndex, start) == start) return;
  // Each entry without an item takes one from the far end of the map. If 18 items show 0 to 17 and
  // the start becomes 6, the item of entry 0 goes to entry 18, that of 1 to 19, and so on. The
  // check for an empty map matters because a fill function may clear it during the loop.
  for (int index = start; index < end && !dic_itemIndex.empty(); ++index) {
    if (dic_itemIndex.contains(index)) continue;
    auto spare =
        dic_itemIndex.begin()->first < start ? dic_itemIndex.begin() : std::prev(dic_itemIndex.end());
    if (spare->first >= start && spare->first < end) return;
    Object* item = spare->second;
    dic_itemIndex.erase(spare);
    if (item) SetItem(item, index);
  }
}

// Positions count from the upper left corner, so rows go towards negative y. With 3 columns, cells
// of 100 by 80 and gaps of 10, entry 7 is in column 1 and row 2, at (110, -186).
Vec2 UIVertical::GetPos(int index) const {
  constexpr int Inset = 6;
  const int columns = std::max(columnCount, 1);
  const int column = index % columns, row = index / columns;
  return {float(column * (itemWidth + offsetX)), float(-row * (itemHeight + offsetY) - Inset)};
}

int UIVertical::GetStartIndex(float y) const {
  return StartAt(y, itemHeight, offsetY, itemParent->Size().y - object->Size().y, columnCount);
}

Vec2 UIVertical::SizeFor(int count) const {
  const int rows = Lines(count, columnCount);
  // Gaps lie only between rows: three rows of 80 with gaps of 10 need 260, plus 20. An empty list
  // would give a negative gap, hence the lower bound of 0.
  return {500, std::max(rows * itemHeight + (rows - 1) * offsetY, 0) + 20.f};
}

void UIVertical::InitList(int count, Callback callback_method, UpdateListItemEvent updateItem) {
  itemParent->SetSize(SizeFor(count));
  Show(count, std::move(updateItem), [this, callback = std::move(callback_method)](Object& item) {
    Object* label = item.FindBelow("Text");
    auto* words = label ? label->Get<Text>() : nullptr;
    std::string text = words ? words->text.get() : "";
    // The entry number is read from the item's name, which SetItem sets, so nothing else may
    // rename an item. The callback may destroy the item; therefore the text is copied before and
    // IsAlive is checked after.
    if (callback) callback(text, std::stoi(item.Name()));
    if (item.IsAlive()) clickType(&item, text);
  });
}

void UIVertical::ResetContent() {
  if (ButtonSelect) {
    ButtonSelect->SetActive(false);
    // Takes the marker out of `itemParent`, so that CleanButton doesn't destroy it together with
    // the items.
    ButtonSelect->SetParent(object);
  }
  if (!Content) return ScrollToStart();
  Content->SetAnchoredPosition({-245, 140});
  Content->SetSize({530, 520});
}

void UIVertical::InitListB(int count, Callback callback_method, UpdateListItemEvent updateItem) {
  ResetContent();
  InitList(count, std::move(callback_method), std::move(updateItem));
}

// Resizes and scrolls before Show, so that Show already finds the list at its start. The empty
// handler replaces an earlier one, so taps have no effect in these lists.
void UIVertical::ShowFromTop(int count, UpdateListItemEvent updateItem, float width, bool all) {
  itemParent->SetSize({width, SizeFor(count).y + 20});
  ScrollToStart();
  Show(count, std::move(updateItem), {}, all);
}

void UIVertical::InitList(int count, UpdateListItemEvent updateItem) {
  ShowFromTop(count, std::move(updateItem), SizeFor(count).x, false);
}

void UIVertical::InitListForVideo(int count, int columnCountNum, UpdateListItemEvent updateItem,
                                  bool isShowAll) {
  columnCount = columnCountNum;
  const float width = Content ? std::max(Content->AnchoredPosition().x, 0.f) : itemParent->Size().x;
  ShowFromTop(count, std::move(updateItem), width, isShowAll);
}

void UIVertical::clickType(Object* eventargs, const std::string& name) {
  LogInfo("eventargs >>>{}", eventargs->Name());
  LogInfo("eventargs >>>{}", name);
  if (!ButtonSelect) return;
  if (auto* label = ButtonSelect->GetBelow<Text>(true)) label->text = name;
  // As a child of `itemParent` the marker scrolls with the items. Its pivot is matched to the
  // item's before the position is set, because the position refers to the pivot.
  ButtonSelect->SetParent(itemParent);
  ButtonSelect->SetSiblingIndex(-1);
  ButtonSelect->SetAnchors(TopLeft, TopLeft);
  ButtonSelect->SetPivot(eventargs->GetRect().pivot);
  ButtonSelect->SetPosition(eventargs->Position());
  ButtonSelect->SetActive(true);
}

void UIVertical::CleanButton() {
  // If the list was never filled, there are no items to destroy.
  if (!itemParent || !itemObj || itemObj->Parent() == itemParent.get()) return;
  Forget();
  ResetContent();
  // Goes through a copy of the child list, so that destroying items can't disturb the loop. The
  // template survives outside `itemParent`, and the list can be filled again.
  for (Object* item : std::vector(itemParent->Children())) {
    LogInfo("{}", item->Name());
    Destroy(item);
  }
}

DESCRIBE(PooledGrid, Field(itemWidth), Field(itemHeight), Field(columnCount), Field(rowCount), Field(offsetX),
         Field(offsetY), Field(scrollRect, ScrollView), Field(itemParent), Field(itemObj),
         Field(ButtonSelect), Method(Init), Method(InitData), Method(SetOffset), Method(Refresh),
         Method(GetItem), Method(SetItem), Method(GetPos), Method(GetStartIndex), Method(ShowListCount),
         Method(OnValueChange));
DESCRIBE(UIVertical, Base(PooledGrid), Alias(EnglishUIVertical), Field(Content),
         Method(InitList, void(int, UIVertical::Callback, PooledGrid::UpdateListItemEvent),
                void(int, PooledGrid::UpdateListItemEvent)),
         Method(InitListB), Method(InitTrainingList), Method(InitListForVideo), Method(clickType),
         Method(CleanButton));

}  // namespace sprout
