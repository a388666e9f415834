#pragma once
// A screen of 400 × 200 pixels in memory, for tests of the user interface. The user interface is not scaled.
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/core/World.h"
#include "engine/draw/Canvas.h"
#include "engine/ui/Pointer.h"

namespace sprout {

class ScreenTest : public testing::Test {
 protected:
  void SetUp() override {
    World::Clear();
    auto opened = Window::Open({.title = "test", .width = 400, .height = 200, .visible = false});
    ASSERT_TRUE(opened) << opened.error().detail;
    Object::Create("Camera")->Add<Camera>();
    canvas = Object::Create("Canvas");
    canvas->Add<Canvas>()->design = Vec2{400, 200};
  }
  void TearDown() override {
    Pointer::Cancel();
    Frames(2);
    World::Clear();
  }
  // Adds an object. `place` has its lower left corner and its size, in pixels.
  Object* Put(std::string name, Box place, Object* parent = nullptr) {
    Object* made = Object::Create(std::move(name), parent ? parent : canvas);
    made->SetRect({.anchorMin = {},
                   .anchorMax = {},
                   .pivot = {},
                   .position = {place.x, place.y},
                   .size = {place.width, place.height}});
    return made;
  }
  static void Frames(int count) {
    while (count-- > 0) RunFrame(0.02);
  }
  static void Send(WindowEvent::Kind kind, Vec2 at) { Window::AddEvent({kind, at}); }
  static void Press(Vec2 at) {
    Send(WindowEvent::PointerDown, at);
    Frames(1);
  }
  static void Drag(Vec2 to) {
    Send(WindowEvent::PointerMove, to);
    Frames(1);
  }
  static void Release(Vec2 at) {
    Send(WindowEvent::PointerUp, at);
    Frames(1);
  }
  Object* canvas = nullptr;
};

}  // namespace sprout
