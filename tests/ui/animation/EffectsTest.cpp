// Animations that follow the clock: coins, shaking, a typewriter effect, sequences, rows.
#include <gtest/gtest.h>

#include "engine/core/Bus.h"
#include "engine/core/Clock.h"
#include "engine/core/Workers.h"
#include "engine/draw/Camera.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "tests/TestFolder.h"
#include "tests/Waiting.h"
#include "tests/ui/animation/TestSkeleton.h"
#include "ui/animation/BigPlanetControl.h"
#include "ui/animation/DragonBonesCache.h"
#include "ui/animation/GameEvents.h"
#include "ui/animation/Mascots.h"
#include "ui/animation/ObliqueThrow.h"
#include "ui/animation/PhysicsMove.h"
#include "ui/animation/RichText_Effect.h"
#include "ui/animation/Shake.h"
#include "ui/animation/TweenPath.h"
#include "ui/lists/MyLayout.h"

namespace sprout {
namespace {

class EffectsTest : public testing::Test {
 protected:
  void SetUp() override { World::Clear(); }
  void TearDown() override {
    // The store is shared by all tests, so a skeleton would otherwise outlive its test.
    World::Clear();
    SkeletonStore::Shared().Clear();
  }
  static Armature* Figure() {
    AddTestSkeleton();
    return SkeletonStore::Shared().Build("a", "s");
  }
};

// Tells the coins where to start and which path to take, and counts how often their sound is
// played.
class Collector : public Component, public CoinCollector {
 public:
  std::string CoinPath() const override { return "way"; }
  Vec3 CoinStart() const override { return {-3, 0}; }
  void PlayCoinClip() override { ++sounds; }
  int sounds = 0;
};

TEST_F(EffectsTest, FourCoinsFlyAndTheLastOneReportsTheEnd) {
  auto* collector = Object::Create("GoldCollecter")->Add<Collector>();
  auto* pool = Object::Create("pool", collector->object)->Add<ObliqueThrowPool>();
  Object* way = Object::Create("way");
  // The path registers its name when it is activated, so name and nodes come first. "WAY" is found
  // as "way" because case does not matter.
  way->SetActive(false);
  auto* path = way->Add<TweenPath>();
  path->pathName = "WAY";
  path->nodes = {{-3, 0}, {0, 2}, {3, 0}};
  way->SetActive(true);
  bool ended = false;
  ObliqueThrowPool::ProxyFace()->BindEndEvent([&] { ended = true; });
  // Nine coins are asked for, but no more than four fly.
  pool->AddCoin(9);
  EXPECT_EQ(pool->Waiting(), 4);
  // The coins start one after another: by 0.55 s coin_2 is on its way and coin_3 is not. By 1.2 s
  // the first has arrived with the only sound, and the end is reported between 1.8 and 2.1 s,
  // after the last one.
  Pass(0.55);
  Object* first = FindObject("coin_0");
  ASSERT_TRUE(first);
  EXPECT_GT(first->Position().x, -2);
  EXPECT_TRUE(FindObject("coin_2"));
  EXPECT_FALSE(FindObject("coin_3"));
  Pass(0.65);
  EXPECT_FALSE(FindObject("coin_0"));
  EXPECT_EQ(collector->sounds, 1);
  Pass(0.6);
  EXPECT_FALSE(ended);
  Pass(0.3);
  EXPECT_TRUE(ended);
  EXPECT_EQ(collector->sounds, 1);
}

TEST_F(EffectsTest, AShakeGetsStrongerAndEndsAtTheStartingPlace) {
  auto* shake = Object::Create("button")->Add<ComponentShake>();
  shake->object->SetLocalPosition({2, 1});
  int ends = 0;
  shake->action = [&] { ++ends; };
  Pass(0.02);
  shake->isEnable = true;
  float farthest = 0;
  // Fifteen steps of 0.02 s cover 0.3 s, in which the shake must end by itself, call its action
  // once and switch itself off.
  for (int i = 0; i < 15; ++i) {
    Pass(0.02);
    farthest = std::max(farthest, Distance(shake->object->LocalPosition(), {2, 1}));
  }
  EXPECT_GT(farthest, 0.001f);
  EXPECT_LT(farthest, 0.04f);
  EXPECT_EQ(ends, 1);
  EXPECT_FALSE(shake->isEnable);
  EXPECT_EQ(shake->object->LocalPosition(), (Vec3{2, 1}));
}

TEST_F(EffectsTest, TheTypewriterEffectCanBeInterruptedAndCompleted) {
  auto* effect = Object::Create("over")->Add<RichText_Effect>();
  auto* text = effect->object->Add<Text>();
  effect->FadeRange = 4;
  std::vector<TypewriterState> ends;
  auto note = [&](TypewriterState state) { ends.push_back(state); };
  using enum TypewriterState;
  effect->OutputText("", note);
  // An empty text has nothing to write and completes within the call.
  EXPECT_EQ(ends, std::vector{Completed});

  effect->OutputText("一二三", note);
  Pass(0.2);  // the effect writes 20 characters a second
  effect->OutputText("四", note);
  EXPECT_EQ(ends.back(), Interrupted);
  // A step takes 0.05 s, so only three have passed, fewer than the four of the fade. After the
  // pause, which does not count, another 0.1 s brings it to five.
  Pass(0.16);
  EXPECT_EQ(effect->State, Outputting) << "a letter is complete after as many steps as fade at once";
  effect->PauseOrPlay();
  Pass(1);
  EXPECT_EQ(effect->State, Outputting);
  effect->PauseOrPlay();
  Pass(0.1);
  EXPECT_EQ(ends.back(), Completed);
  EXPECT_EQ(ends.size(), 3u);

  effect->OutputText("五六七八", note);
  // Assigning the speed is enough to complete a running text at once, without a frame in between.
  effect->OutputSpeed = 5;
  EXPECT_EQ(ends.size(), 4u) << "another speed completes it";
  effect->OutputText("五六七八", note);
  effect->OutputSpeed = 5;
  EXPECT_EQ(ends.size(), 5u) << "and so does the same one";
  effect->FadeRange = 0;
  effect->OutputText("五六七八", note);
  // The speed is still 5, so half a second covers 2.5 characters and the third is already visible.
  Pass(0.5);
  EXPECT_EQ(text->visibleCharacters, 3);
  // Switching the object off interrupts the text, and the limit on visible characters returns to
  // -1.
  effect->object->SetActive(false);
  EXPECT_EQ(ends.back(), Interrupted);
  EXPECT_EQ(text->visibleCharacters, -1);
}

TEST_F(EffectsTest, AnimationsTakeTurnsUntilTheyAreStopped) {
  Armature* figure = Figure();
  auto* event = figure->object->Add<DragonBonesEvent>();
  event->dragonsBones = figure;
  // The pairs are an animation and its duration, so a full round takes 0.6 s.
  event->properties = {{1, 0.2f}, {2, 0.4f}};
  DragonBonesEventManager::Play("a");
  Pass(0.5);
  EXPECT_EQ(figure->LastAnimation(), "1") << "without a loop only the first one plays";
  event->loop = true;
  DragonBonesEventManager::Play("a");
  // 0.3 s falls into the second turn, from 0.2 to 0.6 s. After 0.7 s the next round has begun with
  // "1".
  Pass(0.3);
  EXPECT_EQ(figure->LastAnimation(), "2");
  Pass(0.4);
  EXPECT_EQ(figure->LastAnimation(), "1");
  DragonBonesEventManager::Stop("a");
  // The round that has begun still goes on to "2" after the stop.
  Pass(2);
  EXPECT_EQ(figure->LastAnimation(), "2");
  // An unknown name is ignored here, whereas FadeEventManager::Run throws.
  DragonBonesEventManager::Play("nobody");
}

TEST_F(EffectsTest, StepsRunOnceAndAreThenRemoved) {
  auto* event = Object::Create("steps")->Add<FadeEvent>();
  Object* shown = Object::Create("shown");
  event->objs = {shown};
  event->fadevalue = FadeValue::zero;
  int calls = 0;
  // A step is either a list of a method's name and its arguments or a function.
  event->events = {Value::List{"FadeObject", 0}, Value::Function([&](auto) {
                     ++calls;
                     return Value();
                   })};
  FadeEventManager::Run("steps");
  // Run only starts the steps; the first ones need a frame.
  EXPECT_EQ(calls, 0);
  Pass(0.26);
  EXPECT_EQ(calls, 1);
  EXPECT_EQ(shown->groupAlpha, 0);
  // By now the component has removed itself while its object remains, so running the steps again
  // finds nothing and throws.
  Pass(11);
  EXPECT_FALSE(FindObject("steps")->Get<FadeEvent>());
  EXPECT_THROW(FadeEventManager::Run("steps"), std::out_of_range);
}

TEST_F(EffectsTest, MascotsActOnlyOnTheirPage) {
  // The mascot's waits are random. A fixed seed makes them the same in each run.
  Chance::Seed(1);
  Armature* figure = Figure();
  auto* mascot = figure->object->Add<DbAutoPlay>();
  mascot->pnum = "2";
  mascot->snum = "1";
  mascot->isloop = true;
  mascot->page = 1;
  // The mascot belongs to page 1. While page 0 is current it must keep its idle animation "1".
  Preferences::Set("maincurrpage", 0);
  Pass(21);
  EXPECT_EQ(figure->LastAnimation(), "1");
  Preferences::Set("maincurrpage", 1);
  int acts = 0;
  figure->complete.Add([&](std::string name) { acts += name == "2"; });
  // The number of acts depends on the waits, so it is only checked to lie within limits.
  Pass(60);
  EXPECT_GE(acts, 2);
  EXPECT_LE(acts, 7);
  // Preferences outlast the world, so the page must not remain for later tests.
  Preferences::Remove("maincurrpage");
}

TEST_F(EffectsTest, FliesToAPointRisesAndFliesOn) {
  auto* move = Object::Create("bird")->Add<PhysicsMove>();
  std::string heard;
  // A point carries its callback, which runs on arrival. Between the two points the bird first
  // rises to almost the height of the second, which the check after 0.46 s observes.
  move->SetPointAndStart({[&] { heard += "first "; }, {1, 0}}, {[&] { heard += "second "; }, {-4, 1}});
  Pass(0.16);
  EXPECT_EQ(heard, "first ");
  Pass(0.3);
  EXPECT_GT(move->object->Position().y, 0.9f);
  Pass(3);
  EXPECT_EQ(heard, "first second ");
  EXPECT_EQ(move->object->Position(), (Vec3{-4, 1}));
}

TEST_F(EffectsTest, ArrangesRowsAndShufflesLists) {
  // Creates the items, lets the given function arrange them and returns their x positions, rounded
  // so that they can be compared exactly.
  auto row = [](int count, auto open) {
    std::vector<Ref<Object>> items;
    for (int i = 0; i < count; ++i) items.emplace_back(Object::Create("item"));
    open(items);
    std::vector<float> places;
    for (auto& item : items) places.push_back(std::round(item->LocalPosition().x));
    return places;
  };
  MyLayout* layout = MyLayout::Get(Object::Create("row"));
  // The 300 is the distance from the first item to the last. With true in the next call the items
  // start at -300 and stand 200 apart.
  EXPECT_EQ(row(3, [&](auto& items) { layout->OpenLayout(items, 300, false, false); }),
            (std::vector<float>{-150, 0, 150}));
  EXPECT_EQ(row(3, [&](auto& items) { layout->OpenLayout(items, 300, true, false); }),
            (std::vector<float>{-300, -100, 100}));
  EXPECT_EQ(row(4, [&](auto& items) { layout->OpenLayout(layout->object, items, 3.2f); }),
            (std::vector<float>{-192, -64, 64, 192}));
  // The upper bound is excluded, so 1 and 3 give 1 and 2. The longer list is sorted before the
  // comparison because it is shuffled.
  EXPECT_EQ(BigPlanetControl::GetIndexRandomNum(1, 3), (std::vector{1, 2}));
  auto five = BigPlanetControl::GetIndexRandomNum(1, 6);
  std::sort(five.begin(), five.end());
  EXPECT_EQ(five, (std::vector{1, 2, 3, 4, 5}));
}

TEST_F(EffectsTest, ReadsEachSkeletonOfALevelOnce) {
  // Only lines that end in skeleton.json count. The first character and the ending .json are cut
  // off without a look, which turns "skeleton.json" into "keleton".
  EXPECT_EQ(SkeletonEntries("/dragon/bird_skeleton.json\n/dragon/bird.png\n\nskeleton.json"),
            (std::vector<std::string>{"dragon/bird_skeleton", "keleton"}));
  TestFolder folder;
  ASSERT_TRUE(WriteFile(folder / "files.txt", "/Skeletons/nobody_skeleton.json\n/a.png"));
  auto* cache = DragonBonesCache::getInstance();
  int done = 0;
  auto heard = Bus::Listen("Main_LoadDragonBonesDataComplete", [&] { ++done; });
  // The first list names a skeleton that does not exist, the second list is missing itself. Both
  // loads must still finish and send their message.
  for (auto& list : {folder / "files.txt", folder / "missing.txt"}) {
    // Forgets the level, since the second round would otherwise find it loaded already.
    cache->ResetGameId();
    EXPECT_FALSE(cache->CacheExist("Levels", 12));
    StartGlobalTask(cache->LoadData("Levels", 12, list));
    // The limit turns a load that never ends into a failed check instead of a test that hangs.
    for (int i = 0; i < 500 && !cache->CacheExist("Levels", 12); ++i) {
      RunFrame(0.001);
      FinishWorkers();
    }
    EXPECT_TRUE(cache->CacheExist("Levels", 12)) << "whatever was missing";
  }
  EXPECT_EQ(done, 2);
  EXPECT_FALSE(cache->CacheExist("Levels", 1));
}

}  // namespace
}  // namespace sprout
