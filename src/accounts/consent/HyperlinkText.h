#pragma once
// Opens the links of the text on the same object in a panel. A link is an address or the short name of an
// agreement page: <a href=zhengce>《隐私政策》</a>.
#include <string>
#include <vector>

#include "accounts/consent/AgreementPages.h"
#include "engine/core/Event.h"

namespace sprout {

// A link inside a text. The indices count vertices, four for each character that is drawn.
struct HyperlinkInfo {
  int startIndex = 0, endIndex = 0;
  std::string name;  // the link's address or short name
};

class HyperlinkText : public Component {
 public:
  std::string folder;     // folder of the agreement pages on the web host, see AgreementUrl
  std::string linkColor;  // a colour as in rich text tags, such as "#00BFFF"
  Event<std::string> onHrefClick;
  std::vector<HyperlinkInfo> m_HrefInfos;  // the links that the last GetOutputText has found

  std::string GetHyperlinkInfo() const;                      // the text including its markup
  std::string GetOutputText(const std::string& outputText);  // replaces links by coloured text
  void OnHyperlinkTextInfo(std::string info);
  static void ProtocolCallBack();

  void Awake() override;

 protected:
  HyperlinkText(std::string folder, std::string linkColor)
      : folder(std::move(folder)), linkColor(std::move(linkColor)) {}
  virtual std::string AddressOf(AgreementPage page) const { return BuiltInAgreementUrl(folder, page); }
  virtual std::string_view Panel() const { return AgreementPanel; }
};

struct HyperlinkTextLogin : HyperlinkText {
  HyperlinkTextLogin() : HyperlinkText("abc", "#00BFFF") {}
  void OnclickText(int type);  // 1 privacy policy, 2 children's privacy, 3 agreement, 4 third parties
};

struct EnglishHyperlinkText : HyperlinkText {
  EnglishHyperlinkText() : HyperlinkText("abc", "#1E94BF") {}
};

class HyperlinkTextSpell : public HyperlinkText {
 public:
  HyperlinkTextSpell() : HyperlinkText("pinyin", "#65DAF7") {}

 private:
  std::string AddressOf(AgreementPage page) const override;
  std::string_view Panel() const override;
};

}  // namespace sprout
