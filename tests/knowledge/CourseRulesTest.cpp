/*
 * Checks the rules by which a list of courses picks its centre, opens the stages of a course and
 * shortens its labels.
 */
#include "knowledge/player/CourseRules.h"

#include <gtest/gtest.h>

#include "knowledge/report/ReportItem.h"

namespace sprout::PicbookV2 {
namespace {

TEST(CourseRules, CentresTheFirstUnfinishedCourse) {
  // The list has 3 courses. A course without an entry counts as unfinished, so one finished entry
  // gives index 1, while a finished list, an error or unreadable text gives 0.
  const std::pair<const char*, int> cases[] = {
      {R"({"data": [{"finish": 1}, {"finish": 1}, {"finish": 0}]})", 2},
      {R"({"data": [{"finish": 1}, {"finish": 1}, {"finish": 1}]})", 0},
      {R"({"data": [{"finish": 1}]})", 1},
      {R"({"err_code": 1})", 0},
      {"<html>", 0}};
  for (auto& [reply, expected] : cases)
    EXPECT_EQ(GetJumpIndex2(AlbumProgressModel::Read(reply), 3), expected) << reply;
}

TEST(CourseRules, AStageIsUnlockedByTheOneBefore) {
  EXPECT_TRUE(IsUnlocked(Stage::Question, {.video = 1}));
  EXPECT_FALSE(IsUnlocked(Stage::Summary, {.video = 1}));
  EXPECT_FALSE(IsUnlocked(Stage::Question, {.summary = 1}));
}

TEST(CourseRules, LabelsAreCutAfterEightCharacters) {
  EXPECT_EQ(CourseLabel(2, "一二三四五六七八"), "2、一二三四五六七八");
  // The limit counts characters, not bytes: the "a" is the eighth and is kept, and the ninth gives
  // way to dots.
  EXPECT_EQ(CourseLabel(2, "一二三四五六七a九"), "2、一二三四五六七a...");
}

}  // namespace
}  // namespace sprout::PicbookV2
