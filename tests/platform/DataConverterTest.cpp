/*
 * Checks how loosely typed values become numbers, flags and local times, and how a list of numbers
 * is shuffled. A value that cannot be converted yields the fallback passed by the caller, so the
 * tests choose fallbacks that differ from the right answer. The time test changes the clock and
 * the time zone of the whole process and has to put both back for the tests after it.
 */
#include "platform/DataConverter.h"

#include <gtest/gtest.h>

#include "engine/core/Clock.h"

namespace sprout {

TEST(DataConverter, ReadsNumbersFromTexts) {
  struct Case {
    Value value;
    int whole;
    double number;
  };
  for (auto& [value, whole, number] : std::vector<Case>{{" 42 ", 42, 42},
                                                        {"+7", 7, 7},
                                                        {"42.5", -1, 42.5},
                                                        {"1e2", -1, 100},
                                                        {"1,234.5", -1, 1234.5},
                                                        {"99999999999", -1, 99999999999.0},
                                                        {"", -1, -1},
                                                        {"12 a", -1, -1},
                                                        {"+-3", -1, -1},
                                                        {"nan", -1, -1},
                                                        {nullptr, -1, -1},
                                                        {12, 12, 12},
                                                        {12.5, -1, 12.5}}) {
    EXPECT_EQ(DataConverter::ToInt(value, -1), whole) << DataConverter::ToString(value);
    EXPECT_EQ(DataConverter::ToDouble(value, -1), number) << DataConverter::ToString(value);
  }
  EXPECT_EQ(DataConverter::ToInt64("99999999999"), 99999999999);
}

TEST(DataConverter, ReadsFlags) {
  for (const Value& yes : {Value(true), Value("TRUE"), Value("1"), Value(2), Value(0.5)})
    EXPECT_TRUE(DataConverter::ToBool(yes));
  // With true as the fallback, a false result proves that the value itself was read as false. Only
  // the missing value below takes the fallback.
  for (const Value& no : {Value(false), Value("yes"), Value(""), Value(0)})
    EXPECT_FALSE(DataConverter::ToBool(no, true));
  EXPECT_TRUE(DataConverter::ToBool({}, true));
}

TEST(DataConverter, WritesAndReadsLocalTimes) {
  auto time = DataConverter::StringToDateTime("2024-07-05 06:07:08");
  ASSERT_TRUE(time);
  // Characters that are not part of the pattern, such as the final 获得, are copied as they are.
  EXPECT_EQ(DataConverter::TimeStampToString(*time, "yy/MM/dd HH:mm:ss yyyy.MM.dd获得"),
            "24/07/05 06:07:08 2024.07.05获得");
  // The whole text must match, including its length. The C library would silently turn 30 February
  // into 1 March, so impossible dates need a check of their own.
  for (const char* wrong : {"2024-07-05", "2024-02-30 00:00:00", "2024-07-05 25:00:00", "x024-07-05 06:07:08",
                            "2024-07-05 06:07:08 ", "2024-07-+5 06:07:08", ""})
    EXPECT_FALSE(DataConverter::StringToDateTime(wrong)) << wrong;
}

TEST(DataConverter, IsCorrectInSummerTimeToo) {
  const char* zone = getenv("TZ");
  // Copied, because setenv may overwrite the text that getenv points to.
  const std::string before = zone ? zone : "";
  setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
  tzset();
  // Both are 10:00 UTC, which is 11:00 local time in January and 12:00 in July. A fixed offset
  // would get one of them wrong by an hour.
  for (int64_t time : {1'705'312'800, 1'720'087'200}) {  // one time in winter, one in summer
    Clock::Set(double(time));
    EXPECT_EQ(DataConverter::TimeToTimeStamp(), time);
    EXPECT_EQ(DataConverter::StringToDateTime(
                  DataConverter::TimeStampToString(double(time), "yyyy-MM-dd HH:mm:ss")),
              time);
  }
  Clock::Reset();
  zone ? setenv("TZ", before.c_str(), 1) : unsetenv("TZ");
  // The C library has to read the zone again after the variable has changed.
  tzset();
}

TEST(DataHelper, ShufflesWithoutLeavingAnEntryInItsPlace) {
  // Two entries have just one order in which neither keeps its place. A single entry has no other
  // place to go, so it stays.
  EXPECT_EQ(DataHelper::GetRandomArray(2), (std::vector{2, 1}));
  EXPECT_EQ(DataHelper::GetRandomArray(1), (std::vector{1}));
  EXPECT_TRUE(DataHelper::GetRandomArray(0).empty());
  // The seed makes failures repeatable. A plain shuffle of nine leaves some entry in place in
  // about 63% of rounds, so twenty rounds would reveal it.
  Chance::Seed(5);
  for (int round = 0; round < 20; ++round) {
    std::vector<int> all = DataHelper::GetRandomArray(9);
    for (int i = 0; i < 9; ++i) EXPECT_NE(all[i], i + 1);
    std::ranges::sort(all);
    EXPECT_EQ(all, (std::vector{1, 2, 3, 4, 5, 6, 7, 8, 9}));
  }
}

}  // namespace sprout
