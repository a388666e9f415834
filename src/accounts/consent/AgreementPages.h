#pragma once
// The web pages with the user agreement, the privacy policy and similar texts, and the panel that shows them
// inside the application.
#include <string>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "platform/SubApp.h"

namespace sprout {

class Text;
class WebPage;

enum class AgreementPage { Agreement, Policy, ChildrenGuide, OtherParties, Carrier };

// The agreement pages with their file names on the web. Their order is that of the AgreementPage values.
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
// Returns the URL of an agreement page. `folder` is the folder with a sub-app's pages: "shizi", "pinyin",
// "abc", "zozid", or "privacy" for the knowledge courses and for the application as a whole.
std::string AgreementUrl(std::string_view folder, AgreementPage page);
// Like AgreementUrl, but always uses the built-in domain, even if the server's settings name another one.
std::string BuiltInAgreementUrl(std::string_view folder, AgreementPage page);
std::string_view AgreementFolder(AppType app);
// Returns the page for a link on the login screen: 1 is the user agreement, 2 the privacy policy, 3 the phone
// carrier's terms. Editions built around different sub-apps have different pages.
Agreement LoginAgreement(int index);

class ProtocolWebView : public Component {
 public:
  std::string protocolURL;
  Action ActionClose;
  Ref<WebPage> webView;
  Ref<Text> titleText;
  void StartLoadWebView();
  void ClickClose();
  void Update() override;  // closes the panel when the device's back key is pressed
};
// The pinyin sub-app uses the same class for its agreement panel. Only the panel's template is a different
// one on tablets.
using ProtocolWebViewPinYin = ProtocolWebView;

// An agreement panel without a close button. It closes when the user taps the area "BtnBack".
class ProtocolNewWebView : public ProtocolWebView {
 public:
  void Update() override;
};

inline constexpr std::string_view AgreementPanel = "Prefabs/Login/ProtocolWebView";
std::string_view PinyinAgreementPanel(bool isPad);

// Shows an agreement page over the whole of `parent`. If `title` is empty, the panel keeps its own title.
// Returns null if a page is already open there, or if the tablet shows the page itself.
ProtocolWebView* OpenAgreement(Object* parent, const std::string& url, const std::string& title,
                               std::string_view look = AgreementPanel);

}  // namespace sprout
