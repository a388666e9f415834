/*
 * Holds the requests that only the knowledge courses need, beyond the advertiser reports they
 * share with the English sub-app.
 */
#include "sharing/attribution/PromotionDal.h"

#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "net/Assist.h"

namespace sprout {

// The report goes out under the plain name "Baidu", without the "Tg" of the method's name.
void SimpleDal::BaiduTgActivate(std::string type, std::string oaid, Told told) const {
  ReportToAdvertiser(AppType::Knowledge, "Baidu", type, oaid, std::move(told));
}

void SimpleDal::GetSetting(Action callback) const {
  AssistApi(AppType::Knowledge).GetSetting(std::move(callback));
}

// The identifier is asked for on Android only. It is escaped because it becomes part of the URL,
// and no callback waits for the result.
void SimpleDal::AppStartup() const {
  const std::string oaid = HostDevice::Get().IsAndroid() ? HostDevice::Ask("getStrOaid") : "";
  KnowledgeNetworkService().CallAPI(SubApps::Knowledge.host +
                                    "v1/stats/app-startup?device_id=" + EscapeUrl(oaid));
}

}  // namespace sprout
