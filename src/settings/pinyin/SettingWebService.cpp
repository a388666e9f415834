// Shows the web page of the pinyin sub-app's customer service inside the application.
#include "accounts/Membership.h"
#include "accounts/centre/CommonMergeManager.h"
#include "settings/service/UISettingWebService.h"

namespace sprout {

class SettingWebService : public UISettingWebService {
  std::string Address() const override {
    const std::string id = MembershipPinYin.UserId();
    return CommonMergeManager::ServiceAddress(AppType::Spell, id,
                                              id == "0" ? "游客" : MembershipPinYin.NickName());
  }
};
DESCRIBE(SettingWebService, Base(UISettingWebService));

}  // namespace sprout
