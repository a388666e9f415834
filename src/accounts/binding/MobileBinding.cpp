#include "accounts/binding/MobileBinding.h"

#include "accounts/LoginQueues.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

void MobileBinding::onMobileBinding() {
  if (CheckNumberAndCode()) Bind();
}

void MobileBinding::onCloseMobileBinding() {
  ApplicationUtil::loginType = {};
  if (MobileLoginClose) MobileLoginClose();
  Destroy(object);
}

void MobileBinding::CheckLogin(CheckLoginData::MobileType mobileType, std::string mobile, std::string captcha,
                               bool needReadName, std::optional<UserInfo> userInfo) {
  sprout::CheckLogin().Start({.LoginType = LoginType::Mobile,
                              .NeedRealName = needReadName,
                              .mobileType = mobileType,
                              .Mobile = std::move(mobile),
                              .Captcha = std::move(captcha),
                              .UserInfo = std::move(userInfo)});
}

DESCRIBE(MobileBinding, Base(PhoneLoginForm), Method(onMobileBinding), Method(onCloseMobileBinding));

}  // namespace sprout
