#pragma once
// Opens the links of the text beside it in a panel. A link holds an address, or the short name of a page to
// agree to: <a href=zhengce>《隐私政策》</a>.
#include <string>
#include <vector>

#include "accounts/consent/AgreementPages.h"
#include "engine/core/Event.h"

namespace sprout {

// A link of the text. Its indices count four corners for each character of the text as it is drawn.
struct HyperlinkInfo {
  int startIndex = 0, endIndex = 0;
  std::string name;  // where it leads
};

class HyperlinkText : public Component {
 public:
  std::string folder;     // of its pages; see AgreementUrl
  std::string linkColor;  // as in a text's tags
  Event<std::string> onHrefClick;
  std::vector<HyperlinkInfo> m_HrefInfos;  // of the last GetOutputText

  std::string GetHyperlinkInfo() const;                      // the text with its markup
  std::string GetOutputText(const std::string& outputText);  // with coloured labels in place of the links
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
  void OnclickText(int type);  // 1 privacy, 2 children, 3 agreement, 4 other parties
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
