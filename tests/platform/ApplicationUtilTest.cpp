/*
 * Checks the values that depend on the current sub-app, the device and the stored settings:
 * preference keys, channels, addresses, server time and login. The tests set answers of the
 * simulated device or preferences and then compare what the helpers return. The current sub-app is
 * a shared variable, which the channel lookup reads if no name is given.
 */
#include "platform/ApplicationUtil.h"

#include "engine/core/Clock.h"
#include "platform/AppConst.h"
#include "platform/PreferenceKeys.h"
#include "tests/platform/TestDevice.h"

namespace sprout {

using ApplicationUtilTest = DeviceTest;

TEST(SubApp, HasItsOwnPreferenceKeys) {
  // A sub-app's key may carry a prefix, a suffix or a name of its own, while the download setting
  // is one key for all five.
  EXPECT_EQ(SubApps::Math.Key(UserDefaultKey::TimeLimit).name, "Math_UserDefault_TimeLimit");
  EXPECT_EQ(SubApps::Spell.Key(UserDefaultKey::ShareAppUrl).name, "UserDefault_ShareUrl_Spell");
  EXPECT_EQ(SubApps::Knowledge.Key(UserDefaultKey::IsHonorSuccess).name, "kUserSetting_is_Honor_success");
  for (const SubApp* app :
       {&SubApps::Chinese, &SubApps::Spell, &SubApps::English, &SubApps::Math, &SubApps::Knowledge})
    EXPECT_EQ(app->Key(UserDefaultKey::Allow4GDownload).name, "kUserDefault_Allow4GDownload") << app->name;
}

TEST(ScreenShape, DistinguishesPadsFromPhones) {
  struct Case {
    Vec2 screen;
    bool pad, tablet, pinyinPad;
  };
  // The limit for a pad lies just under 16:9: 1.7699 passes and 1920 / 1080 = 1.778 does not.
  // Width is divided by height as given, so the upright 1080 x 1920 counts as a pad, though not as
  // a tablet. The pinyin rule is wider and leaves out only the long 1559 x 720.
  for (auto& [screen, pad, tablet, pinyinPad] : std::vector<Case>{
           {{1920, 1080}, false, false, true},
           {{17699, 10000}, true, false, true},
           {{1280, 800}, true, false, true},
           {{2048, 1536}, true, true, true},
           {{1559, 720}, false, false, false},
           {{1080, 1920}, true, false, true},
       }) {
    EXPECT_EQ(ScreenShape::IsPad(screen), pad) << screen.x;
    EXPECT_EQ(ScreenShape::IsTablet(screen), tablet) << screen.x;
    EXPECT_EQ(ScreenShape::IsPinyinPad(screen), pinyinPad) << screen.x;
  }
}

TEST_F(ApplicationUtilTest, FindsTheChannelForEachSubApp) {
  auto row = [](const char* table, const char* name) { return FindChannel(table, name).id; };
  device->answers["GetUmConfigTag"] = "Huawei";
  SetPinyinChannel("Huawei");
  LevelSceneHelper::appType = AppType::Math;
  EXPECT_EQ(ApplicationUtil::GetChannelId(), row("math", "Huawei"));
  EXPECT_EQ(ApplicationUtil::GetChannelId("english"), row("english", "Huawei"));
  // Asking for another sub-app by name must not change the current one.
  EXPECT_EQ(LevelSceneHelper::appType, AppType::Math);
  EXPECT_EQ(ApplicationUtil::GetCenterChannelId(), row("centre", "Huawei"));
  LevelSceneHelper::appType = AppType::Spell;
  EXPECT_EQ(ApplicationUtil::GetChannelId("pinyin"),
            row("pinyin", "HuaWei"));  // the same channel with different capitals
  EXPECT_EQ(ApplicationUtil::GetChannelTags("chinese").size(), 32u);

  device->answers["GetUmConfigTag"] = "Nobody knows it";
  // A name without a row falls back to the default row of the same table.
  EXPECT_EQ(ApplicationUtil::GetChannelId("knowledge"), row("knowledge", "ZefChinese"));
  device->answers["GetUmConfigTag"] = "Huawei";
  device->android = false;
  // Off Android the device's answer is not used, and even math gets the default row of the chinese
  // table.
  EXPECT_EQ(ApplicationUtil::GetChannelId("math"), row("chinese", "ZefChinese"));
}

TEST_F(ApplicationUtilTest, StoresTheDevicesIdentifierButAsksAPartnersTabletEachTime) {
  std::string identifier = ApplicationUtil::GetDeviceUniqueIdentifier();
  EXPECT_EQ(identifier.size(), 32u);
  // The identifier is made once and stored, so a second call gives the same one.
  EXPECT_EQ(ApplicationUtil::GetDeviceUniqueIdentifier(), identifier);
  // With this channel the device's own answer takes precedence over the identifier stored above.
  device->answers["GetUmConfigTag"] = "CorbalentZx";
  device->answers["getMachineId"] = "machine";
  EXPECT_EQ(ApplicationUtil::GetDeviceUniqueIdentifier(), "machine");
}

TEST_F(ApplicationUtilTest, ReplacesTheDomainOfAddresses) {
  std::string domain = Setting{"domain"}, url = "https://a." + domain + "/x?back=" + domain;
  EXPECT_EQ(ApplicationUtil::SetDomainApi(url), url);
  // An empty setting means no replacement, just as a setting never made does.
  UserDefaultKey::DoMainApi.Set("");
  EXPECT_EQ(ApplicationUtil::SetDomainApi(url), url);
  UserDefaultKey::DoMainApi.Set("other." + domain);
  // Each occurrence is replaced, also the one in the parameter.
  EXPECT_EQ(ApplicationUtil::SetDomainApi(url), "https://a.other." + domain + "/x?back=other." + domain);
}

TEST_F(ApplicationUtilTest, KnowsTheServersTime) {
  Clock::Set(1'700'000'100);
  ApplicationUtil::SetServerTime(UserDefaultKey::TimeSpan, 1'700'000'000);
  // The stored span is device time minus server time, 100 seconds here, and is taken off the clock
  // again to give the server's time.
  EXPECT_EQ(ApplicationUtil::ServerTimespan(), 100);
  EXPECT_EQ(ApplicationUtil::ServerTime(), 1'700'000'000);
  // The clock is shared, so a fixed time would carry over into later tests.
  Clock::Reset();
}

TEST_F(ApplicationUtilTest, KnowsWhoIsLoggedIn) {
  // Without a login, math uses the id 0 and knowledge the id 1.
  EXPECT_EQ(LearnerOf(AppType::Math).id, "0");
  EXPECT_EQ(LearnerOf(AppType::Knowledge).id, "1");
  MathUserDefaultKey::UserToken.Set("token");
  // A token alone is not a login; the user id has to be set too. Math has its own keys, so English
  // stays logged out.
  EXPECT_FALSE(LearnerOf(AppType::Math).loggedIn);
  MathUserDefaultKey::UserId.Set(7);
  EXPECT_TRUE(LearnerOf(AppType::Math).loggedIn);
  EXPECT_FALSE(LearnerOf(AppType::English).loggedIn);
}

// A new sub-app has a record, but no rows in the tables of keys, addresses and channels.
TEST_F(ApplicationUtilTest, GivesASubAppWithoutRowsItsOwnKeysAndBackEnd) {
  const SubApp music{.word = "music", .host = {"hosts.music"}};
  // Without a row, the general key gets the sub-app's word as a prefix, while a key that belongs
  // to math keeps its name.
  EXPECT_EQ(music.Key(UserDefaultKey::TimeLimit).name, "music_kUserDefault_TimeLimit");
  EXPECT_EQ(music.Key(MathUserDefaultKey::LevelLimit).name, MathUserDefaultKey::LevelLimit.name);
  EXPECT_EQ(music.host.Text(), "https://api." + Setting{"domain"}.Text() + "/music/");
  // Even without a table the lookup gives a tag, and it differs from that of math for the same
  // channel.
  EXPECT_FALSE(FindChannel("music", "Huawei").tag.empty());
  EXPECT_NE(FindChannel("music", "Huawei").tag, FindChannel("math", "Huawei").tag);
}

}  // namespace sprout
