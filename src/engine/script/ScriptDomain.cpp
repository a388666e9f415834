#include "engine/script/ScriptDomain.h"

#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "engine/files/ScriptReach.h"
#include "engine/script/ScriptPrelude.h"
#include "engine/script/ScriptValue.h"

#include <lauxlib.h>
#include <lualib.h>

namespace sprout {
namespace {

constexpr int Stride = 1000;   // a script's limits are checked each time it has run so many interpreter steps
constexpr int CallSteps = 50;  // each call of a C++ function counts as so many interpreter steps
constexpr int MostArguments = 250;  // the greatest number of arguments for a C++ function
constexpr int MostRefused = 20;
constexpr size_t LastMemory = 16 << 20;
// What each frame gives back of the used computing time, in seconds, and of the memory handed over, in bytes.
constexpr double SecondsBack = 0.02;
constexpr size_t MemoryBack = 32 << 10;
// The memory in bytes that a function or table takes up in C++ when the application keeps it.
constexpr size_t KeptSize = 500;
// How many bytes the application needs for each byte of a text: it makes copies and arranges the letters.
constexpr size_t TextWeight = 8;

[[noreturn]] void Stop(lua_State* lua, lua_Hook hook) {
  // From now on, Lua calls the hook after every step, and the hook stops the script with an error each time.
  // So it doesn't help the script to catch the error.
  lua_sethook(lua, hook, LUA_MASKCOUNT, 1);
  luaL_error(lua, "the script takes too long");
  std::abort();
}
void CheckArguments(lua_State* lua) {
  if (lua_gettop(lua) > MostArguments) luaL_error(lua, "too many arguments");
}

void Count(lua_State* lua, lua_Debug*) { ScriptDomain::Of(lua).Spend(lua, Stride); }

// Adds the call stack to an error message: "Card:12: … (called at Card:40, Game:7)".
int Trace(lua_State* lua) {
  std::string text = lua_type(lua, 1) == LUA_TSTRING ? lua_tostring(lua, 1) : "an error that is no text";
  std::vector<std::string> places;
  lua_Debug at;
  for (int level = 1; places.size() < 8 && lua_getstack(lua, level, &at); ++level)
    if (lua_getinfo(lua, "Sl", &at) && at.currentline > 0)
      places.push_back(fmt::format("{}:{}", at.short_src, at.currentline));
  if (places.size() > 1)
    text += fmt::format(" (called at {})", fmt::join(places.begin() + 1, places.end(), ", "));
  lua_pushlstring(lua, text.data(), text.size());
  return 1;
}

int RunBody(lua_State* lua) {
  (*static_cast<const std::function<void(lua_State*)>*>(lua_touserdata(lua, 1)))(lua);
  return 0;
}

// Lua's library functions that take any number of arguments. Each argument can take as long as a whole call,
// because it can be a long text or have a __tostring, and the step limit can't interrupt them.
constexpr const char* VariadicCalls[][2] = {{"string", "char"}, {"string", "format"}, {"string", "pack"},
                                            {"utf8", "char"},   {"math", "max"},      {"math", "min"}};
int RunVariadic(lua_State* lua) {
  CheckArguments(lua);
  return lua_tocfunction(lua, lua_upvalueindex(1))(lua);
}

// Lua counts the steps of each coroutine from zero, so the steps until its first check are counted here.
int CreateCoroutine(lua_State* lua) {
  ScriptDomain::Of(lua).Spend(lua, Stride);
  return lua_tocfunction(lua, lua_upvalueindex(1))(lua);
}

void Wrap(lua_State* lua, const char* library, const char* name, lua_CFunction with) {
  lua_getglobal(lua, library);
  lua_getfield(lua, -1, name);
  lua_pushcclosure(lua, with, 1);
  lua_setfield(lua, -2, name);
  lua_pop(lua, 1);
}

void AddLibraries(lua_State* lua) {
  const luaL_Reg libraries[] = {{LUA_GNAME, luaopen_base},       {LUA_STRLIBNAME, luaopen_string},
                                {LUA_TABLIBNAME, luaopen_table}, {LUA_MATHLIBNAME, luaopen_math},
                                {LUA_UTF8LIBNAME, luaopen_utf8}, {LUA_COLIBNAME, luaopen_coroutine}};
  for (auto& library : libraries) {
    luaL_requiref(lua, library.name, library.func, 1);
    lua_pop(lua, 1);
  }
  for (auto [library, name] : VariadicCalls) Wrap(lua, library, name, RunVariadic);
  Wrap(lua, "coroutine", "create", CreateCoroutine);
}

void LoadText(lua_State* lua, std::string_view text, const std::string& name) {
  if (luaL_loadbufferx(lua, text.data(), text.size(), ("=" + name).c_str(), "t") != LUA_OK) lua_error(lua);
}

}  // namespace

ScriptDomain* ScriptDomain::running = nullptr;

ScriptDomain& ScriptDomain::Of(lua_State* lua) {
  return **static_cast<ScriptDomain**>(lua_getextraspace(lua));
}

ScriptDomain::ScriptDomain(ScriptLimits limits) : limits(limits) {
  main = lua = lua_newstate(Allocate, this);
  if (!lua) throw std::bad_alloc();
  *static_cast<ScriptDomain**>(lua_getextraspace(lua)) = this;
  lua_sethook(lua, Count, LUA_MASKCOUNT, Stride);
}
ScriptDomain::~ScriptDomain() { lua_close(main); }

std::shared_ptr<ScriptDomain> ScriptDomain::Create(ScriptLimits limits) {
  std::shared_ptr<ScriptDomain> domain(new ScriptDomain(limits));
  auto made = domain->Enter([](lua_State* lua) {
    AddLibraries(lua);
    AddPatterns(lua);
    AddValues(lua);
    LoadText(lua, ScriptPrelude, "prelude");
    lua_newtable(lua);
    lua_pushvalue(lua, -1);
    lua_setfield(lua, LUA_REGISTRYINDEX, "classes");
    lua_getfield(lua, LUA_REGISTRYINDEX, "steps");
    lua_call(lua, 2, 1);
    lua_setfield(lua, LUA_REGISTRYINDEX, "list");
  });
  if (!made) throw std::logic_error(made.error().detail);
  return domain;
}

void* ScriptDomain::Allocate(void* domain, void* block, size_t old, size_t size) {
  auto& self = *static_cast<ScriptDomain*>(domain);
  // For a new memory block, Lua passes the type of the object in `old` instead of a size.
  const bool tooLong = !block && old == LUA_TSTRING && size > LongestText;
  if (!block) old = 0;
  // When memory is refused, Lua first collects garbage and tries again. A script that catches the error again
  // and again is stopped; until that takes effect, it gets a little extra memory.
  const size_t most = self.limits.memory + (self.stopped ? LastMemory : 0);
  if (tooLong || (size > old && self.used + size - old > most)) {
    self.stopped |= ++self.refused > MostRefused;
    return nullptr;
  }
  void* moved = nullptr;
  if (!size) free(block);
  else if (!(moved = realloc(block, size))) return nullptr;
  self.used += size - old;
  return moved;
}

void ScriptDomain::Spend(lua_State* running, int64_t steps) {
  stepsLeft -= steps;
  stopped = stopped || stepsLeft < 0;
  if (stepsLeft <= nextTimeCheck) {
    nextTimeCheck = stepsLeft - Stride;
    stopped = stopped || Clock::CpuSeconds() > deadline;
  }
  if (stopped) Stop(running, Count);
}

Result<void> ScriptDomain::Enter(const std::function<void(lua_State*)>& body) {
  if (stopped || HasLostItsScenes()) return Error{};
  // Keeps the sandbox alive during the call, because the script may release the last reference to it.
  auto keep = shared_from_this();
  const ScriptReach reach(folder);
  const double begin = Clock::CpuSeconds();
  if (!depth) {
    nextTimeCheck = stepsLeft = limits.steps;
    refused = 0;
    StartFrame();
    deadline = begin + limits.seconds - secondsUsed;
  }
  lua_State* at = lua;
  if (!lua_checkstack(at, 10)) return Error{"", "the script calls itself too deeply"};
  ScriptDomain* before = std::exchange(running, this);
  ++depth;
  lua_pushcfunction(at, Trace);
  lua_pushcfunction(at, ForScripts<RunBody>);
  lua_pushlightuserdata(at, const_cast<std::function<void(lua_State*)>*>(&body));
  int status = lua_pcall(at, 1, 0, -3);
  if (!--depth) secondsUsed += Clock::CpuSeconds() - begin;
  running = before;
  Result<void> result;
  if (status != LUA_OK) {
    const char* text = lua_tostring(at, -1);
    result = Error{"", text ? text : "the script failed"};
    lua_pop(at, 1);
  }
  lua_pop(at, 1);
  return result;
}

void ScriptDomain::Own(const Scene& scene) {
  if (!scene.survives && !Owns(&scene)) scenes.push_back(scene.serial);
}
bool ScriptDomain::Owns(const Scene* scene) const {
  return scene && std::ranges::count(scenes, scene->serial) > 0;
}

bool ScriptDomain::HasLostItsScenes() const {
  return !scenes.empty() &&
         std::ranges::none_of(World::Scenes(), [this](const Scene* scene) { return Owns(scene); });
}

void ScriptDomain::Log(const Error& error) const {
  if (!error.detail.empty()) WriteLog(LogKind::Exception, error.detail, "script");
}

void ScriptDomain::StartFrame() {
  const int64_t frames = Time::Frame() - std::exchange(frame, Time::Frame());
  secondsUsed = std::max(secondsUsed - static_cast<double>(frames) * SecondsBack, 0.);
  const size_t back = std::min(handedOver, static_cast<size_t>(frames) * MemoryBack);
  handedOver -= back;
  used -= back;
}

void ScriptDomain::Occupy(size_t size) {
  if (used + size > limits.memory) lua_gc(lua, LUA_GCCOLLECT);
  if (used + size > limits.memory) {
    stopped |= ++refused > MostRefused;
    throw std::length_error("the script hands over too much");
  }
  used += size;
}
void ScriptDomain::HandOver(size_t size) {
  Occupy(size);
  handedOver += size;
}
void ScriptDomain::HandOverText(size_t length) { HandOver(length * TextWeight); }
int ScriptDomain::Keep(lua_State* lua) {
  Occupy(KeptSize);
  return luaL_ref(lua, LUA_REGISTRYINDEX);
}
void ScriptDomain::Forget(int reference) {
  if (reference < 0) return;
  luaL_unref(lua, LUA_REGISTRYINDEX, reference);
  used -= KeptSize;
}

Result<Value> ScriptDomain::Run(std::string_view text, const std::string& name) {
  Value answer;
  auto done = Enter([&](lua_State* state) {
    LoadText(state, text, name);
    lua_call(state, 0, 1);
    answer = ReadValue(state, -1);
  });
  if (!done) return done.error();
  return answer;
}

bool ScriptDomain::HasClass(std::string_view name) {
  bool found = false;
  auto done = Enter([&](lua_State* state) {
    lua_getfield(state, LUA_REGISTRYINDEX, "classes");
    lua_pushlstring(state, name.data(), name.size());
    found = lua_rawget(state, -2) != LUA_TNIL;
  });
  return done && found;
}

// If a script's coroutine calls a C++ function and that function calls the script again, the new call runs on
// the same coroutine.
struct ScriptCall {
  explicit ScriptCall(lua_State* running) : domain(ScriptDomain::Of(running)), before(domain.lua) {
    domain.lua = running;
  }
  ~ScriptCall() { domain.lua = before; }
  ScriptDomain& domain;
  lua_State* before;
};
int CallFromScript(lua_State* lua, ScriptFunction run) {
  CheckArguments(lua);
  ScriptDomain::Of(lua).Spend(lua, CallSteps);
  std::string problem;
  try {
    ScriptCall call(lua);
    return run(lua);
  } catch (const std::exception& error) {
    problem = error.what();
  }
  return luaL_error(lua, "%s", problem.c_str());
}

}  // namespace sprout
