#include <gtest/gtest.h>

#include "engine/core/World.h"
#include "writing/painter/InkPainter.h"
#include "writing/painter/PainterProgressChecker.h"

namespace sprout {
namespace {

class InkPainterTest : public testing::Test {
 protected:
  InkPainterTest() {
    painter = object->Add<InkPainter>();
    painter->renderTexWidth = painter->renderTexHeight = 100;
    painter->pen = Picture::Blank(20, 20, {1, 1, 1, 1});
    checker = object->Add<PainterProgressChecker>();
  }
  ~InkPainterTest() override { World::Clear(); }
  int Painted() const {
    int count = 0;
    for (Pixel pixel : painter->renderTexture->picture()->Read()) count += pixel.a > 0;
    return count;
  }

  Object* object = Object::Create("paper");
  InkPainter* painter;
  PainterProgressChecker* checker;
};

TEST_F(InkPainterTest, BringsThePictureToLightWhereThePenPasses) {
  auto source = Picture::Blank(100, 100);
  source->Fill({0, 0, 100, 50}, {1, 0, 0, 1});  // its lower half
  painter->sourceTex = source;
  painter->DrawAt({0, 0});
  painter->Init();
  painter->DrawAt({-0.4f, 0});
  EXPECT_EQ(Painted(), 0) << "a first point is no line";
  painter->DrawAt({0.4f, 0});
  auto& canvas = *painter->renderTexture->picture();
  EXPECT_GT(canvas.At(50, 45).a, 200);
  EXPECT_EQ(canvas.At(50, 55).a, 0) << "where the picture is empty";
  EXPECT_EQ(canvas.At(50, 30).a, 0) << "where the pen was not";
  painter->ShowScribbleComplete();
  EXPECT_EQ(Painted(), 5000);
}

TEST_F(InkPainterTest, RubsACoverAway) {
  painter->SetErase(true);
  painter->Init();
  EXPECT_EQ(Painted(), 10000);
  painter->DrawAt({-0.2f, 0});
  painter->DrawAt({0.2f, 0});
  EXPECT_LT(Painted(), 10000);
  painter->ShowScribbleComplete();
  EXPECT_EQ(Painted(), 0);
}

TEST_F(InkPainterTest, CountsWhatThePenHasCovered) {
  auto shape = Picture::Blank(100, 100);
  shape->Fill({0, 40, 100, 20}, {0, 0, 0, 1});
  painter->brushScale = 2;
  checker->SetDataByTexture(*shape, *painter->pen, 2, 0);
  EXPECT_EQ(checker->Progress(), 0);
  checker->DrawAt({-0.5f, 0});
  EXPECT_EQ(checker->Progress(), 0) << "a tap covers nothing";
  checker->DrawAt({0, 0});
  EXPECT_NEAR(checker->Progress(), 0.5f, 0.15f);
  checker->EndDraw();
  checker->DrawAt({0.5f, 0});
  EXPECT_LT(checker->Progress(), 0.7f) << "a new stroke does not connect to the old one";
  checker->DrawAt({0, 0});
  checker->DrawAt({0.1f, 0});
  EXPECT_EQ(checker->Progress(), 1);
  checker->checkData = std::make_shared<PainterCheckData>();
  checker->Reset();
  EXPECT_EQ(checker->Progress(), 0) << "without points";
}

}  // namespace
}  // namespace sprout
