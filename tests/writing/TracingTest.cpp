/*
 * Tests the tracing of letters, from the geometry of paths to whole letters drawn by a finger.
 * TracingTest creates a sheet for some letters, waits until the marker stands at the start of the
 * current stroke, drags along its path and counts scene changes in `ends`. The dictionary's
 * DrawWord, which draws letters by itself, is tested at the end.
 */
#include "engine/draw/Camera.h"
#include "engine/scene/Template.h"
#include "engine/ui/Pointer.h"
#include "tests/writing/WritingTest.h"
#include "writing/tracing/DrawPath.h"
#include "writing/tracing/DrawWord.h"
#include "writing/tracing/GameController.h"
#include "writing/tracing/LetterSheet.h"
#include "writing/tracing/Pickups.h"
#include "writing/tracing/PlayerController.h"
#include "writing/tracing/StrokeLines.h"

namespace sprout {

TEST(DrawPath, EndsOnTheLastNodeAndClosesLoopsSmoothly) {
  auto open = GetDrawPath(std::vector<Vec2>{{0, 0}, {1, 0}, {2, 0}});
  ASSERT_EQ(open.size(), 60u);
  // The path starts one step after the first node: 60 points over a length of 2 are 2 / 60 apart,
  // and the last one falls on the last node.
  EXPECT_NEAR(open.front().x, 2.f / 60, 1e-5);
  EXPECT_NEAR(open.back().x, 2, 1e-5);
  auto loop = GetDrawPath(std::vector<Vec2>{{1, 0}, {0, 1}, {-1, 0}, {0, -1}, {1, 0}});
  // Heading straight for (0,1) in 15 steps would lower x to about 0.93 at once. A smooth loop
  // starts upwards and keeps it near 1.
  EXPECT_NEAR(loop.front().x, 1, 0.01) << "it leaves its start upwards, not towards the next node";
}

TEST(DrawPath, ReachesOnlyConsecutiveNodes) {
  std::vector<Vec3> nodes{{0, 0}, {1, 0}, {2, 0}, {2, 5}, {3, 0}};
  // The result is a number of nodes, counted from the given one up to the first outside the box.
  // Here node 0 is outside already. From node 1, nodes 1 and 2 count, and (2,5) ends the run
  // although (3,0) is inside again.
  EXPECT_EQ(NodesInReach(nodes, 0, {0.5f, -1, 5, 2}), 0) << "no node is skipped";
  EXPECT_EQ(NodesInReach(nodes, 1, {0.5f, -1, 5, 2}), 2);
  EXPECT_EQ(NodesInReach(nodes, 0, {0, 0, 2, 1}), 2) << "the left edge is inside, the right one outside";
}

class TracingTest : public WritingTest {
 protected:
  void SetUp() override {
    WritingTest::SetUp();
    TracingLinks::Get() = {.ChangeScene = [this] { ++ends; }, .IsNewWriteVersion = {}, .LoadScene = {}};
  }
  void TearDown() override {
    // The callback refers to this fixture, which does not outlive the test.
    TracingLinks::Get() = {};
    WritingTest::TearDown();
  }
  void Open(const std::string& kind, const std::string& letters, int skipStart = 0, int skipSize = 0) {
    Building together;
    auto* sheet = Create("Tracing/" + kind)->Get<LetterSheet>();
    sheet->letters = letters;
    sheet->skipStart = skipStart;
    sheet->skipSize = skipSize;
  }
  static GameController& Game() { return *GameController::_instance; }
  // Returns the points of the current stroke, but only once the marker is ready and within 0.05 of
  // the first one. Strokes count from 0 here.
  static std::vector<Vec2> ReadyStroke() {
    auto way = Game().m_Paths[Game().CurrentStroke()]->WorldPoints();
    EXPECT_TRUE(Happens([&] {
      return Game().m_Player->IsReady() && Distance(Game().m_Player->object->Position(), way.front()) < 0.05f;
    }));
    return way;
  }
  int ends = 0;
};

TEST_F(TracingTest, AllLettersHaveTheStrokesTaughtInSchools) {
  // The three groups together hold all 26 letters.
  for (auto [letters, strokes] : {std::pair{"celosvz", 1}, {"abdfghijknpqrtuwxy", 2}, {"m", 3}})
    for (char letter : std::string(letters))
      EXPECT_EQ(std::ssize(LetterStrokes::Load({letter}).value().strokes), strokes) << letter;
  // The e has one stroke, so the ü counts four.
  EXPECT_EQ(LetterStrokes::Load("üe").value().strokes.size(), 5u);
  EXPECT_FALSE(LetterStrokes::Load("a?"));
}

TEST_F(TracingTest, EveryLetterCanBeTracedByAQuickAndByAShakyFinger) {
  std::vector<std::string> all{"ü", "ang", "üe"};
  for (char letter = 'a'; letter <= 'z'; ++letter) all.push_back({letter});
  for (const std::string& letters : all) {
    SCOPED_TRACE(letters);
    Open("NewVersion", letters);
    ends = 0;
    for (size_t stroke = 0; stroke < Game().m_Paths.size(); ++stroke) {
      auto way = ReadyStroke();
      std::vector<Vec2> quick;
      for (size_t i = 0; i < way.size(); i += 5) quick.push_back(way[i]);
      // Steps of five may miss the last point, and the stroke has to reach it.
      quick.push_back(way.back());
      Drag(quick);
    }
    // The quick first pass must have collected everything, even though the finger skipped most
    // points.
    for (auto* pickup : FindAll<PickupThing>()) EXPECT_TRUE(pickup->IsTrigger);
    Run(2.2);
    for (size_t stroke = 0; stroke < Game().m_Paths.size(); ++stroke) Drag(Shaky(ReadyStroke()));
    Run(2.2);
    EXPECT_EQ(ends, 1);
    // Removes the whole sheet, so that the next letter finds only its own controller and pickups.
    Destroy(Game().object->Parent());
  }
}

TEST_F(TracingTest, AStrokeCanAlwaysBeFinishedAfterASlip) {
  Open("Older", "i");
  auto way = ReadyStroke();
  // A tap, a stroke given up early, one that leaves the letter and one drawn backwards. None may
  // finish the stroke or keep the marker from returning to its start.
  for (auto slip :
       std::vector<std::vector<Vec2>>{{way[0]}, {way[0], way[4]}, {way[0], {-7, 3}}, {way.back(), way[0]}}) {
    Drag(slip);
    Drag({way[0]});  // a second tap right after the first one
    EXPECT_EQ(Game().CurrentStroke(), 0);
    Run(0.5);
    ReadyStroke();
  }
  Drag({way.front(), way.back()});  // draws the whole stroke within one frame
  EXPECT_EQ(Game().CurrentStroke(), 1);
  Drag({ReadyStroke().front()});  // a single tap draws a dot
  EXPECT_TRUE(Happens([&] { return ends == 1; }));
}

TEST_F(TracingTest, AQuickStrokeCountsFromItsStart) {
  Open("Older", "l");
  auto way = ReadyStroke();
  Flick(way.front(), way[way.size() / 2], way.back());
  EXPECT_TRUE(Game().IsGameOver());
}

TEST_F(TracingTest, TheMarkerCanBeDraggedWhileTheOldLineDisappears) {
  Open("Older", "o");
  auto way = ReadyStroke();
  // Leaves out the last five points, so the stroke is given up shortly before its end.
  Drag({way.begin(), way.end() - 5});
  ReadyStroke();
  Drag(way);
  EXPECT_TRUE(Game().IsGameOver());
}

TEST_F(TracingTest, AFrameOfTracingTakesLittleTime) {
  Open("Older", "o");
  double cost = FrameCost(ReadyStroke());
  RecordProperty("microseconds", int(cost * 1e6));
  // The whole stroke was accepted, so the cost is that of real tracing.
  EXPECT_TRUE(Game().IsGameOver());
  EXPECT_LT(cost, CheapFrame);
}

TEST_F(TracingTest, TheNewVersionEndsOnceAfterTwoPasses) {
  Open("NewVersion", "l");
  for (int pass = 0; pass < 2; ++pass) {
    EXPECT_EQ(ends, 0);
    Drag(ReadyStroke());
    // Must not count as part of the next pass.
    Drag({{0, 0}});  // touches the screen during the fireworks
    Run(2.2);
  }
  EXPECT_EQ(ends, 1);
  Drag({{0, 0}});  // touches the screen while the next scene is loading
  Run(3);
  EXPECT_EQ(ends, 1);
  EXPECT_TRUE(Game().IsGameOver());
}

TEST_F(TracingTest, ASkippedPartIsDrawnAtOnce) {
  Open("Older", "l", 2, 10);
  DrawTouchLine& line = *Game().GetCurTouchLine();
  // Two points come one by one, then the third call adds the ten skipped ones at once: 2 + 10 =
  // 12. After that it goes on singly.
  for (int count : {1, 2, 12, 13}) {
    line.DrawLine();
    EXPECT_EQ(line.Count(), count);
  }
}

TEST_F(TracingTest, TheDictionaryDrawsAroundItsOriginAndCanBeInterrupted) {
  Object* pad = Create("Prefabs/DictionaryPrefabs/DrawWord");
  pad->SetPosition({3, 1});
  auto& word = *pad->Get<DrawWord>();
  word.ButtonClickEvent("ü");
  Run(1);
  // Interrupts the ü while it is being drawn. None of its lines may remain, as the x is later
  // expected to have exactly two.
  word.ResetDrawWord();
  word.ButtonClickEvent("zh");
  EXPECT_EQ(word.State(), DrawState::Finish) << "only single letters are stored";
  word.ButtonClickEvent("x");
  EXPECT_TRUE(Happens([&] { return word.State() == DrawState::Finish; }));
  auto lines = pad->GetAllBelow<Line>();
  ASSERT_EQ(lines.size(), 2u);
  // The pad stands at (3,1), so the second line ends at (-0.84, -1) relative to it.
  EXPECT_LT(Distance(lines[1]->points->back(), {3 - 0.84f, 0}), 0.01f);

  word.ResetDrawWord();
  word.ButtonClickEvent("o");
  Run(0.1);
  word.EndDrawStrokesLine();
  Run(1);
  EXPECT_EQ(word.State(), DrawState::Finish);
  EXPECT_TRUE(pad->GetBelow<Line>()->points->empty()) << "a stroke that was ended does not grow";
}

}  // namespace sprout
