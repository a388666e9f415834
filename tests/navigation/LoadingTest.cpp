#include <gtest/gtest.h>

#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "lessons/LoadHotPatchCtrl.h"
#include "lessons/script/AppDomainBll.h"
#include "navigation/loading/LoadControllers.h"
#include "navigation/transitions/Transitions.h"
#include "platform/LessonState.h"
#include "platform/MsgConst.h"
#include "tests/TestFolder.h"
#include "tests/Waiting.h"

namespace sprout {
namespace {

struct TestLoad : BaseLoadCtrl {
  int begun = 0;
  void Begin() override { ++begun; }
};

struct LoadingTest : testing::Test {
  LoadingTest() { World::SetActive(World::Add("scene")); }
  ~LoadingTest() override {
    loading.RemoveScene();
    LevelSceneHelper::appType = AppType::Chinese;
    World::Clear();
  }
  std::shared_ptr<TestLoad> Add(LoadingType type = LoadingType::TransitionLevel) {
    auto load = std::make_shared<TestLoad>();
    load->LoadSceneType = type;
    loading.AddScene(load);
    return load;
  }
  TestFolder folder;  // without built-in templates, only this test's loading screens exist
  LoadingCtrl& loading = LoadingCtrl::getInstance();
};

}  // namespace

TEST_F(LoadingTest, RunsOneLoadForEachCallAndCanRepeatTheLast) {
  auto first = Add(), second = Add();
  loading.GoLoading();
  loading.LoadScene();
  EXPECT_EQ(first->begun, 1);
  EXPECT_EQ(second->begun, 0);
  loading.RemoveScene();  // does not stop the running load
  EXPECT_EQ(loading.GetCurrent(), first);
  loading.GoLoading();
  loading.LoadScene();
  EXPECT_EQ(first->begun, 2);
}

TEST_F(LoadingTest, GoesBackAsTheLoadDefines) {
  auto load = Add();
  int left = 0;
  load->ActionBack = [&] { ++left; };
  Add();
  loading.GoLoading();
  EXPECT_TRUE(loading.IsLoading);
  loading.GoBack();
  EXPECT_EQ(left, 1);
  EXPECT_FALSE(loading.IsLoading);
  EXPECT_FALSE(loading.HaveScene());
}

TEST_F(LoadingTest, AClosedSceneLoadsNothingMore) {
  auto back = std::make_shared<TestLoad>();
  back->LoadSceneType = LoadingType::TransitionLevel;
  loading.TurnBack(back);
  Add();
  loading.GoLoading();
  EXPECT_EQ(loading.GetCurrent(), back);
  EXPECT_FALSE(loading.HaveScene());

  World::SetActive(World::Add("home"));
  auto next = Add();
  loading.GoLoading();
  EXPECT_EQ(loading.GetCurrent(), next);
}

TEST_F(LoadingTest, TheLoadingSceneSuitsTheSubApp) {
  for (auto [app, type] :
       std::initializer_list<std::pair<AppType, LoadingType>>{{AppType::Chinese, LoadingType::Loading2},
                                                              {AppType::Spell, LoadingType::Loading2},
                                                              {AppType::English, LoadingType::Loading1},
                                                              {AppType::Math, LoadingType::MathLoading1}}) {
    LevelSceneHelper::appType = app;
    EXPECT_EQ(TestLoad().LoadSceneType, type);
  }
}

TEST_F(LoadingTest, ACoverStartsTheLoadAndVanishesWhenTheSceneIsComplete) {
  Object* cover = Object::Create("TransitionLevel");
  Object* moving = Object::Create("transitionAnim", cover);
  auto* animator = moving->Add<Animator>();
  for (const char* state : {"1", "2", "3"}) animator->states[state].length = 0.1f;
  auto* transition = cover->Add<TransitionLesson>();
  auto load = Add();
  loading.GoLoading();
  auto pass = [](int frames) {
    for (int i = 0; i < frames; ++i) RunFrame(0.05);
  };
  pass(3);
  EXPECT_FALSE(transition->IsShow);
  pass(5);
  EXPECT_TRUE(transition->IsShow);
  EXPECT_EQ(load->begun, 1);
  // Starts the next load while the same loading screen stays visible.
  transition->FinishShowTransition();
  EXPECT_EQ(load->begun, 2);

  Ref<Object> seen = cover;
  World::Keep(cover);
  Bus::Send(MsgConst::LoadSceneComplete);
  pass(5);
  EXPECT_FALSE(seen);
}

TEST_F(LoadingTest, GoingBackWhileTheCoverAppearsCancelsTheLoad) {
  Object* cover = Object::Create("TransitionWrite");
  auto* animator = Object::Create("transitionAnim", cover)->Add<Animator>();
  for (const char* state : {"1", "2", "3"}) animator->states[state].length = 0.2f;
  auto* transition = cover->Add<TransitionLesson>();
  auto load = Add();
  loading.GoLoading();
  for (int i = 0; i < 11; ++i) RunFrame(0.05);
  Ref<Object> seen = cover;
  transition->HideTransition();
  for (int i = 0; i < 20; ++i) RunFrame(0.05);
  EXPECT_FALSE(seen);
  EXPECT_EQ(load->begun, 0);
}

// The back button is due after ten seconds. It doesn't appear if the loading screen is opening just then.
TEST_F(LoadingTest, OnlyALongLoadHasABackButton) {
  folder.Put("builtin/Prefabs/Loading/CanvasBack.json", "{}");
  for (bool isLate : {false, true}) {
    Object* cover = Object::Create("TransitionWrite");
    auto* animator = Object::Create("transitionAnim", cover)->Add<Animator>();
    for (const char* state : {"1", "2", "3"}) animator->states[state].length = 0.2f;
    auto* transition = cover->Add<TransitionLesson>();
    for (int i = 0; i < 199; ++i) RunFrame(0.05);
    if (!isLate) transition->HideTransition();
    for (int i = 0; i < 3; ++i) RunFrame(0.05);
    EXPECT_EQ(cover->Child("CanvasBack") != nullptr, isLate);
  }
}

// The load stops at the first bundle that cannot be loaded, and shows a message, whose button leads back.
TEST_F(LoadingTest, ALevelStopsLoadingAtTheFirstFailedBundle) {
  auto load = std::make_shared<LoadHotPatchCtrl>();
  load->LoadSceneType = LoadingType::TransitionLevel;
  load->ScenePath = folder / "data/none.bundle";
  load->SceneName = "writescene_9";
  int left = 0;
  load->ActionBack = [&] { ++left; };
  loading.AddScene(load);
  loading.GoLoading();
  std::vector<std::string> failed;
  auto listener =
      Bus::Listen(MsgConst::LoadSceneBundleFail, [&](std::string path) { failed.push_back(path); });
  loading.LoadScene();
  for (int i = 0; i < 200 && failed.empty(); ++i) {
    FinishWorkers();
    RunFrame(0.02);
  }
  EXPECT_EQ(failed, std::vector{load->ScenePath});
  EXPECT_TRUE(loading.IsLoading);  // the load waits until the child goes back
  loading.GoBack();
  EXPECT_EQ(left, 1);
}

TEST_F(LoadingTest, KeepsAScriptOnlyForItsOwnPackage) {
  auto load = [&](const std::string& name) {
    folder.Put("data/" + name, "First = 1");
    auto queue = std::make_shared<LoadQueue>();
    queue->AddItem(std::make_shared<LoadAssemblyItem>(false, folder / ("data/" + name)));
    bool isComplete = false;
    queue->OnQueueComplete.Add([&] { isComplete = true; });
    queue->Start();
    EXPECT_TRUE(PassUntil([&] { return isComplete; })) << name;
    return AppDomainBll::getInstance().GetAppdomain();
  };
  const auto lesson = load("lesson.dll");
  EXPECT_EQ(load("lesson.dll"), lesson);
  EXPECT_NE(load("tank.dll"), lesson);
}

TEST_F(LoadingTest, GoingBackUnloadsTheLevelButNotTheApplicationsListeners) {
  int heard = 0;
  auto level = Bus::Listen("CloseParentalgateUI", [&] { heard += 1; });
  auto application = Bus::Listen(MsgConst::ReloadDownload, [&] { heard += 10; });
  auto load = std::make_shared<LoadBackSceneCtrl>();
  load->ClearResources = true;
  load->BackSceneName = "none";
  load->Begin();
  for (int i = 0; i < 20; ++i) {
    FinishWorkers();
    RunFrame(0.02);
  }
  Bus::Send("CloseParentalgateUI");
  Bus::Send(MsgConst::ReloadDownload);
  EXPECT_EQ(heard, 10);
}

}  // namespace sprout
