/*
 * Turns link markup into coloured text and opens the page behind a tapped link. A tap travels from
 * the Text through onHrefClick to OnHyperlinkTextInfo, which resolves short names and opens the
 * panel. Subclasses change the folder, the colour, the address or the panel, while the path stays
 * the same.
 */
#include "accounts/consent/HyperlinkText.h"

#include "engine/draw/Canvas.h"
#include "engine/text/Characters.h"
#include "engine/text/Text.h"
#include "platform/AndroidHelper.h"

namespace sprout {
namespace {

constexpr std::string_view Opening = "<a href=", Closing = "</a>";

int Corners(std::string_view text) { return 4 * CountCharacters(text); }

}  // namespace

void HyperlinkText::Awake() {
  onHrefClick.Add([this](std::string address) {
    // The listener stays registered while the component is disabled, so the check has to be made
    // at each tap.
    if (IsEnabled()) OnHyperlinkTextInfo(std::move(address));
  });
  auto* text = object->Get<Text>();
  if (!text) return;
  SetField(*text, "linkColor", Value(linkColor));
  text->link.Add([this](std::string address) { onHrefClick.Raise(std::move(address)); });
}

std::string HyperlinkText::GetHyperlinkInfo() const {
  const auto* text = object->Get<Text>();
  return text ? text->text.get() : std::string();
}

std::string HyperlinkText::GetOutputText(const std::string& outputText) {
  m_HrefInfos.clear();
  std::string drawn;
  size_t copied = 0;
  for (size_t at = 0; (at = outputText.find(Opening, at)) != outputText.npos;) {
    // Moves `at` past the opening tag at once, so that the search goes on even if this link is
    // skipped below.
    const size_t begin = std::exchange(at, at + Opening.size());
    const size_t label = outputText.find_first_of("> \t\r\n", at);
    const size_t end = outputText.find(Closing, label);
    // A link without an end, without an address or with a space after the address is skipped.
    // `copied` stays where it is, so its markup appears as plain text. If `label` is npos, `end`
    // is too, and the first test prevents reading outputText[label].
    if (end == outputText.npos || label == at || outputText[label] != '>') continue;
    drawn += fmt::format("{}<color={}>", outputText.substr(copied, begin - copied), linkColor);
    // The colour tag counts as well: if a text starts with a link labelled "AB" and the colour is
    // #00BFFF, the tag has 15 characters, so the link's indices run from 60 to 67.
    const int startIndex = Corners(drawn);
    drawn += outputText.substr(label + 1, end - label - 1);
    m_HrefInfos.push_back({startIndex, Corners(drawn) - 1, outputText.substr(at, label - at)});
    drawn += "</color>";
    at = copied = end + Closing.size();
  }
  return drawn + outputText.substr(copied);
}

void HyperlinkText::OnHyperlinkTextInfo(std::string info) {
  std::string title;
  for (const AgreementName& known : AgreementNames) {
    // Accepts the short name or the full address, so both forms get the right title. Other
    // addresses keep an empty title, and the panel then shows its own.
    if (info != known.name && info != AddressOf(known.page)) continue;
    info = AddressOf(known.page);
    title = known.title;
    LogInfo("{}", info);
  }
  ProtocolWebView* panel = OpenAgreement(Canvas::Of(*object)->Root()->object, info, title, Panel());
  if (panel) panel->ActionClose = ProtocolCallBack;
}

void HyperlinkText::ProtocolCallBack() { LogInfo("用户点击协议关闭按钮"); }

void HyperlinkTextLogin::OnclickText(int type) {
  constexpr std::string_view Names[] = {"zhengce", "zhiyin", "xieyi", "xinxi"};
  LogInfo("{}", type);
  // The numbers follow Names, not AgreementNames: 3 opens "xieyi". A number outside 1 to 4 opens
  // the privacy policy.
  OnHyperlinkTextInfo(std::string(Names[type >= 1 && type <= 4 ? type - 1 : 0]));
}

// Returns the URL of an agreement page. The pinyin sub-app has no page that lists the third parties, so the
// one for the whole application is used.
std::string HyperlinkTextSpell::AddressOf(AgreementPage page) const {
  return BuiltInAgreementUrl(page == AgreementPage::OtherParties ? "privacy" : folder, page);
}
std::string_view HyperlinkTextSpell::Panel() const { return PinyinAgreementPanel(AndroidHelper::IsPad()); }

DESCRIBE(HyperlinkText, Field(folder), Field(linkColor), Method(GetHyperlinkInfo), Method(GetOutputText),
         Method(OnHyperlinkTextInfo));
DESCRIBE(HyperlinkTextLogin, Base(HyperlinkText), Method(OnclickText));
DESCRIBE(EnglishHyperlinkText, Base(HyperlinkText));
DESCRIBE(HyperlinkTextSpell, Base(HyperlinkText));

}  // namespace sprout
