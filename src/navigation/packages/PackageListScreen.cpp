#include "navigation/packages/PackageListScreen.h"

#include "navigation/SubAppEntry.h"
#include "navigation/packages/PackageCard.h"

namespace sprout {

void PackageListScreen::Start() {
  pageView->OnPageChanged = [this](int index) { pageChanged(index); };
  FollowDownloads();
  BeginVisit(look.guide ? &*look.guide : nullptr);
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

void PackageListScreen::GoBack() const { OpenHomeOf(look.app); }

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
  ShowGuide(this, scrollContent->FindBelow("Item0"), audioPlayer);
}

void PackageListScreen::ActionClickItem(int itemId) {
  if (clickList.contains(itemId) || !TakesTap(itemId == 1)) return;
  if (CheckPermissions(itemId)) BeginLevel(itemId);
}

DESCRIBE(PackageListScreen, Field(scrollContent), Field(pageControl), Field(pageView), Field(audioPlayer),
         Inherited(guideMask), Inherited(DrTip), Inherited(canTouch), Method(OnClickBack));

}  // namespace sprout
