/*
 * Checks animated skeletons from the outside, by their events, playing time, slot objects and
 * drawn pixels. For each test the fixture puts a small skeleton and its atlas into the shared
 * store under the name "data". Build then makes an armature from them and hooks recorders to its
 * events before anything plays. Pass advances game time in fixed steps, and Heard hands over what
 * was recorded since it was last asked. Objects, time scale and store outlive a single test, so
 * TearDown has to reset them.
 */
#include "engine/skeleton/Armature.h"

#include <gtest/gtest.h>

#include <thread>

#include "engine/core/Type.h"
#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "engine/draw/Drawing.h"
#include "tests/TestFolder.h"
#include "tests/Waiting.h"

namespace sprout {
namespace {

// A red plate of 100 × 50 pixels that slides 100 pixels to the right within a second. Its slot "inner" has a
// smaller armature with an animation of its own.
constexpr auto Slider = R"({"version": "5.5", "name": "slider", "frameRate": 10, "armature": [
  {"name": "main", "bone": [{"name": "plate"}],
   "slot": [{"name": "plate", "parent": "plate"}, {"name": "inner", "parent": "plate", "displayIndex": -1}],
   "skin": [{"slot": [{"name": "plate", "display": [{"name": "red"}]},
                      {"name": "inner", "display": [{"name": "small", "type": "armature"}]}]}],
   "animation": [
     {"name": "1", "duration": 10, "playTimes": 2, "frame": [{"duration": 5}, {"events": [{"name": "half"}]}],
      "bone": [{"name": "plate", "translateFrame": [{"duration": 10, "tweenEasing": 0}, {"duration": 0, "x": 100}]}]},
     {"name": "2", "duration": 5, "playTimes": 0}, {"name": "3", "duration": 5,
      "bone": [{"name": "plate", "translateFrame": [{"duration": 5, "x": 100}]}],
      "slot": [{"name": "inner", "displayFrame": [{"duration": 5, "actions": [{"gotoAndPlay": "away"}]}]}]}]},
  {"name": "small", "bone": [{"name": "root"}], "slot": [{"name": "s", "parent": "root"}],
   "skin": [{"slot": [{"name": "s", "display": [{"name": "red"}]}]}], "animation": [{"name": "here"},
     {"name": "away", "slot": [{"name": "s", "displayFrame": [{"value": -1}]}]}]}]})";
// The plate fills only the top left quarter of a picture of 200 × 100 pixels, so a test can tell
// the size of the region (100) from that of the whole picture (200).
constexpr auto Atlas = R"({"name": "slider", "width": 200, "height": 100, "SubTexture": [
  {"name": "red", "x": 0, "y": 0, "width": 100, "height": 50}]})";

class ArmatureTest : public testing::Test {
 protected:
  void SetUp() override {
    AddData();
    RunFrame(0);
  }
  // The world goes first, while `heard` still exists, because the listeners on the armatures hold
  // a pointer to this fixture. One test sets the time scale to 0, which would stop the animations
  // of the next.
  void TearDown() override {
    World::Clear();
    Time::SetScale(1);
    SkeletonStore::Shared().Clear();
    RunMainQueue();
  }
  void AddData(std::string skeleton = Slider) {
    auto picture = Picture::Blank(200, 100);
    // The atlas counts y from the top, the picture from the bottom: the region at y 0 with a
    // height of 50 is therefore filled from y 50 upwards.
    picture->Fill({0, 50, 100, 50}, {1, 0, 0, 1});
    SkeletonStore::Shared().Add("data", *SkeletonData::Parse(skeleton, "slider"));
    SkeletonStore::Shared().AddAtlas("data", *SkeletonAtlas::Parse(Atlas, "slider"), Asset<Picture>(picture));
  }
  Armature* Build(std::string name = "main") {
    auto* armature = SkeletonStore::Shared().Build(name, "data");
    // The recorders are added before the caller can play anything, so that "start" is heard too.
    // Each entry is the kind of event and the name passed with it, such as "event half".
    for (auto [event, word] :
         {std::pair{&armature->start, "start "}, std::pair{&armature->event, "event "},
          std::pair{&armature->loopComplete, "loop "}, std::pair{&armature->complete, "complete "}})
      event->Add([this, word = std::string(word)](std::string name) { heard.push_back(word + name); });
    return armature;
  }
  // Each step is half a frame of the skeleton's animation.
  static void Pass(double seconds) { sprout::Pass(seconds, 0.05); }
  // Empties the list as it returns it, so each expectation sees only the events since the previous
  // call.
  std::vector<std::string> Heard() { return std::exchange(heard, {}); }
  using List = std::vector<std::string>;

  List heard;
};

TEST_F(ArmatureTest, RepeatsAnAnimationAndReportsEvents) {
  auto* armature = Build();
  auto motion = armature->Play("1");
  EXPECT_EQ(motion.duration, 1);
  EXPECT_EQ(motion.times, 2);
  Pass(1);
  EXPECT_EQ(Heard(), (List{"start 1", "event half", "loop 1"}));
  EXPECT_EQ(armature->CurrentAnimation(), "1");
  Pass(1.5);
  // The last repetition is reported as a loop as well, before the animation is reported as
  // complete.
  EXPECT_EQ(Heard(), (List{"event half", "loop 1", "complete 1"}));
  EXPECT_EQ(armature->CurrentAnimation(), "");
  EXPECT_EQ(armature->LastAnimation(), "1");

  // The count given here replaces the 2 in the file. The speed is set after Play and still applies
  // to the running animation, so its second passes in half a second, while Duration keeps giving
  // the unscaled length.
  armature->Play("1", 1);
  armature->speed = 2;
  Pass(0.5);
  EXPECT_EQ(Heard().back(), "complete 1");
  EXPECT_EQ(armature->Duration("1"), 1);

  // A count of 0 repeats without end. The speed is still 2, so 10 seconds hold 20 repetitions of 1
  // second each.
  armature->Play("1", 0);
  Pass(10);
  EXPECT_EQ(Heard().size(), 41u);  // one event for the start, and two for each of the twenty repetitions
  EXPECT_TRUE(armature->IsPlaying());

  // GoTo shows one moment and stays there: time passes, but neither the progress changes nor is
  // the event "half" reported, although it lies at just this moment.
  armature->GoTo("1", 0.5f);
  Pass(1);
  EXPECT_EQ(armature->Progress(), 0.5f);
  EXPECT_EQ(Heard(), List());
}

TEST_F(ArmatureTest, ReportsAnUnknownAnimationAsCompleteInTheNextFrame) {
  auto* armature = Build();
  armature->Play("2");
  Pass(0.1);
  // Drops the "start 2" recorded so far.
  Heard();
  EXPECT_EQ(armature->Play("85").duration, 0);
  EXPECT_EQ(Heard(), List());
  // This is a single step, so the event has to come in the very next frame. The endless animation
  // "2" isn't interrupted by the unknown name.
  Pass(0.05);
  EXPECT_EQ(Heard(), List{"complete 85"});
  EXPECT_EQ(armature->CurrentAnimation(), "2");
}

TEST_F(ArmatureTest, ListenersMayPlayTheNextAnimationOrDestroyTheArmature) {
  // These references become false when their armature is destroyed, which the last check relies
  // on.
  Ref<Armature> first = Build(), second = Build();
  // The first armature completes "1" after 1 second and starts "2" from within its own event. That
  // takes another 0.5 seconds, and then both armatures are destroyed at 1.5 seconds, before the
  // second one would complete its two repetitions at 2 seconds.
  first->complete.Add([&](std::string name) {
    if (name == "1") first->Play("2", 1);
    else {
      Destroy(second->object);
      Destroy(first->object);
    }
  });
  second->complete.Add([&](std::string) { FAIL(); });
  first->Play("1", 1);
  second->Play("1", 2);
  Pass(2);
  EXPECT_FALSE(first || second);
}

TEST_F(ArmatureTest, PausesWhileItIsInactiveOrGameTimeStandsStill) {
  auto* armature = Build();
  armature->Play("1", 1);
  Pass(0.25);
  armature->object->SetActive(false);
  Pass(1);
  armature->object->SetActive(true);
  // A scale of 0 makes the armature invisible but doesn't pause it, so the next 0.25 seconds
  // count.
  armature->object->SetLocalScale(0.f);
  Pass(0.25);
  Time::SetScale(0);
  Pass(1);
  Time::SetScale(1);
  armature->object->SetLocalScale(1.f);
  // Only 0.25 seconds before the pause and 0.25 at scale 0 have counted, out of 2.5 seconds
  // passed.
  EXPECT_NEAR(armature->Progress(), 0.5f, 0.001f);
  Pass(0.5);
  EXPECT_FALSE(armature->IsPlaying());
}

TEST_F(ArmatureTest, SlotsAreChildObjectsThatMoveAlong) {
  auto* armature = Build();
  armature->object->SetPosition({2, 1});
  // Slot objects are made when they are first asked for: there is no child until Child("plate")
  // creates one, and asking again gives the same object.
  EXPECT_EQ(armature->object->ChildCount(), 0);
  EXPECT_EQ(armature->object->Child("nothing"), nullptr);
  Object* plate = armature->object->Child("plate");
  ASSERT_TRUE(plate);
  EXPECT_EQ(armature->object->Child("plate"), plate);
  auto* slot = plate->Get<MeshView>();
  // 100 pixels are one unit. The bounds are relative to the slot's object, so the armature's
  // position doesn't show in them.
  EXPECT_EQ(slot->Bounds(), (Box{-0.5f, -0.25f, 1, 0.5f}));
  EXPECT_EQ(std::abs(slot->Vertices()[0].at.x), 0.5f);
  armature->Play("1", 1);
  Pass(0.5);
  // Halfway through, the plate has moved 0.5 from the armature's x of 2. Its left edge is half a
  // plate further left, at 2.
  EXPECT_NEAR(plate->Position().x, 2.5f, 0.001f);
  EXPECT_NEAR(armature->WorldBounds().x, 2, 0.001f);

  // A new picture in a slot keeps its own proportions, and stays during the next animation.
  auto badge = Asset<Picture>(Picture::Blank(50, 50, {0, 1, 0, 1}));
  // The wide picture is replaced at once, to show that the size comes from the latest picture
  // alone: 50 × 50 pixels give 0.5 × 0.5 units around the same centre.
  armature->Slot("plate")->Replace(Asset<Picture>(Picture::Blank(400, 50)));
  armature->Slot("plate")->Replace(badge);
  armature->Play("2", 1);
  EXPECT_EQ(slot->Bounds(), (Box{-0.25f, -0.25f, 0.5f, 0.5f}));

  // A copy of the armature has its own slots, which show the same new picture.
  Object* copy = Clone(armature->object);
  auto* copied = copy->Get<Armature>();
  EXPECT_EQ(copied->CurrentAnimation(), "2");
  EXPECT_EQ(copied->Slot("plate")->object->Parent(), copy);
  EXPECT_EQ(copied->Slot("plate")->picture->width(), 50);
  EXPECT_EQ(copied->Slot("plate")->Bounds().width, 0.5f);

  armature->Slot("plate")->Restore();
  EXPECT_EQ(slot->Bounds().width, 1);
  // The slot shows its atlas region again, so the picture is the whole atlas, 200 pixels wide,
  // while the bounds cover the region's 100 pixels.
  EXPECT_EQ(slot->picture->width(), 200);
}

TEST_F(ArmatureTest, KeepsItsSkeletonWhenTheStoreReplacesIt) {
  auto* old = Build();
  old->Play("2");
  std::string other = Slider;
  // Both names take six characters with their quotes. Adding this skeleton under the same name
  // replaces the old one entirely, so "main" can no longer be built.
  other.replace(other.find("\"main\""), 6, "\"late\"");
  AddData(other);
  EXPECT_EQ(SkeletonStore::Shared().Build("main", "data"), nullptr);
  EXPECT_TRUE(SkeletonStore::Shared().Build("late", "data"));
  // With the store empty, the old armature and its clone can only play on if the armature itself
  // keeps the skeleton alive.
  SkeletonStore::Shared().Clear();
  RunMainQueue();
  Pass(0.1);
  EXPECT_EQ(old->Play("1").duration, 1);
  EXPECT_TRUE(Clone(old->object)->Get<Armature>()->Has("1"));
  EXPECT_EQ(SkeletonStore::Shared().Build("main", "data"), nullptr);
}

TEST_F(ArmatureTest, IsLoadedFromTheFilesThatASceneNames) {
  TestFolder folder;
  folder.Put("builtin/Figures/slider_ske.json", Slider);
  folder.Put("builtin/Figures/slider_tex.json", Atlas);
  folder.Put("builtin/Figures/slider_tex.png", Picture::Blank(200, 100)->EncodePng());
  folder.Put("builtin/Figures/cut_ske.json", std::string(Slider).substr(0, 900));
  Component* component;
  {
    Building building;
    component = Object::Create("figure")->Add("Armature");
    // A file cut off in the middle and one that doesn't exist are both refused, and neither keeps
    // the valid name after them from being accepted.
    EXPECT_FALSE(SetField(*component, "skeleton", "Figures/cut"));
    EXPECT_FALSE(SetField(*component, "skeleton", "Figures/gone"));
    EXPECT_TRUE(SetField(*component, "skeleton", "Figures/slider"));
    SetField(*component, "animation", "2");
  }
  auto* armature = dynamic_cast<Armature*>(component);
  EXPECT_EQ(armature->CurrentAnimation(), "2");
  EXPECT_EQ(armature->Texture()->width(), 200);
  EXPECT_EQ((*CallMethod(*armature, "Play", {"1", 3}))["times"], Value(3));

  // Worker threads read several skeletons at once.
  bool done = false;
  // Each pair names a file and the name to store it under. The damaged file must not keep the
  // callback from running, or Await would wait in vain, nor may it affect the other skeleton.
  SkeletonStore::Shared().LoadSkeletons({{"Figures/slider_ske", "level"}, {"Figures/cut_ske", "cut"}},
                                        [&] { done = true; });
  EXPECT_TRUE(Await([&] { return done; }));
  EXPECT_TRUE(SkeletonStore::Shared().Build("main", "level"));
  EXPECT_FALSE(SkeletonStore::Shared().Build("", "cut"));
}

TEST_F(ArmatureTest, IsDrawnWithThePicturesInItsSlots) {
  ASSERT_TRUE(Window::Open({.title = "test", .width = 780, .height = 360, .visible = false}));
  auto* camera = Object::Create("Camera")->Add<Camera>();
  auto* armature = Build();
  // Captures the screen anew at each call, so it sees every change made since the last one.
  auto red = [&](Vec2 world) {
    Vec2 pixel = camera->WorldToScreen(world);
    return CaptureScreen()->At(int(pixel.x), int(pixel.y)) == Pixel{255, 0, 0, 255};
  };
  EXPECT_TRUE(red({0.45f, 0.2f}));
  EXPECT_FALSE(red({0.55f, 0.2f}));
  // The end of the animation shows its last key and doesn't wrap round to the start: the plate now
  // covers x from 0.5 to 1.5.
  armature->GoTo("1", 1);
  EXPECT_TRUE(red({1.45f, 0.2f}));

  // The armature inside a slot starts with its own animation, and then follows that of the outer one.
  armature->Play("3");
  EXPECT_TRUE(red({1, 0}));
  // The plate's shift must reach the inner armature once. Applied twice, it would put the inner
  // picture between 1.5 and 2.5.
  EXPECT_FALSE(red({2, 0}));
  // With the plate hidden, any red at this place comes from the inner armature. It goes once time
  // passes and "away" sets its display to -1.
  armature->Slot("plate")->object->SetActive(false);
  EXPECT_TRUE(red({1, 0}));
  Pass(0.1);
  EXPECT_FALSE(red({1, 0}));

  // An armature that does not move is not drawn again.
  armature->Play("2");
  // Gives the change from "3" time to be drawn. After that "2" keeps repeating, but it has no keys
  // that move anything, so the screen's version must stay the same.
  Pass(0.1);
  uint64_t before = ScreenVersion();
  Pass(0.5);
  EXPECT_EQ(ScreenVersion(), before);
}

}  // namespace
}  // namespace sprout
