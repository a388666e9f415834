/*
 * Turns the position of a scrolling wheel into an age. Dragging recolours the rows and speaks the
 * age, while letting go or turning the mouse wheel ends in SnapTo(), which glides to a stop. A
 * row's tag is 9 minus its stop, and the age is the tag plus 1: stop 3 is tag 6, age 7. The dialog
 * reads the result from `ageIndex` on confirmation.
 */
#include "settings/pickers/AgeSelectCtrl.h"

#include "engine/core/Clock.h"
#include "engine/core/World.h"
#include "platform/DataConverter.h"

namespace sprout {
namespace {

constexpr float RowHeight = 30, WindowHeight = 90;
constexpr int LastTag = 9;

}  // namespace

pickView::pickView() {
  isUpright = true;
  sensitivity = 0;
  currentPageIndex = 4;
}

void pickView::Awake() {
  const Ref<Object> content = Ref(View())->Content();
  textList = content->GetAllBelow<Text>(true);
  for (int age = 1; age <= std::ssize(textList); ++age)
    voices.push_back(Load<Clip>(fmt::format("Audios/Main/age/age{}", age)));
  // There is one stop for each child: with 10 children, 0 and 1 at the ends and 8 between them.
  // The divisor is the distance that the content can scroll; if it is 360 high, stop 3 lies at 90
  // / 270.
  posList = {0};
  for (int i = 1; i <= content->ChildCount() - 2; ++i)
    posList.push_back(RowHeight * float(i) / (content->Size().y - WindowHeight));
  posList.push_back(1);
}

void pickView::Start() {
  ChangeColor(currentPageIndex);
  // Before this call `currentPageIndex` is used as a tag. Tag 4 belongs to stop 9 - 4 = 5, so
  // adding 1 is right for this start value only.
  pageTo(currentPageIndex + 1);
}

void pickView::ChangeColor(int tag) {
  constexpr Color Dark{0.12f, 0.12f, 0.2f, 1}, Grey{0.7f, 0.7f, 0.76f, 1};
  for (int i = 0; i < std::ssize(textList); ++i) textList[i]->color = i == tag ? Dark : Grey;
  ageIndex = std::to_string(tag + 1);
  // Speaks the chosen age. If its recording is already playing, it isn't started again: while the finger
  // moves, only the first sound would be heard over and over.
  const bool isBeingSaid = std::exchange(darkTag, tag) == tag && audioPlayer && audioPlayer->IsPlaying();
  if (audioPlayer && !isBeingSaid) audioPlayer->Play(voices.at(tag));
}

void pickView::OnDrag(const PointerEvent&) {
  const float position = Position();
  // Position 0.37 gives 9 - 3 = tag 6. Outside the range, the last age stays chosen.
  if (position >= 0 && position < 0.99f) ChangeColor(LastTag - int(position * 10));
}

void pickView::OnEndDrag(const PointerEvent&) {
  const float position = Position();
  isDrag = false;
  // With a `sensitivity` of 0, the length of the drag doesn't count, just the place where it ends.
  SnapTo(Nearest(posList, position + (position - startDragHorizontal) * sensitivity));
}

void pickView::SnapTo(int index) {
  SetPageIndex(index);
  ChangeColor(LastTag - index);
  GlideTo(posList[index]);
}

void pickView::Update() {
  if (isDrag || !stopMove) return PageView::Update();
  // One step of the mouse wheel changes the age by one year.
  const float moved = Position() - posList.at(currentPageIndex);
  if (std::abs(moved) > 0.005f) SnapTo(std::clamp(currentPageIndex + (moved > 0 ? 1 : -1), 0, LastTag));
}

void AgeSelectCtrl::OnConfirmBtn() {
  if (OnConfirm) OnConfirm(DataConverter::ToInt(PickCusView->ageIndex));
  Destroy(object);
}

void AgeSelectCtrl::OnCloseBtn() {
  if (OnClose) OnClose();
  Destroy(object);
}

DESCRIBE(pickView, Base(PageView), Field(ageIndex));
// This dialog's Start() has to run before the wheel's, which speaks the first age and needs
// `audioPlayer` for it; hence the order.
DESCRIBE(AgeSelectCtrl, Order(-1), Field(PickCusView), Method(OnConfirmBtn), Method(OnCloseBtn));

}  // namespace sprout
