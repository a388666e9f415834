// Buttons in the world, contacts between objects, and dragging to places.
#include "engine/draw/SpriteView.h"
#include "engine/ui/Image.h"
#include "tests/engine/ui/Screen.h"
#include "ui/animation/ContactEvents.h"
#include "ui/animation/MoveTarget.h"
#include "ui/animation/SpriteEventListener.h"
#include "ui/buttons/TapButton.h"
#include "ui/buttons/TriggerButton.h"

namespace sprout {
namespace {

// Touches are given in world units and turned into pixels, with the world's origin at pixel (200,
// 100): the point (2, 1) becomes about (255.6, 127.8). Cards are trigger boxes one unit wide, so
// two of them at the same height touch when they are less than a unit apart.
class TouchingTest : public ScreenTest {
 protected:
  static constexpr float Unit = 200 / 7.2f;  // pixels for each world unit
  static Vec2 Pixel(Vec2 world) { return Vec2{200, 100} + world * Unit; }
  static Object* Card(std::string name, Vec2 at) {
    Object* card = Object::Create(std::move(name));
    card->SetPosition(at);
    auto* box = card->Add<HitBox>();
    box->size = Vec2{1, 1};
    box->trigger = true;
    return card;
  }
  static void Tap(Vec2 world) {
    Press(Pixel(world));
    Release(Pixel(world));
  }
};

TEST_F(TouchingTest, AButtonIgnoresTapsForAWhileAfterAClick) {
  Object* card = Card("card", {2, 1});
  auto* sprite = card->Add<SpriteView>();
  sprite->color = Color{1, 0.5f, 0, 1};
  int clicks = 0;
  TriggerButton button("card", TriggerButton::ColliderType::_Collider2D);
  // The static listener added next takes the place of this one: if both were called, one click
  // would count 101.
  button.AddClickListener([&] { clicks += 100; });
  button.AddStaticClickListener([&] { ++clicks; });
  Tap({2, 1});
  Tap({2, 1});
  EXPECT_EQ(clicks, 1);
  Frames(12);
  Press(Pixel({2, 1}));
  EXPECT_LT(sprite->color->r, 0.8f);
  Release(Pixel({2, 1}));
  EXPECT_EQ(clicks, 2);
  Drag({0, 0});
  EXPECT_EQ(sprite->color.get(), (Color{1, 0.5f, 0, 1})) << "it has its own colour again";

  button.Interactable() = false;
  Frames(15);
  Tap({2, 1});
  EXPECT_EQ(clicks, 2);
  EXPECT_LT(sprite->color->a, 0.6f);
  // A button for an object that does not exist can still be built and given a listener; its name
  // stays empty.
  TriggerButton missing("nothing", TriggerButton::ColliderType::_Collider);
  missing.AddClickListener([] {});
  EXPECT_EQ(missing.Name, "");
}

TEST_F(TouchingTest, TapButtonsDetectTouchesThemselves) {
  Object* card = Card("card", {2, 1});
  auto* button = card->Add<RayerButton>();
  int clicks = 0;
  button->addOnClickEventListener([&] { ++clicks; });
  button->ChangeDelayTime(1);
  Frames(1);
  Tap({2, 1});
  Frames(25);
  Tap({2, 1});
  EXPECT_EQ(clicks, 1) << "it rests for a second";
  // 25 + 35 = 60 frames have passed since the click, so the rest is over and the sheet alone stops
  // the next tap. The tap after the canvas is hidden counts without more waiting, which confirms
  // it.
  Frames(35);
  Put("sheet", {0, 0, 400, 200})->Add<Image>()->catchesTouches = true;
  Tap({2, 1});
  EXPECT_EQ(clicks, 1) << "a sheet protects it";
  canvas->SetActive(false);
  Tap({2, 1});
  EXPECT_EQ(clicks, 2);
  Frames(60);
  card->SetLayer(4);
  Tap({2, 1});
  EXPECT_EQ(clicks, 2) << "it lies on another layer";

  auto* rests = Object::Create("button")->Add<MButton>();
  rests->Click();
  rests->Click();
  Frames(200);
  EXPECT_FALSE(rests->interactable);
  Frames(15);
  EXPECT_TRUE(rests->interactable);
}

TEST_F(TouchingTest, ListenersReportContactsUntilOneIsDestroyed) {
  Object *place = Card("place", {}), *card = Card("card", {3, 0});
  place->Add<UniversalTriggerListener>();
  card->Add<UniversalTriggerListener>();
  std::string heard;
  auto note = [&](const char* word) {
    return [&heard, word](Object* sender, const UniversalEventArgs& args) {
      heard += word + sender->Name() + "-" + args.target->Name() + " ";
    };
  };
  TriggerEventSystem::OnEnterTrigger2D.Add(note("+"));
  TriggerEventSystem::OnExitTrigger2D.Add(note("-"));
  Frames(1);
  // At 0.5 the boxes overlap by half a unit. Each contact is told twice, once with either object
  // as the sender.
  card->SetPosition({0.5f, 0});
  Frames(2);
  card->SetPosition({3, 0});
  Frames(1);
  EXPECT_EQ(heard, "+place-card +card-place -place-card -card-place ");
  // The events are shared by the listeners: when the card's listener goes, the handlers go too,
  // although the place still has its own.
  Destroy(card->Get<UniversalTriggerListener>());
  EXPECT_TRUE(TriggerEventSystem::OnEnterTrigger2D.IsEmpty());
}

// Sets up a card, a place and a mover whose callbacks decide the outcome. Condition picks by name
// what can be dragged, CheckCorrect accepts the place while fits is true, and the completion
// callback records the placed object. SetUp runs one frame at its end so that the components are
// running before the first touch.
class DraggingTest : public TouchingTest {
 protected:
  void SetUp() override {
    TouchingTest::SetUp();
    card = Card("card1", {-3, 1});
    place = Card("place", {3, 1});
    place->Add<MoveTargetObject>()->triggerName = "card";
    mover = Object::Create("game")->Add<MoveTargetTouch>();
    mover->Condition = [](Object* object) { return object->Name().starts_with("card"); };
    mover->CheckCorrect = [this](Object*, Object* target) { return fits && target == place; };
    mover->MoveTargetCompleteCallback = [this](Object* dragged, Object*) { placed = dragged; };
    Frames(1);
  }
  // Leaves the finger down, so that a test can look at the drag before it calls Release.
  void DragFrom(Vec2 from, Vec2 to) {
    Press(Pixel(from));
    Drag(Pixel(to));
    Frames(1);
  }
  Object *card, *place, *placed = nullptr;
  MoveTargetTouch* mover;
  bool fits = true;
};

TEST_F(DraggingTest, ACardMovesToItsPlaceOrBack) {
  // The card is taken 0.2 to the right of its position, so with the finger at 2.5 it hangs at 2.3.
  DragFrom({-2.8f, 1}, {2.5f, 1.2f});
  EXPECT_NEAR(card->Position().x, 2.3f, 1e-3f) << "it hangs where the finger took it";
  Release(Pixel({2.5f, 1.2f}));
  Frames(30);
  EXPECT_EQ(placed, card);
  EXPECT_EQ(card->Position(), place->Position());

  fits = false;
  // The first goal touches the place but is refused because fits is false; the second touches
  // nothing. Either way the card needs some frames to get back, so it is not home right after the
  // release.
  for (Vec2 to : {Vec2{2.9f, 0.9f}, Vec2{0, -1}}) {
    card->SetPosition({-3, 1});
    DragFrom({-3, 1}, to);
    Release(Pixel(to));
    EXPECT_NE(card->Position(), (Vec3{-3, 1}));
    Frames(30);
    EXPECT_EQ(card->Position(), (Vec3{-3, 1}));
    EXPECT_FALSE(mover->DraggedObject());
  }
}

TEST_F(DraggingTest, ContinuesAfterACardIsDestroyed) {
  // The callback destroys the card while the mover is still dealing with it. The mover has to let
  // go of it, or the second card could not be picked up.
  mover->MoveTargetCallback = [](Object* dragged, Object*) { Destroy(dragged); };
  DragFrom({-3, 1}, {2.9f, 0.9f});
  Release(Pixel({2.9f, 0.9f}));
  Frames(2);
  Object* second = Card("card2", {-3, 1});
  Frames(1);
  DragFrom({-3, 1}, {0, 0});
  EXPECT_EQ(mover->DraggedObject(), second);
}

TEST_F(DraggingTest, CanDragACopyAndEndADragEarly) {
  mover->IsCopy = mover->AutoMoveToTarget = true;
  DragFrom({-3, 1}, {0, 0});
  Object* copy = mover->DraggedObject();
  EXPECT_NE(copy, card);
  EXPECT_EQ(card->Position(), (Vec3{-3, 1}));
  Drag(Pixel({2.6f, 1}));
  Frames(30);
  EXPECT_EQ(placed, copy) << "though the finger is still down";
  Release(Pixel({2.6f, 1}));

  DragFrom({-3, 1}, {0, 0});
  // A Ref becomes empty when its object is destroyed, which a plain pointer could not show.
  Ref<Object> second = mover->DraggedObject();
  Release(Pixel({0, 0}));
  Frames(30);
  EXPECT_FALSE(second) << "a copy goes when it has come back";
}

TEST_F(TouchingTest, TellsWhichHalfOfAPictureWasTouched) {
  auto* sprite = Object::Create("sides")->Add<SpriteView>();
  sprite->size = Vec2{4, 2};
  auto* listener = SpriteEventListener::Get(sprite->object);
  int clicks = 0;
  listener->onClick.Add([&](Object*) { ++clicks; });
  struct Case {
    Vec2 at;
    TouchPointType side, height;
    int clicks;
  };
  using enum TouchPointType;
  // The picture spans -2 to 2 across and -1 to 1 upwards, so (3, 0) misses it: the side is None
  // and no click is added. The expected clicks are running totals.
  for (auto& [at, side, height, expected] :
       {Case{{1, 0.5f}, Right, Up, 1}, {{-1, -0.5f}, Left, Down, 2}, {{3, 0}, None, Down, 2}}) {
    Tap(at);
    EXPECT_EQ(listener->RightOrLeft(), side);
    EXPECT_EQ(listener->UpOrDown(), height);
    EXPECT_EQ(clicks, expected);
  }
}

}  // namespace
}  // namespace sprout
