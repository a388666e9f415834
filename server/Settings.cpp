#include "Settings.h"

#include <ctime>

#include "Catalogue.h"
#include "engine/core/Json.h"

namespace sprout::server {
namespace {

// Returns the default settings that the server sends to a sub-app. Clients use 0 or an empty text for missing
// settings, so only other values are listed. The exception is "auditing": if it is missing, clients assume
// that the app store is still reviewing this version.
const char* DefaultsOf(BackEnd backEnd) {
  switch (backEnd) {
    case Centre:
      return R"({"v3_ad_enable": 0, "new_ad_enable2": 0, "enable_activity_entry": 0, "enable_stats_trace": 1,
                 "show_free_btn": 0, "service_url": "~/h5/service.htm",
                 "bootstrap_video": {"shizi": "", "pinyin": "", "shuxue": "", "english": "", "zhishi": ""}})";
    case Knowledge:
      return R"({"h5_url": "~/h5/zhishi/course.htm", "h5_course_report_url": "~/h5/zhishi/report.htm"})";
    default:
      return R"({"auditing": 0, "allow_guest": 1, "enable_invite": 0, "enable_gift": 0, "ad_enable": 0,
                 "credit_game": 20, "credit_achievement": 100, "enable_update": 0, "force_update": 0, "ver": 0,
                 "share_title": "一起来学习吧", "share_url": "~/h5/share.htm?", "guide_url": "~/h5/guide.htm"})";
  }
}

}  // namespace

Answer GetSettings(Call& call) {
  Record settings = *ParseJson(DefaultsOf(call.backEnd))->AsRecord();
  for (const auto& [name, value] : call.catalogue.Settings(call.backEnd)) settings[name] = value;
  settings["server_time"] = time(nullptr);
  return {.data = std::move(settings)};
}

Answer GetTime(Call&) { return {.data = time(nullptr)}; }

Answer GetNewestVersion(Call& call) {
  const std::string running = call.Text("version");
  for (const auto& [name, value] : call.catalogue.Settings(call.backEnd))
    if (name == "newest_version") return {.data = value};
  return {.data = Fields({{"version", running}, {"content", ""}, {"file_url", ""}, {"force_update", false}})};
}

}  // namespace sprout::server
