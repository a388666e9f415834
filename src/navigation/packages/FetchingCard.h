#pragma once
// A card that downloads what it needs, shows the progress, and then opens. If nothing is missing, it opens
// immediately. If several cards are downloading, only the last one to finish opens automatically; the others
// need another tap.
//
//   class MathLevelItem : public Component, FetchingCard { … };
#include "engine/core/Object.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

class FetchingCard {
 protected:
  ~FetchingCard() = default;

  // Runs the queue of download steps; if it is empty, the card opens immediately. `card` must be this object.
  void Fetch(Component* card, std::shared_ptr<BatchDownloadQueue> steps);
  void StopFetching();  // stops the download; what was downloaded is kept
  // for a card that is being destroyed: the download continues, but nothing opens at its end
  void LeaveFetching();
  bool IsFetching() const { return queue && queue->IsRuning; }

  // adds `change` to the number of cards that are downloading, and returns the new number
  virtual int CountDownloads(int change) = 0;
  virtual void ShowReady() = 0;
  virtual void ShowSlow() = 0;    // the server is slow to respond
  virtual void ShowFailed() = 0;  // an error message was already shown
  virtual void Open() = 0;

  bool isClicking = false;  // a tap is being handled, so further taps are ignored

 private:
  void OnFetched(const Component& card);
  void SetCounted(bool counts);

  std::shared_ptr<BatchQueue> queue;
  bool isCounted = false;
};

}  // namespace sprout
