#include "engine/text/TextLayout.h"

#include <gtest/gtest.h>

#include "engine/text/Characters.h"

using namespace sprout;

namespace {

// The lines of a text as they are laid out, separated by "|".
std::string Lines(std::string_view text, float width, bool tags = true, Vec2 anchor = {}) {
  TextLayout layout;
  layout.Read(text, {.size = 10, .tags = tags});
  layout.Arrange({.box = {0, 0, width, 0}, .anchor = anchor});
  std::u32string all;
  for (auto& line : layout.lines) {
    if (&line != &layout.lines.front()) all += U'|';
    for (int i = line.from; i < line.to; ++i)
      if (layout.characters[i].code != U'\n') all += layout.characters[i].code;
  }
  return FromCharacters(all);
}

TEST(TextLayout, BreaksLinesWhereReadersExpectIt) {
  // At size 10, a Chinese character is 10 wide.
  for (auto [text, width, lines] : std::initializer_list<std::tuple<const char*, float, const char*>>{
           {"小猫爱吃鱼", 30, "小猫爱|吃鱼"},
           {"小猫爱，吃鱼", 30, "小猫|爱，吃|鱼"},  // no comma at the start of a line
           {"他说：“好！”", 40, "他说：|“好！”"},   // no opening quotation mark at the end of a line
           {"ride a bike", 40, "ride a |bike"},     // words are not broken
           {"elephants", 20, "elep|han|ts"},        // words are broken only if they are longer than a line
           {"一\n\n二\n", 100, "一||二|"},
           {"学abc学", 30, "学abc|学"},
           {"", 30, ""},
           {"字", 1, "字"}})
    EXPECT_EQ(Lines(text, width), lines) << text;
}

TEST(TextLayout, CentredLinesHaveSimilarLengths) {
  for (auto [text, width, lines] : std::initializer_list<std::tuple<const char*, float, const char*>>{
           {"小猫爱吃大鲤鱼", 60, "小猫爱吃|大鲤鱼"},
           {"打不开，下次重新下载", 90, "打不开，|下次重新下载"},  // the line breaks between two clauses
           {"哦，下次打开时会重新下载", 110, "哦，下次打开|时会重新下载"},
           {"Summer is hot.", 47, "Summer |is hot."},  // words are not broken
           {"小猫爱吃鱼", 50, "小猫爱吃鱼"},
           {"一\n二三四五", 40, "一|二三四五"},
           {"小猫爱吃大鲤鱼小猫爱\n小狗爱吃骨头", 50,
            "小猫爱吃大|鲤鱼小猫爱|小狗爱|吃骨头"}})  // only lines of the same paragraph have similar lengths
    EXPECT_EQ(Lines(text, width, true, {0.5f, 0.5f}), lines) << text;
}

TEST(TextLayout, HandlesCentredLinesWithoutWidth) {
  for (float size : {0.f, -10.f}) {
    TextLayout layout;
    layout.Read("一\n二", {.size = size});
    layout.Arrange({.box = {0, 0, 100, 0}, .anchor = {0.5f, 0.5f}});
    EXPECT_EQ(layout.lines.size(), 2u) << "it ends";
  }
}

TEST(TextLayout, ReadsTagsAndShowsOtherBracketsAsText) {
  EXPECT_EQ(Lines("3 < 5 > <b>2</b> <x> <color=none>a</color>", 1000), "3 < 5 > 2 <x> <color=none>a");
  EXPECT_EQ(Lines("<b>2</b>", 1000, false), "<b>2</b>");

  TextLayout layout;
  layout.Read("甲<color=#ff0000>乙<size=20>丙</size><b>d</b></color><a href=page1>丁\n戊</a><a href=x>",
              {.size = 10});
  layout.Arrange({.box = {0, 0, 100, 50}, .anchor = {1, 0}});
  const auto& c = layout.characters;
  ASSERT_EQ(c.size(), 17u) << "a link without its end is text";
  EXPECT_FALSE(c[0].color);
  EXPECT_EQ(c[1].color, (Color{1, 0, 0, 1}));
  EXPECT_EQ(c[2].size, 20);
  EXPECT_EQ(c[3].size, 10);
  EXPECT_EQ(c[3].font, Font::LettersBold);
  EXPECT_FALSE(c[4].color);
  EXPECT_EQ(layout.links, std::vector<std::string>{"page1"});

  // The link covers two lines, so it has two rectangles. The text is aligned to the lower right.
  auto boxes = layout.Boxes(4, 7);
  ASSERT_EQ(boxes.size(), 2u);
  EXPECT_FLOAT_EQ(boxes[0].Right(), 100);
  EXPECT_FLOAT_EQ(boxes[0].width, 10);
  EXPECT_NEAR(boxes[1].y, 0, 1e-3);
  EXPECT_GT(boxes[0].y, boxes[1].y);
}

TEST(TextLayout, ChoosesFontsForLettersPinyinAndSigns) {
  TextLayout layout;
  layout.Read("“好”ǎ1 “a”", {});
  std::vector<Font> fonts;
  for (auto& c : layout.characters) fonts.push_back(c.font);
  auto C = Font::Chinese, L = Font::Letters;
  EXPECT_EQ(fonts, (std::vector<Font>{C, C, C, L, L, L, L, L, L}));
}

TEST(Characters, HandleInvalidUtf8) {
  EXPECT_EQ(ToCharacters("aé好😀"), U"aé好😀");
  EXPECT_EQ(FromCharacters(U"aé好😀"), "aé好😀");
  EXPECT_EQ(ToCharacters("\xC0\x80x\xE5\xA5"), U"\xFFFDx\xFFFD");
}

}  // namespace
