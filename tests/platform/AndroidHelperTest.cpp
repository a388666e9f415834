/*
 * Checks how the pinyin channel is taken from the device and how a link leads to a page or a
 * lesson. A simulated device supplies the answers and records each call, so the tests can count
 * what was asked. The channel flag, the link and the page actions outlive a test, so the fixture
 * resets them.
 */
#include "platform/AndroidHelper.h"

#include "pinyin/login/SpellChannelHelper.h"
#include "platform/ApplicationUtil.h"
#include "tests/TestServer.h"
#include "tests/platform/TestDevice.h"
#include "tests/platform/TestSubApp.h"

namespace sprout {

class AndroidHelperTest : public DeviceTest {
 protected:
  AndroidHelperTest() { AndroidHelper::isInitChannelInfo = false; }
  ~AndroidHelperTest() override {
    SpellChannelHelper::DestoryInstance();
    ApplicationUtil::KdvPageAction.clear();
    World::Clear();
  }
  long Asked(std::string_view method) {
    return std::ranges::count(device->calls, method, &SimulatedDevice::Heard::method);
  }
};

TEST_F(AndroidHelperTest, TakesThePinyinChannelFromTheDeviceOnce) {
  device->package = "com.wuj.pinying";
  // The version of the application for pinyin does not ask the device for its distribution channel.
  AndroidHelper::SetChannelInfo();
  device->package = "com.wuj.app.chinese";
  device->android = false;
  AndroidHelper::SetChannelInfo();
  // Neither attempt may use up the one chance: the channel is still asked for once the package and
  // platform fit.
  EXPECT_EQ(Asked("GetUmConfigTag"), 0);

  device->android = true;
  device->answers["GetUmConfigTag"] = "Huawei";
  AndroidHelper::SetChannelInfo();
  AndroidHelper::SetChannelInfo();
  EXPECT_EQ(Asked("GetUmConfigTag"), 1);
  // The device's spelling differs in capitals from the table's, but the row is found.
  EXPECT_EQ(ApplicationUtilSpell::GetChannelTags(), FindChannel("pinyin", "HuaWei").tag);
}

TEST_F(AndroidHelperTest, FollowsLinksThatOpenAPageDirectly) {
  for (const char* scene : {"SpellMainScene", "ReadListScene", "CupScene"})
    folder.Put(fmt::format("builtin/Scenes/{}.json", scene), "{}");
  auto opened = [](std::string_view name) -> std::string {
    auto load = AndroidHelper::LoadSceneAsync(name);
    // No load is returned if a lesson was entered instead of a scene.
    if (!load) return "a lesson";
    EXPECT_TRUE(PassUntil([&] { return load->IsDone(); }));
    return Scenes::ActiveName();
  };
  SpellChannelHelper& link = SpellChannelHelper::getInstance();
  int entered = 0;
  TestSubApp pinyin(AppType::Spell);
  pinyin.enterLesson = [&](int level) { entered = level; };

  link.m_DeepLinkAction = "spell_read";
  // Asking for another scene leaves the link untouched. The main scene is replaced once, then the
  // link is used up; the jump to lesson 1 works the same way.
  EXPECT_EQ(opened("CupScene"), "CupScene");
  EXPECT_EQ(opened("MainScene"), "ReadListScene");
  EXPECT_EQ(opened("MainScene"), "SpellMainScene");
  link.IsEnterLessonOne = true;
  EXPECT_EQ(opened("MainScene"), "a lesson");
  EXPECT_EQ(entered, 1);
  EXPECT_EQ(opened("MainScene"), "SpellMainScene");
}

}  // namespace sprout
