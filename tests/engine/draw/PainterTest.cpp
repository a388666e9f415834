#include <gtest/gtest.h>

#include "engine/draw/Draw.h"
#include "engine/draw/PictureFile.h"
#include "tests/Waiting.h"

using namespace sprout;

namespace {

constexpr Color Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1}, White{}, Black{0, 0, 0, 1};

// Tests draw on a canvas of 100 × 100 pixels and then look at its pixels.
class PainterTest : public testing::Test {
 protected:
  void SetUp() override {
    auto opened = Window::Open({.title = "test", .width = 100, .height = 100, .visible = false});
    ASSERT_TRUE(opened) << opened.error().detail;
    Begin(Black);
  }
  void Begin(Color background) {
    Window::PaintOn(nullptr, background);
    painter.Begin({}, Window::Size());
  }
  Color At(int x, int y) {
    if (!painted) {
      painter.Flush();
      painted = Window::ReadBack();
    }
    return painted->At(x, y).ToColor();
  }
  void ExpectColor(int x, int y, Color wanted) {
    Color found = At(x, y);
    for (float Color::* part : {&Color::r, &Color::g, &Color::b})
      EXPECT_NEAR(found.*part, wanted.*part, 0.02) << "at " << x << ", " << y;
  }
  Painter painter;
  std::shared_ptr<Picture> painted;
};

TEST_F(PainterTest, CombinesDrawCallsWithoutChangingTheOrder) {
  auto red = Picture::Blank(10, 10, Red), green = Picture::Blank(10, 10, Green);
  // Draws four red rectangles, each with a smaller green one on top. Two draw calls are enough, one for each
  // colour.
  for (int i = 0; i < 4; ++i) {
    painter.Image(*red, {i * 25.f, 0, 20, 40});
    painter.Image(*green, {i * 25.f + 5, 10, 10, 20});
  }
  painter.Image(*red, {0, 60, 60, 30});
  painter.Image(*green, {10, 60, 60, 30});
  painter.Image(*red, {20, 60, 60, 30});  // covers the green rectangle, so it must be drawn after it
  ExpectColor(35, 20, Green);
  ExpectColor(27, 20, Red);
  ExpectColor(5, 70, Red);
  ExpectColor(15, 70, Green);
  ExpectColor(65, 70, Red);
  EXPECT_LE(painter.LastCalls(), 3);
}

TEST_F(PainterTest, ClipsToNestedAndTurnedShapes) {
  auto halves = Picture::Blank(100, 100, Red);
  halves->Fill({50, 0, 50, 100}, Green);
  painter.matrix = Matrix::From({50, 50}, 45, {1, 1});
  painter.PushClip(Box{-30, -30, 60, 60});  // a rotated square, 42 pixels from its middle to its corners
  painter.matrix = {};
  painter.PushClip(Box{0, 0, 100, 70});
  painter.Image(*halves, {0, 0, 100, 100});
  painter.PopClip();
  painter.PopClip();
  painter.Rectangle({0, 0, 5, 5}, Blue);
  for (auto [x, y, color] : std::initializer_list<std::tuple<int, int, Color>>{{45, 50, Red},
                                                                               {55, 50, Green},
                                                                               {12, 50, Red},
                                                                               {88, 50, Green},
                                                                               {50, 12, Green},
                                                                               {25, 25, Black},
                                                                               {75, 25, Black},
                                                                               {50, 75, Black},
                                                                               {40, 68, Red},
                                                                               {2, 2, Blue}})
    ExpectColor(x, y, color);
}

TEST_F(PainterTest, AFullyClippedShapeDoesNotAffectTheNextOne) {
  const auto quad = [&](Vec2 a, Vec2 b, Vec2 c, Vec2 d, Color color) {
    painter.Quads(nullptr,
                  std::array<Vertex, 4>{{{a, {}, color}, {b, {}, color}, {c, {}, color}, {d, {}, color}}});
  };
  quad({0, 0}, {10, 0}, {10, 10}, {0, 10}, Green);
  painter.PushClip(std::array<Vec2, 3>{{{0, 0}, {100, 0}, {0, 100}}});
  // This rectangle lies outside the triangle that limits the drawing, but inside the triangle's bounding box.
  quad({20, 90}, {90, 20}, {99, 29}, {29, 99}, Red);
  painter.PopClip();
  quad({20, 0}, {30, 0}, {30, 10}, {20, 10}, Blue);
  ExpectColor(60, 60, Black);
  ExpectColor(25, 5, Blue);
}

TEST_F(PainterTest, KeepsEdgesCleanAndAppliesOpacityOnce) {
  Begin(White);
  // Transparent pixels are black here; that black must not be visible when the picture is stretched.
  auto dot = Picture::Blank(3, 3, {0, 0, 0, 0});
  dot->Fill({1, 1, 1, 1}, White);
  painter.Image(*dot, {0, 0, 60, 60});
  painter.tint = Color{}.WithAlpha(0.5f);
  painter.Rectangle({70, 0, 20, 20}, Red);
  Vec2 corner[]{{10, 70}, {50, 70}, {50, 95}};
  painter.Polyline(corner, 10, Blue);  // a translucent line must not be darker at its corner
  painter.tint = {};
  painter.blend = Blend::Add;
  painter.Rectangle({70, 40, 20, 20}, Red);
  painter.blend = Blend::Multiply;
  painter.Rectangle({70, 70, 20, 20}, Green);
  for (int x = 0; x < 60; x += 3) ExpectColor(x, 30, White);
  ExpectColor(80, 10, {1, 0.5f, 0.5f, 1});
  ExpectColor(30, 70, {0.5f, 0.5f, 1, 1});
  ExpectColor(49, 71, {0.5f, 0.5f, 1, 1});
  ExpectColor(80, 50, White);
  ExpectColor(80, 80, Green);
}

TEST_F(PainterTest, FillsPartsOfPicturesInCirclesAndBars) {
  auto red = Picture::Blank(8, 8, Red);
  // Draws only the upper right quarter of the picture.
  painter.Filled(*red, {0, 0, 40, 40}, {FillShape::Radial360, 0.25f, 2, true});
  // Draws only a sector around the picture's lower left corner, 36° from the lower side upwards.
  painter.Filled(*red, {50, 0, 40, 40}, {FillShape::Radial90, 0.4f, 0, false});
  // Draws only the left half of the picture.
  painter.Filled(*red, {0, 50, 40, 40}, {FillShape::Radial180, 0.5f, 0, true});
  // Draws only the right quarter of the picture.
  painter.Filled(*red, {50, 50, 40, 40}, {FillShape::Horizontal, 0.25f, 1, true});
  for (auto [x, y, color] : std::initializer_list<std::tuple<int, int, Color>>{{30, 30, Red},
                                                                               {10, 30, Black},
                                                                               {30, 10, Black},
                                                                               {85, 5, Red},
                                                                               {60, 20, Black},
                                                                               {10, 60, Red},
                                                                               {10, 85, Red},
                                                                               {30, 60, Black},
                                                                               {85, 70, Red},
                                                                               {75, 70, Black}})
    ExpectColor(x, y, color);
}

TEST_F(PainterTest, PaintsOnPicturesThatCanBeReadAndWritten) {
  auto target = Picture::Blank(20, 10);
  Window::PaintOn(target.get(), Color{0, 0, 0, 0});
  painter.Begin({}, target->size());
  painter.Rectangle({0, 0, 10, 5}, Red);
  painter.Flush();
  EXPECT_EQ(target->At(2, 2), Pixel::From(Red));
  EXPECT_EQ(target->At(2, 8), Pixel());
  target->Fill({10, 5, 10, 5}, Green);  // the red rectangle that was drawn before must stay

  Begin(Black);
  painter.Image(*target->Part({10, 0, 10, 10}), {0, 0, 50, 50});
  painter.Image(*target, {50, 50, 20, 10});
  ExpectColor(25, 40, Green);
  ExpectColor(25, 10, Black);
  ExpectColor(52, 52, Red);
  ExpectColor(65, 57, Green);
}

TEST_F(PainterTest, SmallPicturesOnASharedTextureDoNotAffectEachOther) {
  Window::Resize(300, 300);
  std::vector<std::shared_ptr<Picture>> pictures;
  auto color = [](int i) { return Color{i % 5 / 4.f, i % 7 / 6.f, i % 3 / 2.f, 1}; };
  for (int round = 0; round < 3; ++round) {
    for (int i = 0; i < 100; ++i) {
      auto made = Picture::Blank(20 + i * 37 % 10, 18 + i * 53 % 12, color(i + round));
      if (!round) pictures.push_back(made);
      // Replaces an earlier picture. Small pictures share one texture, on which a place becomes free.
      else if (i % (round + 1)) pictures[i] = made;
    }
    painted = nullptr;
    Begin(Black);
    for (int i = 0; i < 100; ++i) painter.Image(*pictures[i], {i % 10 * 30.f, i / 10 * 30.f, 30, 30});
    for (int i = 0; i < 100; ++i)
      // Where small pictures share a texture, the neighbouring picture must not be visible at the edges.
      for (int corner : {0, 29})
        ExpectColor(i % 10 * 30 + corner, i / 10 * 30 + corner, pictures[i]->At(0, 0).ToColor());
    Window::Present();
  }
  EXPECT_LE(painter.LastCalls(), 8);
}

TEST(Picture, CanBeReadAfterItsPixelsMovedToTheGraphicsCard) {
  auto made = Picture::Blank(6, 4, {1, 0, 0, 0.5f});
  made->Fill({0, 0, 3, 2}, {0, 1, 0, 1});
  auto read = Picture::Decode(made->EncodePng(), "Some/Folder/Leaf.Green.png");
  ASSERT_TRUE(read) << read.error().detail;
  Picture& picture = **read;
  EXPECT_EQ(picture.name, "Leaf.Green");
  EXPECT_EQ(picture.Read(), made->Read());

  ASSERT_TRUE(Window::Open({.title = "test", .width = 100, .height = 100, .visible = false}));
  Painter painter;
  painter.Begin({}, Window::Size());
  painter.Image(picture, {0, 0, 6, 4});
  painter.Flush();
  EXPECT_EQ(picture.Read(), made->Read()) << "after its memory went to the card";
  EXPECT_EQ(picture.Read({-1, -1, 2, 2})[3], Pixel::From({0, 1, 0, 1}));

  auto larger = picture.Scaled(60, 40);
  EXPECT_EQ(larger->At(5, 5), Pixel::From({0, 1, 0, 1}));
  EXPECT_EQ(larger->At(55, 35).a, 128);
}

TEST(Picture, RefusesFilesThatClaimMoreThanTheyContain) {
  const auto made = Picture::Blank(64, 64, {1, 0, 0, 1});
  const std::string png = made->EncodePng(), jpeg = made->EncodeJpeg();
  std::string wide = png, greedy = png;
  wide[18] = wide[22] = 0x11;  // the PNG claims to be 4,416 pixels wide and high
  greedy[33] = 0x7f;           // the PNG claims that its second chunk has 2 GB
  const struct {
    std::string bytes, reason;
  } Cases[] = {
      {"no picture at all", "neither PNG nor JPEG"}, {wide, "more pixels"},  {greedy, "longer than the file"},
      {jpeg.substr(0, 20), "ends before its size"},  {png.substr(0, 7), ""},
  };
  for (auto& [bytes, reason] : Cases) {
    const auto refused = Picture::Decode(bytes, "a.png");
    ASSERT_FALSE(refused) << reason;
    EXPECT_NE(refused.error().detail.find(reason), std::string::npos) << refused.error().detail;
  }
  EXPECT_FALSE(ReadPictureFile(png, 64 * 64 - 1));
  EXPECT_TRUE(ReadPictureFile(jpeg, 64 * 64));
  for (const std::string& bytes : {png, jpeg}) {
    EXPECT_TRUE(LooksLikePicture(bytes, 64 * 64));
    EXPECT_FALSE(LooksLikePicture(bytes, 64 * 64 - 1));
    EXPECT_FALSE(LooksLikePicture(bytes.substr(0, 40), 64 * 64));
  }
}

// A PNG file can contain a thousand compressed texts that each unpack from 6 KB to 1.4 MB. They must stay
// packed.
TEST(Picture, DoesNotUnpackTheTextsInAPng) {
  const std::string png = WritePng({1, 1, {Pixel()}});
  const std::string large = WritePng({600, 600, std::vector<Pixel>(600 * 600)});
  const size_t data = large.find("IDAT"), end = large.find("IEND");
  const auto number = [](size_t value) {
    std::string bytes;
    for (int shift = 24; shift >= 0; shift -= 8) bytes += static_cast<char>(value >> shift);
    return bytes;
  };
  std::string text = "zTXta" + std::string(2, '\0') + large.substr(data + 4, end - data - 12);
  uint32_t sum = ~0u;
  for (const unsigned char byte : text) {
    sum ^= byte;
    for (int bit = 0; bit < 8; ++bit) sum = sum >> 1 ^ (sum & 1 ? 0xEDB88320u : 0);
  }
  text = number(text.size() - 4) + text + number(~sum);
  std::string greedy = png.substr(0, 33);
  for (int i = 0; i < 1000; ++i) greedy += text;
  greedy += png.substr(33);
  EXPECT_LT(Effort([&] { EXPECT_TRUE(ReadPictureFile(greedy)); }), 0.5);
}

}  // namespace
