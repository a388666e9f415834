/*
 * Fixes the rules for judging spoken answers and for keeping their results. A reply from the
 * speech service is parsed into a score, and the score decides whether the answer is right, which
 * face is shown and which voice is heard. Counts per question are merged from two lists and stored
 * as JSON, and study data is accepted only if it is complete.
 */
#include <gtest/gtest.h>

#include "english/assessments/game/EvaluationCounts.h"
#include "english/report/StudyDal.h"
#include "english/speech/SpokenAnswer.h"

namespace sprout {
namespace {

TEST(SpokenAnswer, GradesByRangesOfScores) {
  struct Case {
    float score;
    bool isRight, looksHappy;
    int voice;
  };
  // The limits belong to the lower range: 40 is still wrong and 60 still gets voice 2. At exactly
  // 40 the face is already happy although the answer is not right.
  for (const auto& [score, isRight, looksHappy, voice] : std::vector<Case>{{-1, false, false, 1},
                                                                           {40, false, true, 1},
                                                                           {40.5f, true, true, 2},
                                                                           {60, true, true, 2},
                                                                           {70, true, true, 3},
                                                                           {80, true, true, 4},
                                                                           {90, true, true, 5},
                                                                           {100, true, true, 6}}) {
    EXPECT_EQ(SpokenAnswer::IsRight(score), isRight) << score;
    EXPECT_EQ(SpokenAnswer::LooksHappy(score), looksHappy) << score;
    EXPECT_EQ(SpokenAnswer::VoiceFor(score), voice) << score;
  }
}

TEST(SpokenAnswer, TheTimeLimitDependsOnCharactersNotBytes) {
  EXPECT_EQ(SpokenAnswer::ListeningTime("Where are you？"), 1.5f);
  // This text has 24 characters but 26 bytes, because the wide question mark takes three. The next
  // one has 25 characters and gets 3 seconds, so counting bytes would put this one over the limit,
  // too.
  EXPECT_EQ(SpokenAnswer::ListeningTime("What do you want to eat？"), 2);
  EXPECT_EQ(SpokenAnswer::ListeningTime("How many ducks are there？"), 3);
}

TEST(SpokenAnswer, ReadsOnlyValidScores) {
  EXPECT_EQ(SpokenAnswer::ScoreIn("85.5+1.2s"), 85.5f);
  // A score of -1 is a value, not a missing score, and nothing needs to follow the plus sign.
  EXPECT_EQ(SpokenAnswer::ScoreIn("-1+"), -1);
  // The part before the plus sign must be entirely a finite number, and the sign itself is
  // required.
  for (const char* reply : {"85", "+detail", "good+detail", "8x+detail", "nan+detail"})
    EXPECT_FALSE(SpokenAnswer::ScoreIn(reply)) << reply;
}

TEST(EvaluationCounts, HaveOneRowForEachQuestionWithTheLargerCount) {
  using Rows = std::vector<EvaluationCountList>;
  // Between the two lists the larger count wins: 2 and 4 give 4. Within one list the first row of
  // a question stands, so {2, 0, 1} is not replaced by {2, 0, 9}.
  EXPECT_EQ(MergeCounts({{1, 0, 2}, {1, 1, 5}, {1, 1, 1}}, {{1, 0, 4}, {2, 0, 1}, {2, 0, 9}, {1, 1, 3}}),
            (Rows{{1, 0, 4}, {1, 1, 5}, {2, 0, 1}}));
}

TEST(EvaluationCounts, AreRestoredFromTheirFile) {
  const std::vector<EvaluationCountList> rows{{3, 1, 2}};
  const std::string file = JsonHelper::toJson(rows);
  // The key names are part of the file's format, "umbern" included. With other names, files saved
  // earlier could not be read.
  EXPECT_EQ(file, R"([{"scene_id":3,"sn":1,"umbern":2}])");
  EXPECT_EQ(*JsonHelper::getListForJson<EvaluationCountList>(file), rows);
}

TEST(StudyInfo, NeedsAllFourKindsOfData) {
  const auto read = [](std::string spoken) {
    return GetModel<StudyInfo>(
        {true, R"({"err_code":0,"data":{"word":4,"listen":{"word":{"bad":2},"sentence":{}},)"
               R"("read":)" +
                   spoken + "}}"});
  };
  const auto whole = read(R"({"word":{},"sentence":{"good":3}})");
  ASSERT_TRUE(whole);
  EXPECT_EQ(whole.Data.Listen_word_bad, 2);
  EXPECT_EQ(whole.Data.Read_sentence_good, 3);
  // An empty object counts as present, as "word" shows above, but a missing "sentence" makes the
  // whole reply invalid.
  EXPECT_FALSE(read(R"({"word":{}})"));
}

}  // namespace
}  // namespace sprout
