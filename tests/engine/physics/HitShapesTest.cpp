/*
 * Places flat and deep shapes in a small world and checks which are found at a point, which report
 * contact and which receive touches. A witness on each object writes contacts into one shared
 * text, and a step runs one frame and takes that text out, so each check sees what happened since
 * the last one. Flat and deep shapes are searched and compared separately, but both can receive
 * taps.
 */
#include "engine/physics/HitShapes.h"

#include "engine/draw/SpriteView.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "tests/engine/ui/Screen.h"

namespace sprout {
namespace {

class Witness : public Component, public ContactTarget {
 public:
  std::string* heard = nullptr;
  // Writes "+" when a contact begins, "=" while it lasts and "-" when it ends, chosen by the
  // numeric value of the phase. An exclamation mark means that the shapes do not pass through each
  // other.
  void OnContact(const Contact& contact) override {
    *heard += object->Name() + "+=-"[static_cast<int>(contact.when)] + contact.other.object->Name() +
              (contact.passes ? " " : "! ");
  }
};
class Touched : public Component, public PointerTarget {
 public:
  int taps = 0;
  void OnPointerClick(const PointerEvent&) override { ++taps; }
};

class HitShapesTest : public ScreenTest {
 protected:
  template <class Shape>
  Shape* Make(std::string name, Vec3 at, decltype(Shape::center) center = {}) {
    Object* made = Object::Create(std::move(name));
    made->SetPosition(at);
    made->Add<Witness>()->heard = &heard;
    auto* shape = made->Add<Shape>();
    shape->center = center;
    return shape;
  }
  HitBox* Square(std::string name, Vec2 at, float size = 2) {
    auto* box = Make<HitBox>(std::move(name), at);
    box->size = Vec2{size, size};
    return box;
  }
  DeepBox* Deep(std::string name, Vec3 at, Vec3 size = {2, 2, 1}) {
    auto* box = Make<DeepBox>(std::move(name), at);
    box->size = size;
    return box;
  }
  // Empties the text as it returns it, so reports are not seen twice.
  std::string Step() {
    Frames(1);
    return std::exchange(heard, {});
  }
  static std::string At(Vec2 point, const ShapeFilter& filter = {}) {
    std::string names;
    for (FlatShape* shape : Shapes::AllAt(point, filter)) names += shape->object->Name() + " ";
    return names;
  }
  std::string heard;
};

TEST_F(HitShapesTest, TurnsAndStretchesWithItsObject) {
  // The square becomes 4 long and 0.2 high before it is turned by 45 degrees. The point (1.3, 1.3)
  // lies 1.84 along it, within 2, but (0.3, 0) is 0.21 away from its middle line, beyond 0.1.
  Square("line", {})->object->SetLocalScale({2, 0.1f, 1});
  FindObject("line")->SetLocalRotation(45);
  Make<HitCircle>("disc", {5, 0})->radius = 1;
  // The outline has a notch at the bottom, so (0, -0.8) from its center is outside although it is
  // between the lower corners.
  Make<HitPolygon>("arrow", {-5, 0})->points = std::vector<Vec2>{{-1, -1}, {0, -0.5f}, {1, -1}, {0, 1}};
  FindObject("arrow")->SetMirrored(true);
  struct Case {
    Vec2 point;
    const char* name;
  };
  for (auto& [point, name] : {Case{{1.3f, 1.3f}, "line "},
                              {{1.3f, -1.3f}, ""},
                              {{0.3f, 0}, ""},
                              {{5.7f, 0.7f}, "disc "},
                              {{5.8f, 0.8f}, ""},
                              {{-5, 0.5f}, "arrow "},
                              {{-5, -0.8f}, ""}})
    EXPECT_EQ(At(point), name) << point.x << " " << point.y;
  FindObject("disc")->SetLocalScale(0);
  EXPECT_EQ(At({5, 0}), "") << "flattened to nothing";
}

TEST_F(HitShapesTest, FindsShapesInDrawingOrderByFilter) {
  Square("back1", {})->object->tag = "1";
  Square("card2", {})->object->SetLayer(8);
  auto* high = Square("star2", {})->object->Add<SpriteView>();
  Square("near", {})->object->SetPosition({0, 0, -1});
  EXPECT_EQ(At({}), "near star2 card2 back1 ");
  // The drawing order counts before the distance, so this one now comes ahead of the nearer shape.
  high->order = 3;
  EXPECT_EQ(At({}), "star2 near card2 back1 ");
  EXPECT_EQ(At({}, {.ending = "2"}), "star2 card2 ");
  EXPECT_EQ(At({}, {.layers = 1 << 8}), "card2 ");
  EXPECT_EQ(At({}, {.tag = "1"}), "back1 ");
  EXPECT_EQ(Shapes::At({}, {.name = "near"})->object->Name(), "near");
  FindObject("near")->Get<HitBox>()->SetEnabled(false);
  FindObject("star2")->SetActive(false);
  EXPECT_EQ(At({}), "card2 back1 ");
  FindObject("card2")->SetLayer(2);
  EXPECT_EQ(At({}), "back1 ") << "layer 2 is looked through";

  // Covers x from -0.5 to 1.5 and begins at y 4, while the ball reaches only to x 1. A ray at x
  // 1.2 therefore misses the ball.
  Square("above", {0.5f, 5});
  Make<HitCircle>("ball", {0.5f, 3})->radius = 0.5f;
  auto first = [](Vec2 from, Vec2 way, float length) {
    FlatShape* shape = Shapes::Along(from, way, length);
    return shape ? shape->object->Name() : "";
  };
  constexpr float Endless = 1e9f;
  EXPECT_EQ(first({0.5f, 2}, {0, 1}, Endless), "ball");
  EXPECT_EQ(first({1.2f, 2}, {0, 3}, Endless), "above");
  // The square is 2 away, so 1.9 falls short. The direction has length 3 but must not stretch this
  // distance.
  EXPECT_EQ(first({1.2f, 2}, {0, 3}, 1.9f), "");
  EXPECT_EQ(first({0, 0}, {0, 1}, Endless), "back1") << "it begins inside";
}

TEST_F(HitShapesTest, ReportsOnceWhenShapesTouchAndSeparate) {
  // The squares are 2 wide and 1.5 apart, so they overlap by 0.5.
  auto *a = Square("a", {}), *b = Square("b", {1.5f, 0});
  a->trigger = true;
  EXPECT_EQ(Step(), "a+b b+a ");
  EXPECT_EQ(Step(), "a=b b=a ");
  // While time stands still, lasting contacts are not reported either.
  Time::SetScale(0);
  EXPECT_EQ(Step(), "");
  Time::SetScale(1);
  b->object->SetPosition({2.5f, 0});
  EXPECT_EQ(Step(), "a-b b-a ");
  EXPECT_EQ(Step(), "");

  a->trigger = false;
  // Their edges now meet exactly at x 1, without any overlap.
  b->object->SetPosition({2, 0});
  EXPECT_EQ(Step(), "a+b! b+a! ") << "solid ones touch when they lie side by side";
  // Switching a shape off still reports the end of its contact, unlike destroying its object
  // below.
  b->SetEnabled(false);
  EXPECT_EQ(Step(), "a-b! b-a! ");
  b->SetEnabled(true);
  Step();
  Destroy(b->object);
  EXPECT_EQ(Step(), "");
}

TEST_F(HitShapesTest, PicksTheNearestDeepBoxAndPushesTheHeldOneOut) {
  auto* picture = Deep("picture", {0, 0, 3}, {6, 6, 1});
  auto *card = Deep("card", {}), *placed = Deep("placed", {4, 0});
  auto nearest = [](Vec2 at) {
    DeepBox* box = Shapes::DeepAt(at);
    return box ? box->object->Name() : "";
  };
  EXPECT_EQ(nearest({}), "card");
  EXPECT_EQ(nearest({2, 2}), "picture");
  EXPECT_EQ(At({}), "") << "the two kinds never meet";
  // A corner now points along x and reaches 1.41, so 1.3 is inside. The point (0.9, 0.9) is 1.27
  // away in the direction of a side, which lies at 1.
  card->object->SetLocalRotation(45);
  EXPECT_EQ(nearest({1.3f, 0}), "card");
  EXPECT_EQ(nearest({0.9f, 0.9f}), "picture");
  card->object->SetLocalRotation(0);

  card->object->SetPosition({2.5f, 0.1f});
  EXPECT_EQ(Step(), "") << "nobody holds one";
  card->held = true;
  // The boxes overlap by 0.5 in x and 1.9 in y, so the card moves left from 2.5 to 2. It still
  // touches the other box there, which the next step reports.
  EXPECT_TRUE(card->PushOut());
  EXPECT_NEAR(card->object->Position().x, 2, 1e-4f);
  EXPECT_NEAR(card->object->Position().y, 0.1f, 1e-4f) << "by the shortest way";
  EXPECT_EQ(Step(), "card+placed! placed+card! ");

  // Brings the picture to a depth of 0 to 1, where it meets the card, which reaches from -0.5 to
  // 0.5.
  picture->object->SetPosition({0, 0, 0.5f});
  picture->trigger = true;
  placed->trigger = true;
  EXPECT_FALSE(card->PushOut()) << "through triggers it passes";
  Step();
  card->held = false;
  EXPECT_EQ(Step(), "") << "letting go ends it without a word";
  card->held = true;
  // Holding the card again begins the contacts anew, because letting go had ended them silently.
  EXPECT_EQ(Step(), "picture+card card+picture card+placed placed+card ");
  card->object->SetPosition({-9, 0});
  EXPECT_EQ(Step(), "picture-card card-picture card-placed placed-card ");
}

TEST_F(HitShapesTest, GetsTouchesUnlessSomethingInFrontCatchesThem) {
  // Both points lie over the front square. The sheet added later ends at x 220, so it covers the
  // first point but not the second.
  constexpr Vec2 Middle{200, 100}, Beside{225, 100};
  auto* front = Square("front", {})->object->Add<Touched>();
  auto* deep = Deep("deep", {0, 0, -5}, {4, 4, 1})->object->Add<Touched>();
  // Lies in front of the square but has nothing that receives touches, so taps must pass through
  // it.
  Square("silent", {})->object->SetPosition({0, 0, -2});
  auto tap = [&](Vec2 at) {
    Press(at);
    Release(at);
  };
  tap(Middle);
  tap({250, 100});
  EXPECT_EQ(front->taps, 1);
  EXPECT_EQ(deep->taps, 1) << "flat ones come first";
  EXPECT_FALSE(Pointer::IsOverUi());

  Object* sheet = Put("sheet", {100, 50, 120, 100});
  sheet->Add<Image>()->catchesTouches = true;
  tap(Middle);
  EXPECT_EQ(front->taps, 1) << "a sheet protects what is behind it";
  tap(Beside);
  EXPECT_EQ(front->taps, 2);
  canvas->Get<Canvas>()->yieldsToShapes = true;
  // Moves the canvas behind the shapes, which matters now that it yields to them.
  canvas->SetPosition({0, 0, 10});
  front->object->Add<SpriteView>()->order = 5;
  tap(Middle);
  EXPECT_EQ(front->taps, 3) << "this canvas lets shapes in front of it win";
}

}  // namespace
}  // namespace sprout
