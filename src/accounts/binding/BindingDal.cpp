#include "accounts/binding/BindingDal.h"

#include "engine/files/Digest.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"

namespace sprout::BindingDal {

static void Ask(const std::string& path, ModelCallback<bool> callback) {
  CenterkService().CallAPI(AppConst::CommonHost + path, Typed(callback));
}

void GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback) {
  Ask(fmt::format("/v1/user/send-sms?mobile={}&scene=user_bind", EscapeUrl(mobile)), std::move(callback));
}

void GetBindMobile(std::string mobile, std::string captcha, ModelCallback<bool> callback) {
  Ask(fmt::format("/v1/user/bind-mobile?mobile={}&captcha={}&device_id={}", EscapeUrl(mobile),
                  EscapeUrl(captcha), EscapeUrl(ApplicationUtilSpell::GetDeviceUniqueIdentifier())),
      std::move(callback));
}

}  // namespace sprout::BindingDal
