#include "progress/play_time/DayMarks.h"

#include "engine/core/Clock.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"

namespace sprout {

using ApplicationUtil::ServerTime;

static std::string TimeOf(const std::string& key) { return key + "_Time"; }

int DayMarks::Today() { return ApplicationUtil::Today().tm_yday + 1; }

void DayMarks::Stamp(const std::string& key) {
  Preferences::Set(TimeOf(key), std::to_string(ServerTime()));
  made.insert(key);
}

bool DayMarks::IsOfToday(const std::string& key) const {
  constexpr int64_t Tolerance = 5;  // in seconds; estimates of the server's time may differ by this much
  const int64_t time = DataConverter::ToInt64(Preferences::GetText(TimeOf(key)));
  // Without a stored time, the preference comes from an older version and counts as set today.
  if (!time) return true;
  const std::tm then = Clock::Local(static_cast<double>(time)), today = ApplicationUtil::Today();
  const int64_t latest = ServerTime() - (made.contains(key) ? 0 : static_cast<int64_t>(Clock::Uptime()));
  return then.tm_year == today.tm_year && then.tm_yday == today.tm_yday && time <= latest + Tolerance;
}

}  // namespace sprout
