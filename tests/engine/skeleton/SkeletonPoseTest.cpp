/*
 * Tests how skeleton files are parsed and how poses are calculated from them, without a world or a
 * window. Poses stored beside real skeleton files are compared with calculated ones, and damaged
 * texts have to be refused with a useful message. For rarer features, Make fills a small template,
 * parses it and builds a pose. Set then moves that pose to a frame, after which the test reads its
 * bones, slots, drawing order or mesh corners. Files have y pointing down, poses have it pointing
 * up, hence the changed signs in the expected values.
 */
#include "engine/skeleton/SkeletonPose.h"

#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "engine/skeleton/ComparePoses.h"

namespace sprout {

TEST(SkeletonPose, MatchesThePosesOfRealFiles) {
  for (std::string name : {"effect", "mecha_1406", "mecha_1502b", "progress_bar"}) {
    // The path is relative, so the tests must run in the directory that contains "tests".
    std::string folder = "tests/data/skeletons/" + name + "/";
    auto skeleton = ReadFile(folder + name + "_ske.json"), poses = ReadFile(folder + "poses.json");
    ASSERT_TRUE(skeleton && poses) << name;
    auto result = ComparePoses(*skeleton, *poses, name);
    ASSERT_TRUE(result) << result.error().detail;
    EXPECT_EQ(result->differences, std::vector<std::string>()) << name;
    // Without a lower limit, a comparison that found nothing to compare would pass as well.
    EXPECT_GE(result->matrices, 140) << name;
  }
}

TEST(SkeletonPose, ReportsDifferences) {
  constexpr auto Skeleton = R"({"version": "5.5", "frameRate": 10, "armature": [{"name": "a",
    "bone": [{"name": "root"}], "slot": [{"name": "s", "parent": "root"}],
    "animation": [{"name": "x", "duration": 10}]}]})";
  auto compare = [&](std::string bone, std::string slot) {
    // Doubled braces are literal ones for fmt. The two single pairs take the matrix of the bone
    // and that of the slot.
    auto poses = fmt::format(R"({{"a": {{"x": {{"duration": 1, "playTimes": 1, "at": [{{"time": 0,
      "bones": {{"root": {}}}, "slots": [{{"name": "s", "display": 0, "z": 0, "alpha": 1, "m": {}}}]}}]}}}}}})",
                             bone, slot);
    return ComparePoses(Skeleton, poses, "test")->differences.size();
  };
  // The bone has no transform of its own, so its matrix is the identity with the y axis turned
  // over, hence the -1.
  EXPECT_EQ(compare("[1,0,0,-1,0,0]", "[1,0,0,-1,0,0]"), 0u);
  // The bone is off by 0.06 in its position and the slot by 0.003 in an axis. Both count, which
  // shows that small deviations are noticed in either place.
  EXPECT_EQ(compare("[1,0,0,-1,0,0.06]", "[1,0,0.003,-1,0,0]"), 2u);
  // A matrix without numbers and a missing one count as differences too, rather than being
  // skipped.
  EXPECT_EQ(compare("[]", "null"), 2u);
}

TEST(SkeletonData, RefusesDamagedFilesByName) {
  auto armature = [](std::string rest) {
    return R"({"version": "5.5", "armature": [{"name": "a", )" + rest + "}]}";
  };
  std::string bones = R"("bone": [{"name": "r"}])";
  // A mesh of one triangle whose corners are 0, 1 and 2; `rest` adds the damaged part. Weights
  // list for each corner the number of bones, then a bone and its weight for each. A bone pose is
  // the bone's index followed by six matrix numbers.
  auto mesh = [&](std::string rest) {
    return armature(bones + R"(, "slot": [{"name": "s", "parent": "r"}], "skin": [{"slot": [{"name": "s",
      "display": [{"type": "mesh", "vertices": [0,0,1,0,0,1], "uvs": [0,0,1,0,0,1], )" +
                    rest + "}]}]}]");
  };
  std::string many = armature(bones);
  // The search starts behind the brace that opens the file, so it finds the first armature each
  // time. A thousand empty ones go in front of it, making 1001.
  for (int i = 0; i < 1000; ++i) many.insert(many.find('{', 2), "{},");
  struct Case {
    std::string text, reason;
  };
  // Besides wrong types and names that lead nowhere, the cases include loops, which would never
  // end if they were followed: two bones that are each other's parent, a bone that is its own, and
  // an armature displayed inside itself. The numbers 4e9 and 1e9 stand for indices and counts far
  // beyond the lists they refer to.
  for (auto& [text, reason] : std::vector<Case>{
           {"", ""},
           {"{\"armature\": [{", ""},
           {"[1, 2]", "armatures"},
           {R"({"version": "2.3", "armature": [{}]})", "2.3"},
           {many, "too many armatures"},
           {armature(R"("bone": 7)"), "no bones"},
           {armature(R"("bone": [{"name": "r", "parent": "x"}, {"name": "x", "parent": "r"}])"), "ancestor"},
           {armature(R"("bone": [{"name": "r", "parent": "r"}])"), "ancestor"},
           {armature(R"("bone": [{"name": "r", "parent": "gone"}])"), "gone"},
           {armature(bones + R"(, "slot": [{"name": "s", "parent": "gone"}])"), "gone"},
           {armature(bones + R"(, "ik": [{"bone": "r", "target": "gone"}])"), "target"},
           {armature(bones + R"(, "slot": [{"name": "s", "parent": "r"}], "skin": [{"slot": [{"name": "s",
              "display": [{"type": "armature", "name": "a"}]}]}])"),
            "contains itself"},
           {mesh(R"("triangles": [0, 1, 3])"), "corner"},
           {mesh(R"("triangles": [0, 1, 4e9])"), "corner"},
           {mesh(R"("weights": [1, 0, 1, 1e9], "bonePose": [0, 1,0,0,1,0,0])"), "weights"},
           {mesh(R"("weights": [1, 0, 1], "bonePose": [99, 1,0,0,1,0,0])"), "follows no bone"},
       }) {
    auto result = SkeletonData::Parse(text, "lion_ske.json");
    ASSERT_FALSE(result) << text;
    // The message has to begin with the name given to Parse, so that a reader knows which file is
    // damaged.
    EXPECT_TRUE(result.error().detail.starts_with("lion_ske.json: ")) << result.error().detail;
    EXPECT_NE(result.error().detail.find(reason), std::string::npos) << result.error().detail;
  }
}

// Cases that do not occur in real files. The skeleton has a bone of 100 pixels with a child at its end; one
// unit is one pixel.
class SmallSkeleton : public testing::Test {
 protected:
  // The single pairs of braces take, in this order, the version, the display of slot "s0" and the
  // content of the animation, which lasts 10 frames.
  static constexpr auto Form = R"({{"version": "{}", "armature": [{{"name": "a", "frameRate": 10,
    "bone": [{{"name": "arm", "length": 100}}, {{"name": "hand", "parent": "arm", "transform": {{"x": 100}}}}],
    "slot": [{{"name": "s0", "parent": "arm"}}, {{"name": "s1", "parent": "arm"}}, {{"name": "s2", "parent": "arm"}}],
    "skin": [{{"slot": [{{"name": "s0", "display": [{}]}}]}}],
    "animation": [{{"name": "x", "duration": 10, {}}}]}}]}})";

  // The arguments come in a different order than in the template, with the one that varies most
  // first. They are inserted as they are, so braces inside them must not be doubled.
  void Make(std::string animation, std::string version = "5.5", std::string display = "{}") {
    auto result = SkeletonData::Parse(fmt::format(Form, version, display, animation), "small", 1);
    ASSERT_TRUE(result) << result.error().detail;
    data = *result;
    pose = std::make_unique<SkeletonPose>(data->armatures[0]);
  }
  // Takes a position in frames, not in seconds, and may lie between two frames.
  void Set(float frame, bool wraps = false) { pose->Set(&data->armatures[0].animations[0], frame, wraps); }
  // The position includes the transform of the parent "arm", so it shows how the two bones work
  // together.
  Vec2 Hand() const { return {pose->bones()[1].tx, pose->bones()[1].ty}; }

  // Declared before the pose and so destroyed after it, since Set hands the pose a pointer into
  // this data.
  std::shared_ptr<const SkeletonData> data;
  std::unique_ptr<SkeletonPose> pose;
};

TEST_F(SmallSkeleton, EasesBetweenKeys) {
  struct Case {
    std::string ease;
    float x;
  };
  // Frame 2 is a quarter of the way to the key at frame 8. Without easing the value is held until
  // the next key. Easing 1 gives 1 - 0.75² = 0.4375, and 0.5 lies midway between that and the
  // linear 0.25. Easing -1 gives 0.25² = 0.0625, and 2 gives (1 - cos 45°) / 2 = 0.1464. The last
  // curve has two parts, of which the first stays at 0 until half the time has passed.
  for (auto& [ease, x] : std::vector<Case>{{"", 0},
                                           {R"("tweenEasing": null, )", 0},
                                           {R"("tweenEasing": 0, )", 25},
                                           {R"("tweenEasing": 1, )", 43.75f},
                                           {R"("tweenEasing": 0.5, )", 34.375f},
                                           {R"("tweenEasing": -1, )", 6.25f},
                                           {R"("tweenEasing": 2, )", 14.64f},
                                           {R"("curve": [0, 0, 1, 1], )", 25},
                                           {R"("curve": [0, 0, 0.5, 0, 0.5, 0, 0.5, 0, 1, 1], )", 0}}) {
    Make(R"("bone": [{"name": "arm", "translateFrame": [{)" + ease +
         R"("duration": 8}, {"duration": 2, "x": 100}]}])");
    Set(2);
    EXPECT_NEAR(pose->bones()[0].tx, x, 0.05f) << ease;
  }
}

TEST_F(SmallSkeleton, TurnsTheShortWayOrTheGivenNumberOfTimes) {
  // Angles are clockwise in the skeleton file. The bone "hand" starts at the end of the bone "arm".
  for (auto [turns, half] :
       std::vector<std::pair<int, float>>{{0, 10}, {1, 10 - 180}, {2, 10 - 360}, {-1, 10}}) {
    // The file's -20 is 20 degrees anticlockwise, so halfway the arm stands at 10. One clockwise
    // turn makes the whole way 20 - 360 = -340, and half of it -170, which is 10 - 180. With -1
    // the arm turns anticlockwise, which it does already, so no turn is added.
    Make(fmt::format(R"("bone": [{{"name": "arm", "rotateFrame": [
      {{"duration": 10, "tweenEasing": 0, "clockwise": {}}}, {{"duration": 0, "rotate": -20}}]}}])",
                     turns));
    Set(5);
    float angle = half * std::numbers::pi_v<float> / 180;
    EXPECT_NEAR(Hand().x, 100 * std::cos(angle), 0.01f) << turns;
    EXPECT_NEAR(Hand().y, 100 * std::sin(angle), 0.01f) << turns;
  }
}

// In this format one list of keys holds a bone's whole transform, and another a slot's display and
// colour.
TEST_F(SmallSkeleton, ReadsTheOlderFormat) {
  Make(R"("bone": [{"name": "arm", "frame": [{"duration": 5, "tweenEasing": 0, "transform": {"x": 10}},
         {"duration": 5, "transform": {"x": 20, "y": 10, "skX": 90, "skY": 90, "scX": 2}}]}],
         "slot": [{"name": "s0", "frame": [{"duration": 5, "displayIndex": -1}, {"color": {"aM": 50}}]}])",
       "4.5");
  Set(0);
  EXPECT_EQ(pose->slots()[0].display, -1);
  Set(5);
  EXPECT_NEAR(Hand().x, 20, 0.01f);
  // The bone's own y of 10 downwards gives -10. Its child is 100 along the arm, doubled to 200 by
  // the scale, and the quarter turn clockwise points the arm straight down.
  EXPECT_NEAR(Hand().y, -10 - 200, 0.01f);
  // The second key names no display, so the slot goes back to 0 and doesn't keep the -1 of the key
  // before. The alpha of 50 is a percentage.
  EXPECT_EQ(pose->slots()[0].display, 0);
  EXPECT_EQ(pose->slots()[0].color.a, 0.5f);
}

TEST_F(SmallSkeleton, CanChangeTheDrawingOrderDuringAnAnimation) {
  Make(
      R"("zOrder": {"frame": [{"duration": 5, "zOrder": [0, 2]}, {"duration": 5, "zOrder": [2, -1, 7, 1]}]})");
  auto order = [&] { return std::vector<int>(pose->order().begin(), pose->order().end()); };
  EXPECT_EQ(order(), (std::vector{0, 1, 2}));
  Set(4.9f);
  // The list holds pairs of a slot and how far it moves: slot 0 goes two places up, behind 1 and
  // 2. The order isn't blended, so it still holds just before the next key.
  EXPECT_EQ(order(), (std::vector{1, 2, 0}));
  Set(5);
  // Moves start from the order in the file, not from the previous key: slot 2 goes one place down
  // from 0, 1, 2. Slot 7 doesn't exist, and its pair is ignored.
  EXPECT_EQ(order(), (std::vector{0, 2, 1}));
}

TEST_F(SmallSkeleton, DeformsMeshesByBonesAndKeyFrames) {
  // One corner of the mesh follows the bone "arm", one the bone "hand", and one both. In the file, y points
  // downwards.
  Make(R"("bone": [{"name": "hand", "translateFrame": [{"x": 10}]}],
         "ffd": [{"slot": "s0", "name": "m", "frame": [{"offset": 3, "vertices": [7]}]}])",
       "5.5", R"({"type": "mesh", "name": "m", "vertices": [0,0, 100,0, 100,50], "uvs": [0,0,1,0,1,1],
         "triangles": [0,1,2], "slotPose": [1,0,0,1,0,0], "bonePose": [0,1,0,0,1,0,0, 1,1,0,0,1,100,0],
         "weights": [1,0,1, 1,1,1, 2,0,0.5,1,0.5]})");
  Set(0);
  auto points = pose->Vertices(0);
  ASSERT_EQ(points.size(), 3u);
  EXPECT_EQ(points[0], Vec2(0, 0));
  // The key moves the bone "hand" by 10, from 100 to 110. Its offset of 3 skips x and y of the
  // first corner and x of the second, so the 7 is added to the second corner's y.
  EXPECT_EQ(points[1], Vec2(110, -7));
  // Half of the corner stays at 100 with "arm" and half goes to 110 with "hand", which makes 105.
  EXPECT_EQ(points[2], Vec2(105, -50));
}

}  // namespace sprout
