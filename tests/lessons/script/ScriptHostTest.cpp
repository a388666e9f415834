/*
 * Runs small Lua lessons in the script host and checks what their classes are told. A test puts
 * the lesson's text into a folder, loads it through AppDomainBll, builds objects from JSON that
 * name a script class, and lets frames run. The scripts write what happens into the Lua global
 * `log`, which is read back with Run. Loading announces success or failure on the Bus, and the
 * tests listen there as well.
 */
#include "engine/core/Bus.h"
#include "engine/core/Frame.h"
#include "engine/core/Workers.h"
#include "engine/scene/Template.h"
#include "engine/script/ScriptDomain.h"
#include "engine/web/Web.h"
#include "lessons/Install.h"
#include "lessons/script/AppDomainBll.h"
#include "lessons/script/ZefScriptBehaviour.h"
#include "platform/MsgConst.h"
#include "tests/TestFolder.h"
#include "tests/Waiting.h"

namespace sprout {
namespace {

// Card overrides ParamsLoaded and OnEnable, but neither "own" nor "enable" may turn up in the logs
// expected below. Watcher sets a mark before drawing and copies it to `drawn` afterwards, so
// "true" proves both the calls and their order. Params calls the base class's ParamsLoaded
// directly, which lets a test fill a card without building an object.
constexpr const char* Lesson = R"(
  log = {}
  Card = class("Lesson.Card", ILScriptBehaviour)
  function Card:ParamsLoaded() log[#log + 1] = "own" end
  function Card:Awake()
    log[#log + 1] = self:GetStringParam("word", "") .. self:GetObjectParam("star"):Name()
  end
  function Card:OnEnable() log[#log + 1] = "enable" end
  function Card:Start() log[#log + 1] = "start" end
  function Card:AnimationEvent4(text) log[#log + 1] = text end
  function Card:TweenOncomplete(text) log[#log + 1] = text end
  Watcher = class("Lesson.Watcher")
  for _, name in ipairs { "OnParentChanged", "OnChildrenChanged", "OnVisible", "OnInvisible" } do
    Watcher[name] = function() log[#log + 1] = name end
  end
  function Watcher:BeforeDraw() self.drawing = true end
  function Watcher:AfterDraw() drawn = self.drawing end
  function Params(values)
    local card = Card() ILScriptBehaviour.ParamsLoaded(card, values, {})
    return card
  end)";

// The parameter `word` holds "a" and `star` refers to the child of that name, so Awake writes
// "astar".
constexpr const char* Scene = R"({ "name": "card", "children": [{ "name": "star" }], "ZefScriptBehaviour": {
  "scriptName": "Lesson.Card", "valueParams": [{ "name": "word", "value": "a" }],
  "objectParams": [{ "name": "star", "value": "star" }] } })";

struct ScriptHostTest : testing::Test {
  ScriptHostTest() { lessons::Install(); }
  // AppDomainBll is shared by the whole process, so its scripts must be dropped here or the next
  // test would find this lesson loaded.
  void TearDown() override {
    AppDomainBll::DestoryInstance();
    World::Clear();
  }
  void Load(const std::string& path) {
    // The task goes on over several frames. After its requests have ended it gets one more frame,
    // since callers look at its messages and results right after Load.
    StartGlobalTask(AppDomainBll::getInstance().LoadAssembly(path));
    PassUntil([] { return !RunningRequests(); });
    RunFrame(0.01);
  }
  Object* Build(const char* text) {
    return (*Template::Decode(text, Folders::BuiltIn() + "/card.json"))->Create();
  }
  // Takes an expression, because it is placed inside tostring(). An error comes back as text, so a
  // failed comparison shows what went wrong.
  std::string Run(const std::string& text) {
    auto answer = AppDomainBll::getInstance().GetAppdomain()->Run("return tostring(" + text + ")", "test");
    return answer ? *answer->AsText() : answer.error().detail;
  }
  TestFolder folder;
};

TEST_F(ScriptHostTest, CallsTheMethodsForEventsOfItsObject) {
  folder.Put("data/1/dll/ZefProject.dll", Lesson);
  Load(folder / "data/1/dll/ZefProject.dll");
  Object* camera = Build(R"({ "Camera": {} })");
  Object* thing = Build(R"({ "rect": { "size": [1, 1] }, "Image": {},
                             "ZefScriptBehaviour": { "scriptName": "Lesson.Watcher" } })");
  RunFrame(0.01);
  Object::Create("child", thing);
  RunFrame(0.01);
  // Parent and position change before the next frame. At x 500 the image of size 1 is out of the
  // camera's view, which gives OnInvisible as the last entry.
  thing->SetParent(camera);
  thing->SetPosition({500, 0, 0});
  RunFrame(0.01);
  RunFrame(0.01);
  EXPECT_EQ(Run("table.concat(log, ' ')"), "OnVisible OnChildrenChanged OnParentChanged OnInvisible");
  EXPECT_EQ(Run("drawn"), "true");
}

TEST_F(ScriptHostTest, StartsAClassOnceItsLessonIsThere) {
  folder.Put("data/1/dll/ZefProject.dll", Lesson);
  folder.Put("builtin/1/dll/ZefProject.dll", Lesson);
  // Built before any lesson is loaded, the object has no script yet. It must get one later,
  // without being built again.
  Object* early = Build(Scene);
  RunFrame(0.01);
  EXPECT_FALSE(early->Get<ScriptBehaviour>());

  for (std::string path : {folder / "data/1/dll/ZefProject.dll", folder / "builtin/1/dll/ZefProject.dll"}) {
    std::string told;
    auto done = Bus::Listen(MsgConst::LoadAssemblyComplete, [&](std::string text) { told = text; });
    Load(path);
    EXPECT_EQ(told, path);
    EXPECT_TRUE(AppDomainBll::getInstance().IsReady);
    RunFrame(0.01);
    ASSERT_TRUE(early->Get<ScriptBehaviour>());
  }

  // The early card has written to the same log, so it is emptied first. Assigning is a statement,
  // and a function call wraps it into the expression that Run needs.
  Run("(function() log = {} end)()");
  Object* card = Build(Scene);
  EXPECT_EQ(Run("table.concat(log, ' ')"), "astar") << "woken with its parameters, and not enabled";
  RunFrame(0.01);
  EXPECT_TRUE(CallOnObject(card, "AnimationEvent4", {"b"}));
  EXPECT_TRUE(CallOnObject(card, "TweenOncomplete", {"c"}));
  // Start ran in the frame above, before the two calls that were made from outside by method name.
  EXPECT_EQ(Run("table.concat(log, ' ')"), "astar start b c");

  AppDomainBll::DestoryInstance();
  EXPECT_FALSE(AppDomainBll::getInstance().IsReady);
  EXPECT_TRUE(card->Get<ScriptBehaviour>()->Has("Start")) << "what runs keeps its scripts";
}

TEST_F(ScriptHostTest, ReportsWhyALessonCannotRun) {
  folder.Put("data/2/dll/ZefProject.dll", "function (");
  // Set by hand, so that the failing loads have something to turn back to false.
  AppDomainBll::getInstance().IsReady = true;
  // The first path has no file and fails with the status 404. The second exists, but its text
  // stops in the middle of a function and cannot be compiled.
  for (auto [path, reason] :
       {std::pair{"data/none", "404"}, std::pair{"data/2/dll/ZefProject.dll", "坏了"}}) {
    std::string told;
    auto failed = Bus::Listen(MsgConst::LoadAssemblyFail,
                              [&](std::string path, std::string reason) { told = path + " " + reason; });
    Load(folder / path);
    EXPECT_TRUE(told.starts_with(folder / path) && told.find(reason) != told.npos) << told;
  }
  EXPECT_FALSE(AppDomainBll::getInstance().IsReady);
  Object* card = Build(Scene);
  RunFrame(0.01);
  EXPECT_FALSE(card->Get<ScriptBehaviour>()) << "there is no such class";
}

TEST_F(ScriptHostTest, ReadsParameters) {
  folder.Put("data/1/dll/ZefProject.dll", Lesson);
  Load(folder / "data/1/dll/ZefProject.dll");
  // Text that does not fit its kind gives nil rather than a guess: 4000000000 is above 2147483647,
  // the largest 32-bit integer, and 0x10 is refused although Lua itself would read it as 16. For
  // Bool, the number 2 is readable but false, while "yes" is not readable. Empty text is a valid
  // String but no Float.
  const std::tuple<const char*, const char*, const char*> Cases[] = {
      {"Bool", "true", "true"}, {"Bool", "1", "true"},        {"Bool", "false", "false"},
      {"Bool", "2", "false"},   {"Bool", "yes", "nil"},       {"Int", "-12", "-12"},
      {"Int", "3.5", "nil"},    {"Int", "4000000000", "nil"}, {"Float", "3.5", "3.5"},
      {"Float", "0x10", "nil"}, {"Float", "", "nil"},         {"String", "", ""},
  };
  for (auto& [kind, text, expected] : Cases)
    EXPECT_EQ(Run(fmt::format("Params({{a = '{}'}}):Get{}Param('a')", text, kind)), expected) << kind << text;
  // The second argument is the answer for a parameter that is missing.
  EXPECT_EQ(Run("Params({}):GetIntParam('b', 7)"), "7");
}

}  // namespace
}  // namespace sprout
