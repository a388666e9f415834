#pragma once
// The steps that update the learner's data after a login. Each step sends several requests at once, and ends
// when all of them are finished. Requests whose replies aren't needed for the login count as finished when
// they are sent.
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

// Loads the times when the lists on the server were last changed. The next step uses them to find out which
// lists are newer than those on the device.
struct RequestPriorityHighStep : CountingStep {
  RequestPriorityHighStep() : CountingStep(2) {}
  void Begin() override;
};

// Loads the lists that the home screen and the level map need. If a request fails, the login only fails when
// the device has no older copy of the list.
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

// Sends the requests whose replies aren't urgent. They may arrive while the child is already playing.
class RequestPriorityLowStep : public CountingStep {
 public:
  RequestPriorityLowStep() : CountingStep(7) {}
  void Begin() override;
  void RequestSingleModuleRes();
  // The requests RequestRecommendRes, RequestAppList, InitAppInstallStatus and InitUserInfo do nothing at
  // present. They only count as finished.
  void RequestRecommendRes() { Count(); }
  void RequestAppList() { Count(); }
  void InitAppInstallStatus() { Count(); }
  void InitUserInfo() { Count(); }
  void InitTrophy();
  void CheckBootstrap();
};

}  // namespace sprout
