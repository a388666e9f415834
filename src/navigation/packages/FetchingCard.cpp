#include "navigation/packages/FetchingCard.h"

#include "navigation/loading/LoadingCtrl.h"
#include "navigation/packages/PackageFailure.h"

namespace sprout {

void FetchingCard::Fetch(Component* card, std::shared_ptr<BatchQueue> steps) {
  StopFetching();
  isClicking = true;
  if (steps->IsEmpty()) return Fetched(*card);
  queue = steps;
  steps->OnQueueComplete.Add([this, card = Ref(card)](int) {
    if (card) Fetched(*card);
  });
  steps->OnQueueQuit.Add([this, card = Ref(card), own = steps.get()](int, const std::string& message) {
    ShowPackageFailure(message, TextAnchor::MiddleCenter);
    if (!card || queue.get() != own) return;
    SetCounted(false);
    isClicking = false;
    ShowFailed();
  });
  steps->Start();
  // Counted only now, so that a card that is ready opens although another one is fetching.
  SetCounted(steps->IsRuning);
}

void FetchingCard::StopFetching() {
  if (IsFetching()) std::exchange(queue, nullptr)->Stop();
  SetCounted(false);
  isClicking = false;
}

void FetchingCard::SetCounted(bool counts) {
  if (std::exchange(isCounted, counts) != counts) CountDownloads(counts ? 1 : -1);
}

void FetchingCard::Fetched(const Component& card) {
  SetCounted(false);
  ShowReady();
  isClicking = CountDownloads(0) < 1 && !LoadingCtrl::IsLeaving() && card.object->IsActive();
  if (isClicking) Open();
}

}  // namespace sprout
