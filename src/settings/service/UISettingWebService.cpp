#include "settings/service/UISettingWebService.h"

#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/files/Digest.h"
#include "platform/ApplicationUtil.h"
#include "ui/ScreenFitting.h"

namespace sprout {

static Setting WebHost(AppType app) {
  switch (app) {
    case AppType::Spell:
      return {"addresses.pinyinWeb"};
    case AppType::Math:
      return {"addresses.mathWeb"};
    case AppType::English:
      return {"addresses.englishWeb"};
    default:
      return {"addresses.chineseWeb"};
  }
}

std::string ServiceAddress(AppType app, std::string_view userId, std::string_view nickname) {
  return fmt::format("{}/h5/service?user_id={}&nickname={}", ApplicationUtil::SetDomainApi(WebHost(app)),
                     EscapeUrl(userId), EscapeUrl(nickname));
}

std::string UISettingWebService::Address() const {
  return ServiceAddress(SubApps::Installed().type, CommonMembership::UserId(), CommonMembership::Nickname());
}

void UISettingWebService::Awake() {
  const long hundredths = std::lround(ShapeKey(ScreenShape::Present()) * 100);
  if (body && hundredths <= 177) body->SetLocalScale(hundredths < 177 ? 0.7f : 0.85f);
}

void UISettingWebService::Start() {
  webView->finished.Add([self = Ref(this)](int status) {
    if (self) self->hasFailed = status < 200 || status >= 400;
  });
  webView->Load(Address());
}

// A tab that is opened again keeps its page, unless that did not come.
void UISettingWebService::OnEnable() {
  if (std::exchange(hasFailed, false)) webView->Load(Address());
}

void UISettingWebService::ClickClose() {
  if (ActionClose) ActionClose();
  Destroy(object);
}

struct MathUISettingWebService : UISettingWebService {
  std::string Address() const override {
    return ServiceAddress(AppType::Math, std::to_string(MathMembership.UserId()), MathMembership.Nickname());
  }
};

struct EnglishUISettingWebService : UISettingWebService {
  std::string Address() const override {
    return ServiceAddress(AppType::English, std::to_string(EnglishMembership.UserId()),
                          EnglishMembership.EnNickname());
  }
};

DESCRIBE(UISettingWebService, Field(webView), Field(body), Field(ActionClose), Method(ClickClose));
DESCRIBE(MathUISettingWebService, Base(UISettingWebService));
DESCRIBE(EnglishUISettingWebService, Base(UISettingWebService));

}  // namespace sprout
