#pragma once
// The stores and platforms that advertise the application, and the reports that tell them what became of an
// installation.
#include <functional>
#include <span>
#include <string>
#include <string_view>

#include "platform/PreferenceKey.h"
#include "platform/SubApp.h"

namespace sprout {

struct Advertiser {
  // Which editions tell this advertiser about new and active learners: only the one built around the literacy
  // sub-app, or all.
  enum class Known { ToLiteracy, ToAll };

  std::string_view name, channel, path;
  Known known;
  // The literacy sub-app's preference keys; those of the other sub-apps are derived from them.
  // `registerSeconds` and `successSeconds` hold the seconds until the advertiser is told that the learner has
  // registered, and that the learner still uses the application. `isSuccess` is 1 once the second report was
  // accepted.
  PreferenceKey<std::string> registerSeconds, successSeconds;
  PreferenceKey<int> isSuccess;

  bool IsTimedBy(AppType app) const { return app == AppType::Chinese || known == Known::ToAll; }
};
std::span<const Advertiser> Advertisers();

// Tells an advertiser that the application was activated (`type` "1"), that the learner has registered ("2"),
// or that the learner is still using it after a while ("3"). Nothing is sent before the parents have agreed
// to the privacy policy, or without `oaid`, the device's advertising identifier. `accepted` is called only on
// success.
void ReportToAdvertiser(AppType backEnd, std::string_view advertiser, const std::string& type,
                        const std::string& oaid, std::function<void(bool)> accepted = {});

}  // namespace sprout
