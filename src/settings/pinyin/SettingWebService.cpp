// The page of pinyin's customer service inside the application.
#include "accounts/Membership.h"
#include "engine/files/Digest.h"
#include "platform/ApplicationUtil.h"
#include "settings/service/UISettingWebService.h"

namespace sprout {

class SettingWebService : public UISettingWebService {
  std::string Address() const override {
    const std::string id = MembershipPinYin.UserId();
    return fmt::format("{}/h5/service?user_id={}&nickname={}",
                       ApplicationUtil::SetDomainApi(Setting{"addresses.pinyinWeb"}), EscapeUrl(id),
                       EscapeUrl(id == "0" ? "游客" : MembershipPinYin.NickName()));
  }
};
DESCRIBE(SettingWebService, Base(UISettingWebService));

}  // namespace sprout
