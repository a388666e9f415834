#include "navigation/packages/PackageListScreen.h"

#include "navigation/loading/PackageSceneHelper.h"
#include "navigation/packages/PackageCard.h"

namespace sprout {

void PackageListScreen::Start() {
  pageView->OnPageChanged = [this](int index) { pageChanged(index); };
  FollowDownloads();
  firstVisit = look.guide ? look.guide->firstVisitKey.Get() : 1;
  pageView->object->Get<ScrollView>()->SetEnabled(firstVisit == 1);
  RequestList();
  RequestResList();
  CountVisit();
}

void PackageListScreen::OnClickBack() {
  if (std::exchange(isLeaving, true)) return;
  Transfers().StopAll();
  Packages().SaveConfig();
  GoBack();
}

void PackageListScreen::GoBack() const { PackageSceneHelper::LoadScene(look.homeScene, true); }

PackageCard* PackageListScreen::CardOf(int itemId) {
  return cards.contains(itemId) ? cards[itemId].get() : nullptr;
}

void PackageListScreen::BindingList() {
  const int count = CardCount(), pages = look.grid.PagesFor(count);
  if (count == 0) return;
  cards.clear();
  int index = 0;
  for (Object* made : look.grid.Make(scrollContent, count)) {
    PackageCard& card = Fill(*made, index++);
    card.actionClick = [this](int itemId) { ActionClickItem(itemId); };
    card.UpdateBtnStatus(RecordOf(card.ItemId).get());
    cards.emplace(card.ItemId, &card);
  }
  pageView->BindingData();
  pageControl->BindingPage(pages);
  pageChanged(pageView->currentPageIndex);
  if (firstVisit == 1) canTouch = true;
  else StartTask(FirstTip(scrollContent->FindBelow("Item0")));
}

Task PackageListScreen::FirstTip(Ref<Object> target) {
  const auto place = [&](const char* path, Vec2 offset) {
    Object* made = Create(path, object);
    made->SetPosition(target->ToWorld(offset));
    return made;
  };
  guideMask = place(look.guide->maskTemplate, look.guide->maskOffset);
  DrTip = place("Prefabs/Common/Guidefinger", look.guide->fingerOffset);
  DrTip->SetLocalScale({100, 100, 1});
  audioPlayer->Play(Load<Clip>(look.guide->voice));
  co_await Seconds{LengthOf(audioPlayer->clip.get())};
  canTouch = true;
}

void PackageListScreen::EndFirstVisit() {
  firstVisit = 1;
  if (look.guide) look.guide->firstVisitKey.Set(1);
  pageView->object->Get<ScrollView>()->SetEnabled(true);
  for (Object* guide : {guideMask, DrTip})
    if (guide) Destroy(guide);
}

void PackageListScreen::ActionClickItem(int itemId) {
  if (!canTouch || (itemId != 1 && firstVisit != 1) || clickList.contains(itemId)) return;
  EndFirstVisit();
  if (CheckPermissions(itemId)) BeginLevel(itemId);
}

DESCRIBE(PackageListScreen, Field(scrollContent), Field(pageControl), Field(pageView), Field(audioPlayer),
         Field(guideMask), Field(DrTip), Field(canTouch), Method(OnClickBack));

}  // namespace sprout
