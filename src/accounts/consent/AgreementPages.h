#pragma once
// The pages that families agree to, and the panel that shows one inside the application.
#include <string>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "platform/SubApp.h"

namespace sprout {

class Text;
class WebPage;

enum class AgreementPage { Agreement, Policy, ChildrenGuide, OtherParties, Carrier };

// The pages by their names on the web host, in the order of AgreementPage.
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
// `folder` is the application's word on the web host: "shizi", "pinyin", "abc", "zozid", or "privacy" for the
// knowledge courses and for all together.
std::string AgreementUrl(std::string_view folder, AgreementPage page);
// On the domain of the build, whatever the application has stored since.
std::string BuiltInAgreementUrl(std::string_view folder, AgreementPage page);
std::string_view AgreementFolder(AppType app);
// The pages behind the links of a login screen: 1 agreement, 2 privacy, 3 the carrier's. Each edition has its
// own.
Agreement LoginAgreement(int index);

class ProtocolWebView : public Component {
 public:
  std::string protocolURL;
  Action ActionClose;
  Ref<WebPage> webView;
  Ref<Text> titleText;
  void StartLoadWebView();
  void ClickClose();
  void Update() override;  // the device's back key closes it, too
};
// The page's pad template is laid out for the pad, so no canvas has to be scaled while it is open.
using ProtocolWebViewPinYin = ProtocolWebView;

// A page without a button of its own: it goes when the finger is lifted from a shape named "BtnBack".
class ProtocolNewWebView : public ProtocolWebView {
 public:
  void Update() override;
};

inline constexpr std::string_view AgreementPanel = "Prefabs/Login/ProtocolWebView";
std::string_view PinyinAgreementPanel(bool isPad);

// Over the whole of `parent`, unless the partner's tablet shows the page itself. None while one is open
// there. With an empty title the panel keeps its own.
ProtocolWebView* OpenAgreement(Object* parent, const std::string& url, const std::string& title,
                               std::string_view look = AgreementPanel);

}  // namespace sprout
