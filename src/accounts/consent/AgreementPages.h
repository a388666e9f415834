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

struct Agreement {
  std::string url, title;
};
// `folder` is the application's word on the web host: "shizi", "pinyin", "abc", "zozid", or "privacy" for the
// knowledge courses and for all together.
std::string AgreementUrl(std::string_view folder, AgreementPage page);
// On the domain of the build, whatever the application has stored since.
std::string BuiltInAgreementUrl(std::string_view folder, AgreementPage page);
std::string_view AgreementFolder(AppType app);
// What the links of a login screen lead to: 1 agreement, 2 privacy, 3 the carrier's.
Agreement LoginAgreement(int index, std::string_view folder = "shizi");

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

// Over the whole of `parent`, unless the partner's tablet shows the page itself. None while one is open
// there.
ProtocolWebView* OpenAgreement(Object* parent, const std::string& url, const std::string& title);

// Links inside a text, by the names or addresses of their pages: <a href=zhengce>《隐私政策》</a>. It stands
// beside the text.
class HyperlinkTextLogin : public Component {
 public:
  std::string folder = "abc";
  void OnHyperlinkTextInfo(std::string info);
  void OnclickText(int type);  // 1 privacy, 2 children, 3 agreement, 4 other parties
  void Awake() override;
};

}  // namespace sprout
