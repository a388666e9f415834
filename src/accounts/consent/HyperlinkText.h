#pragma once
// Makes the links in a text work; they open in a panel. The component belongs on the object with the Text. A
// link leads to a URL, or to an agreement page by its short name: <a href=zhengce>《隐私政策》</a>.
#include <string>
#include <vector>

#include "accounts/consent/AgreementPages.h"
#include "engine/core/Event.h"

namespace sprout {

// A link inside a text. Its place is given as indices of vertices, of which each character has four.
struct HyperlinkInfo {
  int startIndex = 0, endIndex = 0;
  std::string name;  // the link's URL, or the short name of an agreement page
};

class HyperlinkText : public Component {
 public:
  std::string folder;     // the folder on the web with the agreement pages; see AgreementUrl
  std::string linkColor;  // the colour of links, written as in rich text tags, such as "#00BFFF"
  Event<std::string> onHrefClick;
  std::vector<HyperlinkInfo> m_HrefInfos;  // the links that the last call of GetOutputText has found

  std::string GetHyperlinkInfo() const;  // the text with its markup
  // Returns the text with each link replaced by coloured text.
  std::string GetOutputText(const std::string& outputText);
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
  // Opens a page: 1 is the privacy policy, 2 the policy on children's privacy, 3 the user agreement, 4 the
  // list of third parties.
  void OnclickText(int type);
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
