#include "Screen.h"
#include "engine/draw/Visual.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"

namespace sprout {
namespace {

// Records the touches that it receives.
class Listener : public Component, public PointerTarget {
 public:
  std::string* heard = nullptr;
  bool drags = false;
  void Note(const char* what) const { *heard += object->Name() + what + " "; }
  void OnPointerEnter(const PointerEvent&) override { Note(">"); }
  void OnPointerExit(const PointerEvent&) override { Note("<"); }
  void OnPointerDown(const PointerEvent&) override { Note("-"); }
  void OnPointerUp(const PointerEvent& event) override { Note(event.cancelled ? "x" : "+"); }
  void OnPointerClick(const PointerEvent&) override { Note("!"); }
  bool TakesDrag(const PointerEvent&) override { return drags; }
  void OnBeginDrag(const PointerEvent&) override { Note("["); }
  void OnEndDrag(const PointerEvent&) override { Note("]"); }
};

class PointerTest : public ScreenTest {
 protected:
  Object* Listening(std::string name, Box place, Object* parent = nullptr, bool drags = false) {
    Object* made = Put(std::move(name), place, parent);
    made->Add<Image>();
    auto* listener = made->Add<Listener>();
    listener->heard = &heard;
    listener->drags = drags;
    return made;
  }
  std::string Heard() { return std::exchange(heard, {}); }
  std::string heard;
};

TEST_F(PointerTest, DeliversPressAndReleaseInSeparateFrames) {
  Listening("a", {0, 0, 100, 100});
  for (int i = 0; i < 2; ++i) {
    Send(WindowEvent::PointerDown, {50, 50});
    Send(WindowEvent::PointerUp, {50, 50});
  }
  for (bool down : {true, false, true, false}) {
    Frames(1);
    EXPECT_EQ(Pointer::WentDown(), down);
    EXPECT_EQ(Pointer::WentUp(), !down);
    EXPECT_EQ(Pointer::IsDown(), down);
  }
  EXPECT_EQ(Heard(), "a> a- a+ a! a- a+ a! ");
  Frames(1);
  EXPECT_FALSE(Pointer::WentDown() || Pointer::WentUp());

  Press({50, 50});
  Press({60, 60});
  Release({60, 60});
  Frames(1);
  EXPECT_EQ(Heard(), "a- ax a- a+ a! ") << "another finger takes over from a resting one";

  Press({50, 50});
  Send(WindowEvent::FocusLost, {});
  Frames(1);
  EXPECT_EQ(Heard(), "a- ax ") << "losing the focus is no tap";
  EXPECT_TRUE(Pointer::WentUp());
  Send(WindowEvent::FocusGained, {});
  for (int i = 0; i < 2; ++i) {
    Send(WindowEvent::PointerDown, {50, 50});
    Send(WindowEvent::PointerUp, {50, 50});
  }
  Send(WindowEvent::FocusLost, {});
  Frames(5);
  EXPECT_EQ(Heard(), "a- ax a- ax ") << "each press has its end";
  Send(WindowEvent::FocusGained, {});
}

TEST_F(PointerTest, TimeIsStoppedWhileAnotherApplicationIsInFront) {
  const auto hasTime = [] {
    const double game = Time::Now(), real = Time::RealNow();
    Frames(2);
    EXPECT_EQ(Time::Now() > game, Time::RealNow() > real);
    return Time::Now() > game;
  };
  using enum WindowEvent::Kind;
  // Without a window manager, nobody gives the focus back, but a touch shows that the child has returned.
  for (auto [leave, enter] :
       {std::pair{FocusLost, FocusGained}, {Minimized, Restored}, {FocusLost, PointerDown}}) {
    EXPECT_TRUE(hasTime());
    Send(leave, {});
    Frames(1);
    EXPECT_FALSE(hasTime());
    Send(enter, {});
    Frames(1);
    EXPECT_TRUE(hasTime());
  }
}

TEST_F(PointerTest, FindsTheFrontmostObjectThatWantsTheTouch) {
  Object* panel = Listening("panel", {0, 0, 200, 200});
  Object* button = Listening("button", {50, 50, 100, 100}, panel);
  Image* label = Put("label", {0, 0, 100, 50}, button)->Add<Image>();
  auto tap = [&](Vec2 at) {
    Press(at);
    Release(at);
    std::string clicked;
    for (size_t i = 0; (i = heard.find('!', i)) != heard.npos; ++i)
      clicked += heard.substr(heard.rfind(' ', i) + 1, i - heard.rfind(' ', i) - 1);
    heard.clear();
    return clicked;
  };
  EXPECT_EQ(tap({60, 60}), "button") << "a picture is looked through";
  label->catchesTouches = true;
  EXPECT_EQ(tap({60, 60}), "button") << "its touches belong to what it lies on";
  EXPECT_EQ(tap({20, 20}), "panel");
  EXPECT_EQ(tap({300, 20}), "");
  EXPECT_TRUE(Pointer::Selected() == nullptr && !Pointer::IsOverUi());

  panel->Add<Mask>();
  button->SetAnchoredPosition({150, 50});
  EXPECT_EQ(tap({180, 60}), "button");
  EXPECT_EQ(tap({220, 60}), "") << "outside the mask";

  auto* group = button->Add<CanvasGroup>();
  group->interactable = false;
  EXPECT_EQ(tap({180, 60}), "panel") << "a button that does not react still covers what is behind";
  group->catchesTouches = false;
  Object* cover = Put("cover", {0, 0, 400, 200});
  cover->Add<Image>()->catchesTouches = true;
  EXPECT_EQ(tap({20, 20}), "") << "a sheet above swallows it";
  EXPECT_TRUE(Pointer::IsOverUi());
  cover->SetLocalScale(0);
  EXPECT_EQ(tap({20, 20}), "panel") << "what is scaled to nothing covers nothing";
}

TEST_F(PointerTest, TheUserInterfaceGetsTouchesBeforeShapesInTheWorld) {
  static Object* shape;
  shape = Object::Create("shape");
  auto* listener = shape->Add<Listener>();
  listener->heard = &heard;
  auto before = Pointer::SetShapeFinder([](Vec2 at) { return at.x < 100 ? shape : nullptr; });
  Image* sheet = Put("sheet", {0, 0, 50, 200})->Add<Image>();
  Press({20, 20});
  Release({20, 20});
  EXPECT_EQ(Heard(), "shape> shape- shape+ shape! ");
  EXPECT_FALSE(Pointer::IsOverUi());
  sheet->catchesTouches = true;
  Press({20, 20});
  EXPECT_EQ(Heard(), "shape< ");
  EXPECT_TRUE(Pointer::WentDown() && !Pointer::WentDownOnWorld());
  Release({20, 20});
  Press({70, 20});
  EXPECT_TRUE(Pointer::WentDownOnWorld());
  Release({70, 20});
  Pointer::SetShapeFinder(before);
}

TEST_F(PointerTest, ADragCancelsTheTapAndGoesToTheNearestTarget) {
  Object* list = Listening("list", {0, 0, 200, 200}, nullptr, true);
  Object* item = Listening("item", {0, 0, 100, 100}, list);
  Press({50, 50});
  Drag({52, 50});
  Release({52, 50});
  EXPECT_EQ(Heard(), "item> item- item+ item! ") << "small hands tremble";
  Press({50, 50});
  Drag({70, 50});
  Drag({60, 50});
  Release({50, 50});
  EXPECT_EQ(Heard(), "item- list[ itemx list] ");
  Press({50, 50});
  item->SetActive(false);
  Release({50, 50});
  EXPECT_EQ(Heard(), "item- ") << "it was hidden under the finger";
  item->SetActive(true);
  Press({50, 50});
  Object* box = Object::Create("Box");
  box->Add<Canvas>()->design = Vec2{400, 200};
  box->Get<Canvas>()->order = 1;
  Put("cover", {0, 0, 400, 200}, box)->Add<Image>()->catchesTouches = true;
  Release({50, 50});
  EXPECT_EQ(Heard(), "item- itemx ") << "a box has opened over it";
  Destroy(box);

  Object* other = Listening("other", {300, 0, 100, 100});
  Press({310, 50});
  Drag({350, 50});
  Release({350, 50});
  EXPECT_EQ(Heard(), "item< other> other- other+ other! ") << "nobody takes the drag";
  Press({310, 50});
  Drag({250, 50});
  Destroy(other);
  Release({250, 50});
  EXPECT_EQ(Heard(), "other- other< ");
}

}  // namespace
}  // namespace sprout
