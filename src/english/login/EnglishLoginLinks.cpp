// The links for parents on the English login screen: a film, customer service, sharing the application, and
// complaints.
#include "accounts/Membership.h"
#include "accounts/centre/CommonMergeManager.h"
#include "accounts/login/LoginDialogs.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Template.h"
#include "english/login/EnglishLoginBehaviour.h"
#include "platform/ApplicationUtil.h"
#include "platform/ExternalLinks.h"
#include "platform/PreferenceKeys.h"
#include "sharing/Share.h"
#include "ui/GameManager.h"
#include "video/overlays/OverlayVideo.h"

namespace sprout {

// The callback that runs when the film closes holds its own reference to the music instead of
// `this`, so it does not depend on the login screen. The reference is tested because the source
// may be gone by then.
void EnglishLoginBehaviour::ClickVideo() {
  Create("EnglishPrefabs/Login/OpenVideo")->Get<OpenVideoBehaviour>()->videoCloseAction = [music = audioBg] {
    if (music) music->Play();
  };
  audioBg->Stop();
}

// The gate answers later, when the screen may already be closed, hence the test of `self`.
void EnglishLoginBehaviour::OnCallCustomerServiceBtn() {
  GameManager::Instance().ShowParentalgate([self = Ref(this)] {
    if (self) self->ShowService();
  });
}

void EnglishLoginBehaviour::ShowService() {
  // Three ways are tried in order and the first that applies ends the function: the browser, the
  // Android side for the channel "Huawei", then a page inside the application.
  const std::string address = CommonMergeManager::ServiceAddress(
      AppType::English, std::to_string(EnglishMembership.UserId()), EnglishMembership.Nickname());
  if (ApplicationUtil::JumpBrowser(address)) return;
  if (ApplicationUtil::GetUmConfigTagStr() == "Huawei")
    return HostDevice::TellAndroid("ShowWebService", {address});
  const Action close = [this] { panel->SetActive(false); };
  // The action is set by field name on each component, so this code needs no knowledge of the type
  // that holds it.
  for (auto& part : Create("EnglishPrefabs/Setting/SettingWebService", object)->Components())
    SetField(*part, "ActionClose", Conversion<Action>::To(close));
  panel->SetActive(true);
}

void EnglishLoginBehaviour::OnShareBtn() {
  GameManager::Instance().ShowParentalgate([self = Ref(this)] {
    using namespace EnglishUserDefaultKey;
    if (!self) return;
    // The parameter is appended without a separator, so the stored address has to end in one:
    // `...?` and channel 7 give `...?channel_id=7`.
    self->object->Get<Share>()->ShowShareUrlUI(
        self->object, fmt::format("{}channel_id={}", ShareAppUrl.Get(), ApplicationUtil::GetChannelId()),
        ShareAppTitle.Get(), ShareAppDescription.Get(), ShareAppImage.Get());
  });
}

void EnglishLoginBehaviour::ClickReport() { OfferReportCentre(); }

}  // namespace sprout
