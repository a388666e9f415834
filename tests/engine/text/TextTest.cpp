#include "engine/text/Text.h"

#include "../ui/Screen.h"
#include "engine/draw/Drawing.h"

namespace sprout {
namespace {

using TextTest = ScreenTest;

TEST_F(TextTest, MeasuresItselfAtOnce) {
  static float inAwake;
  struct Measures : Component {
    void Awake() override { inAwake = object->Get<Text>()->PreferredWidth(); }
  };
  Object* made = Put("text", {0, 0, 50, 100});
  Text* text = made->Add<Text>();
  text->size = 20;
  text->text = "一二三四";
  made->Add<Measures>();
  EXPECT_FLOAT_EQ(inAwake, 80);
  EXPECT_FLOAT_EQ(text->PreferredHeight(), 2 * 24) << "two lines at this width";
  made->SetWidth(200);
  EXPECT_FLOAT_EQ(text->PreferredHeight(), 24);
  text->smallest = 5;
  made->SetSize({40, 20});
  EXPECT_LE(text->Layout().size.x, 40.5f);
  EXPECT_LE(text->Layout().size.y, 20.5f);
  made->SetSize({200, 50});
  EXPECT_FLOAT_EQ(text->PreferredWidth(), 80) << "grows again";
}

TEST_F(TextTest, ReportsTappedLinksOnEveryLine) {
  Text* text = Put("text", {0, 0, 100, 100})->Add<Text>();
  text->size = 20;
  text->anchor = TextAnchor::UpperLeft;
  text->text = "请看<a href=one>用户协议</a>和<a href=two>隐私</a>";  // the line breaks after five characters
  std::string tapped;
  text->link.Add([&](std::string target) { tapped += target + " "; });
  for (Vec2 at : {Vec2{10, 90}, {90, 90}, {10, 65}, {30, 65}, {50, 65}, {90, 65}, {50, 20}}) {
    Press(at);
    Release(at);
  }
  EXPECT_EQ(tapped, "one one two ");
}

TEST_F(TextTest, SingleCharactersCanBeChanged) {
  Text* text = Put("text", {0, 0, 400, 200})->Add<Text>();
  text->size = 100;
  text->color = Color{1, 1, 1, 1};
  text->text = "田 田";
  auto inked = [&] {
    std::pair<int, int> halves{0, 0};
    auto picture = CaptureScreen();
    for (int x = 0; x < 400; ++x)
      for (int y = 0; y < 200; ++y) (x < 200 ? halves.first : halves.second) += picture->At(x, y).r;
    return halves;
  };
  auto all = inked();
  EXPECT_GT(all.first, 100000);
  EXPECT_FALSE(text->HasShape(1));
  text->SetCharacterAlpha(0, 0);
  text->SetCharacterAlpha(2, 0.5f);
  auto [none, half] = inked();
  EXPECT_EQ(none, 0);
  EXPECT_NEAR(half, all.second / 2, all.second / 20);
  text->ResetCharacterAlpha();
  text->visibleCharacters = 2;
  EXPECT_EQ(inked(), (std::pair{all.first, 0}));
}

TEST_F(TextTest, StopsDrawingSoonAfterItHasMoved) {
  Text* text = Put("text", {0, 0, 400, 200})->Add<Text>();
  text->text = "字";
  Frames(3);
  uint64_t before = ScreenVersion();
  Frames(5);
  EXPECT_EQ(ScreenVersion(), before);
  text->object->SetAnchoredPosition({0.5f, 3});
  Frames(3);
  before = ScreenVersion();
  Frames(5);
  EXPECT_EQ(ScreenVersion(), before);
}

}  // namespace
}  // namespace sprout
