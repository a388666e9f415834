/*
 * Checks the rules behind the parents' settings: default limits, switches, muted effects, changed
 * profiles, the customer service address and the layout of the pickers. The tests on the
 * DeviceTest fixture mostly store preferences or user data, call the settings code and compare
 * what it returns or has stored. The picker test calculates with plain numbers and needs no
 * fixture.
 */
#include "accounts/SubAppProfile.h"
#include "accounts/centre/CommonMergeManager.h"
#include "engine/sound/Muting.h"
#include "platform/PreferenceKeys.h"
#include "settings/Install.h"
#include "settings/pickers/AgeSelectCtrl.h"
#include "settings/pickers/AvatarSelectCtrl.h"
#include "settings/profile/PendingProfile.h"
#include "settings/rows/SettingRows.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

using ParentsRules = DeviceTest;

TEST_F(ParentsRules, OpeningThePageStoresTheDefaultLimits) {
  // A value that is already stored is not treated alike everywhere: DownloadCheckByParent goes
  // from 1 to 0, while the level limit of 7 in math is kept.
  UserDefaultKey::Allow4GDownload.Set(1);
  UserDefaultKey::DownloadCheckByParent.Set(1);
  MathUserDefaultKey::LevelLimit.Set(7);
  for (AppType app : {AppType::Chinese, AppType::Math, AppType::English})
    ProfileOf(app).options.SetCheckInfo();

  const std::pair<PreferenceKey<int>, int> expected[] = {
      {UserDefaultKey::LevelLimit, 2},          {UserDefaultKey::TimeLimit, 30},
      {UserDefaultKey::FreeModeIndex, -1},      {UserDefaultKey::DownloadCheckByParent, 0},
      {MathUserDefaultKey::LevelLimit, 7},      {MathUserDefaultKey::FreeModeIndex, 1},
      {EnglishUserDefaultKey::TimeLimit, 60},   {EnglishUserDefaultKey::LanguageType, 0},
      {UserDefaultKey::IsLevelFirstSkipAbc, -1}};
  // The fallback of -1 lets a row with -1 also stand for a key without a stored value.
  for (auto& [key, value] : expected) EXPECT_EQ(key.Get(-1), value) << key.name;
}

TEST_F(ParentsRules, ASwitchTogglesAndHandlesUnknownValues) {
  // Nothing has been stored yet, so the first flip to 0 shows that the tank is visible by default.
  EXPECT_EQ(FishTankOption.Flip(), 0);
  EXPECT_EQ(FishTankOption.Flip(), 1);
  EnglishUserDefaultKey::LevelLimit.Set(2);
  // A stored 2 stays 2 here but becomes 1 for the fish tank below, so the result of a flip depends
  // on the option.
  EXPECT_EQ(ProfileOf(AppType::English).options.levelLimit.Flip(), 2);
  UserDefaultKey::IsFishTankShow.Set(2);
  EXPECT_EQ(FishTankOption.Flip(), 1) << "or the tank would stay hidden for ever";
  EXPECT_EQ(PlayMinutes::PositionOf(90), 3);
  // There is no rounding to a neighbour: 45 and 150 minutes have no position, and the place
  // halfway between positions 1 and 2 has no minutes.
  EXPECT_FALSE(PlayMinutes::PositionOf(45) || PlayMinutes::PositionOf(150) || PlayMinutes::AtPosition(1.5f));
}

TEST_F(ParentsRules, SwitchingEffectsOffKeepsVoicesAndOtherSubApps) {
  // 800 samples at 8000 per second make a tenth of a second of silence, which serves as the
  // content of three files.
  const auto sound = Clip::FromSamples(std::vector<int16_t>(800), 8000)->File();
  for (const char* path : {"Effects/right", "Main/ui_click", "Words/right"})
    ASSERT_TRUE(WriteFile(folder / fmt::format("built-in/Audios/{}.wav", path), *sound));
  Folders::Set(folder / "built-in", folder / "data");
  settings::Install();
  const auto isMuted = [](const std::string& path) { return isClipMuted(*Load<Clip>("Audios/" + path)); };

  EXPECT_FALSE(isMuted("Effects/right"));
  // Two of the files are called "right", but just the one in Effects falls silent, so the folder
  // decides and not the file name.
  UserDefaultKey::EffectAudioIndex.Set(0);
  EXPECT_TRUE(isMuted("Effects/right"));
  EXPECT_TRUE(isMuted("Main/ui_click"));
  EXPECT_FALSE(isMuted("Words/right"));
  // The 0 was stored for literacy, so the same clip is audible again as soon as math is the
  // current sub-app.
  LevelSceneHelper::appType = AppType::Math;
  EXPECT_FALSE(isMuted("Effects/right"));
}

TEST_F(ParentsRules, OnlyAChangedProfileMustBeSaved) {
  // One change to a profile that was copied from the stored one, and whether it must then count as
  // different.
  struct Case {
    const char* change;
    const SubApp& app;
    void (*make)(PendingProfile&);
    bool differs;
  };
  // The same new address counts as a change in math but not in literacy, where one photo address
  // in place of another is no difference. Going from a photo to the number "1" is one. The system
  // avatar flag does not count by itself.
  const Case cases[] = {
      {"none", SubApps::English, [](PendingProfile&) {}, false},
      {"name", SubApps::English, [](PendingProfile& p) { p.tempBabyName = "小禾"; }, true},
      {"flag", SubApps::Math, [](PendingProfile& p) { p.tempIsSystemAvatar = true; }, false},
      {"avatar", SubApps::Math, [](PendingProfile& p) { p.tempAvatar = "https://a/other"; }, true},
      {"another photo", SubApps::Chinese, [](PendingProfile& p) { p.tempAvatar = "https://a/other"; }, false},
      {"no photo", SubApps::Chinese, [](PendingProfile& p) { p.tempAvatar = "1"; }, true},
      {"number", SubApps::Chinese, [](PendingProfile& p) { p.tempAvatarType = 1; }, true},
      {"address", SubApps::Chinese, [](PendingProfile& p) { p.tempPostAddress = "x"; }, true}};
  const UserInfo info{
      .UserId = 5, .NickName = "小禾", .Avatar = "https://a/photo", .Age = 4, .EnNickname = "Ada"};
  for (const Case& c : cases) {
    // The same data is stored and then taken into a new pending profile, so a difference can come
    // from nothing but the change of this case.
    LoginState(c.app).SetUserInfo(info);
    PendingProfile pending;
    pending.Take(info, c.app);
    c.make(pending);
    EXPECT_EQ(pending.DiffersFromStored(c.app), c.differs) << c.change;
  }
}

TEST_F(ParentsRules, ANameIsSentToTheCustomerServiceAsOneValue) {
  UserDefaultKey::DoMainApi.Set("other.test");
  // Without the encoding, "&" would end the nickname and begin another parameter. The Chinese
  // character becomes its three UTF-8 bytes.
  EXPECT_EQ(CommonMergeManager::ServiceAddress(AppType::Math, "7", "a&b=禾"),
            "https://www.other.test/h5/service?user_id=7&nickname=a%26b%3D%E7%A6%BE");
}

TEST(ParentsPickers, PlaceAvatarsAndSnapTheWheel) {
  // In these cases odd indices lie in the lower row and even ones in the upper. Index 2 begins a
  // new column, 170 to the right of index 1: -90 + 170 = 80.
  const AvatarGrid wide{170, 60, -90}, close{160, 50, -80};
  EXPECT_EQ(wide.Place(1, 3), Vec2(-90, -90));
  EXPECT_EQ(wide.Place(2, 3), Vec2(80, 60));
  EXPECT_EQ(close.Place(9, 10), Vec2(320, -80));
  EXPECT_EQ(AvatarGrid::Width(3), 500);
  EXPECT_EQ(AvatarGrid::Width(10), 800);
  // 0.25 is exactly as far from 0 as from 0.5, and the first one wins. A wheel turned beyond its
  // end, to 1.4, snaps to the last entry.
  EXPECT_EQ(pickView::Nearest({0, 0.5f, 1}, 0.25f), 0);
  EXPECT_EQ(pickView::Nearest({0, 0.5f, 1}, 1.4f), 2);
}

}  // namespace
}  // namespace sprout
