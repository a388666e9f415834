// The dialogs that open over the app centre.
#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Template.h"
#include "navigation/PhoneBinding.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "startup/home/HomeScreen.h"
#include "ui/AudioHelper.h"

namespace sprout {

Object* HomeScreen::CreateDialog(std::string_view path, float padScale) {
  Object* dialog = sprout::Create(path, FindObject("CanvasUser"));
  if (!dialog || !ApplicationUtil::IsDeviceForPad()) return dialog;
  // Only the dialog's box is scaled on tablets, so that the dark overlay behind it still covers the whole
  // screen.
  Object* box = dialog->Child("body");
  (box ? box : dialog)->SetLocalScale(padScale);
  return dialog;
}

void HomeScreen::OpenBinding(std::string_view path, Action bindingSuccess, Action actionBack) {
  StopEntering();
  PhoneBinding::Open(path, FindObject("CanvasUser"), bindingSuccess, actionBack);
}

void HomeScreen::ClickBinding() {
  if (edition.leadsPartnersToBinding && ApplicationUtil::IsKdvChannel()) {
    StopEntering();
    return PhoneBinding::OpenPartnerPage();
  }
  if (!CommonMembership::Mobile().empty()) return;
  if (edition.kind == HomeKind::Partner && UserDefaultKey::IsKdvLogin.Get() != 0) return;
  ApplicationUtil::mainSceneType = MainSceneType::HomeBinding;
  OpenBinding("Prefabs/Vip/BindngPhone", [self = Ref(this)] {
    if (self) self->InitUserInfo();
  });
}

// Called when a sub-app can only be opened from the literacy edition, because one app store publishes each
// sub-app separately. Offers to bind a phone number first, and then opens the store's page with the literacy
// edition.
void HomeScreen::SpellGoOtherApp() {
  AudioHelper::PlayAudio(audioDubZef, "Common/unlock");
  if (!CommonMembership::Mobile().empty()) {
    CreateDialog("Prefabs/Vip/SpellPhoneHint", 0.8f);
    return;
  }
  auto open = [self = Ref(this)] {
    if (self) self->GoChineseApp();
  };
  auto bound = [self = Ref(this), open] {
    if (self) self->InitUserInfo();
    open();
  };
  OpenBinding("Prefabs/Vip/SpellBindngPhoneHint", bound, open);
}

void HomeScreen::GoChineseApp() const {
  const std::string address = edition.tellsStorePage ? AppConst::ChinesLoadUrl.Text() : std::string();
  HostDevice::TellAndroid("GoToScore", {std::string(SubApps::Chinese.package), address});
}

bool HomeScreen::LeadsElsewhere(AppType app) const {
  if (UmConfigTag != "Huawei") return false;
  if (edition.kind == HomeKind::Pinyin) return app != SubApps::Installed().type;
  return fromApp == ApplicationUtil::AppSpell && app != AppType::Spell && app != AppType::Knowledge;
}

void HomeScreen::Enter(AppType app) {
  if (LeadsElsewhere(app)) return SpellGoOtherApp();
  EnterSubApp(app);
  // Further taps are ignored only if a loading screen has appeared. Until then, the child can still choose
  // another sub-app.
  isClick = LoadingCtrl::IsLeaving();
}

}  // namespace sprout
