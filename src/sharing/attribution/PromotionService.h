#pragma once
// Conversion timers. Some seconds after the home screen has opened, they report to an advertiser that the
// learner has registered, and later that the child is still there. They use the device's clock and don't
// survive a restart.
#include <map>

#include "accounts/Advertisers.h"
#include "platform/PreferenceKey.h"
#include "platform/Singleton.h"

namespace sprout {

class PromotionService {
 public:
  explicit PromotionService(AppType backEnd) : backEnd(backEnd) {}
  static PromotionService& OfPackage();

  // Starts both timers for the channel's advertiser. The timer for success is skipped once its report was
  // accepted.
  void BeginPlay(std::string_view channel);
  void BeginPlaySuccessTime(const Advertiser& advertiser);
  void BeginPlayRegisterSuccessTime(const Advertiser& advertiser);  // runs only once until the next restart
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
