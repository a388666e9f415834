#pragma once
// The web pages of the user agreement, the privacy policy and the like, and the panel that shows them inside
// the application.
#include <string>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "platform/SubApp.h"

namespace sprout {

class Text;
class WebPage;

enum class AgreementPage { Agreement, Policy, ChildrenGuide, OtherParties, Carrier };

// The agreement pages with their names on the web host, in the order of AgreementPage.
struct AgreementName {
  AgreementPage page;
  std::string_view name, title;
};
inline constexpr AgreementName AgreementNames[] = {
    {AgreementPage::Agreement, "xieyi", "用户协议"},
    {AgreementPage::Policy, "zhengce", "隐私政策"},
    {AgreementPage::ChildrenGuide, "zhiyin", "儿童隐私保护指引"},
    {AgreementPage::OtherParties, "xinxi", "第三方收集个人信息的情况"}};

struct Agreement {
  std::string url, title;
};
// The address of an agreement page. `folder` is the sub-app's folder on the web host: "shizi", "pinyin",
// "abc", "zozid", or "privacy" for the knowledge courses and for the application as a whole.
std::string AgreementUrl(std::string_view folder, AgreementPage page);
// Like AgreementUrl, but on the built-in domain, even if the settings have changed the domain since.
std::string BuiltInAgreementUrl(std::string_view folder, AgreementPage page);
std::string_view AgreementFolder(AppType app);
// The page behind a link of the login screen: 1 is the agreement, 2 the privacy policy, 3 the phone carrier's
// terms. Each edition has its own pages.
Agreement LoginAgreement(int index);

class ProtocolWebView : public Component {
 public:
  std::string protocolURL;
  Action ActionClose;
  Ref<WebPage> webView;
  Ref<Text> titleText;
  void StartLoadWebView();
  void ClickClose();
  void Update() override;  // closes the panel on the device's back key
};
// Pinyin's agreement panel needs no class of its own: its template for pads is already laid out for them.
using ProtocolWebViewPinYin = ProtocolWebView;

// An agreement panel without a close button; it closes when the user taps the shape "BtnBack".
class ProtocolNewWebView : public ProtocolWebView {
 public:
  void Update() override;
};

inline constexpr std::string_view AgreementPanel = "Prefabs/Login/ProtocolWebView";
std::string_view PinyinAgreementPanel(bool isPad);

// Shows an agreement page over the whole of `parent`. Returns null if a page is already open there or if the
// partner tablet shows the page itself. An empty `title` keeps the panel's own title.
ProtocolWebView* OpenAgreement(Object* parent, const std::string& url, const std::string& title,
                               std::string_view look = AgreementPanel);

}  // namespace sprout
