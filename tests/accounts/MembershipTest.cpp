/*
 * Checks how account records are read from loosely typed JSON and how the sub-apps' logins share,
 * keep and drop what is stored about a learner. The membership objects are global and write to
 * preferences, so the tests set them, look at both the objects and the keys, and log out between
 * accounts. Further tests cover which account counts for the installed edition and whether a
 * lesson in a sub-app marks the learner as having learned.
 */
#include "accounts/Membership.h"

#include "accounts/login/LoginDialogs.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "math/progress/MathStudyProgressService.h"
#include "net/Reply.h"
#include "pinyin/play_time/StudyTimeServiceSpell.h"
#include "pinyin/progress/ProgressService.h"
#include "platform/PreferenceKeys.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

UserInfo Read(std::string_view json) {
  UserInfo info;
  EXPECT_TRUE(ReadModel(info, *ParseJson(json)));
  return info;
}

TEST(AccountRecords, AcceptDifferentTypesFromBackEnds) {
  UserInfo info = Read(R"({"user_id":"12","guest":1,"avatar_type":"system"})");
  EXPECT_EQ(info.UserId, 12);
  EXPECT_TRUE(info.Guest);
  EXPECT_TRUE(info.IsSystemAvatar);
  // Values that do not fit fall back instead of failing the whole record: "12a" gives 0 rather
  // than 12, a guest value of 2 is not true, and null gives an empty name. The text "1" is still
  // read as a number.
  info = Read(R"({"user_id":"12a","guest":2,"avatar_type":1,"nickname":null,"real_verify":"1"})");
  EXPECT_EQ(info.UserId, 0);
  EXPECT_FALSE(info.Guest);
  EXPECT_FALSE(info.IsSystemAvatar);
  EXPECT_EQ(info.NickName, "");
  EXPECT_EQ(info.NeedRealName, 1);

  UserInfoPinYin pinyin;
  // Ids are text in this record, so the zeros of "007" survive. The avatar type is compared with
  // its case, while "True" is accepted as a truth value.
  EXPECT_TRUE(ReadModel(pinyin, *ParseJson(R"({"user_id":"007","avatar_type":"System","guest":"True"})")));
  EXPECT_EQ(pinyin.UserId, "007");
  EXPECT_FALSE(pinyin.IsSystemAvatar);
  EXPECT_TRUE(pinyin.IsGuestUser);
}

TEST(AccountRecords, ProfileFormsLeaveOutMissingValues) {
  UserInfo info;
  info.NickName = "小明";
  // The nickname appears twice: an empty entry comes first in the form, and the real value follows
  // at the end once it is set.
  EXPECT_EQ(info.GetPostForm(), (TextPairs{{"nickname", ""},
                                           {"new_avatar", "0"},
                                           {"avatar_type", ""},
                                           {"gender", "0"},
                                           {"age", "0"},
                                           {"nickname", "小明"}}));
  // Reading fills fields that a fresh UserInfo leaves unset, so even an empty object gives 12
  // pairs instead of 6.
  EXPECT_EQ(Read("{}").GetPostForm().size(), 12u);
}

class MembershipTest : public DeviceTest {
 protected:
  MembershipTest() {
    info.UserId = 123;
    info.UserToken = "token";
    info.NickName = "A";
    info.EnNickname = "B";
    info.Mobile = "13800000000";
    info.WordProgress = 7;
    info.IsTooManyDevice = true;
  }
  // Tests write straight into this global, so it is reset here to keep a learner out of the next
  // test.
  ~MembershipTest() override { MembershipPinYin = {}; }
  UserInfo info;
};

TEST_F(MembershipTest, KeepsTheAccountUntilLogout) {
  EXPECT_EQ(Membership.UserId(), 0);
  // An id of 1 does not mean a login here: it is the value before the first one, and a logout
  // leaves 0.
  EXPECT_EQ(KnowledgeMembership.UserId(), 1);
  EXPECT_FALSE(KnowledgeMembership.IsLogin());

  Membership.SetUserInfo(info);
  EXPECT_TRUE(Membership.IsLogin());
  EXPECT_TRUE(Membership.IsTooManyDevice());
  info.WordProgress = 9;
  // An empty number replaces the account's number, but the copy in MobileLoginAgain keeps the last
  // real one, even after the logout below.
  info.Mobile = "";
  Membership.SetUserInfo(info);
  EXPECT_EQ(Membership.Mobile(), "");
  EXPECT_EQ(UserDefaultKey::MobileLoginAgain.Get(), "13800000000");
  EXPECT_EQ(UserDefaultKey::LearnTotalTemp.Get(), 7) << "the device counts by itself once it has a start";

  EnglishMembership.SetUserInfo(info);
  EXPECT_EQ(EnglishMembership.Nickname() + EnglishMembership.EnNickname(), "AB");

  StudyTimeServiceSpell::isPlaySpell = true;
  ApplicationUtil::LoginOutMember();
  EXPECT_FALSE(StudyTimeServiceSpell::isPlaySpell);
  EXPECT_FALSE(Membership.IsLogin() || EnglishMembership.IsLogin() || Membership.IsTooManyDevice());
  EXPECT_EQ(KnowledgeMembership.UserId(), 0);
  EXPECT_EQ(UserDefaultKey::MobileLoginAgain.Get(), "13800000000");
  EXPECT_EQ(UserDefaultKey::LearnTotalTemp.Get(), 0);
}

TEST_F(MembershipTest, ARealNameBelongsToItsAccount) {
  Membership.SetUserInfo(info);
  UserDefaultKey::NeedRealNameIndex.Set(1);
  Membership.SetUserInfo(info);
  EXPECT_EQ(UserDefaultKey::NeedRealNameIndex.Get(), 1);
  // The same account may log in again and keep its index of 1. A different id clears it, and so
  // does a logout.
  info.UserId = 124;
  Membership.SetUserInfo(info);
  EXPECT_EQ(UserDefaultKey::NeedRealNameIndex.Get(), 0);
  UserDefaultKey::NeedRealNameIndex.Set(1);
  Membership.Loginout();
  EXPECT_EQ(UserDefaultKey::NeedRealNameIndex.Get(), 0);
}

TEST_F(MembershipTest, GivesThePinyinClientsTheirLogin) {
  EXPECT_EQ(LearnerOf(AppType::Spell).id, "0");
  MembershipPinYin.IsLogin = true;
  // The id is passed on as text with its leading zeros. Without a login it is "0".
  MembershipPinYin.CurLoginUser = UserInfoPinYin{.UserId = "0042", .UserToken = "secret"};
  EXPECT_EQ(LearnerOf(AppType::Spell).id, "0042");
  EXPECT_EQ(LearnerOf(AppType::Spell).token, "secret");
}

// Otherwise, another account would replace a guest without a question to the parents.
TEST_F(MembershipTest, ALessonInAnySubAppCountsAsLearned) {
  const std::pair<const char*, Action> lessons[] = {
      {"English",
       [] {
         EnglishStudyProgressService::getInstance().UpdateProgressForLevel(1, EnglishStudyType::Game, 1);
       }},
      {"mathematics",
       [] { MathStudyProgressService::getInstance().UpdateProgressForLevel(1, StudyType::Game, 1); }},
      {"pinyin", [] {
         ProgressService::getInstance().UpdateProgressForLevel(1, LevelResTypeSpell::Game, 100);
         MembershipPinYin.Leave();
       }}};
  for (auto& [app, finish] : lessons) {
    // Gives each round its own account (124, 125, 126), so progress from one lesson cannot count
    // for the next.
    ++info.UserId;
    // The braces hold copies of the three states, so this has an effect only because SetUserInfo
    // reaches shared storage and not just the copy.
    for (const LoginState& login : {Membership, EnglishMembership, MathMembership}) login.SetUserInfo(info);
    MembershipPinYin.CurLoginUser = UserInfoPinYin{.UserId = std::to_string(info.UserId)};
    // Pinyin needs its id in two places, the current learner and the preference. Its lesson ends
    // with Leave, so HasLearned must find the progress after the learner has left.
    AppConstSpell::UserDefault_UserId.Set(std::to_string(info.UserId));
    EXPECT_FALSE(HasLearned()) << app;
    finish();
    EXPECT_TRUE(HasLearned()) << app;
    ApplicationUtil::LoginOutMember();
  }
}

TEST_F(MembershipTest, UsesTheAccountOfTheInstalledEdition) {
  Membership.SetUserInfo(info);
  EXPECT_EQ(CommonMembership::UserId(), "123");
  device->package = std::string(SubApps::Knowledge.package);
  // Guest is true here and unset in the literacy account, so the check below can tell which of the
  // two was asked.
  KnowledgeMembership.SetUserInfo({.UserId = 5, .UserToken = "t", .Guest = true});
  EXPECT_EQ(CommonMembership::UserId(), "5");
  EXPECT_FALSE(CommonMembership::Guest()) << "this one is asked of literacy";
  device->package = std::string(SubApps::Spell.package);
  EXPECT_EQ(CommonMembership::Mobile(), info.Mobile) << "between two visits pinyin has no learner";
  Membership.Loginout();
  EXPECT_EQ(CommonMembership::Mobile(), "") << "nobody's number is no number";
}

}  // namespace
}  // namespace sprout
