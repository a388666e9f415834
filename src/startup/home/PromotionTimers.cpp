/*
 * Picks the service that starts the clocks from the kind of home, the installed sub-app and the
 * store.
 */
#include "startup/home/PromotionTimers.h"

#include "sharing/attribution/PromotionService.h"

namespace sprout {

void BeginPromotionClocks(HomeKind home, std::string_view channel) {
  constexpr std::string_view OfThePlainHome[] = {"Oppo", "Vivo", "Baidu", "OppoOcpc", "Huawei"};
  const AppType installed = SubApps::Installed().type;
  // Only this branch filters by store here; the other two pass on whatever channel they get. A
  // combination that matches no branch starts nothing.
  if (home == HomeKind::Literacy) {
    if (std::ranges::count(OfThePlainHome, channel)) StudyTimeService::getInstance().BeginPlay(channel);
  } else if (home == HomeKind::Knowledge && installed == AppType::Chinese) {
    LogInfo("识字推广！");
    StudyTimeService::getInstance().BeginPlay(channel);
  } else if (home == HomeKind::Pinyin && (installed == AppType::Knowledge || installed == AppType::English)) {
    LogInfo("{}", installed == AppType::English ? "蓝果果ABC推广！" : "蓝果果知识课推广！");
    PromotionService::OfPackage().BeginPlay(channel);
  }
}

}  // namespace sprout
