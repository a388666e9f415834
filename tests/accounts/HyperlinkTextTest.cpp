/*
 * Raises links on hyperlink texts built from small scene descriptions and inspects the web panel
 * that opens below the same dialog. It also checks how anchors become coloured labels with
 * recorded positions.
 */
#include "accounts/consent/HyperlinkText.h"

#include "engine/core/World.h"
#include "engine/files/Files.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

class HyperlinkTextTest : public ApiTest {
 protected:
  HyperlinkTextTest() { Folders::Set("build/assets", folder / "data"); }
  // Runs before the base destructor, so the inherited folder still exists while requests and
  // workers come to an end.
  ~HyperlinkTextTest() override {
    FinishRequests();
    FinishWorkers();
    World::Clear();
  }
  static Object* Build(std::string_view kind) {
    auto text = fmt::format(R"({{"Canvas": {{}}, "children": [{{"Text": {{}}, "{}": {{}}}}]}})", kind);
    return (*Template::Decode(text, Folders::BuiltIn() + "/links.json"))->Create();
  }
};

TEST_F(HyperlinkTextTest, OpensEveryAddressAndHasTitlesForKnownPages) {
  const std::string host = "https://www.sprout.test/h5/";
  // One key can lead to different folders: xieyi opens abc/ in HyperlinkTextLogin but pinyin/ in
  // HyperlinkTextSpell. The last row expects the privacy title as the fallback for a page without
  // its own.
  struct {
    std::string kind, link, address, title;
  } cases[] = {{"HyperlinkTextLogin", "xieyi", host + "abc/xieyi.htm", "用户协议"},
               {"EnglishHyperlinkText", host + "abc/zhiyin.htm", host + "abc/zhiyin.htm", "儿童隐私保护指引"},
               {"HyperlinkTextSpell", "xieyi", host + "pinyin/xieyi.htm", "用户协议"},
               {"HyperlinkTextSpell", "xinxi", host + "privacy/xinxi.htm", "第三方收集个人信息的情况"},
               {"EnglishHyperlinkText", host + "other.htm", host + "other.htm", "隐私政策"}};
  for (auto& [kind, link, address, title] : cases) {
    Object* dialog = Build(kind);
    dialog->GetBelow<Text>()->link.Raise(link);
    auto* panel = dialog->GetBelow<ProtocolWebView>();
    ASSERT_TRUE(panel) << link;
    EXPECT_EQ(panel->protocolURL, address);
    EXPECT_EQ(panel->titleText->text.get(), title);
    Destroy(dialog);
  }
}

TEST_F(HyperlinkTextTest, ShowsLinksAsColouredLabels) {
  auto* links = Build("EnglishHyperlinkText")->GetBelow<HyperlinkText>();
  // The second address contains a space, so its anchor stays as written and gets no entry.
  EXPECT_EQ(links->GetOutputText("读<a href=p>协议</a><a href=a b>c</a>"),
            "读<color=#1E94BF>协议</color><a href=a b>c</a>");
  ASSERT_EQ(links->m_HrefInfos.size(), 1u);
  EXPECT_EQ(links->m_HrefInfos[0].name, "p");
  // Positions count four vertices per output character. 读 and the 15 characters of the colour tag
  // come first, so the label starts at 16 * 4 = 64 and its second character ends at 17 * 4 + 3 =
  // 71.
  EXPECT_EQ(links->m_HrefInfos[0].startIndex, 64);
  EXPECT_EQ(links->m_HrefInfos[0].endIndex, 71);
}

}  // namespace
}  // namespace sprout
