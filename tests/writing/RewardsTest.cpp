// Plays all writing scenes of the developers' menu to their end.
#include "engine/scene/Scenes.h"
#include "lessons/LevelSceneHelper.h"
#include "tests/writing/WritingTest.h"
#include "ui/animation/AnimatorLite.h"
#include "ui/animation/AnimatorMini.h"
#include "ui/animation/TweenPath.h"
#include "writing/characters/BakingMaterial.h"
#include "writing/characters/FingerGesture.h"
#include "writing/characters/GoodsSelection.h"
#include "writing/characters/ItemReplace.h"
#include "writing/characters/Items.h"
#include "writing/characters/Movement.h"
#include "writing/characters/OtherSetting.h"
#include "writing/characters/PaintController.h"
#include "writing/characters/WriteController.h"
#include "writing/painter/InkPainter.h"

namespace sprout {

// Each test opens a sample scene that holds one StrokeGame and follows its numbered paths with a
// finger. Strokes count from 1. `ends` counts the calls of the scene's onComplete.
class RewardsTest : public WritingTest {
 protected:
  void SetUp() override {
    WritingTest::SetUp();
    auto samples = Bundle::Open("build/assets/Developer/writing");
    // If the samples are missing, this leaves SetUp, and GoogleTest then skips the body of the
    // test.
    ASSERT_TRUE(samples);
    Bundle::SetCurrent(*samples);
    Bundle::Mount(*samples);
  }
  void TearDown() override {
    Bundle::Unmount("build/assets/Developer/writing");
    WritingTest::TearDown();
  }
  void Open(const std::string& sample) {
    SceneLoad load = Scenes::Load("Writing_" + sample);
    while (!load.IsDone()) RunFrame(0.02);
    Run(0.1);
    ends = 0;
    // Takes the place of the scene's own reaction to its end, so the scene stays open and a second
    // report would be noticed.
    FindFirst<OtherSetting>()->onComplete = [this] { ++ends; };
  }
  static StrokeGame& Game() { return *FindFirst<StrokeGame>(); }
  // The paths in a scene are named after their stroke's number.
  static std::vector<Vec2> Way(int stroke) { return FindPath(std::to_string(stroke))->WorldPoints(); }
  static std::vector<Vec2> Half(int stroke) {
    auto way = Way(stroke);
    // Keeps the middle point too: of 9 points, 9 / 2 + 1 = 5 remain.
    way.resize(way.size() / 2 + 1);
    return way;
  }
  static void AwaitStroke(int stroke) {
    EXPECT_TRUE(Happens([&] { return Game().canTouch && Game().CurrentStroke() == stroke; })) << stroke;
  }
  // Counts only pixels that are more than about half opaque, so faint edges of the ink do not
  // matter.
  static int Inked() {
    return int(std::ranges::count_if(Game().painter->renderTexture->Save(),
                                     [](Pixel pixel) { return pixel.a > 128; }));
  }
  void DoAllStrokes(std::vector<Vec2> (*finger)(int) = Way) {
    for (int stroke = 1; stroke <= Game().Strokes(); ++stroke) {
      AwaitStroke(stroke);
      // Checked before each stroke, so an end that is reported early, or left over from the round
      // before, fails here.
      EXPECT_EQ(ends, 0);
      Drag(finger(stroke));
      Run(0.5);
    }
  }
  static std::vector<Vec2> ShakyWay(int stroke) { return Shaky(Way(stroke)); }
  void ExpectOneEnd() {
    EXPECT_TRUE(Happens([&] { return ends > 0; }));
    // The four extra seconds give a wrong second report time to arrive. The counter is then set
    // back to 0 for the next round.
    Run(4);
    EXPECT_EQ(std::exchange(ends, 0), 1);
  }
  int ends = 0;
};

TEST_F(RewardsTest, ACharacterIsWrittenTwice) {
  for (const char* sample : {"new_Bath", "new_EatChip", "new_Robot", "new_EatFoodAndChangeColor", "new_Drink",
                             "new_FlyMachine", "new_BeatBalloon"}) {
    SCOPED_TRACE(sample);
    Open(sample);
    DoAllStrokes();
    // The scene must not end after the first round: DoAllStrokes still expects `ends` to be 0
    // throughout this second one. Half of each stroke is enough here.
    DoAllStrokes(Half);
    ExpectOneEnd();
    EXPECT_EQ(FindFirst<WriteController>()->threeTimesCount, 2);
  }
}

TEST_F(RewardsTest, ColouringAndDraggingReportEachRoundsEndOnce) {
  for (const char* sample : {"EatFoodAndChangeColor", "EatChip", "BeatBalloon", "FlyMachine", "Drink",
                             "Robot", "Bath", "stroke", "items", "beta", "drag"}) {
    SCOPED_TRACE(sample);
    Open(sample);
    // Some scenes may show ink from the start, so later counts are compared with this one and not
    // with 0.
    int blank = Inked();
    DoAllStrokes();
    ExpectOneEnd();
    EXPECT_NE(Inked(), blank);
    // Must remove all the ink of the first round, so that the second one, with a shaky finger,
    // starts from the same picture.
    FindFirst<OtherSetting>()->ResetController();
    EXPECT_EQ(Inked(), blank);
    DoAllStrokes(ShakyWay);
    ExpectOneEnd();
  }
}

TEST_F(RewardsTest, StrokePracticeHasThreeRoundsOfTwoCoins) {
  Open("stroke");
  // Drops the counter that Open has set, because here the scene has to go on to its own ending.
  FindFirst<OtherSetting>()->onComplete = {};
  // The play type and the gold are static and would carry over into other tests, so both are put
  // back at the end.
  auto usual = std::exchange(LevelSceneHelper::playType, LevelPlayType::Stroke);
  int before = LevelSceneHelper::Gold;
  for (int round = 1; round <= 3; ++round) {
    EXPECT_FALSE(FindObject("LevelModuleOver(Clone)"));
    DoAllStrokes();
    // Two coins a round: before + 2, + 4 and + 6.
    EXPECT_TRUE(Happens([&] { return LevelSceneHelper::Gold == before + 2 * round; }));
    Run(2);
    if (Object* coin = FindObject("coin")) Drag({coin->Position()});
  }
  EXPECT_TRUE(Happens([] { return FindObject("LevelModuleOver(Clone)"); }));
  LevelSceneHelper::playType = usual;
  LevelSceneHelper::Gold = before;
}

TEST_F(RewardsTest, EveryPieceArrivesAndEachStrokeIsReportedOnce) {
  Open("pieces");
  auto& goods = *FindFirst<GoodsSelection>();
  DoAllStrokes();
  EXPECT_TRUE(Happens([&] { return goods.step == 2; })) << "the first glass is full";
  DoAllStrokes(Half);
  ExpectOneEnd();
  EXPECT_EQ(goods.step, 3);
  // No piece may still be on its way when the end is reported.
  EXPECT_FALSE(FindFirst<ItemPhysicalMove>());
}

TEST_F(RewardsTest, ColouringErasesStrokesThatAreTooShortOrLeaveTheArea) {
  Open("EatChip");
  Drag(Way(1));
  int first = Inked();
  auto way = Way(2), astray = way;
  // The finger leaves the area just before the last point and still arrives at the end, so
  // reaching the end alone must not be enough.
  astray.insert(astray.end() - 1, {6, 3});
  // The stroke that strays, one that stops after two points, a tap and the whole way backwards.
  // Each must leave stroke 2 open and take its own ink away again, without touching that of stroke
  // 1.
  for (auto& attempt : {astray, {way[0], way[1]}, {way[0]}, {way.rbegin(), way.rend()}}) {
    Drag(attempt);
    EXPECT_EQ(Game().CurrentStroke(), 2);
    EXPECT_EQ(Inked(), first);
  }
}

TEST_F(RewardsTest, AQuickStrokeCountsFromItsStartToItsEnd) {
  // The number names a straight stroke, since a flick passes only three points and would cut the
  // corners of a bent one. In "drag" this is the second, so the first is drawn normally before it.
  for (auto [sample, straight] : {std::pair{"EatChip", 1}, {"items", 1}, {"drag", 2}, {"new_Bath", 1}}) {
    SCOPED_TRACE(sample);
    Open(sample);
    AwaitStroke(1);
    if (straight == 2) Drag(Way(1));
    auto way = Way(straight);
    Flick(way.front(), way[way.size() / 3], way.back());
    Run(0.2);
    EXPECT_NE(Game().CurrentStroke(), straight);
    EXPECT_NE(Game().CurrentStroke(), 1);
  }
}

TEST_F(RewardsTest, WritingAcceptsQuickStrokes) {
  // Only the first stroke is waited for. The others follow after a fixed pause, as from a child
  // who does not wait for the game.
  for (auto [finger, pause] : {std::pair{&Way, 0.2}, {&Half, 0.4}}) {
    Open("new_Bath");
    AwaitStroke(1);
    for (int stroke = 1; stroke <= Game().Strokes(); ++stroke) {
      Drag(finger(stroke));
      Run(pause);
    }
    // A single round is drawn, and it brings the count to 2. A stroke lost to the quick pace would
    // leave the round unfinished.
    EXPECT_TRUE(Happens([] { return FindFirst<WriteController>()->threeTimesCount == 2; }));
  }
}

TEST_F(RewardsTest, ATapWritesNoStroke) {
  Open("new_Bath");
  AwaitStroke(1);
  // The exact start of the stroke and two places beside it. The finger then moves by just 0.03
  // each way, which is a tap and not writing, so no ink may stay.
  for (Vec2 aside : {Vec2{}, {0.45f, 0.1f}, {0.3f, -0.35f}}) {
    Vec2 place = Way(1).front() + aside;
    Drag({place, place + Vec2{0.03f, -0.03f}});
    Run(0.5);
    EXPECT_EQ(Game().CurrentStroke(), 1);
    EXPECT_EQ(Inked(), 0);
  }
}

TEST_F(RewardsTest, AFrameWithInkTakesLittleTime) {
  for (const char* sample : {"EatChip", "items", "drag", "new_Bath", "pieces"}) {
    Open(sample);
    AwaitStroke(1);
    int before = Inked();
    double cost = FrameCost(Way(1));
    RecordProperty(fmt::format("{}_microseconds", sample), int(cost * 1e6));
    Drag({});
    // Makes sure that the measured frames really drew ink, as frames that do nothing would pass
    // the time limit too.
    EXPECT_NE(Inked(), before) << sample;
    EXPECT_LT(cost, CheapFrame) << sample;
  }
}

TEST_F(RewardsTest, OnlyTheEndMarkerEndsAColouringStroke) {
  Open("EatChip");
  auto& colouring = *FindFirst<PaintController>();
  UniversalEventArgs start(FindObject("touch_start")), end(FindObject("touch_end"));
  colouring.TriggerEventSystem_OnEnterTrigger2D(nullptr, start);
  colouring.TriggerEventSystem_OnStayTrigger2D(nullptr, end);
  EXPECT_FALSE(colouring.isTriggerEndPoint) << "staying counts only during a stroke";
  // The finger stays down in the middle of the stroke, so the same call that was ignored above now
  // counts. Lifting it clears the mark again.
  Drag(Half(1), false);
  colouring.TriggerEventSystem_OnStayTrigger2D(nullptr, end);
  EXPECT_TRUE(colouring.isTriggerEndPoint);
  Drag({});
  EXPECT_FALSE(colouring.isTriggerEndPoint);
  // Unlike staying, entering the end marker counts even without a finger on the screen.
  colouring.TriggerEventSystem_OnEnterTrigger2D(nullptr, end);
  EXPECT_TRUE(colouring.isTriggerEndPoint);
}

TEST_F(RewardsTest, AThirdRoundHasItsOwnFigure) {
  for (auto [sample, last] : {std::pair{"new_EatFoodAndChangeColor", "3"},
                              {"new_BeatBalloon", "3"},
                              {"new_Bath", "3"},
                              {"new_Drink", "o-finish"},
                              {"new_EatChip", "preper-3"},
                              {"new_Robot", ""}}) {
    SCOPED_TRACE(sample);
    Open(sample);
    auto& reward = *FindFirst<OtherSetting>();
    auto* figure = Object::Create("third", reward.object->Parent())->Add<AnimatorMini>();
    figure->enable_on_awake = false;
    figure->isApply = true;
    figure->anim = reward.animatorLite->anim;
    // Adds every parameter name that the samples may use, so one figure serves them all.
    for (const char* name : {"count", "type", "caddyType"})
      figure->parameters.push_back({.condition = name, .selection = MiniParameter::Int});
    figure->parameters.push_back({.condition = "complete", .selection = MiniParameter::Bool});
    for (const char* state : {"3", "o-finish", "preper-3"})
      Object::Create(state, figure->object)->Add<StateLabel>()->motion = 1;
    reward.animator = figure;
    for (int stroke = 1; stroke <= Game().Strokes(); ++stroke) {
      // Cleared before each call, so the state compared after the loop was set by the last stroke
      // alone.
      figure->current_state.clear();
      reward.PlayAnim(2);
      // The count goes back to 0 with the last stroke: for three strokes it is 1, 2, 0.
      EXPECT_EQ(figure->GetInteger("count"), stroke % Game().Strokes());
    }
    EXPECT_EQ(figure->current_state, last);
    Destroy(figure->object);
  }
}

TEST_F(RewardsTest, AnAreaIsDoneWithItsLastItemEvenIfTheFingerIsStillDown) {
  Open("items");
  Drag(Way(1), false);
  EXPECT_EQ(Game().CurrentStroke(), 2);
  EXPECT_EQ(FindFirst<ItemManager>()->Count, 0);
}

TEST_F(RewardsTest, TheStarContinuesFromItsLastPlace) {
  Open("drag");
  auto way = Way(1), half = Half(1);
  Drag(half);
  // A drag far from the star must neither move it nor the place where the guiding finger starts.
  Drag({{5, 3}, {5, 2}});
  EXPECT_LT(Distance(FindFirst<Movement>()->ob->Position(), half.back()), 0.6f);
  EXPECT_LT(Distance(Game().gesture->GetStartPosition(), half.back()), 0.6f) << "the finger shows the rest";
  // Begins with the last point of `half`, where the star was left, and goes on to the end of the
  // path.
  Drag({way.begin() + std::ssize(half) - 1, way.end()});
  EXPECT_EQ(Game().CurrentStroke(), 2);
  EXPECT_EQ(Way(1), way);
}

TEST_F(RewardsTest, AStrokeIsCompletedOnlyAfterItsLargerPartAndPausingStopsIt) {
  Open("new_Bath");
  auto& writing = *FindFirst<WriteController>();
  AwaitStroke(1);
  auto way = Way(1);
  int refusals = 0;
  // With the finger only at the start, the first call below must refuse. Two points before the
  // end, the second call must not, which leaves one refusal.
  Drag({way[0]}, false);
  writing.autoFindEvent([&] { ++refusals; });
  Drag({way.begin(), way.end() - 2}, false);
  writing.autoFindEvent([&] { ++refusals; });
  EXPECT_EQ(refusals, 1);
  AwaitStroke(2);
  // Stroke 2 has become current while the finger was still down, so it is lifted before pausing.
  Drag({});
  writing.Pause();
  EXPECT_FALSE(FindObject("finger"));
  Drag(Way(2));
  EXPECT_EQ(writing.CurrentStroke(), 2);
}

TEST_F(RewardsTest, StoredInkFollowsTheGuidePath) {
  Open("EatChip");
  auto* baking = Game().object->Add<BakingMaterial>();
  // Hands the ink over to the guiding gesture, which lays it along the path and reports back
  // through `done`.
  baking->tweenCallbck = [](BakingMaterial* material, Action done) {
    Game().gesture->SetBaking(material, done);
  };
  Run(0.1);
  baking->Baking();
  Run(0.5);
  EXPECT_TRUE(baking->end);
  EXPECT_GT(Inked(), 1000);
  // The stored picture must match the painter's texture pixel for pixel.
  EXPECT_EQ(baking->temp_texture, Game().painter->renderTexture->Save());
}

}  // namespace sprout
