/*
 * Drives the application's shared dialogs, back button, progress panel, web pages and play time
 * clocks through the real templates. A test usually opens something through a manager, presses
 * buttons by their object names and then looks at captions, callbacks, the time scale or the pitch
 * of sounds. The managers, the time scale, the application type and the preferences are global, so
 * what one test leaves behind can reach the next. The fixture therefore clears the world on both
 * sides of a test and resets the time scale.
 */
#include "engine/core/Bus.h"
#include "engine/draw/Window.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/web/Web.h"
#include "lessons/script/AppDomainBll.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/MsgConst.h"
#include "tests/Waiting.h"
#include "tests/platform/TestDevice.h"
#include "tests/platform/TestSubApp.h"
#include "ui/GameManager.h"
#include "ui/PlayTime.h"
#include "ui/Transition.h"
#include "ui/WebPanels.h"

namespace sprout {

// Tests with the templates of the application.
class GlobalUiTest : public DeviceTest {
 protected:
  void SetUp() override {
    World::Clear();
    Folders::Set("build/assets", folder / "data");
    ASSERT_TRUE(Window::Open({.title = "test", .width = 400, .height = 200, .visible = false}));
  }
  void TearDown() override {
    // May point to a local clock of the test that has just ended, so it must be cleared before
    // anything below can call it.
    promotionTime = nullptr;
    Time::SetScale(1);
    World::Clear();
    Frames(1);
  }
  static void Frames(int count, double seconds = 0.02) {
    while (count-- > 0) RunFrame(seconds);
  }
  // Presses a visible button of the current user interface.
  static void Press(std::string_view name) {
    Object* found = FindObject(name);
    ASSERT_TRUE(found) << name;
    found->Get<Button>()->Click();
  }
  static std::string Caption(std::string_view name) { return FindObject(name)->GetBelow<Text>()->text; }
};

TEST_F(GlobalUiTest, BoxesCloseBeforeTheyActAndMayOpenAgain) {
  GameManager& ui = GameManager::Instance();
  int answers = 0;
  // The second box opens from the callback of the first. If the first closed only after its
  // callback, it could take the new box with it.
  ui.ShowMsg("一", [&] { ui.ShowMsg("二", [&] { ++answers; }); }, TextAnchor::MiddleLeft, "好的");
  Press("btnCancel");
  EXPECT_TRUE(ui.HavePopupCanvas());
  EXPECT_EQ(Caption("txtMessage"), "二");
  EXPECT_EQ(Caption("btnCancel"), "确定") << "a caption belongs to its own message";
  Press("btnCancel");
  EXPECT_FALSE(ui.HavePopupCanvas());
  ui.ShowMsg("");
  EXPECT_FALSE(ui.HavePopupCanvas());
  EXPECT_EQ(answers, 1);

  Create("Prefabs/GameManagerSpell")->SetName("GameManagerSpell");
  GameManagerSpell& pinyin = *GameManagerSpell::Instance();
  pinyin.ShowConfirmBox("问", {}, {}, TextAnchor::MiddleCenter, "走", "不走");
  EXPECT_EQ(Caption("btnConfirm"), "走");
  Press("btnCancel2");
  // The captions of the previous question must not remain: without arguments the defaults return.
  pinyin.ShowConfirmBox("问");
  EXPECT_EQ(Caption("btnConfirm"), "确定");
  EXPECT_EQ(Caption("btnCancel2"), "取消");
  pinyin.ShowMsg("说");
  EXPECT_FALSE(FindObject("btnConfirm"));
}

// Level scripts may leave out arguments.
TEST_F(GlobalUiTest, QuestionsTakeAnyNumberOfArguments) {
  // Empty values stand for callbacks that a script leaves out. The loop passes the first 1 to 7 of
  // these, so only the message is required.
  const Value arguments[] = {"问", Value(), Value(), "MiddleCenter", "走", "不走", "标题"};
  for (size_t count = 1; count <= std::size(arguments); ++count)
    EXPECT_TRUE(CallMethod(GameManager::Instance(), "ShowConfirmBox", std::span(arguments, count))) << count;
}

static Task Upload(std::shared_ptr<bool> done) {
  co_await Seconds{0.1};
  *done = true;
}

TEST_F(GlobalUiTest, ChangesItsLookWithoutStoppingUploads) {
  // Shared with the task, which may finish after the manager that started it is gone.
  auto done = std::make_shared<bool>(false);
  Ref<GameManager> old = &GameManager::Instance();
  old->StartTask(Upload(done));
  GameManager::DestoryInstance();
  // A second call in a row must not disturb the manager that is created next.
  GameManager::DestoryInstance();
  LevelSceneHelper::appType = AppType::Math;
  GameManager& math = GameManager::Instance();
  EXPECT_FALSE(old);
  EXPECT_EQ(FindObject("GameManager"), math.object);
  math.ShowConfirmBox("1 + 1", {}, {}, TextAnchor::MiddleCenter, "2");
  EXPECT_EQ(Caption("btnConfirm"), "2");
  // Ten frames of 0.02 s make 0.2 s, enough for the 0.1 s of the upload. They also show that
  // removing the old manager does not take the new one along.
  Frames(10);
  EXPECT_TRUE(*done);
  EXPECT_TRUE(math.IsAlive());
}

TEST_F(GlobalUiTest, SavesThePlayTimeOnceHoweverAScreenIsLeft) {
  std::string calls;
  // Both clocks write into one string, which shows their order. The lesson's clock writes b, p and
  // c; the promotion's writes a dot for a check and nothing when it begins. As either would write
  // p, a single p means that only one of them was paused.
  struct Clock : PlayTime {
    Clock(std::string& calls, char check) : calls(calls), check(check) {}
    void BeginPlay() override { calls += check == 'c' ? "b" : ""; }
    void PausePlay() override { calls += 'p'; }
    void CheckPlayTime() override { calls += check; }
    std::string& calls;
    char check;
  } clock(calls, 'c'), promotion(calls, '.');
  TestSubApp door(AppType::Math);
  door.clock = &clock;
  promotionTime = &promotion;
  LevelSceneHelper::appType = AppType::Math;
  GameManager::Instance();
  Frames(1, 0.1);
  EXPECT_EQ(calls, "b.c") << "looks at once";
  // Nine frames add 0.9 s and bring no new check, two more do. The interval thus lies between 0.9
  // and 1.1 s.
  Frames(9, 0.1);
  EXPECT_EQ(calls, "b.c");
  Frames(2, 0.1);
  EXPECT_EQ(calls, "b.c.c");

  calls.clear();
  // Losing the focus during a pause is still one absence: four notices give one p and one b.
  TellPause(true);
  TellFocus(false);
  TellPause(false);
  TellFocus(true);
  EXPECT_EQ(calls, "pb");
  TellFocus(false);
  TellFocus(true);
  EXPECT_EQ(calls, "pbpb") << "also without a pause";
  GameManager::DestoryInstance();
  EXPECT_EQ(calls, "pbpbp") << "and when another application takes over";
}

TEST_F(GlobalUiTest, TheBackButtonPausesAsksOrLeaves) {
  GameManager& ui = GameManager::Instance();
  std::string did;
  auto back = [&] { did += "back "; };
  // With true as the last argument the button calls back at once and asks nothing.
  ui.ShowBtnBack(back, {}, true);
  Press("btnGameBack");
  EXPECT_FALSE(ui.GetIsShowStatus());

  // The game and its voices stand still while the child is asked. The question and the button's click are
  // heard.
  auto* voice = Object::Create("voice")->Add<AudioSource>();
  voice->Play(Clip::FromSamples(std::vector<int16_t>(24000), 8000));
  ui.ShowBtnBack(back, {});
  Press("btnGameBack");
  EXPECT_EQ(Time::Scale(), 0);
  int heard = 0;
  // A voice that stands still counts as playing, so only the pitch tells it from the two sounds
  // that are heard.
  for (AudioSource* source : FindAll<AudioSource>()) heard += source->IsPlaying() && source->pitch > 0;
  EXPECT_EQ(heard, 2);
  EXPECT_EQ(voice->pitch, 0);
  Press("btnStay");
  EXPECT_EQ(did, "back ");
  // The product is 1 only if both the time and the voice run again.
  EXPECT_EQ(Time::Scale() * voice->pitch, 1);
  EXPECT_TRUE(voice->IsPlaying());
  Press("btnGameBack");
  Press("btnLeave");
  EXPECT_EQ(did, "back back ");
  EXPECT_FALSE(voice->IsPlaying());

  // Time also goes on if the question closes without an answer.
  ui.AskToLeave(LeaveQuestion, {});
  // Another box replaces the question, which must undo its pause just as CloseBoxes does below.
  ui.ShowConfirmBox("问");
  EXPECT_EQ(Time::Scale(), 1);
  ui.AskToLeave(LeaveQuestion, {});
  ui.CloseBoxes();
  EXPECT_EQ(Time::Scale(), 1);

  auto paused = Bus::Listen(MsgConst::PauseVideo, [&] { did += "pause "; });
  did.clear();
  // With a second callback the back button offers continue, reset and return in place of stay and
  // leave. Each opening sends PauseVideo, so the three rounds add "pause ", "pause reset " and
  // "pause back ".
  ui.ShowBtnBack(back, [&] { did += "reset "; });
  for (const char* button : {"btnContinue", "btnReset", "btnReturn"}) {
    Press("btnGameBack");
    EXPECT_EQ(Time::Scale(), 0);
    Press(button);
    EXPECT_EQ(Time::Scale(), 1);
  }
  EXPECT_EQ(did, "pause pause reset pause back ");
  EXPECT_FALSE(ui.GetIsShowStatus());
}

TEST_F(GlobalUiTest, PinyinLessonsPauseBeforeTheyAreLeft) {
  Create("Prefabs/GameManagerSpell")->SetName("GameManagerSpell");
  GameManagerSpell& ui = *GameManagerSpell::Instance();
  auto* music = Object::Create("music")->Add<AudioSource>();
  // Set by hand, so that its change to false at the end shows that leaving has released the
  // lesson.
  AppDomainBll::getInstance().IsReady = true;
  World::Active()->name = "scene_3";
  EXPECT_FALSE(ui.ShowButtonBar("CupScene", true));
  EXPECT_FALSE(FindObject("btnBgAudio"));
  EXPECT_TRUE(ui.ShowButtonBar("writescene_1", true));
  EXPECT_FALSE(FindObject("btnBgAudio"));
  EXPECT_TRUE(ui.ShowButtonBar("scene_3", true));

  ui.ShowBtnBack();
  Press("panelButtonBar");
  EXPECT_EQ(music->pitch, 0) << "the pause button";
  // The back button must not toggle the pause that is already there. One press on btnContinue then
  // ends it for both.
  Press("btnGameBack");
  EXPECT_EQ(Time::Scale(), 0) << "stays paused";
  Press("btnContinue");
  EXPECT_EQ(music->pitch, 1);
  Press("btnGameBack");
  // Starts from another value, so that Main afterwards can only come from btnExit.
  ApplicationUtilSpell::quitType = ApplicationUtilSpell::WriteList;
  Press("btnExit");
  EXPECT_EQ(Time::Scale(), 1);
  EXPECT_EQ(ApplicationUtilSpell::quitType, ApplicationUtilSpell::Main);
  // The lesson is released in later frames, so the condition is tried again after each one.
  EXPECT_TRUE(Await([] {
    RunFrame(0.1);
    return !AppDomainBll::getInstance().IsReady;
  })) << "the lesson is freed";
  EXPECT_FALSE(FindObject("panelButtonBar"));
}

// A load starts only when its loading screen is completely visible, so each loading screen must exist.
TEST_F(GlobalUiTest, EveryLookHasAllCoversForLoading) {
  for (AppType app : {AppType::Math, AppType::English, AppType::Chinese}) {
    LevelSceneHelper::appType = app;
    for (auto& [name, type] : EnumNames<LoadingType>::All) {
      if (!IsTransition(type)) continue;
      Object* cover = CreateLoadingScreen(name, nullptr);
      ASSERT_TRUE(cover && cover->Get<TransitionScreen>()) << name;
      Destroy(cover);
    }
  }
}

TEST_F(GlobalUiTest, TheProgressPanelShowsTheDownloadedMegabytes) {
  GameManager& ui = GameManager::Instance();
  int stopped = 0;
  // Counts only if the panel is still open when the message arrives, so the message has to be sent
  // before the panel closes.
  auto listening = Bus::Listen(MsgConst::StopLevelQueue, [&] { stopped += ui.HavePopupCanvas(); });
  ui.ShowProgress("下载", "第 6 关", false);
  // A megabyte is a million bytes here: 5,000,000 is shown as 5.0, where 1,048,576 bytes to the
  // megabyte would give 4.8.
  ui.UpdateProgress(0.5f, 1'234'567, 5'000'000);
  EXPECT_EQ(FindObject("Ship")->LocalPosition(), Vec3(-5, 58));
  EXPECT_EQ(Caption("textProgress"), "已下载：1.2/5.0MB");
  ui.ShowProgress("下载", "第 7 关", false);
  EXPECT_FALSE(FindObject("Ship")) << "only the first file has one";
  Press("ButtonDownloadCancel");
  EXPECT_EQ(stopped, 1);
  EXPECT_FALSE(ui.HavePopupCanvas());
}

TEST_F(GlobalUiTest, WebPagesCloseWhenTheApplicationIsPaused) {
  auto* pages = Object::Create("h5")->Add<ShowH5Controller>();
  int missing = 0;
  pages->errorCallBack = [&] { ++missing; };
  // Without an address no page opens and the error callback is called.
  pages->ShowH5("", {{"a", "1"}}, {}, {});
  EXPECT_EQ(missing, 1);
  // Spaces are removed from values and empty values are left out: "1 2" becomes a=12 and b is
  // missing.
  pages->ShowH5("file:///none", {{"a", "1 2"}, {"b", ""}, {"c", "3"}}, {}, {});
  EXPECT_EQ(pages->h5WebView().Url(), "file:///none?a=12&c=3");
  TellPause(true);
  EXPECT_FALSE(FindObject("h5")->GetBelow<WebPage>(true));
  TellPause(false);
  EXPECT_EQ(pages->h5WebView().Url(), "file:///none?a=12&c=3");
  // A page that was closed on purpose must not return after the next pause, unlike the one above.
  pages->CloseH5();
  TellPause(true);
  TellPause(false);
  EXPECT_FALSE(FindObject("h5")->GetBelow<WebPage>(true));
  FinishRequests();
}

TEST_F(GlobalUiTest, TheNetworkAlertCanBeSwitchedOff) {
  GameManager& ui = GameManager::Instance();
  int confirmed = 0;
  // The second argument is the preference that remembers the choice: 1 once the alert is shown, 0
  // after btnNoAlertSetting. That button leaves the alert open, so it can still be confirmed.
  ui.ShowNetworkAlert("没有网络", "Alert", [&] { ++confirmed; });
  ui.ShowNetworkAlert("又没有网络");
  EXPECT_EQ(Caption("txtMessage"), "没有网络") << "one at a time";
  EXPECT_EQ(Preferences::GetInt("Alert"), 1);
  Press("btnNoAlertSetting");
  EXPECT_EQ(Preferences::GetInt("Alert"), 0);
  Press("btnConfirm");
  EXPECT_EQ(confirmed, 1);
  EXPECT_FALSE(FindObject("NetworkAlert"));
}

}  // namespace sprout
