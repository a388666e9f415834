#pragma once
// A card that fetches what it needs, with the progress on itself, and then opens. One that is ready opens at
// once; of several that are fetching only the last to finish opens by itself, and the others with the next
// tap.
//
//   class MathLevelItem : public Component, FetchingCard { … };
#include "engine/core/Object.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

class FetchingCard {
 protected:
  ~FetchingCard() = default;

  // Runs the queue, which has all its steps; an empty one is done at once. `card` is this very object.
  void Fetch(Component* card, std::shared_ptr<BatchDownloadQueue> steps);
  void StopFetching();   // what has come is kept
  void LeaveFetching();  // when the card goes: the packages still come, but nothing opens
  bool IsFetching() const { return queue && queue->IsRuning; }

  virtual int CountDownloads(int change) = 0;  // of all such cards; gives how many there are now
  virtual void ShowReady() = 0;
  virtual void ShowSlow() = 0;    // the server takes its time
  virtual void ShowFailed() = 0;  // people have read why
  virtual void Open() = 0;

  bool isClicking = false;  // a tap is being served

 private:
  void OnFetched(const Component& card);
  void SetCounted(bool counts);

  std::shared_ptr<BatchQueue> queue;
  bool isCounted = false;
};

}  // namespace sprout
