#pragma once
// Sends two reports to the advertiser through which a family has found the application. Some time after the
// home screen has opened, it reports that the learner has registered, and later that the child is still using
// the application. The waiting times start anew when the application is restarted.
#include <map>

#include "accounts/Advertisers.h"
#include "platform/PreferenceKey.h"
#include "platform/Singleton.h"

namespace sprout {

class PromotionService {
 public:
  explicit PromotionService(AppType backEnd) : backEnd(backEnd) {}
  static PromotionService& OfPackage();

  // Starts the waiting times for both reports. The advertiser depends on `channel`, the app store or partner
  // through which the application was published. The second report isn't sent again once it was accepted.
  void BeginPlay(std::string_view channel);
  void BeginPlaySuccessTime(const Advertiser& advertiser);
  // Starts the waiting time for the report on the registration, unless it was already sent since the
  // application's start.
  void BeginPlayRegisterSuccessTime(const Advertiser& advertiser);
  void CheckPlayTime();

 private:
  struct Timer {
    bool isRunning = false, hasFired = false;
    double seconds = 0, begin = 0;
  };
  struct Timers {
    Timer success, registered;
  };
  void Begin(Timer& timer, PreferenceKey<std::string> seconds) const;
  void Check(Timer& timer, const Advertiser& advertiser, const char* type) const;

  const AppType backEnd;
  std::map<const Advertiser*, Timers> timers;
};

template <AppType App>
struct PromotionServiceOf : PromotionService, Singleton<PromotionServiceOf<App>> {
  PromotionServiceOf() : PromotionService(App) {}
};
using StudyTimeService = PromotionServiceOf<AppType::Chinese>;
using TimePromotionAbcService = PromotionServiceOf<AppType::English>;
using TimePromotionKnowService = PromotionServiceOf<AppType::Knowledge>;

}  // namespace sprout
