#pragma once
// Bring the learner's data up to date after a login. Each step starts all its requests at once and is done
// when all are counted; some are counted as soon as they are on their way.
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

// When the lists on the server have last changed, which the next step compares with.
struct RequestPriorityHighStep : CountingStep {
  RequestPriorityHighStep() : CountingStep(2) {}
  void Begin() override;
};

// The lists without which the home and the level map cannot be shown. A failure matters only where there is
// no list yet.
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

// Requests whose replies may arrive while the child is playing already.
class RequestPriorityLowStep : public CountingStep {
 public:
  RequestPriorityLowStep() : CountingStep(7) {}
  void Begin() override;
  void RequestSingleModuleRes();
  void RequestRecommendRes() { Count(); }  // nothing is recommended yet, and so on
  void RequestAppList() { Count(); }
  void InitAppInstallStatus() { Count(); }
  void InitUserInfo() { Count(); }
  void InitTrophy();
  void CheckBootstrap();
};

}  // namespace sprout
