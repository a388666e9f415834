#pragma once
#include "engine/draw/Camera.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Window.h"
#include "engine/files/Bundles.h"
#include "engine/ui/Pointer.h"
#include "tests/Waiting.h"
#include "tests/platform/TestDevice.h"

namespace sprout {

// Tests with the application's own templates on a small screen, and a finger that moves in world units.
class WritingTest : public DeviceTest {
 protected:
  // The longest processor time of a frame, in seconds. The aim is 0.002, but builds with sanitizers need up
  // to ten times as much.
  static constexpr double CheapFrame = 0.02;

  void SetUp() override {
    paintEvery = 1000;
    World::Clear();
    Folders::Set("build/assets", folder / "data");
    ASSERT_TRUE(Window::Open({.title = "test", .width = 400, .height = 200, .visible = false}));
    Object* camera = Object::Create("Main Camera");
    camera->tag = "MainCamera";
    camera->Add<Camera>();
  }
  void TearDown() override {
    Finger::Release();
    paintEvery = 1;
    World::Clear();
    RunFrame(0.02);
    Bundle::SetCurrent(nullptr);
  }
  static void Run(double seconds) {
    for (double since = 0; since < seconds; since += 0.02) RunFrame(0.02);
  }
  template <class Done>
  static bool Happens(Done done) {
    for (int i = 0; i < 200 && !done(); ++i) Run(0.1);
    return done();
  }
  // The path of an unsteady finger: moves each point by up to 0.2 world units, in x and in y.
  static std::vector<Vec2> Shaky(std::vector<Vec2> way) {
    for (size_t i = 0; i < way.size(); ++i)
      way[i] += Vec2{std::sin(float(i) * 2.1f), std::cos(float(i) * 1.3f)} * 0.2f;
    return way;
  }
  static void Touch(Vec2 point) {
    Vec2 pixel = Camera::Main()->WorldToScreen(point);
    (Pointer::IsDown() ? Finger::Move : Finger::Press)(pixel.x, Window::Size().y - pixel.y);
  }
  // A stroke within two frames: the finger touches the screen and moves to `half`, then moves to the end and
  // is lifted.
  static void Flick(Vec2 start, Vec2 half, Vec2 end) {
    Touch(start);
    Vec2 pixel = Camera::Main()->WorldToScreen(half);
    Finger::Move(pixel.x, Window::Size().y - pixel.y);
    RunFrame(0.02);
    Touch(end);
    Drag({});
  }
  // The processor seconds of an average frame while the finger follows a path, without being lifted.
  static double FrameCost(const std::vector<Vec2>& way) {
    paintEvery = INT32_MAX;
    double cost = Effort([&] { Drag(way, false); }) / double(way.size());
    paintEvery = 1000;
    return cost;
  }
  // Moves the finger along these points, one for each frame.
  static void Drag(const std::vector<Vec2>& way, bool lifts = true) {
    for (Vec2 point : way) {
      Touch(point);
      RunFrame(0.02);
    }
    if (!lifts) return;
    Finger::Release();
    RunFrame(0.02);
  }
};

}  // namespace sprout
