#include "engine/draw/Drawing.h"

#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/core/World.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Line.h"
#include "engine/draw/Particles.h"
#include "engine/draw/Spotlight.h"
#include "engine/draw/SpriteView.h"
#include "engine/draw/Texture.h"
#include "engine/ui/Image.h"
#include "tests/TestFolder.h"

using namespace sprout;

namespace {

constexpr Color Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1}, Black{0, 0, 0, 1};

// A rectangle of the user interface, filled with one colour.
class Plate : public Visual {
 public:
  void Draw(Painter& painter) override {
    ++drawn;
    painter.Rectangle(object->LocalBox(), {});
  }
  int drawn = 0;
};

class DrawingTest : public testing::Test {
 protected:
  void SetUp() override {
    World::Clear();
    ASSERT_TRUE(Window::Open({.title = "test", .width = 780, .height = 360, .visible = false}));
    camera = Object::Create("Camera")->Add<Camera>();
  }
  void TearDown() override { World::Clear(); }

  SpriteView* Sprite(Color color, Vec2 size, Object* parent = nullptr) {
    auto* sprite = Object::Create("sprite", parent)->Add<SpriteView>();
    sprite->picture = Asset<Picture>(Picture::Blank(10, 10));
    sprite->picture->Fill({0, 0, 10, 10}, {});
    sprite->size = size;
    sprite->color = color;
    return sprite;
  }
  Plate* AddPlate(Color color, Vec2 size, Object* parent) {
    auto* plate = Object::Create("plate", parent)->Add<Plate>();
    plate->object->SetRect({.size = size});
    plate->color = color;
    return plate;
  }
  Color At(Vec2 world) {
    Vec2 pixel = camera->WorldToScreen(world);
    return CaptureScreen()->At(pixel.x, pixel.y).ToColor();
  }

  Ref<Camera> camera;
};

TEST_F(DrawingTest, OrdersByLayerOrderDepthAndTree) {
  auto *red = Sprite(Red, {1, 1}), *green = Sprite(Green, {1, 1}), *blue = Sprite(Blue, {1, 1});
  EXPECT_EQ(At({}), Blue) << "the last in the tree";
  green->object->SetLocalPosition({0, 0, -1});
  EXPECT_EQ(At({}), Green) << "nearer";
  red->order = 1;
  EXPECT_EQ(At({}), Red) << "a higher order number";
  blue->sortingLayer = 1;
  EXPECT_EQ(At({}), Blue) << "a higher layer";
  blue->object->SetLayer(5);
  camera->layers = ~(1u << 5);
  EXPECT_EQ(At({}), Red) << "the camera does not show the blue one's layer";

  auto* canvas = Object::Create("Canvas")->Add<Canvas>();
  AddPlate(Blue, {300, 50}, canvas->object);
  auto* front = AddPlate(Green, {100, 50}, canvas->object);
  front->object->SetLocalPosition({0, 0, 50});  // z has no effect in the user interface
  EXPECT_EQ(At({}), Red) << "the canvas has order number 0";
  canvas->order = 2;
  EXPECT_EQ(At({}), Green);
  auto* mascot = Sprite(Red, {1, 1}, canvas->object);
  mascot->object->SetLocalScale(100);
  EXPECT_EQ(At({}), Red) << "on the canvas, behind the others in the tree";
  mascot->order = -1;
  EXPECT_EQ(At({}), Green);
  EXPECT_EQ(At({1.2f, 0}), Blue);

  auto drawn = DrawingOrder();
  ASSERT_FALSE(drawn.empty());
  EXPECT_EQ(drawn.back().visual, front);
  EXPECT_EQ(drawn.back().camera, camera.get());
}

TEST_F(DrawingTest, MasksAndGroupsApplyToAllChildren) {
  auto* canvas = Object::Create("Canvas")->Add<Canvas>();
  auto* outer = AddPlate(Red, {400, 200}, canvas->object);
  outer->object->Add<Mask>();
  auto* turned = Object::Create("turned", outer->object);
  turned->SetRect({.size = {200, 200}});
  turned->SetLocalRotation(45);
  turned->Add<Mask>();
  turned->groupAlpha = 0.5f;
  auto* inner = AddPlate(Blue, {1000, 1000}, turned);
  Color half{0.5f, 0, 0.5f, 1};
  for (auto [at, color] : std::initializer_list<std::pair<Vec2, Color>>{{{0, 0}, half},
                                                                        {{1.2f, 0}, half},
                                                                        {{0, 0.9f}, half},
                                                                        {{0, 1.1f}, Black},
                                                                        {{1.7f, 0}, Red},
                                                                        {{1, 0.9f}, Red}}) {
    Color seen = At(at);
    EXPECT_NEAR(seen.r, color.r, 0.01) << at.x << ", " << at.y;
    EXPECT_NEAR(seen.b, color.b, 0.01) << at.x << ", " << at.y;
    EXPECT_EQ(IsInsideMasks(*inner->object, at), color == half) << at.x << ", " << at.y;
  }
}

TEST_F(DrawingTest, CanvasesFillEveryScreen) {
  auto* canvas = Object::Create("Canvas")->Add<Canvas>();
  auto* corner = AddPlate(Red, {100, 100}, canvas->object)->object;
  corner->SetRect({.anchorMin = {1, 1}, .anchorMax = {1, 1}, .pivot = {1, 1}, .size = {100, 100}});
  EXPECT_EQ(canvas->object->Size(), Vec2(1560, 720));
  EXPECT_NEAR(corner->Position().x, 7.8f, 1e-4);
  EXPECT_NEAR(corner->Position().y, 3.6f, 1e-4);
  EXPECT_NEAR(corner->Scale().x, 0.01f, 1e-6);

  Window::Resize(480, 360);  // the proportions of a tablet
  RunFrame(0.01);
  EXPECT_NEAR(canvas->object->Size().x, 960, 1e-3);
  camera->size = 5.4f;  // the camera's new size has an effect at once, before the next frame
  EXPECT_NEAR(corner->Position().x, 7.2f, 1e-4);
  canvas->match = 0;
  EXPECT_NEAR(canvas->object->Size().x, DesignWidth, 1e-2);
  EXPECT_NEAR(corner->Position().x, 7.2f, 1e-4);
  camera->object->SetLocalPosition({10, 5});
  RunFrame(0.01);
  EXPECT_NEAR(corner->Position().x, 17.2f, 1e-4);

  canvas->kind = CanvasKind::Screen;
  EXPECT_NEAR(corner->Position().x, 480, 1e-2);
  EXPECT_NEAR(corner->Position().y, 360, 1e-2);
  EXPECT_EQ(CaptureScreen()->At(475, 355), Pixel::From(Red));

  canvas->match = 0.5f;
  const float height = canvas->object->Size().y;
  Window::Resize(640, 400);  // the proportions of a wider tablet
  RunFrame(0.01);
  EXPECT_NEAR(canvas->object->Size().y, height, 1e-2);
  EXPECT_NEAR(canvas->object->Size().x, height * 1.6f, 1e-2);
}

TEST_F(DrawingTest, ASceneKeepsItsSizeWhenTheWindowChanges) {
  Window::BeginScene();
  Sprite(Green, {30, 30});
  auto* ball = Sprite(Red, {1, 1});
  for (Area window : {Area{0, 0, 480, 720}, Area{0, 0, 1703, 400}, Area{0, 0, 390, 180}}) {
    Window::Resize(window.width, window.height);
    RunFrame(0.02);
    ball->object->SetLocalPosition(ball->object->LocalPosition() + Vec3{2, 1});
    RunFrame(0.02);
    const auto repaired = Window::ReadBack(), whole = CaptureScreen();
    EXPECT_EQ(whole->size(), Vec2(780, 360)) << window.width;
    EXPECT_TRUE(repaired->Read() == whole->Read()) << window.width;
    EXPECT_EQ(At(ball->object->Position()), Red) << window.width;
    for (Vec2 corner : {Vec2{1, 1}, Vec2{778, 1}, Vec2{1, 358}, Vec2{778, 358}})
      EXPECT_EQ(whole->At(corner.x, corner.y).ToColor(), Green) << window.width << ": " << corner.x;
  }

  const std::pair<Vec2, Vec2> sizes[] = {{{1280, 800}, {1280, 800}},
                                         {{1280, 1024}, {1280, 960}},
                                         {{960, 1080}, {960, 720}},
                                         {{2560, 1080}, {2520, 1080}},
                                         {{1, 1}, {1, 1}}};
  for (auto& [window, scene] : sizes) {
    Window::Resize(window.x, window.y);
    Window::BeginScene();
    EXPECT_EQ(Window::Size(), scene);
  }
}

TEST_F(DrawingTest, DrawsOnlyVisibleChanges) {
  auto* canvas = Object::Create("Canvas")->Add<Canvas>();
  auto* plate = AddPlate(Red, {100, 100}, canvas->object);
  auto* far = Sprite(Red, {1, 1});
  far->object->SetLocalPosition({50, 0});
  for (int i = 0; i < 5; ++i) RunFrame(0.01);
  EXPECT_EQ(plate->drawn, 1);
  EXPECT_EQ(LastDrawing().visuals, 1) << "the sprite is out of view";
  plate->color = Red;  // sets the same colour again
  RunFrame(0.01);
  EXPECT_EQ(plate->drawn, 1);
  plate->color = Green;
  RunFrame(0.01);
  EXPECT_EQ(plate->drawn, 2);
}

// Worker threads decode pictures. Until a picture is ready, frames are drawn without it.
TEST_F(DrawingTest, WaitsForPicturesOnlyWhereItMust) {
  RunFrame(0.01);
  int made = 0;
  auto late = std::make_shared<LatePixels>([&] {
    ++made;
    return std::vector<Pixel>(100, Pixel::From(Red));
  });
  auto* sprite = Sprite({}, {2, 2});
  sprite->picture =
      Asset<Picture>(std::make_shared<Picture>(std::make_shared<Texture>(10, 10, late), Area{0, 0, 10, 10}));
  PaintFrame();
  EXPECT_EQ(made, 0);
  EXPECT_EQ(At({}), Red) << "a captured screen is complete";
  EXPECT_EQ(made, 1);

  TestFolder folder;
  folder.Put("builtin/a.png", Picture::Blank(30, 20, Red)->EncodePng());
  auto loaded = Load<Picture>("a");
  EXPECT_EQ(loaded->size(), (Vec2{30, 20})) << "known at once";
  EXPECT_EQ(loaded->At(29, 19), Pixel::From(Red));
}

TEST_F(DrawingTest, CamerasCanDrawIntoPictures) {
  auto poster = Picture::Blank(100, 50);
  auto* second = Object::Create("second")->Add<Camera>();
  second->SetEnabled(false);
  second->target = poster;
  second->size = 1;
  second->background = Green;
  Sprite(Red, {2, 2});
  second->Render();
  EXPECT_EQ(poster->At(50, 25), Pixel::From(Red));
  EXPECT_EQ(poster->At(5, 25), Pixel::From(Green));
  EXPECT_EQ(Camera::Main(), camera.get());

  auto* light = Object::Create("light")->Add<Spotlight>();
  light->color = Black;
  light->size = Vec2{1, 1};
  EXPECT_EQ(At({}), Red);
  EXPECT_EQ(At({0.45f, 0.45f}), Black) << "the hole is round";
  EXPECT_TRUE(light->IsInHole({0.3f, 0.3f}));
  EXPECT_FALSE(light->IsInHole({0.45f, 0.45f}));
}

TEST_F(DrawingTest, LinesTrailsAndParticlesStopDrawingWhenTheyHaveEnded) {
  auto* line = Object::Create("line")->Add<Line>();
  line->object->SetLocalPosition({3, 3});  // the line does not move, because its points are world coordinates
  line->AddPoint({-5, -3});
  line->AddPoint({5, -3});
  line->width = 0.4f;
  line->endColor = Red;
  EXPECT_GT(At({-4.9f, -3}).g, 0.9f);
  EXPECT_LT(At({4.9f, -3}).g, 0.1f);

  Ref<Object> stars = Object::Create("stars");
  auto* spring = stars->Add<Particles>();
  spring->rate = 0;
  spring->lifetime = 0.3f;
  spring->destroysObject = true;
  spring->Burst(12);
  auto* trail = Object::Create("comet")->Add<Trail>();
  trail->seconds = 0.3f;
  trail->width = 0.5f;
  for (int i = 0; i < 4; ++i) {
    trail->object->SetLocalPosition({i * 1.f, 0});
    RunFrame(0.05);
  }
  EXPECT_EQ(spring->Count(), 12);
  EXPECT_GT(At({2.5f, 0}).g, At({1.2f, 0}).g) << "it fades towards its end";
  for (int i = 0; i < 12; ++i) RunFrame(0.05);
  EXPECT_FALSE(stars);
  EXPECT_EQ(At({2.5f, 0}), Black);
  uint64_t version = ScreenVersion();
  RunFrame(0.05);
  EXPECT_EQ(ScreenVersion(), version) << "nothing moves any more, so nothing is painted";
}

TEST_F(DrawingTest, EmptyCanvasesAndUnchangedPositionsCauseNoDrawing) {
  Object::Create("boxes")->Add<Canvas>()->kind = CanvasKind::Screen;
  Object* canvas = Object::Create("canvas");
  canvas->Add<Canvas>();
  Object* card = Object::Create("card", canvas);
  card->MakeRect();
  card->Add<Image>();
  RunFrame(0.05);
  RunFrame(0.05);
  uint64_t version = ScreenVersion();
  card->SetLocalPosition(card->LocalPosition());  // sets the same position, like an animation that has ended
  RunFrame(0.05);
  EXPECT_EQ(ScreenVersion(), version);
}

}  // namespace

// Only the changed parts of the screen are drawn again. The screen must still look as if everything had been
// drawn.
TEST_F(DrawingTest, DrawsOnlyChangedParts) {
  SpriteView *ground = Sprite(Green, {14, 6}), *ball = Sprite(Red.WithAlpha(0.5f), {1, 1}),
             *other = Sprite(Blue, {1, 1});
  ball->object->SetLocalPosition({-3, 1});
  other->object->SetLocalPosition({-3.2f, 1.2f});
  const int whole = 780 * 360;
  const struct {
    const char* name;
    std::function<void()> change;
    int mostPixels;
  } steps[] = {
      {"nothing", [] { ScreenChanged(); }, 0},
      {"order", [&] { ball->order = 5; }, whole / 10},
      {"a far move", [&] { ball->object->SetLocalPosition({5, -2}); }, whole / 10},
      {"pixels of a picture", [&] { other->picture->Fill({0, 0, 10, 10}, {0, 0, 0, 1}); }, whole / 10},
      {"an object gone", [&] { Destroy(other->object); }, whole / 10},
      {"a tint", [&] { ground->color = Blue; }, whole},
      {"the background", [&] { camera->background = Red; }, whole},
  };
  for (auto& step : steps) {
    ScreenChanged();
    RunFrame(0.02);
    step.change();
    RunFrame(0.02);
    EXPECT_LE(LastDrawing().pixels, step.mostPixels) << step.name;
    const std::vector<Pixel> repaired = Window::ReadBack()->Read();
    EXPECT_TRUE(repaired == CaptureScreen()->Read()) << step.name;
  }
}
