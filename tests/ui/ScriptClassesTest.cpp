// The shared components as level scripts use them.
#include "ui/ScriptClasses.h"

#include "engine/script/ScriptDomain.h"
#include "engine/text/Typeface.h"
#include "lessons/Install.h"
#include "tests/Waiting.h"
#include "tests/platform/TestDevice.h"
#include "ui/animation/GameEvents.h"
#include "ui/buttons/TriggerButton.h"

namespace sprout {
namespace {

// Gives each test a fresh script domain with the shared classes and a scene that belongs to it.
// Scripts report by adding to the global "told", which the C++ side reads back.
struct ScriptClassesTest : DeviceTest {
  ScriptClassesTest() {
    lessons::Install();
    World::SetActive(World::Add("scene"));
    domain->Own(*World::Active());
    AddScriptClasses(*domain);
    // tell does not write at once: it returns a function that does, which can serve as any
    // callback.
    Run("told = ''  function tell(text) return function() told = told .. text end end");
  }
  // The body runs before the members are destroyed, so the objects go while the domain still
  // exists.
  ~ScriptClassesTest() override { World::Clear(); }
  // Returns everything told so far, so an empty text just reads it. If the script fails, the error
  // text comes back instead and shows up in the comparison.
  std::string Run(const std::string& text) {
    auto answer = domain->Run(text + " return told", "test");
    return answer ? *answer->AsText() : answer.error().detail;
  }
  std::shared_ptr<ScriptDomain> domain = ScriptDomain::Create();
};

}  // namespace

TEST_F(ScriptClassesTest, MakeButtonsAndStateMachines) {
  Object* card = Object::Create("card");
  // Entering "a" tells "+". The unknown state leads back to the idle state, which leaves "a" and
  // enters it again: "-+". Changing to the present state does nothing, and Update adds the dot. A
  // button on a missing object is accepted silently.
  EXPECT_EQ(Run(R"(
    TriggerButton("missing", "_Collider"):AddClickListener(tell "x")
    local button = TriggerButton("card", "_Collider2D")
    button.touch_interal = 3
    button:AddClickListener(tell "x")
    button:AddStaticClickListener(tell "click")

    local State = class("State", FSMState)
    State.Enter, State.Exit, State.Update = tell "+", tell "-", tell "."
    local machine = FSMMachine()
    machine:AddState("a", State(machine))
    machine:ChangeState("a")
    machine:SetIdle("a")
    machine:ChangeState("unknown")
    machine:ChangeState("a")
    machine:Update()
    assert(machine:UnSafeReference(FSMState).m_machine == machine))"),
            "+-+.");
  auto* button = card->Get<TriggerButtonComponent>();
  ASSERT_TRUE(button);
  EXPECT_EQ(button->touch_interal, 3);
  // Only the static listener is heard; the "x" of the other one does not appear.
  button->OnPointerClick({});
  EXPECT_EQ(Run(""), "+-+.click");
}

TEST_F(ScriptClassesTest, ScheduleMoveAndListen) {
  // Only "t" is told at once, and only once, because the listener is removed before the second
  // trigger. The order string is sorted by key, drops empty values and writes a space as a plus.
  EXPECT_EQ(Run(R"(
    local thing = NewObject("thing", nil)
    local token = TriggerEventSystem.Listen("OnEnterTrigger2D", tell "t")
    TriggerEventSystem.SetOnEnterTrigger2D(thing, {target = thing})
    TriggerEventSystem.RemoveListener("OnEnterTrigger2D", token)
    TriggerEventSystem.SetOnEnterTrigger2D(thing, {target = thing})
    ActionEvent.Factory():Run(tell "a", 0.1)
    AsyncEvent._instance():_Stop(AsyncEvent._instance():Create(tell "x", 0.2))
    CorotinueEvent.Factory():Run("name", tell "b", 0.3)
    TweenPlugin.TweenMoveTo(NewObject("other", nil), {position = {1, 0}, speed = 1, time = 0.5}, tell "c")
    thing:Add("PhysicsMove"):SetPointAndStart({position = {0, 0}}, {position = {3, 0}, callback = tell "d"})
    assert(MathTool.IsPointInPolygon({1, 1}, {{0, 0}, {4, 0}, {0, 4}}))
    assert(TweenPath.GetPath("nowhere") == nil)
    assert(NetworkService.getOrderString("b=2&a=x y&c=") == "a=x+y&b=2")
    assert(AppConst.channel_id_Android_Huawei == 42 and AppConstSpell.channel_id_Android > 0)
    ZefFactory.zefFactory():AddTextAsset("cards/bird.json", "{}")
    assert(ZefFactory.zefFactory():LoadTextAsset("cards/bird") == "{}"))"),
            "t");
  // The rest follows by time: a after 0.1 s, b after 0.3 s, c after the move and d at the end of
  // the flight. The x is missing because its event was stopped.
  Pass(4);
  EXPECT_EQ(Run(""), "tabcd");
}

TEST_F(ScriptClassesTest, JobsRunInLaterFrames) {
  // The empty answer shows that nothing has run yet, not even the outer function's request.
  EXPECT_EQ(Run("Workers.RunAsync(function() Workers.QueueOnMainThread(tell 'back') end)"), "");
  Pass(0.5);
  EXPECT_EQ(Run(""), "back");
}

TEST_F(ScriptClassesTest, StepsReachOtherObjects) {
  Object::Create("fonts")->Add("FontReplace");
  // A step can be a text that names an object, its component and a method to call.
  Object::Create("steps")->Add<FadeEvent>()->events = {"fonts/FontReplace.SetFont"};
  EXPECT_EQ(Run("FadeEventManager.Run('steps')"), "");
  EXPECT_EQ(PresentTypeface(), Typeface::Chinese);
}

}  // namespace sprout
