#include "startup/home/PromotionTimers.h"

namespace sprout {
namespace {

constexpr unsigned Literacy = 1, Knowledge = 2, Others = 4;  // which homes know a channel
struct Row {
  std::string_view channel, vendor;
  unsigned homes;
  PreferenceKey<int> told;  // that the child has played long enough
};
constexpr Row Rows[] = {
    {"Oppo", "Oppo", Literacy | Knowledge | Others, UserDefaultKey::IsOppoSuccess},
    {"Vivo", "Vivo", Literacy | Knowledge | Others, UserDefaultKey::IsVivoSuccess},
    {"Baidu", "Baidu", Literacy | Knowledge, UserDefaultKey::IsBaiduSuccess},
    {"OppoOcpc", "OppoOcpc", Literacy | Knowledge | Others, UserDefaultKey::IsOppoOcpcSuccess},
    {"Huawei", "Huawei", Literacy | Knowledge, UserDefaultKey::IsHuaweiSuccess},
    {"Xiaomi", "Xiaomi", Knowledge | Others, UserDefaultKey::IsXiaomiSuccess},
    {"BaiduOcpc", "BaiduOcpc", Knowledge, UserDefaultKey::IsBaiduOcpcSuccess},
    {"UcPop", "UcPop", Knowledge, UserDefaultKey::IsUcPopSuccess},
    {"Honor", "Honor", Knowledge | Others, UserDefaultKey::IsHonorSuccess},
    {"JlEngine", "Douyin", Knowledge, UserDefaultKey::IsDouyinSuccess},
};

}  // namespace

void BeginPromotionClocks(HomeKind home, std::string_view channel) {
  const SubApp& app = SubApps::Installed();
  unsigned wanted =
      home == HomeKind::Literacy                                    ? Literacy
      : home == HomeKind::Knowledge && app.type == AppType::Chinese ? Knowledge
      : home == HomeKind::Pinyin && (app.type == AppType::Knowledge || app.type == AppType::English) ? Others
                                                                                                     : 0;
  if (wanted == Knowledge) LogInfo("识字推广！");
  if (wanted == Others)
    LogInfo("{}", app.type == AppType::English ? "蓝果果ABC推广！" : "蓝果果知识课推广！");
  for (const Row& row : Rows) {
    if (!beginPromotionClock || !(row.homes & wanted) || row.channel != channel) continue;
    beginPromotionClock(app.type, row.vendor, PromotionClock::Register);
    if (app.Key(row.told).Get() == 0) beginPromotionClock(app.type, row.vendor, PromotionClock::Success);
  }
}

}  // namespace sprout
