#pragma once
// Reports to advertisers, sent through the servers of the English sub-app and the knowledge courses. UserDal
// has the reports for the literacy sub-app.
#include "accounts/Advertisers.h"
#include "engine/core/Event.h"

namespace sprout {

template <AppType App>
struct PromotionDal {
  using Told = std::function<void(bool)>;
  void OppoActivate(std::string type, std::string oaid, Told told = {}) const {
    ReportToAdvertiser(App, "Oppo", type, oaid, told);
  }
  void OppoOcpcActivate(std::string type, std::string oaid, Told told = {}) const {
    ReportToAdvertiser(App, "OppoOcpc", type, oaid, told);
  }
  void VivoActivate(std::string type, std::string oaid, Told told = {}) const {
    ReportToAdvertiser(App, "Vivo", type, oaid, told);
  }
  void XiaomiActivate(std::string type, std::string oaid, Told told = {}) const {
    ReportToAdvertiser(App, "Xiaomi", type, oaid, told);
  }
  void HonorActivate(std::string type, std::string oaid, Told told = {}) const {
    ReportToAdvertiser(App, "Honor", type, oaid, told);
  }
};

using EnglishPromotionDal = PromotionDal<AppType::English>;

struct SimpleDal : PromotionDal<AppType::Knowledge> {
  void BaiduTgActivate(std::string type, std::string oaid, Told told = {}) const;
  // Requests the server's time, and how long PromotionService waits before it sends its reports. `callback`
  // also runs after an error.
  void GetSetting(Action callback = {}) const;
  void AppStartup() const;
};

}  // namespace sprout
