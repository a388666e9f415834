#include <gtest/gtest.h>

#include "engine/core/Bus.h"
#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/physics/HitShapes.h"
#include "engine/scene/PackageRights.h"
#include "engine/script/ScriptBehaviour.h"
#include "engine/script/ScriptDomain.h"
#include "tests/Waiting.h"

#include <lauxlib.h>
#include <lualib.h>

namespace sprout {

struct Score {
  std::string name;
  int points = 0;
};
DESCRIBE(Score, Field(name), Field(points));

class Board : public Component {
 public:
  std::string Show(int number) { return "int " + std::to_string(number); }
  std::string Show(std::string text) { return "text " + text; }
  std::string Show(std::string text, std::function<int(int)> ask) { return text + std::to_string(ask(20)); }
  std::vector<Score> Best(std::vector<Score> scores, int least) {
    std::erase_if(scores, [&](auto& score) { return score.points < least; });
    return scores;
  }
  void Fail() { throw std::runtime_error("meant to fail"); }
  Event<int> changed;
  std::function<void(std::string)> told;
  Vec2 place;
  Ref<Object> partner;
};
DESCRIBE(Board, Field(changed), Field(told), Field(place), Field(partner), Method(Best), Method(Fail),
         Method(Show, std::string(int), std::string(std::string),
                std::string(std::string, std::function<int(int)>)));

// A component that downloaded scenes and scripts must not use.
class Ledger : public Component {
 public:
  void Clear() { ++cleared; }
  static inline int cleared = 0;
};
DESCRIBE(Ledger, Method(Clear));
namespace Vault {
static int Open() { return ++Ledger::cleared; }
}  // namespace Vault
DESCRIBE_NAMESPACE(Vault, Function(Open));

// A service object that stays when the scene changes.
class Teller : public Component {
 public:
  static Teller& Instance() {
    static Ref<Teller> one;
    if (!one) one = Object::Create("counter")->Add<Teller>();
    World::Keep(one->object);
    return *one;
  }
  std::string Greet() { return "hello"; }
};
DESCRIBE(Teller, Function(Instance), Method(Greet));

struct ScriptTest : testing::Test {
  ScriptTest() {
    static constexpr std::string_view Components[] = {"Board", "DeepBox", "HitBox"};
    static constexpr std::string_view Names[] = {"Bus", "Chance", "Scenes", "Shapes", "Teller", "Time"};
    static constexpr std::string_view Messages[] = {"Applause"};
    AllowInPackages({.components = Components, .names = Names, .messages = Messages});
  }
  static std::shared_ptr<ScriptDomain> DomainOfThisScene(ScriptLimits limits = {}) {
    auto made = ScriptDomain::Create(limits);
    made->Own(*World::Active());
    return made;
  }
  void TearDown() override { World::Clear(); }
  std::string Run(std::string_view text) {
    auto answer = domain->Run(fmt::format("return tostring((function() {} end)())", text), "test");
    std::string problem = answer ? "" : answer.error().detail;
    return answer ? *answer->AsText() : "error: " + problem.substr(0, problem.find(" (called"));
  }
  std::shared_ptr<ScriptDomain> domain = DomainOfThisScene();
};

TEST_F(ScriptTest, UsesFieldsAndMethodsByTheirDescribedNames) {
  Board* board = Object::Create("board")->Add<Board>();
  Object::Create("star", board->object);
  const std::pair<const char*, const char*> Cases[] = {
      {"return board:Show(7) .. board:Show('a') .. board:Show('b', function(x) return x + 1 end)",
       "int 7text ab21"},
      {"return board:Best({{name = 'a', points = 1}, {name = 'b', points = 2}}, 2)[1].name", "b"},
      {"board.place = Vec2(1, 2) + Vec2(2, 2) * 2; return board.place.x + board.place.y", "11.0"},
      {"board.partner = board.object:Child('star'); return board.partner:Path()", "board/star"},
      {"board.object:SetActive(false); return board.object:IsActive() or board.partner:Parent() == "
       "board.object",
       "true"},
      {"return FindObject('nobody') == nil and board:Get('Text') == nil and board.object:Get('Board') == "
       "board",
       "true"},
      {"return ({[board] = 'a key'})[FindObject('board'):Get('Board')]", "a key"},
      {"board:Show(true)", "error: test:1: Board.Show does not take (a yes or no)"},
      {"board.place = 'here'", "error: test:1: Board.place must be [x, y]"},
      {"board.colour = 1", "error: test:1: Board has no \"colour\""},
      {"return board.colour", "error: test:1: Board has no \"colour\""},
      {"return select(2, pcall(function() board:Fail() end))", "test:1: meant to fail"},
      {"board:Best({board}, 1)", "error: test:1: Board.Best does not take (a list, a whole number)"},
      {"local a = {} a[1] = a; board:Best(a, 1)",
       "error: test:1: a table that is handed over contains itself"},
      {"local star = board.partner; Destroy(star); return star:IsAlive() or board.partner or star:Path()",
       "error: test:1: used a reference whose target does not exist"},
  };
  board->object->SetActive(true);
  Run("board = FindObject('board'):Get('Board')");
  for (auto& [text, expected] : Cases) {
    EXPECT_EQ(Run(text), expected) << text;
    board->object->SetActive(true);
  }
}

TEST_F(ScriptTest, UsesOnlyItsOwnScenesAndAllowedNames) {
  Object* own = Object::Create("own");
  own->Add<Board>();
  own->Add<Ledger>();
  Scene* lesson = World::Active();
  World::SetActive(World::Add("Parents"));
  Object* page = Object::Create("page");
  page->Add<Board>()->partner = Object::Create("reset", page);
  World::SetActive(lesson);
  Run("own, page, teller = FindObject('own'), FindObject('page'), Teller.Instance()");
  int heard = 0;
  const Subscription messages[] = {Bus::Listen("Reset", [&] { ++heard; }),
                                   Bus::Listen("Applause", [&] { heard += 10; })};
  for (const char* text : {
           "page:SetActive(false)",
           "page:Get('Board'):Show(1)",
           "page:Get('Board').changed:Clear()",
           "teller.object:Get('Board')",
           "page:Child('reset')",
           "page:Add('Board')",
           "page.tag = 'x'",
           "Destroy(page)",
           "Destroy({component = page})",
           "NewObject('x', page)",
           "own:SetParent(page)",
           "own:Get('Board').partner = page",
           "own:Get('Board').partner = {page}",
           "own.SetActive(page, false)",
           "MoveTo(own, {1, 1}, {target = page})",
           "StartTask(teller, function() end)",
           "teller:SetEnabled(false)",
           "own:Get('Board').SetEnabled(teller, false)",
           "teller.object:SetActive(false)",
           "Destroy(teller)",
           "own:Get('Ledger'):Clear()",
           "own:Add('Ledger')",
           "own:Add('Teller')",
           "Vault.Open()",
           "Scenes.Load('Parents')",
       })
    EXPECT_TRUE(Run(text).starts_with("error: ")) << text;
  EXPECT_TRUE(page->IsActive() && page->ChildCount() == 1 && page->Components().size() == 1);
  EXPECT_TRUE(Teller::Instance().IsRunning());
  EXPECT_EQ(Ledger::cleared, 0);

  EXPECT_EQ(
      Run("Bus.Listen('Reset', function() got = true end) Bus.Send('Reset') Bus.Send('Applause') return got"),
      "true");
  EXPECT_EQ(heard, 10) << "the application hears only what it has named";
  EXPECT_EQ(Run("return teller:Greet() .. own:Get('Board'):Show(1)"), "helloint 1");
  Run("class('Guest')");
  AddScript(*page, domain, "Guest");  // adds the script as the application does
  EXPECT_EQ(Run("return page:Name()"), "page");
}

TEST_F(ScriptTest, StopsWhenItsScenesAreClosed) {
  int heard = 0;
  const Subscription applause = Bus::Listen("Applause", [&] { ++heard; });
  Run(R"(class("Guest").Update = function() Bus.Send("Applause") end
         Bus.Listen("Reset", function() Bus.Send("Applause") end))");
  Object* kept = Object::Create("kept");
  AddScript(*kept, domain, "Guest");
  World::Keep(kept);  // some components let their object survive scene changes
  const auto look = [&] {
    heard = 0;
    RunFrame(0.02);
    Bus::Send("Reset");
    return heard;
  };
  EXPECT_EQ(look(), 2);
  World::Remove(World::Active());
  EXPECT_EQ(look(), 0);
  // Gives the scripts access to the new scene, as when a lesson continues after a film.
  domain->Own(*World::Active());
  EXPECT_EQ(look(), 2);
}

TEST_F(ScriptTest, FindsShapes) {
  for (const auto& [name, x] : {std::pair{"near", 2.f}, {"far", 5.f}}) {
    Object* object = Object::Create(name);
    object->SetPosition({x, 0, 0});
    object->Add<HitBox>()->size = Vec2{1, 1};
  }
  Object* deep = Object::Create("deep");
  deep->Add<DeepBox>()->size = Vec3{1, 1, 1};
  EXPECT_EQ(Run("return Shapes.At(Vec2(5, 0)):Name() .. #Shapes.AllAt(Vec2(5, 0))"), "far1");
  EXPECT_EQ(Run("return Shapes.Along(Vec2(0, 0), Vec2(1, 0), 9):Name()"), "near");
  EXPECT_EQ(Run("return Shapes.DeepAt(Vec2(0, 0)):Name()"), "deep");
  EXPECT_EQ(Run("return Shapes.At(Vec2(0, 9))"), "nil");
}

TEST_F(ScriptTest, ListenersWorkUntilTheDomainIsClosed) {
  Board* board = Object::Create("board")->Add<Board>();
  Run(R"(
    board, log = FindObject("board"):Get("Board"), {}
    board.told = function(text) log[#log + 1] = text end
    board.changed:Add(function(number) log[#log + 1] = number end)
    local gone = board.changed:Add(function() log[#log + 1] = "removed" end)
    board.changed:Remove(gone)
    Bus.Listen("Score", function(a, b) log[#log + 1] = a .. b end))");
  board->told("x");
  board->changed.Raise(5);
  Bus::Send("Score", std::string("a"), std::string("b"));
  EXPECT_EQ(Run("return table.concat(log, ' ')"), "x 5 ab");
  domain.reset();
  board->told("x");
  board->changed.Raise(5);
  Bus::Send("Score", std::string("a"), std::string("b"));
  Bus::DropListeners();
}

constexpr const char* Classes = R"(
  log = {}
  Base = class("Base")
  function Base:Awake() log[#log + 1] = "awake " .. self.object:Name() end
  function Base:OnEnable() log[#log + 1] = "enable" end
  function Base:Start() log[#log + 1] = "start" end
  function Base:OnDestroy() log[#log + 1] = "destroy" end
  Card = class("Lesson.Card", Base)
  function Card:Update() self.count = (self.count or 0) + 1 end
  function Card:Start()
    Base.Start(self)
    StartTask(self, function() Wait(0.1) log[#log + 1] = "task" Wait(5) log[#log + 1] = "never" end)
  end
  function Card:Fail() self.missing.field = 1 end)";

TEST_F(ScriptTest, RunsClassesOnObjects) {
  Run(Classes);
  Object* object = Object::Create("card");
  ScriptBehaviour* card = AddScript(*object, domain, "Lesson.Card");
  ASSERT_TRUE(card);
  EXPECT_EQ(Run("return table.concat(log, ', ')"), "awake card, enable");
  for (int i = 0; i < 20; ++i) RunFrame(0.02);
  EXPECT_EQ(Run("return table.concat(log, ', ', 3)"), "start, task");
  EXPECT_EQ(Run("return FindObject('card'):Get('Lesson.Card').count"), "20");
  EXPECT_EQ(Run("return FindObject('card'):Get('Base')"), "nil");
  EXPECT_EQ(
      Run("local other = FindObject('card'):Add('Base'); return log[#log - 1] .. tostring(other.count)"),
      "awake cardnil");
  EXPECT_EQ(AddScript(*object, domain, "Nobody"), nullptr);
  Run("class('Finaliser').__gc = function() end");
  EXPECT_EQ(AddScript(*object, domain, "Finaliser"), nullptr);
  Run("MoveTo(FindObject('card'), {3, 1}, {time = 0.1, done = function() log[#log + 1] = 'there' end})");
  for (int i = 0; i < 6; ++i) RunFrame(0.02);
  EXPECT_EQ(Run("return log[#log] .. FindObject('card'):Position().x"), "there3.0");

  std::vector<std::string> lines;
  int token = SetLogListener([&](const LogLine& line) { lines.push_back(line.text); });
  card->Call("Fail");
  ClearLogListener(token);
  ASSERT_EQ(lines.size(), 1);
  EXPECT_TRUE(lines[0].find("test:14: attempt to index a nil value (field 'missing')") != lines[0].npos)
      << lines[0];

  std::weak_ptr<ScriptDomain> watched = domain;
  domain.reset();
  RunFrame(0.02);
  EXPECT_FALSE(watched.expired()) << "the object still runs one of its classes";
  Destroy(object);
  RunFrame(0.02);
  EXPECT_TRUE(watched.expired());
}

TEST_F(ScriptTest, StopsEndlessScripts) {
  const char* Endless[] = {
      "while true do end",
      "while true do pcall(function() while true do end end) end",
      "xpcall(function() while true do end end, function() while true do end end)",
      "while true do coroutine.resume(coroutine.create(function() while true do end end)) end",
      R"(coroutine.wrap(function()
           local x <close> = setmetatable({}, {__close = function() while true do end end})
           while true do end
         end)())",
      "pcall(table.concat, setmetatable({}, {__index = function() while true do end end}), '', 1, 9)",
      "pcall(table.concat, setmetatable({}, {__index = table.concat}), '', 1, 2^53)",
      "table.insert(setmetatable({}, {__len = function() return 1e15 end}), 1, 1)",
      R"(local function nested(depth)
           if depth == 0 then return end
           for _ = 1, 20 do coroutine.resume(coroutine.create(nested), depth - 1) end
         end
         nested(100))",
      "while true do pcall(string.rep, '', 1e15) end",
      "while true do ('a'):rep(1e6):find(('a'):rep(5e5) .. 'b', 1, true) end",
      "while true do pcall(table.move, {}, 1, 1e15, 2) end",
      "local t = {} for i = 1, 1e5 do t[i] = i end while true do table.sort(t) end",
      "return ('a'):rep(50000):find(('.-'):rep(20) .. 'b')",
      "return ('a'):rep(1000000):gsub('.', function() while true do end end)",
  };
  for (const char* text : Endless) {
    auto limited = ScriptDomain::Create({.steps = 1'000'000});
    Result<Value> answer = Value();
    EXPECT_LT(Effort([&] { answer = limited->Run(text, "test"); }), 2) << text;
    ASSERT_FALSE(answer) << text;
    EXPECT_TRUE(answer.error().detail.find("takes too long") != std::string::npos)
        << text << answer.error().detail;
    EXPECT_FALSE(limited->Run("return 1", "test")) << "stopped for good: " << text;
  }
}

TEST_F(ScriptTest, LimitsMemoryObjectsAndLibraries) {
  domain = DomainOfThisScene({.memory = 8 << 20});
  const char* Refused[] = {
      "local t = {} for i = 1, 1e9 do t[i] = ('x'):rep(1e6) .. i end",
      "local s = 'x' while true do s = s .. s end",
      "setmetatable({}, {__gc = function() end})",
      "local many = {} for i = 1, 1000 do many[i] = i end math.max(table.unpack(many))",
      "local many, text = {}, ('a'):rep(1e6) for i = 1, 500 do many[i] = text end Bus.Send('x', many)",
      "local x = NewObject(('a'):rep(1e5), nil) for i = 1, 500 do Clone(x) end",
      "local function deep() return 1 + deep() end deep()",
      "error({})",
  };
  for (const char* text : Refused) {
    EXPECT_FALSE(domain->Run(text, "test")) << text;
    EXPECT_EQ(Run("return 1"), "1") << "goes on after " << text;
  }
  EXPECT_FALSE(domain->Run("for i = 1, 1e5 do Bus.Listen('x', print) end", "test"));
  Bus::DropListeners();
  EXPECT_EQ(Run("return 1"), "1") << "released listeners need no memory any more";
  Object::Create("board")->Add<Board>();
  for (const char* name :
       {"io", "os", "debug", "package", "require", "load", "loadfile", "dofile", "collectgarbage",
        "string.dump", "getmetatable(FindObject('board'):Get('Board')) or nil", "getmetatable(_G) or nil",
        "getmetatable(Time) or nil", "getmetatable(Vec2(1, 1)) or nil"}) {
    EXPECT_EQ(Run(std::string("return ") + name), "nil") << name;
  }
  // A script that catches every out-of-memory error must be stopped, because it would keep the garbage
  // collector busy nearly all the time.
  domain = DomainOfThisScene({.memory = 8 << 20});
  EXPECT_FALSE(
      domain->Run("local all = {} while true do pcall(function() all[#all + 1] = {} end) end", "test"));
  EXPECT_FALSE(domain->Run("return 1", "test")) << "stopped for good";
  domain = DomainOfThisScene();
  EXPECT_EQ(Run("local x = NewObject('x', nil) for i = 1, 1e4 do x:Add('Board') end"),
            "error: test:1: this object has too many components");
  EXPECT_EQ(Run("Time.SetScale(1e30) local scale = Time.Scale() Time.SetScale(1) return scale"), "100.0");
  // Many short calls together must not block a frame, either.
  auto slow = ScriptDomain::Create({.seconds = 0.05});
  int calls = 0;
  while (calls < 2000 && slow->Run("for i = 1, 1e5 do end", "test")) ++calls;
  EXPECT_LT(calls, 2000);
  // Nor must a script make every frame slow.
  slow = ScriptDomain::Create({.seconds = 0.2});
  int frames = 0;
  for (; frames < 100 && slow->Run("for i = 1, 1e6 do local t = {} end", "test"); ++frames) RunFrame(0.02);
  EXPECT_LT(frames, 100);
  EXPECT_EQ(Run("while true do NewObject('x', nil) end"), "error: test:1: there are too many objects");
  World::Clear();
  lua_State* other = luaL_newstate();
  luaL_openlibs(other);
  ASSERT_EQ(luaL_dostring(other, "return string.dump(function() return 1 end)"), LUA_OK);
  size_t length = 0;
  const char* bytes = lua_tolstring(other, -1, &length);
  EXPECT_FALSE(domain->Run({bytes, length}, "test")) << "only text is read";
  lua_close(other);
}

// The engine has its own functions for patterns in texts. They must give the same results as Lua's own
// library.
TEST_F(ScriptTest, PatternsWorkLikeThoseOfLua) {
  lua_State* original = luaL_newstate();
  luaL_openlibs(original);
  const std::string program = R"(
    local text, pattern, new = %s
    local function show(fine, ...)
      if not fine then return "error" end
      local all = table.pack(...)
      for i = 1, all.n do all[i] = tostring(all[i]) end
      return table.concat(all, "|")
    end
    local function each(text, pattern)
      local all = {}
      for a, b in string.gmatch(text, pattern) do all[#all + 1] = tostring(a) .. "," .. tostring(b) end
      return table.concat(all, ";")
    end
    return show(pcall(string.find, text, pattern)) .. " " .. show(pcall(string.match, text, pattern, -3)) .. " " ..
           show(pcall(each, text, pattern)) .. " " .. show(pcall(string.gsub, text, pattern, new)) .. " " ..
           show(pcall(string.gsub, text, pattern, {a = 1, b = false}, 2)) .. " " ..
           show(pcall(string.gsub, text, pattern, string.upper)))";
  const char* Pieces[] = {"a",     "b",     "(",  ")",  ".", "[ab]", "[^a]", "%a",   "%d",     "*",
                          "+",     "-",     "?",  "^",  "$", "%1",   "()",   "%b()", "%f[%a]", "%f[%z]",
                          "[%w-]", "[a-c]", "%W", "%.", "]", "[",    "%",    "(a*)", "(.-)"};
  Chance::Seed(7);
  int fine = 0;
  for (int i = 0; i < 3000; ++i) {
    std::string pattern, text;
    for (int n = Chance::Int(1, 6); n > 0; --n) pattern += Pieces[Chance::Int(0, std::size(Pieces))];
    for (int n = Chance::Int(0, 9); n > 0; --n) text += "aabbc1.() "[Chance::Int(0, 10)];
    std::string with = fmt::format("'{}', '{}', '<%0>'", text, pattern), whole = program;
    whole.replace(whole.find("%s"), 2, with);
    ASSERT_EQ(luaL_dostring(original, whole.c_str()), LUA_OK) << lua_tostring(original, -1);
    ASSERT_EQ(Run(whole), lua_tostring(original, -1)) << with;
    fine += !std::string_view(lua_tostring(original, -1)).starts_with("error");
    lua_settop(original, 0);
  }
  EXPECT_GT(fine, 1000) << "enough patterns were valid";
  lua_close(original);
}

// The engine also has its own functions for lists, which must give the same results as those of Lua.
TEST_F(ScriptTest, ListFunctionsWorkLikeThoseOfLua) {
  lua_State* original = luaL_newstate();
  luaL_openlibs(original);
  for (const char* call :
       {"table.insert(list, {}, 9)", "table.remove(list, {})", "table.concat(list, ' ', {})",
        "table.unpack(list, {})", "table.unpack(list, 1, {})", "table.move(list, {}, 3, 2) == list"})
    for (const char* position : {"-1", "0", "1", "2.0", "'2'", "1.5", "4", "5", "nil"}) {
      const std::string whole = fmt::format(R"(
        local list = {{3, 1, 2}}
        local function show(fine, ...)
          local text = fine and "" or "error"
          for i = 1, fine and select("#", ...) or 0 do text = text .. tostring((select(i, ...))) .. " " end
          return text
        end
        return show(pcall(function() return {} end)) .. show(true, list[1], list[2], list[3], list[4]))",
                                            fmt::format(fmt::runtime(call), position));
      ASSERT_EQ(luaL_dostring(original, whole.c_str()), LUA_OK) << lua_tostring(original, -1);
      EXPECT_EQ(Run(whole), lua_tostring(original, -1)) << call << " with " << position;
      lua_settop(original, 0);
    }
  lua_close(original);
}

}  // namespace sprout
