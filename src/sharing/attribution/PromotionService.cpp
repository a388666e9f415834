/*
 * Keeps two timers per advertiser and sends a report when one runs out. BeginPlay starts them for
 * the advertisers that match the channel and this back end. Nothing fires by itself: CheckPlayTime
 * has to be called repeatedly to notice that a time has passed.
 */
#include "sharing/attribution/PromotionService.h"

#include "engine/core/Clock.h"
#include "engine/device/HostDevice.h"
#include "platform/DataConverter.h"

namespace sprout {

// Sub-apps other than English and Knowledge share the service of the literacy sub-app.
PromotionService& PromotionService::OfPackage() {
  const AppType installed = SubApps::Installed().type;
  if (installed == AppType::English) return TimePromotionAbcService::getInstance();
  if (installed == AppType::Knowledge) return TimePromotionKnowService::getInstance();
  return StudyTimeService::getInstance();
}

void PromotionService::BeginPlay(std::string_view channel) {
  for (const Advertiser& advertiser : Advertisers()) {
    if (advertiser.channel != channel || !advertiser.IsTimedBy(backEnd)) continue;
    BeginPlayRegisterSuccessTime(advertiser);
    if (SubApps::Of(backEnd).Key(advertiser.isSuccess).Get() == 0) BeginPlaySuccessTime(advertiser);
  }
}

void PromotionService::BeginPlaySuccessTime(const Advertiser& advertiser) {
  // The map's key is the advertiser's address, so the entries of Advertisers() must stay in place
  // while the service lives.
  Begin(timers[&advertiser].success, advertiser.successSeconds);
}

void PromotionService::BeginPlayRegisterSuccessTime(const Advertiser& advertiser) {
  Timer& registered = timers[&advertiser].registered;
  if (!registered.hasFired) Begin(registered, advertiser.registerSeconds);
}

void PromotionService::Begin(Timer& timer, PreferenceKey<std::string> seconds) const {
  // A running timer keeps its start, so opening the home screen again doesn't prolong the wait.
  if (std::exchange(timer.isRunning, true)) return;
  timer.seconds = DataConverter::ToDouble(SubApps::Of(backEnd).Key(seconds).Get(), timer.seconds);
  timer.begin = Clock::Unix();
}

void PromotionService::CheckPlayTime() {
  for (auto& [advertiser, its] : timers) {
    Check(its.success, *advertiser, "3");
    Check(its.registered, *advertiser, "2");
  }
}

void PromotionService::Check(Timer& timer, const Advertiser& advertiser, const char* type) const {
  // A waiting time of zero never comes due. With a start of 1000 and a wait of 60 seconds, the
  // report is still held back at 1060 and goes out at 1061.
  const bool isDue = timer.isRunning && timer.seconds > 0 && Clock::Unix() - timer.begin > timer.seconds;
  if (!isDue) return;
  // Stopping the timer first limits it to one report per start. hasFired then keeps the
  // registration timer from being started again.
  timer.isRunning = false;
  timer.hasFired = true;
  ReportToAdvertiser(backEnd, advertiser.name, type, HostDevice::Ask("getStrOaid"));
}

}  // namespace sprout
