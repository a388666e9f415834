#pragma once
// The card of a level that can be tapped. It downloads the packages that the level needs, shows the progress,
// and then opens the level. If nothing is missing, the level opens immediately. If several cards are
// downloading, only the one that finishes last opens its level. The others must be tapped again.
//
//   class MathLevelItem : public Component, FetchingCard { … };
#include "engine/core/Object.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

class FetchingCard {
 protected:
  ~FetchingCard() = default;

  // Runs the steps that download and unpack the packages. If there are no steps, the level opens immediately.
  // `card` is the component that derives from FetchingCard.
  void Fetch(Component* card, std::shared_ptr<BatchDownloadQueue> steps);
  void StopFetching();  // stops the download; the part that is already loaded is kept
  // For a card that is being destroyed: its download continues, but its level doesn't open at the end.
  void LeaveFetching();
  bool IsFetching() const { return queue && queue->IsRuning; }

  // Adds `change` to the number of cards that are downloading, and returns the new number. All cards of a
  // screen share this number.
  virtual int CountDownloads(int change) = 0;
  virtual void ShowReady() = 0;
  virtual void ShowSlow() = 0;  // called when the server answers slowly
  // Called when the download has failed; the user has already seen an error message.
  virtual void ShowFailed() = 0;
  virtual void Open() = 0;

  bool isClicking = false;  // true while a tap is being handled; further taps are ignored

 private:
  int RunningDownloads() { return CountDownloads(0); }
  void OnFetched(const Component& card);
  void SetCounted(bool counts);

  std::shared_ptr<BatchQueue> queue;
  bool isCounted = false;
};

}  // namespace sprout
