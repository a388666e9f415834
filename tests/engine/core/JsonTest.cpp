/*
 * Checks that JSON texts survive reading and writing unchanged, that faulty or oversized ones are
 * refused, and that numbers are written briefly without losing precision. Values are compared
 * through their text or with the parsed value.
 */
#include "engine/core/Json.h"

#include <gtest/gtest.h>

#include <limits>

namespace sprout {

TEST(Json, WritesWhatItHasRead) {
  for (std::string text : {
           R"({"z":1,"a":[1.0,-0.5,1e+300,9223372036854775807,null,true],"":{"深":"é\n\"\\\u0001"}})",
           R"([])",
           R"({"empty":{}})",
           R"("text")",
       }) {
    auto value = ParseJson(text);
    ASSERT_TRUE(value) << text << value.error().detail;
    EXPECT_EQ(WriteJson(*value), text);
    EXPECT_EQ(*ParseJson(WriteJson(*value, true)), *value);
  }
  // A repeated key keeps its first place but takes the last value.
  EXPECT_EQ(WriteJson(*ParseJson(R"({"a":1,"b":2,"a":3})")), R"({"a":3,"b":2})");
  EXPECT_EQ(WriteJson(Record({{"a", Value::List{1, Record()}}}), true),
            "{\n  \"a\": [\n    1,\n    {}\n  ]\n}");
}

TEST(Json, RefusesInvalidTexts) {
  for (std::string text :
       {"", "{", "[1,]", "{\"a\":1} x", "\"\xff\"", "\"\\ud800\"", "1e999", "[1] // remark"})
    EXPECT_FALSE(ParseJson(text)) << text;
  // Deep nesting must end in an error, not in an overflow of the stack.
  EXPECT_FALSE(ParseJson(std::string(1'000'000, '[')));
  std::string many = "[";
  for (int i = 0; i < 2'100'000; ++i) many += "1,";
  EXPECT_FALSE(ParseJson(many + "1]")) << "it would fill the memory";
  // Remarks are accepted only if the second argument allows them; the same kind of remark is
  // refused above.
  EXPECT_TRUE(ParseJson("/* why */ [1] // remark", true));
}

TEST(Json, LeavesOutValuesWithoutATextForm) {
  Value value = Record(
      {{"call", Value::Function([](auto) { return Value(); })}, {"list", Value::List{Value(nullptr)}}});
  EXPECT_EQ(WriteJson(value), R"({"list":[null]})");
  EXPECT_EQ(WriteJson("a\xff"), "\"a\uFFFD\"");
  EXPECT_EQ(WriteJson(std::numeric_limits<double>::infinity()), "null");
}

TEST(Numbers, AreShortAndExact) {
  // As a double, 0.1f is about 0.10000000149, so the float must be written with the precision of a
  // float.
  EXPECT_EQ(NumberText(0.1f), "0.1");
  for (auto& [number, text] : std::vector<std::pair<double, std::string>>{{0.1, "0.1"},
                                                                          {100, "100"},
                                                                          {-2.50, "-2.5"},
                                                                          {1.0 / 3, "0.3333333333333333"},
                                                                          {0.000001, "0.000001"}}) {
    EXPECT_EQ(NumberText(number), text);
    EXPECT_EQ(ParseNumber(text), number);
  }
  EXPECT_EQ(ParseNumber("+.5"), 0.5);
  // The second argument is the result for a text that is no plain decimal number. Exponents are
  // refused here, though JSON allows them.
  for (std::string text : {"", "-", "--1", "+-1", "1,5", "1 ", "12px", "nan", "inf", "0x10", "1e3"})
    EXPECT_EQ(ParseNumber(text, 7), 7) << text;
}

}  // namespace sprout
