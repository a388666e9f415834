/*
 * Exercises objects, components, tasks, timers and the bus by running frames by hand and comparing
 * what was called, in which order. Recorder and its subclasses write their calls to the shared
 * list `calls`, and Meddler can also act in the middle of a call, for example by destroying its
 * own object. The fixture empties the list before each test and clears the world after it, because
 * both outlive a single test.
 */
#include "engine/core/Object.h"

#include <gtest/gtest.h>

#include "engine/core/Bus.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"

namespace sprout {

// Holds entries such as "child awake", the object's name followed by the call. SetUp empties it,
// since clearing the world after a test may add more.
static std::vector<std::string> calls;

// Notes its life-cycle calls and offers an event, references and overloaded methods for the tests
// of copying and of calls by name.
class Recorder : public Component {
 public:
  void Awake() override { Note("awake"); }
  void OnEnable() override { Note("enable"); }
  void Start() override { Note("start"); }
  void OnDisable() override { Note("disable"); }
  void OnDestroy() override { Note("destroy"); }
  void Note(std::string text) { calls.push_back(object->Name() + " " + text); }
  void Say(int number) { Note("int " + std::to_string(number)); }
  void Say(std::string text) { Note("text " + text); }
  void Fail() { throw std::runtime_error("meant to fail"); }

  Event<> click;
  Ref<Recorder> partner;
  std::vector<Ref<Object>> objects;
  int count = 0;
};
// Both forms of Say are listed with their signatures, so that a call by name can choose between
// them by its arguments.
DESCRIBE(Recorder, Field(click), Field(partner), Field(objects), Field(count, other_name), Method(Fail),
         Method(Say, void(int), void(std::string)));

class First : public Recorder {};
// The lower number puts First ahead of a plain Recorder, even if its object lies deeper in the
// tree.
DESCRIBE(First, Base(Recorder), Order(-5));

// A component that runs an action while it is updated, disabled or destroyed.
class Meddler : public Recorder {
 public:
  void Update() override { Do("update", update); }
  void OnDisable() override { Do("disable", disable); }
  void OnDestroy() override { Do("destroy", destroy); }
  // Notes the call before running the action, so calls that the action causes come later in the
  // list.
  void Do(std::string what, const Action& action) {
    Note(what);
    if (action) action();
  }
  Action update, disable, destroy;
};

struct ObjectTest : testing::Test {
  void SetUp() override { calls.clear(); }
  static Meddler* Make(std::string name, Object* parent = nullptr) {
    return Object::Create(std::move(name), parent)->Add<Meddler>();
  }
  void TearDown() override {
    World::Clear();
    // The time scale is global and would otherwise slow or stop the timers of the next test.
    Time::SetScale(1);
  }
  using Calls = std::vector<std::string>;
};

TEST_F(ObjectTest, CallsAwakeForAWholeTreeBeforeOnEnableAndStart) {
  Object* root;
  {
    // While this lives, new components are not woken. The calls come when the scope ends and the
    // tree is complete, but the inactive "hidden" is left out.
    Building building;
    root = Object::Create("root");
    root->Add<Recorder>();
    Object::Create("child", root)->Add<First>();
    Object* hidden = Object::Create("hidden", root);
    hidden->SetActive(false);
    hidden->Add<Recorder>();
    EXPECT_EQ(calls, Calls{});
  }
  EXPECT_EQ(calls, (Calls{"child awake", "root awake", "child enable", "root enable"}));
  calls.clear();
  RunFrame(0.01);
  EXPECT_EQ(calls, (Calls{"child start", "root start"}));
  calls.clear();
  root->Child("hidden")->SetActive(true);
  root->SetActive(false);
  root->SetActive(true);
  RunFrame(0.01);
  // Disabling follows the tree, whereas enabling goes by Order, so "child" comes before "root".
  // Awake and Start are not repeated; only "hidden" has not started yet.
  EXPECT_EQ(calls, (Calls{"hidden awake", "hidden enable", "root disable", "child disable", "hidden disable",
                          "child enable", "root enable", "hidden enable", "hidden start"}));
}

TEST_F(ObjectTest, DestroyedObjectsAreNotFoundButStayValidForTheFrame) {
  Object* old = Object::Create("GameManager");
  Ref<Recorder> part = old->Add<Recorder>();
  // The plain pointer stays usable until the frame is over, while the Ref becomes empty at once.
  Recorder* memory = part;
  Destroy(old);
  EXPECT_EQ(calls.back(), "GameManager destroy");
  EXPECT_FALSE(part);
  EXPECT_EQ(FindObject("GameManager"), nullptr);
  Object* fresh = Object::Create("GameManager");
  // Destroying the old object again must not touch the new one with the same name.
  Destroy(old);
  EXPECT_EQ(FindObject("GameManager"), fresh);
  EXPECT_EQ(memory->object->Name(), "GameManager");
  RunFrame(0.01);
}

TEST_F(ObjectTest, ObjectsMayBeRemovedDuringAFrame) {
  Meddler *a = Make("a"), *b = Make("b");
  Make("c");
  Make("d");
  // Gets the Start calls out of the way, so that the next frame shows only updates.
  RunFrame(0.01);
  calls.clear();
  a->update = [a] { a->SetEnabled(false); };
  b->update = [b] { Destroy(b->object); };
  RunFrame(0.01);
  EXPECT_EQ(calls,
            (Calls{"a update", "a disable", "b update", "b disable", "b destroy", "c update", "d update"}));

  Object* panel = Object::Create("panel");
  Meddler* first = Make("first", panel);
  Make("second", panel);
  first->disable = [first, panel] {
    first->disable = nullptr;
    panel->SetActive(true);
  };
  // The action in OnDisable activates the panel again while it is still being deactivated. Neither
  // child has started before, so both must start and update in the next frame.
  panel->SetActive(false);
  calls.clear();
  RunFrame(0.01);
  EXPECT_EQ(calls,
            (Calls{"first start", "second start", "c update", "d update", "first update", "second update"}))
      << "what is activated again goes on as a whole";
}

TEST_F(ObjectTest, OnDestroyIsCalledOnceEvenIfItDestroysOtherObjects) {
  Object* panel = Object::Create("panel");
  Meddler *a = Make("a", panel), *b = Make("b", panel);
  // Destroys its own component again, then its parent, and adds a child to the dying parent. None
  // of this may lead to a second OnDestroy.
  a->destroy = [=] {
    Destroy(a);
    Destroy(panel);
    EXPECT_FALSE(Ref(Object::Create("late", panel)->Add<Recorder>())) << "it is born dead";
  };
  b->disable = [=] { Destroy(b); };
  calls.clear();
  Destroy(a->object);
  EXPECT_EQ(calls, (Calls{"a disable", "a destroy", "b disable", "b destroy"}));
  RunFrame(0.01);
  EXPECT_FALSE(FindObject("panel"));

  // Two objects that create each other again when they are destroyed.
  std::function<void(std::string)> make = [&](std::string name) {
    Make(name)->destroy = [&make, name] { make(name == "x" ? "y" : "x"); };
  };
  make("x");
  // Clear must come to an end although each destroyed object creates another. It is called here
  // because the actions refer to the local `make`, which is gone when TearDown runs.
  World::Clear();
  EXPECT_FALSE(FindObject("x") || FindObject("y"));
}

TEST_F(ObjectTest, FindsActiveObjectsByNameAndPathInTreeOrder) {
  Object* a = Object::Create("A");
  Object* second = Object::Create("Content", Object::Create("Viewport", a));
  Object* b = Object::Create("B");
  Object* other = Object::Create("Content", b);
  // Moves B in front of A, so that its "Content" is found first.
  b->SetSiblingIndex(0);
  EXPECT_EQ(FindObject("Content"), other);
  EXPECT_EQ(FindObject("Viewport/Content"), second);
  b->SetActive(false);
  EXPECT_EQ(FindObject("Content"), second);
  // Unlike FindObject, Child also searches below an inactive object.
  EXPECT_EQ(b->Child("Content"), other);
  second->SetName("List");
  EXPECT_EQ(FindObject("Content"), nullptr);
}

TEST_F(ObjectTest, ReferencesInsideACopyPointToTheCopy) {
  Object* card = Object::Create("card");
  auto* recorder = card->Add<Recorder>();
  auto* inner = Object::Create("inner", card)->Add<Recorder>();
  Object* outside = Object::Create("outside");
  recorder->partner = inner;
  recorder->objects = {inner->object, outside};
  recorder->count = 7;
  // The stored argument 3 is a number and selects Say(int) when the event is raised.
  recorder->Bind({"click", inner->object, "Recorder", "Say", {Value(3)}});

  Object* copy = Clone(card);
  auto* twin = copy->Get<Recorder>();
  EXPECT_EQ(copy->Name(), "card(Clone)");
  EXPECT_EQ(twin->partner->object, copy->Child("inner"));
  EXPECT_EQ(twin->objects[0].get(), copy->Child("inner"));
  EXPECT_EQ(twin->objects[1].get(), outside);
  EXPECT_EQ(twin->count, 7);
  // With the original gone, the click can be heard only by the copy's own "inner".
  Destroy(card);
  calls.clear();
  twin->click.Raise();
  EXPECT_EQ(calls, Calls{"inner int 3"});

  // Copies an object into its own child. The new copy must not contain itself, so its "inner" has
  // no children.
  Object* within = Clone(copy, copy->Child("inner"));
  EXPECT_EQ(within->Parent(), copy->Child("inner"));
  EXPECT_EQ(within->Child("inner")->ChildCount(), 0);
}

TEST_F(ObjectTest, CallsMethodsByNameAndTypesOfArguments) {
  Object* object = Object::Create("box");
  object->Add<First>();
  calls.clear();
  EXPECT_TRUE(CallOnObject(object, "Say", {Value("hi")}));
  EXPECT_TRUE(CallOnObject(object, "Say", {Value(2)}));
  // No form of Say takes a bool, so the call is refused instead of being converted to a number.
  EXPECT_FALSE(CallOnObject(object, "Say", {Value(true)}));
  EXPECT_FALSE(CallOnObject(object, "Fail"));  // the exception is logged, not passed on
  EXPECT_EQ(calls, (Calls{"box text hi", "box int 2"}));
}

TEST_F(ObjectTest, PositionsAreCorrectAtOnce) {
  Object* canvas = Object::Create("canvas");
  canvas->SetRect({.size = {1559, 720}});
  canvas->SetLocalScale(0.01f);
  Object* panel = Object::Create("panel", canvas);
  // Leaves 10 on each side: 1559 - 20 = 1539 and 720 - 20 = 700.
  panel->Stretch(10);
  EXPECT_EQ(panel->Size(), (Vec2{1539, 700}));
  Object* button = Object::Create("button", panel);
  button->MakeRect();
  button->SetInset(Edge::Left, 20, 100);
  button->SetInset(Edge::Top, 30, 50);
  // The panel's left edge is at -769.5. Adding the inset of 20 and half the width of 100 gives
  // -699.5, which the canvas scale turns into -6.995.
  EXPECT_NEAR(button->Position().x, (-769.5 + 20 + 50) / 100, 1e-4);
  EXPECT_NEAR(button->Position().y, (350 - 30 - 25) / 100., 1e-4);
  button->SetPosition({1, 1});
  EXPECT_NEAR(button->LocalPosition().x, 100, 1e-3);
  // The panel grows from 1539 to 1980, so its left edge moves from -769.5 to -990, which is 220.5
  // further left.
  canvas->SetSize({2000, 720});
  // The panel around the button is wider now. The button keeps its distance from the panel's left edge.
  EXPECT_NEAR(button->LocalPosition().x, 100 - 220.5, 1e-3);

  Object* free = Object::Create("free");
  free->SetLocalScale({2, 2, 0});
  free->SetLocalRotation(90);
  // With true the button keeps its rotation and scale in the world, although its new parent is
  // turned by 90 degrees and doubled. The parent's z scale of zero must not disturb this.
  button->SetParent(free, true);
  EXPECT_NEAR(button->Rotation(), 0, 1e-4);
  EXPECT_NEAR(button->Scale().x, 0.01, 1e-5);
}

// Puts its active children in a row with gaps of 10 and fits its own width to them.
class Strip : public Component, public Arranger {
 public:
  void Awake() override { object->SetArranger(this); }
  void Arrange() override {
    float x = 0;
    for (Object* child : object->Children()) {
      if (!child->IsActiveItself()) continue;
      child->SetInset(Edge::Left, x, child->Size().x);
      x += child->Size().x + 10;
    }
    // Takes off the gap after the last child: widths of 100 and 50 bring x to 170, and the row is
    // 160 wide.
    object->SetWidth(x - 10);
  }
};

TEST_F(ObjectTest, LayoutsAreAppliedBeforeAPositionIsRead) {
  Object* outer = Object::Create("outer");
  outer->MakeRect();
  outer->Add<Strip>();
  Object* inner = Object::Create("inner", outer);
  inner->MakeRect();
  inner->Add<Strip>();
  Object* after = Object::Create("after", outer);
  after->SetRect({.size = {30, 30}});
  Object* a = Object::Create("a", inner);
  a->SetRect({.size = {100, 30}});
  Object* b = Object::Create("b", inner);
  b->SetRect({.size = {50, 30}});
  // No frame runs in this test, so reading the size must itself apply the layouts. The outer width
  // depends on the inner one, which is 100 + 10 + 50 = 160.
  EXPECT_EQ(outer->Size().x, 160 + 10 + 30);
  EXPECT_EQ(b->LocalPosition().x, 80 - 25);
  a->SetWidth(200);
  EXPECT_EQ(outer->Size().x, 300);
  a->SetActive(false);
  // Without "a" the inner row is 50 wide and the outer one 50 + 10 + 30 = 90. The centre of
  // "after" is 75 from the left edge, thus 30 right of the middle.
  EXPECT_EQ(after->LocalPosition().x, 45 - 15);
}

// The task owns its copies of both pointers, so the use count of `held` tells whether the task has
// been released.
static Task Count(std::shared_ptr<int> steps, std::shared_ptr<int> held) {
  for (;;) {
    *held = ++*steps;
    co_await Seconds{0.1};
  }
}
// Goes on after destroying the object that runs it. Its text and the host must stay valid until it
// returns.
static Task EndsItsHost(Object* host, std::string text, Event<std::string>* after) {
  co_await NextFrame{};
  Destroy(host);
  after->Raise(text + host->Name());
}
static Task Outer(Object* host, std::string text, Event<std::string>* after) {
  co_await EndsItsHost(host, text, after);
  after->Raise("never reached");
}

static Task WaitsForAFault(std::shared_ptr<int> held) {
  co_await Until{[]() -> bool { throw std::runtime_error("meant to fail"); }};
  *held = 1;
}

TEST_F(ObjectTest, TasksEndWithTheirObjectAndMayEndItThemselves) {
  Object* host = Object::Create("a name long enough to live on the heap");
  auto* component = host->Add<Recorder>();
  auto steps = std::make_shared<int>(0), held = std::make_shared<int>(0);
  // A task runs at once up to its first wait, so the first step is counted before any frame.
  component->StartTask(Count(steps, held));
  EXPECT_EQ(*steps, 1);
  RunFrame(0.05);
  EXPECT_EQ(*steps, 1);
  RunFrame(0.06);
  EXPECT_EQ(*steps, 2);
  // Disabling the component does not stop its task. Deactivating the object does, and activating
  // it again does not bring the task back.
  component->SetEnabled(false);
  RunFrame(0.1);
  EXPECT_EQ(*steps, 3);
  host->SetActive(false);
  host->SetActive(true);
  RunFrame(0.1);
  EXPECT_EQ(*steps, 3);
  EXPECT_EQ(held.use_count(), 1);  // everything that the task used has been released
  component->StartTask(WaitsForAFault(held));
  RunFrame(0.01);
  EXPECT_EQ(held.use_count(), 1);

  Event<std::string> after;
  std::vector<std::string> heard;
  after.Add([&](std::string text) { heard.push_back(text); });
  component->StartTask(Outer(host, "a text long enough to live on the heap, ", &after));
  RunFrame(0.01);
  // Gives Outer a frame in which it could wrongly go on after the task that it awaited.
  RunFrame(0.01);
  EXPECT_EQ(heard, Calls{"a text long enough to live on the heap, a name long enough to live on the heap"});
}

TEST_F(ObjectTest, TimersKeepTheirOrderAndPauseWithGameTime) {
  std::string order;
  After(0.04, [&] { order += "b"; });
  After(0.02, [&] {
    order += "a";
    After(0, [&] { order += "c"; });
  });
  After(0.01, [&] { order += "r"; }, nullptr, TimeKind::Real);
  Timer cancelled = After(0.03, [&] { order += "x"; });
  cancelled.Cancel();
  cancelled.Cancel();
  // One long frame makes all three timers due. Those in game time run by due time, not by
  // creation, and the one in real time follows them. The timer set inside a callback waits for the
  // next frame, even with a delay of 0.
  RunFrame(0.1);
  EXPECT_EQ(order, "abr");
  RunFrame(0.01);
  EXPECT_EQ(order, "abrc");
  // Game time stands still now, so even a timer without delay does not run. NextFrameDo does not
  // depend on it and runs once in the two frames.
  Time::SetScale(0);
  Timer waiting = After(0, [&] { order += "x"; });
  NextFrameDo([&] { order += "f"; });
  RunFrame(0.1);
  RunFrame(0.1);
  EXPECT_EQ(order, "abrcf");
  // The action refers to the local `order`, so it must not outlive this test.
  waiting.Cancel();
}

TEST_F(ObjectTest, TheBusDeliversAtOnceWhileListenersChange) {
  std::string heard;
  Subscription second;
  auto first = Bus::Listen("Gold", [&](int gold) {
    heard += "1:" + std::to_string(gold) + " ";
    // Cancels the second listener while the same message is being delivered, so "2" must not be
    // heard even once.
    second.Cancel();
  });
  second = Bus::Listen("Gold", [&](int) { heard += "2 "; });
  auto text = Bus::Listen("Gold", [&](std::string) { heard += "text "; });
  auto kept = Bus::Listen("Main_x", [&] { heard += "kept "; });
  Bus::Send("Gold", 5);
  Bus::Send("Gold", "five");
  // The listeners whose names begin with this text are the ones that stay. "Main_x" is still heard
  // afterwards, while the 6 for "Gold" reaches nobody.
  Bus::DropListeners("Main_");
  Bus::Send("Gold", 6);
  Bus::Send("Main_x");
  EXPECT_EQ(heard, "1:5 text kept ");
}

}  // namespace sprout
