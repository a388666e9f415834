/*
 * Builds the addresses of the agreement pages and shows them in a panel. An address is put
 * together from a domain, a sub-app's folder and a file name from AgreementNames; the carrier's
 * terms have a fixed address instead. OpenAgreement creates the panel, gives it the address and
 * then starts loading, in that order, because the panel loads whatever protocolURL holds at that
 * moment.
 */
#include "accounts/consent/AgreementPages.h"

#include "accounts/SubAppProfile.h"
#include "engine/physics/HitShapes.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/WebPage.h"
#include "platform/ExternalLinks.h"
#include "platform/PreferenceKeys.h"

namespace sprout {
namespace {

constexpr Setting CarrierPage{"addresses.carrierAgreement"};

std::string UrlOn(const std::string& domain, std::string_view folder, AgreementPage page) {
  // The page value is used as an index, so AgreementNames must keep the order of the enumeration.
  // Carrier has no entry there and must not get this far.
  return fmt::format("https://www.{}/h5/{}/{}.htm", domain, folder,
                     AgreementNames[static_cast<int>(page)].name);
}

}  // namespace

std::string AgreementUrl(std::string_view folder, AgreementPage page) {
  if (page == AgreementPage::Carrier) return CarrierPage;
  const std::string domain = UserDefaultKey::DoMainApi.Get();
  return domain.empty() ? BuiltInAgreementUrl(folder, page) : UrlOn(domain, folder, page);
}
std::string BuiltInAgreementUrl(std::string_view folder, AgreementPage page) {
  return UrlOn(Setting{"domain"}, folder, page);
}

std::string_view AgreementFolder(AppType app) { return ProfileOf(app).agreements; }

Agreement LoginAgreement(int index) {
  const std::string_view folder = AgreementFolder(SubApps::Installed().type);
  // The folder can stay empty because the carrier's page doesn't use it. An index other than 2 or
  // 3 falls through to the user agreement.
  if (index == 3) return {AgreementUrl({}, AgreementPage::Carrier), "中国移动认证服务协议"};
  if (index == 2) return {AgreementUrl(folder, AgreementPage::Policy), "隐私政策"};
  return {AgreementUrl(folder, AgreementPage::Agreement), "用户服务协议"};
}

void ProtocolWebView::StartLoadWebView() {
  // Other addresses are logged and not loaded; the panel stays open.
  if (protocolURL.starts_with("https://") || protocolURL.starts_with("http://")) webView->Load(protocolURL);
  else LogError("{} is no page of the web", protocolURL);
}

void ProtocolWebView::Update() {
  if (Keys::WentDown(Key::Escape)) ClickClose();
}

void ProtocolWebView::ClickClose() {
  // The action runs while the panel still exists, so it may still use it.
  if (ActionClose) ActionClose();
  Destroy(object);
}

void ProtocolNewWebView::Update() {
  // Looks for a shape only in the frame in which the pointer is released. This panel destroys
  // itself directly and doesn't run ActionClose.
  const HitShape* hit = Pointer::WentUp() ? Shapes::At(Pointer::World()) : nullptr;
  if (Keys::WentDown(Key::Escape) || (hit && hit->object->Name() == "BtnBack")) Destroy(object);
}

std::string_view PinyinAgreementPanel(bool isPad) {
  return isPad ? "Prefabs/Pad/Protocol/ProtocolWebViewPad" : "Prefabs/Protocol/ProtocolWebViewPinYin";
}

ProtocolWebView* OpenAgreement(Object* parent, const std::string& url, const std::string& title,
                               std::string_view look) {
  // The order matters: if a panel is already open, JumpBrowser isn't called, so a second tap
  // doesn't open the page elsewhere as well.
  if (parent->GetBelow<ProtocolWebView>(true) || ApplicationUtil::JumpBrowser(url)) return nullptr;
  Object* made = Create(look, parent);
  if (!made) return nullptr;
  made->Stretch();
  auto* panel = made->Get<ProtocolWebView>();
  panel->protocolURL = url;
  if (!title.empty()) panel->titleText->text = title;
  panel->StartLoadWebView();
  return panel;
}

DESCRIBE(ProtocolWebView, Field(webView), Field(titleText), Field(protocolURL), Method(StartLoadWebView),
         Method(ClickClose), Alias(ProtocolWebViewPinYin));
DESCRIBE(ProtocolNewWebView, Base(ProtocolWebView));

}  // namespace sprout
