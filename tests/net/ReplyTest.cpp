/*
 * Checks how the text of a reply becomes a typed record. GetModel and its relatives read the
 * envelope with err_code, err_msg and data, and fill the members listed by DESCRIBE. If there is
 * no usable data, the result carries a code and a message instead. JsonHelper writes the same
 * types as text for files and reads them back.
 */
#include "net/Reply.h"

#include <gtest/gtest.h>

namespace sprout {

struct Pupil {
  // The default differs from 0, so tests can tell a member that was left alone (5) from one whose
  // text was not a number (0).
  int age = 5;
  std::string name;
  float score = 0;
  bool active = true;
  std::vector<Pupil> friends;
};
DESCRIBE(Pupil, Field(age), Field(name, nick_name), Field(score), Field(active), Field(friends));

struct Enrolled {
  int id = 0;
};
struct EnrolledPupil : Enrolled {
  std::string Name;
  int Stars = 0;
};
DESCRIBE(Enrolled, Field(id));
// A ReplyField has a second name that applies to replies alone; files use the name of the member.
// This also works for the inherited id, which arrives as pupil_id and is stored as id.
DESCRIBE(EnrolledPupil, Base(Enrolled), ReplyField(id, pupil_id), ReplyField(Name, nick_name), Field(Stars));

TEST(Reply, ConvertsTheTypesOfMembers) {
  // Numbers may come as text and text as a number. The unknown member "more" is ignored. An age of
  // null keeps the default 5, while "abc" becomes 0.
  ApiReply reply{true, R"({"err_code":0,"data":{"age":"7","nick_name":12,"score":"1.5","active":1,"more":[],
                           "friends":[{"age":null,"active":"no"},{"age":"abc"}]}})"};
  auto pupil = GetModel<Pupil>(reply);
  ASSERT_EQ(pupil.Code, 0);
  EXPECT_EQ(pupil.Data.age, 7);
  EXPECT_EQ(pupil.Data.name, "12");
  EXPECT_EQ(pupil.Data.score, 1.5f);
  EXPECT_TRUE(pupil.Data.active);
  ASSERT_EQ(pupil.Data.friends.size(), 2u);
  EXPECT_EQ(pupil.Data.friends[0].age, 5);
  EXPECT_FALSE(pupil.Data.friends[0].active);
  EXPECT_EQ(pupil.Data.friends[1].age, 0);
}

TEST(Reply, UsesOtherMemberNamesInFilesThanInReplies) {
  std::string stored;
  Typed<EnrolledPupil>([&](auto pupil) { stored = JsonHelper::toJson(pupil.Data); })(
      {true, R"({"err_code":0,"data":{"pupil_id":"3","nick_name":"小明"}})"});
  EXPECT_EQ(stored, R"({"id":3,"Name":"小明","Stars":0})");
  // Reading the stored text and writing it again must give the same text, which fails if files
  // were read with the names used in replies.
  EXPECT_EQ(JsonHelper::toJson(*JsonHelper::getModel<EnrolledPupil>(stored)), stored);
}

TEST(Reply, ReportsWhyThereIsNoRecord) {
  const std::string unreadable = "网络连接超时，错误码：JsonException";
  struct Case {
    ApiReply reply;
    int code;
    std::string message;
  };
  // An own err_code other than 0 is passed on with its message, even if data is present. Unusable
  // replies give -1: with a general text if they are unreadable or lack data, and with the whole
  // reply if data has the wrong type.
  for (auto& [reply, code, message] : std::vector<Case>{
           {{false, "no network"}, -1, "no network"},
           {{true, "<html>"}, -1, unreadable},
           {{true, "[]"}, -1, unreadable},
           {{true, R"({"err_code":0})"}, -1, unreadable},
           {{true, R"({"err_code":0,"data":[]})"}, -1, R"({"err_code":0,"data":[]})"},
           {{true, R"({"err_code":5,"err_msg":"full","data":{}})"}, 5, "full"},
           {{true, R"({"data":{}})"}, -1, ""},
       }) {
    auto info = GetModel<Pupil>(reply);
    EXPECT_EQ(info.Code, code) << reply.text;
    EXPECT_EQ(info.ErrMsg, message);
  }
}

TEST(Reply, ReadsListsAndSingleValues) {
  auto data = [](std::string json) { return ApiReply{true, R"({"err_code":0,"data":)" + json + "}"}; };
  EXPECT_EQ(GetModelList<Pupil>(data(R"([{"age":1},{"age":2}])")).Data.size(), 2u);
  // Null, an empty object and an empty list all count as a successful answer without entries.
  for (const char* none : {"null", "{}", "[]"}) {
    auto list = GetModelList<Pupil>(data(none));
    EXPECT_TRUE(list && list.Data.empty()) << none;
  }
  EXPECT_EQ(GetIntValue(data(R"("12")")).Data, 12);
  // A fraction is not cut to 12; as it is no whole number, it gives 0.
  EXPECT_EQ(GetIntValue(data("12.5")).Data, 0);
  // The number is larger than 2,147,483,647, the limit of a 32-bit integer.
  EXPECT_EQ(GetInt64Value(data("99999999999")).Data, 99999999999);
  EXPECT_TRUE(GetBoolValue(data(R"("TRUE")")).Data);
  EXPECT_FALSE(GetBoolValue(data("2")).Data);
  ApiReply nothing{true, R"({"err_code":0})"};
  // A missing value is still a success for GetIntValue, but ApiAction below reports -1 for the
  // same reply.
  EXPECT_TRUE(GetIntValue(nothing));
  EXPECT_TRUE(ApiAction(data(R"("success")")).Succeed);
  EXPECT_FALSE(ApiAction(data("1")).Succeed);
  EXPECT_EQ(ApiAction(nothing).BusinsessCode, -1);
}

TEST(JsonDataConverter, ReturnsTheDefaultOnlyForMissingMembers) {
  Value json = *ParseJson(R"({"none":null,"text":"abc","number":"8"})");
  EXPECT_EQ(JsonDataConverter::GetInt(json, "missing", 7), 7);
  EXPECT_EQ(JsonDataConverter::GetInt(json, "none", 7), 7);
  // The member exists but is not a number, so the result is 0 and not the default. Null, in
  // contrast, is treated like a missing member.
  EXPECT_EQ(JsonDataConverter::GetInt(json, "text", 7), 0);
  EXPECT_EQ(JsonDataConverter::GetInt(json, "number", 7), 8);
  EXPECT_EQ(JsonDataConverter::GetString({}, "text"), "");
}

TEST(JsonHelper, ReadsWhatItWrote) {
  std::vector<Pupil> pupils(2);
  pupils[1].name = "小明";
  pupils[1].friends.resize(1);
  auto read = JsonHelper::getListForJson<Pupil>(JsonHelper::toJson(pupils));
  ASSERT_TRUE(read);
  // The records are compared as text, since Pupil defines no comparison. The nested friend shows
  // that inner lists survive as well.
  EXPECT_EQ(JsonHelper::toJson(*read), JsonHelper::toJson(pupils));
  // Text that is not a list of objects gives no result at all, which callers can tell apart from
  // an empty list.
  for (const char* wrong : {"", "1", "[1]"}) EXPECT_FALSE(JsonHelper::getListForJson<Pupil>(wrong)) << wrong;
}

}  // namespace sprout
