#include "ui/lists/PooledGrid.h"

#include "engine/text/Text.h"
#include "engine/ui/Button.h"

namespace sprout {

void PooledGrid::Init(int width, int heigh, int column, int row) {
  itemWidth = width;
  itemHeight = heigh;
  columnCount = column;
  rowCount = row;
  InitData();
}
void PooledGrid::InitData() {
  (columnCount < rowCount ? rowCount : columnCount) += 2;
  kept = columnCount * rowCount;
  if (kept < 1) return LogError("横纵不能为0！");
  auto* scroll = object->Get<ScrollView>();
  if (scroll) itemParent = scroll->Content();
}
void PooledGrid::SetOffset(int x, int y) {
  offsetX = x;
  offsetY = y;
}

void PooledGrid::Connect(Object& item) {
  auto* button = item.GetBelow<Button>(true);
  if (!button || std::find(connected.begin(), connected.end(), Ref(&item)) != connected.end()) return;
  std::erase(connected, nullptr);
  connected.emplace_back(&item);
  button->click.Add([self = Ref(this), item = Ref(&item)] {
    if (auto call = self ? self->tap : nullptr) call(*item);
  });
}

void PooledGrid::Refresh(int count, UpdateListItemEvent updateItem) {
  if (count < 0) return LogError("列表有问题！");
  lines = std::max(MovesSideways() ? rowCount : columnCount, 1);
  cell = {static_cast<float>(itemWidth), static_cast<float>(itemHeight)};
  spacing = {static_cast<float>(offsetX), static_cast<float>(offsetY)};
  padding = Margins();
  bind = [this, update = std::move(updateItem)](Object& item, int index) {
    item.SetName(std::to_string(index));
    Connect(item);
    Bound(item, index);
    if (update) update(&item, index);
  };
  SetCount(count);
}
void PooledGrid::Show(int count, UpdateListItemEvent updateItem, Tap newTap) {
  tap = std::move(newTap);
  if (ButtonSelect) ButtonSelect->SetActive(false);
  Refresh(count, std::move(updateItem));
}

Rim UIVertical::Margins() const {
  constexpr float Above = 6;
  return {.bottom = below - Above, .top = Above};
}
void UIVertical::InitList(int count, Callback callback_method, UpdateListItemEvent updateItem) {
  below = 20;
  Show(count, std::move(updateItem), [this, callback = std::move(callback_method)](Object& item) {
    Object* label = item.FindBelow("Text");
    auto* words = label ? label->Get<Text>() : nullptr;
    std::string text = words ? words->text.get() : "";
    if (callback) callback(text, std::stoi(item.Name()));
    if (item.IsAlive()) clickType(&item, text);
  });
}
void UIVertical::InitListB(int count, Callback callback_method, UpdateListItemEvent updateItem) {
  InitList(count, std::move(callback_method), std::move(updateItem));
  if (View()) View()->SetVertical(1);
}
void UIVertical::InitList(int count, UpdateListItemEvent updateItem) {
  below = 40;
  Show(count, std::move(updateItem));
  if (View()) View()->SetVertical(1);
}
void UIVertical::InitListForVideo(int count, int columnCountNum, UpdateListItemEvent updateItem,
                                  bool isShowAll) {
  columnCount = columnCountNum;
  if (isShowAll) kept = std::max(kept, count);
  InitList(count, std::move(updateItem));
}

void UIVertical::clickType(Object* eventargs, const std::string& name) {
  if (!ButtonSelect) return;
  if (auto* label = ButtonSelect->GetBelow<Text>(true)) label->text = name;
  ButtonSelect->SetParent(itemParent);
  ButtonSelect->SetSiblingIndex(-1);
  ButtonSelect->SetPosition(eventargs->Position());
  ButtonSelect->SetActive(true);
}
void UIVertical::CleanButton() { Show(0, {}); }

DESCRIBE(PooledGrid, Base(PooledList), Field(itemWidth), Field(itemHeight), Field(columnCount),
         Field(rowCount), Field(offsetX), Field(offsetY), Field(ButtonSelect), Method(Init), Method(InitData),
         Method(SetOffset), Method(Refresh, void(int, PooledGrid::UpdateListItemEvent)));
DESCRIBE(UIVertical, Base(PooledGrid), Alias(EnglishUIVertical),
         Method(InitList, void(int, UIVertical::Callback, PooledGrid::UpdateListItemEvent),
                void(int, PooledGrid::UpdateListItemEvent)),
         Method(InitListB), Method(InitTrainingList), Method(InitListForVideo), Method(clickType),
         Method(CleanButton));

}  // namespace sprout
