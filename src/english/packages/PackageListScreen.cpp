#include "english/packages/PackageListScreen.h"

#include "english/packages/PackageCard.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "resources/download/Downloader.h"

namespace sprout {

void PackageListScreen::Start() {
  pageView->OnPageChanged = [this](int index) { pageChanged(index); };
  FollowDownloads();
  firstVisit = look.firstVisitKey.Get();
  pageView->object->Get<ScrollView>()->SetEnabled(firstVisit == 1);
  RequestList();
  RequestResList();
  EnglishStatsService::getInstance().ModuleClick(look.module);
}

void PackageListScreen::OnClickBack() {
  if (std::exchange(isLeaving, true)) return;
  EnglishDownloader::getInstance().StopAll();
  Packages().SaveConfig();
  GoBack();
}

void PackageListScreen::GoBack() const { PackageSceneHelper::LoadScene("EnglishMainSceneNew", true); }

PackageCard* PackageListScreen::CardOf(int itemId) {
  return cards.contains(itemId) ? cards[itemId].get() : nullptr;
}

void PackageListScreen::BindingList() {
  constexpr Vec2 Page{970, 565};
  const int count = CardCount(), pageSize = 2 * look.columns;
  if (count == 0) return;
  for (Object* page : std::vector(scrollContent->Children())) Destroy(page);
  cards.clear();
  const int pages = (count - 1) / pageSize + 1;
  scrollContent->SetSize({Page.x * float(pages), Page.y});
  Object* page = nullptr;
  for (int i = 0; i < count; ++i) {
    const int slot = i % pageSize;
    if (slot == 0) {
      page = Create(look.pageTemplate, scrollContent);
      page->SetName(fmt::format("page{}", i / pageSize));
      page->SetInset(Edge::Left, Page.x * float(i / pageSize), Page.x);
      page->SetInset(Edge::Top, look.pageTop, Page.y);
    }
    Object* made = Create(look.cardTemplate, page);
    made->SetName(fmt::format("Item{}", i));
    made->SetInset(Edge::Left, look.firstCard.x + look.step.x * float(slot % look.columns), look.cardSize.x);
    made->SetInset(Edge::Top, look.firstCard.y + look.step.y * float(slot / look.columns), look.cardSize.y);
    PackageCard& card = Fill(*made, i);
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
  if (!canTouch || (itemId != 1 && firstVisit != 1) || clickList.contains(itemId)) return;
  EndFirstVisit();
  if (CheckPermissions(itemId)) BeginLevel(itemId);
}

DESCRIBE(PackageListScreen, Field(scrollContent), Field(pageControl), Field(pageView), Field(audioPlayer),
         Field(canTouch), Method(OnClickBack));

}  // namespace sprout
