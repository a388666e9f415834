#include "accounts/consent/AgreementPages.h"

#include "engine/draw/Canvas.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/WebPage.h"
#include "platform/ExternalLinks.h"

namespace sprout {
namespace {

constexpr Setting CarrierPage{"addresses.carrierAgreement"};

// The pages by their names on the web host.
constexpr struct {
  AgreementPage page;
  std::string_view name, title;
} Pages[] = {{AgreementPage::Agreement, "xieyi", "用户协议"},
             {AgreementPage::Policy, "zhengce", "隐私政策"},
             {AgreementPage::ChildrenGuide, "zhiyin", "儿童隐私保护指引"},
             {AgreementPage::OtherParties, "xinxi", "第三方收集个人信息的情况"}};

std::string UrlOn(const std::string& domain, std::string_view folder, AgreementPage page) {
  return fmt::format("https://www.{}/h5/{}/{}.htm", domain, folder, Pages[static_cast<int>(page)].name);
}

std::string HostOf(std::string_view url) {
  constexpr std::string_view Secure = "https://";
  if (!url.starts_with(Secure)) return {};
  url.remove_prefix(Secure.size());
  return std::string(url.substr(0, url.find_first_of("/?#")));
}

// Only the application's own pages and that of the carrier.
bool IsKnown(const std::string& url) {
  const std::string host = HostOf(url);
  return !host.empty() &&
         (host == HostOf(AgreementUrl("shizi", AgreementPage::Policy)) || host == HostOf(CarrierPage.Text()));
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

std::string_view AgreementFolder(AppType app) {
  switch (app) {
    case AppType::Chinese:
      return "shizi";
    case AppType::Spell:
      return "pinyin";
    case AppType::English:
      return "abc";
    case AppType::Math:
      return "zozid";
    default:
      return "privacy";
  }
}

Agreement LoginAgreement(int index, std::string_view folder) {
  if (index == 3) return {AgreementUrl({}, AgreementPage::Carrier), "中国移动认证服务协议"};
  if (index == 2) return {AgreementUrl(folder, AgreementPage::Policy), "隐私政策"};
  return {AgreementUrl(folder, AgreementPage::Agreement), "用户服务协议"};
}

void ProtocolWebView::StartLoadWebView() {
  if (IsKnown(protocolURL)) webView->Load(protocolURL);
  else LogError("{} is no page to agree to", protocolURL);
}

void ProtocolWebView::Update() {
  if (Keys::WentDown(Key::Escape)) ClickClose();
}

void ProtocolWebView::ClickClose() {
  if (ActionClose) ActionClose();
  Destroy(object);
}

ProtocolWebView* OpenAgreement(Object* parent, const std::string& url, const std::string& title) {
  if (parent->GetBelow<ProtocolWebView>(true) || ApplicationUtil::JumpBrowser(url)) return nullptr;
  Object* made = Create("Prefabs/Login/ProtocolWebView", parent);
  if (!made) return nullptr;
  made->Stretch();
  auto* panel = made->Get<ProtocolWebView>();
  panel->protocolURL = url;
  panel->titleText->text = title;
  panel->StartLoadWebView();
  return panel;
}

void HyperlinkTextLogin::Awake() {
  if (auto* text = object->Get<Text>())
    text->link.Add([this](std::string name) { OnHyperlinkTextInfo(std::move(name)); });
}

void HyperlinkTextLogin::OnHyperlinkTextInfo(std::string info) {
  for (auto& [page, name, title] : Pages)
    if (info == name || info == BuiltInAgreementUrl(folder, page))
      OpenAgreement(Canvas::Of(*object)->Root()->object, BuiltInAgreementUrl(folder, page),
                    std::string(title));
}

void HyperlinkTextLogin::OnclickText(int type) {
  constexpr std::string_view Names[] = {"zhengce", "zhiyin", "xieyi", "xinxi"};
  OnHyperlinkTextInfo(std::string(Names[type >= 1 && type <= 4 ? type - 1 : 0]));
}

DESCRIBE(ProtocolWebView, Field(webView), Field(titleText), Field(protocolURL), Method(StartLoadWebView),
         Method(ClickClose), Alias(ProtocolWebViewPinYin), Alias(ProtocolNewWebView));
DESCRIBE(HyperlinkTextLogin, Field(folder), Method(OnHyperlinkTextInfo), Method(OnclickText),
         Alias(HyperlinkTextSpell), Alias(EnglishHyperlinkText));

}  // namespace sprout
