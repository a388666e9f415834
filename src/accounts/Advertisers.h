#pragma once
// The stores and platforms that advertise the application, and the reports by which they learn of an install.
#include <functional>
#include <span>
#include <string>
#include <string_view>

#include "platform/PreferenceKey.h"
#include "platform/SubApp.h"

namespace sprout {

struct Advertiser {
  enum class Known { ToLiteracy, ToAll };  // which editions have timers for it

  std::string_view name, channel, path;
  Known known;
  // Literacy's keys, which stand for their twins: seconds until each report, and that "3" was accepted.
  PreferenceKey<std::string> registerSeconds, successSeconds;
  PreferenceKey<int> isSuccess;

  bool IsTimedBy(AppType app) const { return app == AppType::Chinese || known == Known::ToAll; }
};
std::span<const Advertiser> Advertisers();

// Type "1": the copy was activated, "2": the learner has registered, "3": has stayed. Nothing is sent before
// the parents' consent or without the device's advertising identifier. `accepted` hears of successes only.
void ReportToAdvertiser(AppType backEnd, std::string_view advertiser, const std::string& type,
                        const std::string& oaid, std::function<void(bool)> accepted = {});

}  // namespace sprout
