/*
 * Draws with an InkPainter on a canvas of 100 by 100 pixels and reads the result back, while a
 * PainterProgressChecker measures how much of a shape the pen has covered. One world unit is 100
 * pixels, so the canvas reaches from -0.5 to 0.5 around the paper. DrawAt needs two points for a
 * line, and EndDraw cuts the link to the last point. The source picture, erasing and the meshes
 * are set before Init.
 */
#include <gtest/gtest.h>

#include "engine/core/Json.h"
#include "engine/core/World.h"
#include "engine/draw/MeshView.h"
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

TEST_F(InkPainterTest, RevealsThePictureWhereThePenPasses) {
  auto source = Picture::Blank(100, 100);
  source->Fill({0, 0, 100, 50}, {1, 0, 0, 1});  // the lower half of the picture
  painter->sourceTex = source;
  // A point before Init must not be remembered, or the next one would already draw a line.
  painter->DrawAt({0, 0});
  painter->Init();
  painter->DrawAt({-0.4f, 0});
  EXPECT_EQ(Painted(), 0) << "a first point is no line";
  painter->DrawAt({0.4f, 0});
  auto& canvas = *painter->renderTexture->picture();
  // The pen is 20 pixels high and moves along y = 50, so it covers 40 to 60, while the picture
  // fills 0 to 50. Only their overlap is painted.
  EXPECT_GT(canvas.At(50, 45).a, 200);
  EXPECT_EQ(canvas.At(50, 55).a, 0) << "where the picture is empty";
  EXPECT_EQ(canvas.At(50, 30).a, 0) << "where the pen was not";
  painter->ShowScribbleComplete();
  EXPECT_EQ(Painted(), 5000);
}

TEST_F(InkPainterTest, ErasesACover) {
  painter->SetErase(true);
  painter->Init();
  EXPECT_EQ(Painted(), 10000);
  painter->DrawAt({-0.2f, 0});
  painter->DrawAt({0.2f, 0});
  EXPECT_LT(Painted(), 10000);
  painter->ShowScribbleComplete();
  EXPECT_EQ(Painted(), 0);
}

TEST_F(InkPainterTest, OnlyScribblingRevealsThePicture) {
  painter->paintType = PaintType::None;
  painter->sourceTex = Picture::Blank(100, 100, {1, 0, 0, 1});
  painter->penColor = {0, 0, 1, 1};
  painter->Init();
  painter->ClickDraw({0, 0}, nullptr, nullptr, 2, nullptr, true);
  // At scale 2 the pen is 40 pixels wide and reaches from 30 to 70; at scale 1 it would end at 60.
  // The blue is the pen's colour, not the red of the source.
  EXPECT_EQ(painter->renderTexture->picture()->At(65, 50), (Pixel{0, 0, 255, 255}));
}

TEST_F(InkPainterTest, IgnoresStrokesThatEndOutsideTheCanvas) {
  painter->Init();
  // False has to come first, because the canvas is not cleared between the rounds.
  for (bool drawOutside : {false, true}) {
    painter->Drawing({0, 0}, nullptr, drawOutside, true);
    painter->Drawing({2, 0}, nullptr, drawOutside, true);
    painter->EndDraw();
    EXPECT_EQ(Painted() > 0, drawOutside);
  }
}

TEST_F(InkPainterTest, AStrokeEndsWhereItLeavesItsMeshes) {
  auto* mesh = object->Add<MeshView>();
  mesh->SetMesh({{{0, 0}, {0, 0}, {}}, {{4, 0}, {1, 0}, {}}, {{4, 4}, {1, 1}, {}}, {{0, 4}, {0, 1}, {}}},
                {0, 1, 2, 0, 2, 3});
  painter->m_colliders = {mesh};
  painter->Init();
  // The mesh spreads the canvas over 4 units, so x = 0.4, 1, 3 and 3.6 are the pixels 10, 25, 75
  // and 90. The point (2, 9) misses the mesh and splits the stroke, which leaves pixel 50 empty.
  for (Vec2 place : {Vec2{0.4f, 2}, {1, 2}, {2, 9}, {3, 2}, {3.6f, 2}})
    painter->Drawing(place);  // the scene has no camera
  auto& canvas = *painter->renderTexture->picture();
  EXPECT_GT(canvas.At(18, 50).a, 200);
  EXPECT_EQ(canvas.At(50, 50).a, 0);
  EXPECT_GT(canvas.At(82, 50).a, 200);
}

TEST_F(InkPainterTest, EachCheckpointOfASceneCountsOnce) {
  ASSERT_TRUE(SetField(*checker, "checkData", *ParseJson(R"({"checkPoints": [[0, 0], [1, 0]]})")));
  checker->canResetData = false;
  checker->Reset();
  bool inside = false;
  // The way from (0, 0) to (0.5, 0) takes the first point off the list; the next call takes (1,
  // 0).
  checker->LerpDraw2({0.5f, 0}, inside, {0, 0});
  EXPECT_TRUE(inside);
  EXPECT_EQ(checker->checkData->checkPoints.size(), 1u);
  checker->LerpDraw2({1.5f, 0}, inside, {0.5f, 0});
  EXPECT_FALSE(inside) << "nothing is left";
  EXPECT_EQ(checker->Progress(), 1);
}

TEST_F(InkPainterTest, CountsWhatThePenHasCovered) {
  auto shape = Picture::Blank(100, 100);
  shape->Fill({0, 40, 100, 20}, {0, 0, 0, 1});
  painter->brushScale = 2;
  checker->SetDataByTexture(*shape, *painter->pen, 2, 0);
  EXPECT_EQ(checker->Progress(), 0);
  // The band is as wide as the canvas, so the way from here to the middle covers about half of it.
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
