#pragma once
// Stores and platforms that advertise the application, and the reports that tell them of an installation.
#include <functional>
#include <span>
#include <string>
#include <string_view>

#include "platform/PreferenceKey.h"
#include "platform/SubApp.h"

namespace sprout {

struct Advertiser {
  // Whether only literacy or all editions send timed reports to this advertiser.
  enum class Known { ToLiteracy, ToAll };

  std::string_view name, channel, path;
  Known known;
  // Preference keys of literacy, from which those of the other sub-apps are derived: the seconds until the
  // reports of types "2" and "3", and whether the report "3" was accepted.
  PreferenceKey<std::string> registerSeconds, successSeconds;
  PreferenceKey<int> isSuccess;

  bool IsTimedBy(AppType app) const { return app == AppType::Chinese || known == Known::ToAll; }
};
std::span<const Advertiser> Advertisers();

// Reports to an advertiser that the application was activated (type "1"), that the learner has registered
// ("2") or has stayed ("3"). Nothing is sent before the parents' consent or without `oaid`, the device's
// advertising identifier. `accepted` is called only on success.
void ReportToAdvertiser(AppType backEnd, std::string_view advertiser, const std::string& type,
                        const std::string& oaid, std::function<void(bool)> accepted = {});

}  // namespace sprout
