/*
 * Checks the meshes of pie and ring charts, scaled and captured pixels, a quad rebuilt from two
 * corners, and anchors and pivots set by presets. Each test puts its objects on the test screen
 * and compares counts, pixels or bounds.
 */
#include "tests/engine/ui/Screen.h"
#include "ui/pictures/CircleImageWidget.h"
#include "ui/pictures/LoadTexture.h"
#include "ui/pictures/RectTransformExtensions.h"

namespace sprout {
namespace {

using PicturesTest = ScreenTest;

TEST_F(PicturesTest, PieAndRingChartsHaveTheRightSegments) {
  struct Case {
    float percent;
    bool isPie;
    size_t vertices, triangles;
  };
  auto* circle = Put("circle", {0, 0, 100, 80})->Add<CircleImageWidget>();
  // A full circle has 20 points on its rim. The half pie has 10 of them and the centre, with 9
  // triangles between; the half ring has 10 pairs, joined by 9 quads of two triangles each. Full
  // shapes also close the last gap, which gives 20 and 40 triangles.
  for (auto& [percent, isPie, vertices, triangles] : {Case{0.5f, true, 11, 9},
                                                      {1, true, 21, 20},
                                                      {0.5f, false, 20, 18},
                                                      {1, false, 40, 40},
                                                      {0, false, 0, 0}}) {
    circle->FillPercent = percent;
    circle->Fill = isPie;
    auto mesh = circle->BuildMesh();
    EXPECT_EQ(mesh.vertices.size(), vertices);
    EXPECT_EQ(mesh.triangles.size(), triangles * 3) << percent << isPie;
  }
  Frames(1);
}

TEST_F(PicturesTest, ScalesAndCopiesPixels) {
  constexpr Pixel Black{0, 0, 0, 255}, White{255, 255, 255, 255};
  auto source = Picture::FromPixels(2, 2, {Black, White, Black, White});
  auto larger = LoadTexture::ScaleTexture(*source, 4, 4);
  std::vector<int> row;
  for (int x = 0; x < 4; ++x) row.push_back(larger->At(x, 2).r);
  // Pixel x reads the source at x / 2, so at 0, 0.5, 1 and 1.5. The second is the mean of black
  // and white, 127.5 rounded up, and the last is held at the edge.
  EXPECT_EQ(row, (std::vector{0, 128, 255, 255}));
  Put("sheet", {100, 0, 50, 50})->Add<Image>()->color = Color{1, 0, 0, 1};
  // The capture begins at 95 and the sheet at 100, so column 2 lies left of the sheet and column 8
  // on it.
  auto captured = LoadTexture::CaptureScreenshot2({95, 10, 10, 4});
  EXPECT_EQ(captured->size(), (Vec2{10, 4}));
  EXPECT_EQ(captured->At(2, 2).r, 0);
  EXPECT_EQ(captured->At(8, 2).r, 255);
}

TEST_F(PicturesTest, RebuildsAQuadFromTwoCorners) {
  auto* mesh = Object::Create("quad")->Add<MeshView>();
  struct Case {
    Vec2 first, second;
    Box bounds;
  };
  // In the third case both corners have y = 1, yet the quad spans -1 to 1.
  for (auto& [first, second, bounds] : {Case{{-2, -1}, {2, 1}, {-2, -1, 4, 2}},
                                        {{0, -1}, {3, 1}, {0, -1, 3, 2}},
                                        {{0, 1}, {-3, 1}, {-3, -1, 3, 2}}}) {
    mesh->SetMesh({{first, {}, {}}, {second, {}, {}}, {{}, {}, {}}}, {0, 1, 2});
    LoadTexture::BindMeshRenderer(mesh->object, Asset<Picture>());
    EXPECT_EQ(mesh->Bounds(), bounds);
  }
}

TEST_F(PicturesTest, PlacesRectanglesByPresets) {
  Object* rect = Put("rect", {0, 0, 40, 20});
  RectTransformExtensions::SetAnchor(rect, AnchorPresets::HorStretchTop, 3, 4);
  EXPECT_EQ(rect->GetRect().anchorMin, (Vec2{0, 1}));
  EXPECT_EQ(rect->GetRect().anchorMax, (Vec2{1, 1}));
  EXPECT_EQ(rect->AnchoredPosition(), (Vec2{3, 4}));
  RectTransformExtensions::SetAnchor(rect, AnchorPresets::BottomStretch);
  EXPECT_EQ(rect->GetRect().anchorMax, (Vec2{1, 1}));
  RectTransformExtensions::SetPivot(rect, PivotPresets::MiddleRight);
  EXPECT_EQ(rect->GetRect().pivot, (Vec2{1, 0.5f}));
}

}  // namespace
}  // namespace sprout
