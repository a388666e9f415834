// Level scripts must find the application's classes and functions under the names that existing lessons use.
#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/script/ScriptDomain.h"
#include "lessons/Install.h"
#include "platform/AppConst.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

// Gives each test its own script domain. The member is created before the constructor's body runs,
// so Own can already hand it the active world there.
struct ScriptNamesTest : DeviceTest {
  ScriptNamesTest() {
    lessons::Install();
    domain->Own(*World::Active());
  }
  std::string Run(const std::string& text) {
    // An error is returned as its text instead of ending the test, which lets a test search for
    // the reason of a refusal.
    auto answer = domain->Run("return tostring(" + text + ")", "test");
    return answer ? *answer->AsText() : answer.error().detail;
  }
  std::shared_ptr<ScriptDomain> domain = ScriptDomain::Create();
};

}  // namespace

TEST_F(ScriptNamesTest, ReadConstantsAndSettings) {
  Membership.SetUserInfo({.UserId = 7, .UserToken = "t"});
  // The number 5 joined to "Levels" gives "5Levels". ToInt falls back to 7 for "x" and reads " 5 "
  // as 5, so the sum is 12. CommonSecret reads as nil without an error, whereas the unknown name
  // AppConst.Nothing further down makes the run fail.
  const std::pair<const char*, const char*> Cases[] = {
      {"AppConst.InBundleLevel .. AppConst.LevelModuleName", "5Levels"},
      {"AppConst.ApiHost", "https://api.sprout.test/chinese/"},
      {"MathAppConst.LevelModuleName", "Math_Game"},
      {"MsgConstSpell.ReloadDownload", "Main_ReloadDownload_Spell"},
      {"EnglishUserDefaultKey.EnNickName", "EN_UserDefaultsKey_Nickname"},
      {"MathAppConst.CommonSecret", "nil"},
      {"DataConverter.ToInt('x', 7) + DataConverter.ToInt(' 5 ')", "12"},
      {R"(JsonDataConverter.GetInt('{"err_code": 3}', 'err_code', -1))", "3"},
      {"JsonDataConverter.GetInt('<html>', 'err_code', -1)", "-1"},
      {"Membership.Instance():UserId()", "7"},
  };
  for (auto& [text, expected] : Cases) EXPECT_EQ(Run(text), expected) << text;
  // CurPageIndex is a variable of the application, so a change must be seen from both sides.
  // InBundleLevel is a constant and refuses to be assigned.
  EnglishAppConst::CurPageIndex = 4;
  EXPECT_EQ(Run("EnglishAppConst.CurPageIndex"), "4");
  EXPECT_TRUE(domain->Run("EnglishAppConst.CurPageIndex = 6", "test"));
  EXPECT_EQ(EnglishAppConst::CurPageIndex, 6);
  EXPECT_FALSE(domain->Run("return AppConst.Nothing", "test"));
  EXPECT_FALSE(domain->Run("AppConst.InBundleLevel = 6", "test"));
}

TEST_F(ScriptNamesTest, ReachOnlyTheFilesOfLessons) {
  for (const char* name : {"data/server/key.pem", "data/server/Item1/key.pem", "data/preferences", "outside"})
    folder.Put(name, "secret");
  folder.Put("data/Levels/Item8/lesson.json", "other");
  // Tells the domain which lesson its scripts belong to. Item8 next to it is another lesson and
  // must stay out of reach.
  domain->folder = folder / "data/Levels/Item7/";
  // `d` and `own` are Lua globals, so they remain for the later runs in the same domain.
  ASSERT_TRUE(domain->Run("d = PathHelper.GetSaveDirectory() own = d .. 'Levels/Item7/'", "test"));
  EXPECT_EQ(Run("PathHelper.GetConfigPath()"), folder / "data/Config/");
  // `or` goes on to the load only if the write returns nil or false. Written with true as its last
  // argument, "mine" comes back with a line break at its end.
  EXPECT_EQ(Run("FileUtil.WriteToFile('mine', own .. 'note', true) or FileUtil.LoadFile(own .. 'note')"),
            "mine\n");
  for (const char* call : {
           "FileUtil.LoadFile(d .. 'Levels/Item8/lesson.json')",
           "(function() NewObject('x', nil):Add('Video').path = 'Levels/Item8/lesson.json' end)()",
           "FileUtil.LoadFile(own .. '../../server/key.pem')",
           "FileUtil.LoadFile(d .. 'server/Item1/key.pem')",
           "FileUtil.LoadFile(d .. './server/Item1/key.pem')",
           "FileUtil.GetMD5Hash(d .. 'preferences')",
           R"(FileUtil.WriteToFile('x', own .. 'a\\b\\c\\d/../../../../outside', false))",
           "FileUtil.WriteToFile('x', d .. 'Levels/Item8/lesson.json', false)",
           "FileUtil.WriteToFile('x', d .. 'Config/Items.txt', false)",
           "FileUtil.Upzip(own .. 'a.zip', d .. 'Config/')",
           "NetworkService.CallThird('file://' .. d .. 'preferences', print)",
           "NetworkService.CallThird('file://' .. own .. '%2e%2e/%2e%2e/preferences', print)",
           "AsyncImageBehaviour.Instance():LoadSprite(d .. 'preferences', print)",
           "NewObject('x', nil):Add('Video'):Open(d .. '../outside')",
           R"(Bus.Send('avatar', d .. 'preferences\0' .. ('x'):rep(5000)))",
           "Bus.Send('avatar', 'file://' .. d .. 'preferences?' .. ('x'):rep(20000))",
       })
    EXPECT_NE(Run(call).find("does not belong to this lesson"), std::string::npos) << Run(call);
  // A refusal must come before anything is written.
  EXPECT_EQ(folder.Get("outside"), "secret");
  World::Clear();
}

TEST_F(ScriptNamesTest, CannotReadLoginDataOrStorePreferences) {
  Membership.SetUserInfo({.UserId = 7, .NickName = "小明", .UserToken = "secret", .Mobile = "13800000000"});
  // `return` turns each call into a chunk whose error makes Run fail. A nickname of a million
  // characters is refused too, whether it is set directly or through SetUserInfo.
  for (const char* call : {"Preferences.GetText('kUserDefaultsKey_UserToken')", "Preferences.Set('a', 'b')",
                           "Preferences.Remove('a')", "Membership.Instance():SetNickname(('a'):rep(1e6))",
                           "Membership.Instance():SetUserInfo({nickname = ('a'):rep(1e6)})"})
    EXPECT_FALSE(domain->Run(std::string("return ") + call, "test")) << call;
  // Both are set above, yet a script reads empty text for them instead of getting an error.
  EXPECT_EQ(Run("Membership.Instance():UserToken() .. Membership.Instance():Mobile()"), "");
  // The call succeeds but leaves the account's number and token as they were, which the next line
  // checks on the application's side.
  EXPECT_TRUE(domain->Run("Membership.Instance():SetUserInfo({user_id = 8, user_token = 'other'})", "test"));
  EXPECT_EQ(fmt::format("{} {}", Membership.UserId(), Membership.UserToken()), "7 secret");
}

// Downloaded lessons are not trusted, since anybody could have made them.
TEST_F(ScriptNamesTest, CannotReachTheAccountTheParentsPagesOrOtherServers) {
  Membership.SetUserInfo({.UserId = 7, .UserToken = "secret"});
  // Every one of these must fail with an error, not just do nothing. In a URL, what stands before
  // an @ is user information, so a familiar host name there does not make the server behind it a
  // permitted one. Likewise a name that merely begins with the permitted host belongs to a
  // different server.
  for (const char* text : {
           // Scripts must not open the application's screens or trigger their actions.
           "NewObject('x', nil):Add('LearningSettingCtrl'):OnResetBtn()",
           "NewObject('x', nil):Add('MessageBox'):OnClickConfirm()",
           "NewObject('x', nil):Add('MainRankUI')",
           "NewObject('x', nil):Add('StudyProgressUI')",
           "NewObject('x', nil):Add('WebPage'):Load(AppConst.ChinesXinxiUrl)",
           "GameManager.Instance():SetEnabled(false)",
           "GameManager.Instance().object:Child(0)",
           "ProgressService.getInstance():CompleteGame(1)",
           "Scenes.Load('SettingScene')",
           // Scripts must not send requests that read or change the child's account.
           "NetworkService.CallAPI(AppConst.ApiHost .. 'v1/user/profile?user_id=7', print)",
           "NetworkService.CallAPI(AppConst.ApiHost .. 'v1/word-new/all/../../user/profile', print)",
           "NetworkService.PostAPI(AppConst.ApiHost .. 'v1/user/close', {user_id = 7}, print)",
           "NetworkService.PostAPI(AppConst.ApiHost .. 'v1/user/login%2Dby-guest', {}, print)",
           "NetworkService.CallAPI('https://elsewhere.test/v1/word-new/all', print)",
           // Scripts must not send requests to other servers.
           "NetworkService.CallThird('https://elsewhere.test/?user=7', print)",
           "NetworkService.CallThird('https://api.sprout.test:80@elsewhere.test/', print)",
           "NetworkService.CallThird('https://sprout.test.elsewhere.test/', print)",
           "NewObject('x', nil):Add('Video'):Open('https://elsewhere.test/film.mp4')",
           "(function() NewObject('x', nil):Add('Video').path = 'https://elsewhere.test/film.mp4' end)()",
           "AsyncImageBehaviour.Instance():SetImage('https://elsewhere.test/a.png', nil)",
           "SpritesService.Send('https://elsewhere.test/a.png', print, '')",
           "Membership.Instance():SetUserInfo({avatar = 'https://elsewhere.test/a.png'})",
       })
    EXPECT_FALSE(domain->Run(std::string("return ") + text, "test")) << text;
  // These two are accepted without an error but have no effect: the learner stays logged in and is
  // not marked as having too many devices.
  EXPECT_TRUE(domain->Run("Membership.Instance():Loginout()", "test"));
  EXPECT_TRUE(domain->Run("Membership.Instance():SetUserInfo({too_many_device = true})", "test"));
  EXPECT_TRUE(Membership.IsLogin() && !Membership.IsTooManyDevice());
  // Shows that CallAPI is not closed altogether. The same list followed by steps to another path
  // is refused above.
  EXPECT_TRUE(
      domain->Run("NetworkService.CallAPI(AppConst.ApiHost .. 'v1/word-new/all?a=1', print)", "test"));
  World::Clear();
}

TEST_F(ScriptNamesTest, CannotFillTheDisk) {
  // 63 << 20 is 66,060,288 bytes, so the lesson's folder is nearly full before the script writes
  // anything.
  folder.Put("data/Levels/Item7/film.mp4", std::string(63 << 20, 'a'));
  domain->folder = folder / "data/Levels/Item7/";
  EXPECT_TRUE(
      domain->Run("own, big = PathHelper.GetSaveDirectory() .. 'Levels/Item7/', ('a'):rep(1e5)", "test"));
  int files = 0;
  // Each file adds 100,000 bytes. At least one must fit, and a write must be refused before 20
  // files add 2,000,000 bytes, so the limit has to lie between these sizes. A first refusal ends
  // the loop.
  while (files < 20 && domain->Run(fmt::format("FileUtil.WriteToFile(big, own .. {}, false)", files), "test"))
    ++files;
  EXPECT_GT(files, 0);
  EXPECT_LT(files, 20);
}

}  // namespace sprout
