/*
 * Follows one tap from the download to the opening of the level. Fetch connects the queue's events
 * to the card, and OnFetched decides at the end whether the level opens. The number of downloading
 * cards, shared through CountDownloads, makes the last one win.
 */
#include "navigation/packages/FetchingCard.h"

#include "navigation/loading/LoadingCtrl.h"
#include "navigation/packages/PackageFailure.h"

namespace sprout {

void FetchingCard::Fetch(Component* card, std::shared_ptr<BatchDownloadQueue> steps) {
  StopFetching();
  isClicking = true;
  if (steps->IsEmpty()) return OnFetched(*card);
  queue = steps;
  steps->OnSlow.Add([this, card = Ref(card)] {
    if (card) ShowSlow();
  });
  steps->OnQueueComplete.Add([this, card = Ref(card)](int) {
    if (card) OnFetched(*card);
  });
  steps->OnQueueQuit.Add([this, card = Ref(card), own = steps.get()](int, const std::string& message) {
    ShowPackageFailure(message, TextAnchor::MiddleCenter);
    // A queue that has been stopped or replaced still reports its error, but must not change the
    // state of the card.
    if (!card || queue.get() != own) return;
    SetCounted(false);
    isClicking = false;
    ShowFailed();
  });
  steps->Start();
  // A card that had nothing to download has already opened, so it doesn't count as downloading.
  SetCounted(steps->IsRuning);
}

void FetchingCard::StopFetching() {
  // `queue` is emptied before Stop runs, so a quit event sent by Stop no longer matches the card's
  // queue.
  if (IsFetching()) std::exchange(queue, nullptr)->Stop();
  SetCounted(false);
  isClicking = false;
}

void FetchingCard::LeaveFetching() { SetCounted(false); }

void FetchingCard::SetCounted(bool counts) {
  // Counts changes of state, so repeated calls with the same value don't distort the shared
  // number.
  if (std::exchange(isCounted, counts) != counts) CountDownloads(counts ? 1 : -1);
}

void FetchingCard::OnFetched(const Component& card) {
  const bool wasReady = !isCounted;
  SetCounted(false);
  ShowReady();
  // If two cards are downloading, the first to finish leaves a count of 1 and stays closed. The
  // second leaves 0 and opens.
  const bool mayOpen = wasReady || RunningDownloads() == 0;
  isClicking = mayOpen && !LoadingCtrl::IsLeaving() && card.object->IsActive();
  if (isClicking) Open();
}

}  // namespace sprout
