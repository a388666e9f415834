/*
 * Loads the service page for the current learner, reports a failed load and tries again when the
 * panel is next enabled. Start and OnEnable both ask the virtual Address, so the variants for the
 * sub-apps replace only the type, user id and nickname.
 */
#include "settings/service/UISettingWebService.h"

#include "accounts/Membership.h"
#include "accounts/centre/CommonMergeManager.h"
#include "engine/core/World.h"
#include "navigation/AccountClosing.h"
#include "platform/ApplicationUtil.h"
#include "ui/ByShape.h"
#include "ui/WebPanels.h"

namespace sprout {

using CommonMergeManager::ServiceAddress;

std::string UISettingWebService::Address() const {
  return ServiceAddress(SubApps::Installed().type, CommonMembership::UserId(), CommonMembership::Nickname());
}

void UISettingWebService::Awake() {
  if (body) body->SetLocalScale(ByShape{0.7f, 0.85f}.Now());
}

void UISettingWebService::Start() {
  webView->finished.Add([self = Ref(this)](int status) {
    if (!self) return;
    // Statuses from 200 to 399 count as success; 404 or 0 counts as a failure.
    self->hasFailed = status < 200 || status >= 400;
    if (self->hasFailed) ShowPageFailure(*self->webView);
  });
  webView->message.Add(FollowServiceLink);
  webView->Load(Address());
}

// When the panel opens again, its page is loaded again only if that has failed before.
void UISettingWebService::OnEnable() {
  // The flag is cleared before loading, so one failure causes one new attempt. It is false at
  // first, which leaves the first load to Start.
  if (std::exchange(hasFailed, false)) webView->Load(Address());
}

void UISettingWebService::ClickClose() {
  // Runs while the panel still exists, since the callback is a member of it.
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
