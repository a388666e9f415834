/*
 * Shows packages as cards on pages and leads the child through the first visit. Start requests the
 * lists, BindingList builds the cards, and a tap goes through ActionClickItem to BeginLevel.
 * `firstVisit` and `canTouch` together decide which taps count, and EndFirstVisit lifts the
 * restrictions for good by storing the key.
 */
#include "english/packages/PackageListScreen.h"

#include "english/packages/CardGrid.h"
#include "english/packages/PackageCard.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "resources/download/Downloader.h"

namespace sprout {

void PackageListScreen::Start() {
  pageView->OnPageChanged = [this](int index) { pageChanged(index); };
  FollowDownloads();
  firstVisit = look.firstVisitKey.Get();
  // Pages cannot be scrolled during the guide, so the first card stays under the finger.
  pageView->object->Get<ScrollView>()->SetEnabled(firstVisit == 1);
  RequestList();
  RequestResList();
  EnglishStatsService::getInstance().ModuleClick(look.module);
}

void PackageListScreen::OnClickBack() {
  // `exchange` returns the old value, so a second tap on the button leaves here and the scene is
  // loaded once.
  if (std::exchange(isLeaving, true)) return;
  EnglishDownloader::getInstance().StopAll();
  Packages().SaveConfig();
  GoBack();
}

void PackageListScreen::GoBack() const { PackageSceneHelper::LoadScene("EnglishMainSceneNew", true); }

PackageCard* PackageListScreen::CardOf(int itemId) {
  // Tested first because `cards[itemId]` would insert an empty entry for an unknown id.
  return cards.contains(itemId) ? cards[itemId].get() : nullptr;
}

void PackageListScreen::BindingList() {
  const CardGrid grid{look.pageTemplate, look.cardTemplate, look.columns, look.pageTop,
                      look.cardSize,     look.firstCard,    look.step};
  const int count = CardCount(), pages = grid.PagesFor(count);
  // With no cards to show, the function returns before `cards` is cleared, and what was built
  // earlier stays.
  if (count == 0) return;
  cards.clear();
  int index = 0;
  for (Object* made : grid.Make(scrollContent, count)) {
    PackageCard& card = Fill(*made, index++);
    card.actionClick = [this](int itemId) { ActionClickItem(itemId); };
    card.UpdateBtnStatus(Packages().GetResInfo(card.ItemId).get());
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
  guideMask = place(look.maskTemplate, look.maskOffset);
  DrTip = place("Prefabs/Common/Guidefinger", look.fingerOffset);
  DrTip->SetLocalScale({100, 100, 1});
  audioPlayer->Play(Load<Clip>(look.guideVoice));
  // Taps are accepted only after the voice has finished; on later visits BindingList allows them
  // at once.
  co_await Seconds{LengthOf(audioPlayer->clip.get())};
  canTouch = true;
}

void PackageListScreen::EndFirstVisit() {
  firstVisit = 1;
  look.firstVisitKey.Set(1);
  pageView->object->Get<ScrollView>()->SetEnabled(true);
  for (Object* guide : {guideMask, DrTip})
    if (guide) Destroy(guide);
}

void PackageListScreen::ActionClickItem(int itemId) {
  // During the guide only the item with id 1 reacts: a tap on item 2 is dropped while `firstVisit`
  // is 0 and accepted once it is 1. Ids in `clickList` are ignored at any visit.
  if (!canTouch || (itemId != 1 && firstVisit != 1) || clickList.contains(itemId)) return;
  // Precedes the permission check, so the guide ends even if the tapped item turns out to be
  // locked.
  EndFirstVisit();
  if (CheckPermissions(itemId)) BeginLevel(itemId);
}

DESCRIBE(PackageListScreen, Field(scrollContent), Field(pageControl), Field(pageView), Field(audioPlayer),
         Field(canTouch), Method(OnClickBack));

}  // namespace sprout
