#pragma once
// The steps that update the learner's data after a login. Each one starts all its requests at once and ends
// when all are counted. Requests that nobody waits for are counted as soon as they are sent.
#include <string>

#include "platform/StepQueue.h"

namespace sprout {

class CountingStep : public ILoginStep {
 public:
  void CheckComplete() {
    if (completeCount == totalCount) Complete();
  }

 protected:
  explicit CountingStep(int totalCount) : totalCount(totalCount) {}
  void Count() {
    ++completeCount;
    CheckComplete();
  }
  const int totalCount;
  int completeCount = 0;
};

// Loads the times when the server's lists were last changed. The next step compares them with the local
// ones.
struct RequestPriorityHighStep : CountingStep {
  RequestPriorityHighStep() : CountingStep(2) {}
  void Begin() override;
};

// Loads the lists that the home and the level map need. A failure only matters if the device has no such
// list yet.
class RequestPriorityMediumStep : public CountingStep {
 public:
  RequestPriorityMediumStep() : CountingStep(8) {}
  void Begin() override;
  void RequestMainCategory();
  void RequestLevelList();
  void RequestChineseDictionary();
  void RequestChineseUserData();
  void RequestLevelRes();
  void RequestGenericRes();
  void RequestExamList();
};

// Sends requests whose replies may arrive while the child is already playing.
class RequestPriorityLowStep : public CountingStep {
 public:
  RequestPriorityLowStep() : CountingStep(7) {}
  void Begin() override;
  void RequestSingleModuleRes();
  void RequestRecommendRes() { Count(); }  // this request and the next three do nothing at present
  void RequestAppList() { Count(); }
  void InitAppInstallStatus() { Count(); }
  void InitUserInfo() { Count(); }
  void InitTrophy();
  void CheckBootstrap();
};

}  // namespace sprout
