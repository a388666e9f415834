// Runs the application without a visible window, controlled by a Lua script. The application is a separate
// process, so that the script can kill and restart it at any moment. The option for the random seed also
// applies to the script's math.random.
#include <signal.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstring>
#include <filesystem>
#include <future>

#include "engine/app/App.h"
#include "engine/app/Help.h"
#include "engine/core/Json.h"
#include "engine/files/Files.h"
#include "engine/files/SimulatedFullDisk.h"
#include "server/Call.h"
#include "tools/play/Help.h"
#include "tools/play/Player.h"

#include <lauxlib.h>
#include <lualib.h>

namespace {
using namespace sprout;

// The command-line options with which the application is started each time.
std::vector<std::string> options;
pid_t child = 0;
FILE *toChild = nullptr, *fromChild = nullptr;

void StartChild() {
  int down[2], up[2];
  if (pipe(down) || pipe(up)) throw std::runtime_error("cannot make a pipe");
  child = fork();
  if (!child) {
    // Without this, an application that hangs would go on after `play` has been killed.
    prctl(PR_SET_PDEATHSIG, SIGKILL);
    dup2(down[0], 3);
    dup2(up[1], 4);
    for (int other = 5; other < 64; ++other) close(other);
    std::vector<char*> arguments{const_cast<char*>("play"), const_cast<char*>("--serve")};
    for (auto& option : options) arguments.push_back(option.data());
    arguments.push_back(nullptr);
    execv("/proc/self/exe", arguments.data());
    _exit(127);
  }
  close(down[0]);
  close(up[1]);
  toChild = fdopen(down[1], "w");
  fromChild = fdopen(up[0], "r");
}
int EndChild(bool kindly) {
  if (!child) return 0;
  if (!kindly) kill(child, SIGKILL);
  fclose(toChild);
  fclose(fromChild);
  int status = 0;
  waitpid(child, &status, 0);
  child = 0;
  return status;
}

Value FromLua(lua_State* lua, int index) {
  switch (lua_type(lua, index)) {
    case LUA_TBOOLEAN:
      return Value(lua_toboolean(lua, index) != 0);
    case LUA_TNUMBER:
      return lua_isinteger(lua, index) ? Value(lua_tointeger(lua, index))
                                       : Value(double(lua_tonumber(lua, index)));
    case LUA_TSTRING:
      return Value(lua_tostring(lua, index));
    case LUA_TTABLE: {
      Value::List list;
      for (lua_Integer i = 1; lua_geti(lua, index, i) != LUA_TNIL; ++i, lua_pop(lua, 1))
        list.push_back(FromLua(lua, lua_gettop(lua)));
      lua_pop(lua, 1);
      if (!list.empty()) return list;
      Record record;
      for (lua_pushnil(lua); lua_next(lua, index); lua_pop(lua, 1))
        if (lua_type(lua, -2) == LUA_TSTRING) record[lua_tostring(lua, -2)] = FromLua(lua, lua_gettop(lua));
      return record.empty() ? Value(list) : Value(record);
    }
    default:
      return {};
  }
}
void ToLua(lua_State* lua, const Value& value) {
  if (auto* flag = value.AsBool()) return lua_pushboolean(lua, *flag);
  if (auto* whole = value.AsInt()) return lua_pushinteger(lua, *whole);
  if (auto number = value.AsNumber()) return lua_pushnumber(lua, *number);
  if (auto* text = value.AsText()) return (void)lua_pushlstring(lua, text->data(), text->size());
  if (auto* list = value.AsList()) {
    lua_createtable(lua, static_cast<int>(list->size()), 0);
    for (size_t i = 0; i < list->size(); ++i) {
      ToLua(lua, (*list)[i]);
      lua_seti(lua, -2, static_cast<lua_Integer>(i + 1));
    }
    return;
  }
  if (auto* record = value.AsRecord()) {
    lua_newtable(lua);
    for (auto& [name, member] : *record) {
      ToLua(lua, member);
      lua_setfield(lua, -2, name.c_str());
    }
    return;
  }
  lua_pushnil(lua);
}

std::string Ask(const std::string& command, Value::List with, Value& answer) {
  if (!child) StartChild();
  Record request;
  request["do"] = command;
  request["with"] = std::move(with);
  std::string line = WriteJson(request) + "\n";
  fwrite(line.data(), 1, line.size(), toChild);
  fflush(toChild);
  char* text = nullptr;
  size_t room = 0;
  ssize_t length = getline(&text, &room, fromChild);
  std::string reply(text, length > 0 ? length : 0);
  free(text);
  if (length <= 0) {
    int status = EndChild(true);
    return WIFSIGNALED(status) ? fmt::format("the application crashed: {}", strsignal(WTERMSIG(status)))
                               : fmt::format("the application ended with status {}", WEXITSTATUS(status));
  }
  auto parsed = ParseJson(reply);
  if (!parsed) return "the application sent " + reply;
  answer = (*parsed)["value"];
  return (*parsed)["error"].AsText() ? *(*parsed)["error"].AsText() : "";
}

int Call(lua_State* lua) {
  Value::List with;
  for (int i = 1; i <= lua_gettop(lua); ++i) with.push_back(FromLua(lua, i));
  Value answer;
  std::string error = Ask(lua_tostring(lua, lua_upvalueindex(1)), std::move(with), answer);
  if (!error.empty()) {
    luaL_where(lua, 1);
    lua_pushstring(lua, error.c_str());
    lua_concat(lua, 2);
    lua_error(lua);
  }
  ToLua(lua, answer);
  return 1;
}
int Restart(lua_State* lua) {
  Value nothing;
  if (child) Ask("quit", {}, nothing);
  int status = EndChild(true);
  if (status) return luaL_error(lua, "the application ended with status %d", status);
  return 0;
}
int Kill(lua_State*) {
  EndChild(false);
  return 0;
}

// The script command killDuring(seconds, steps). Runs the function `steps` and kills the application after
// the given time, or when the function has ended. Returns whether the function was interrupted, and how many
// seconds have passed.
int KillDuring(lua_State* lua) {
  const std::chrono::duration<double> delay(luaL_checknumber(lua, 1));
  luaL_checktype(lua, 2, LUA_TFUNCTION);
  if (!child) StartChild();
  const auto begin = std::chrono::steady_clock::now();
  std::promise<void> ended;
  auto killer = std::async(std::launch::async, [delay, victim = child, end = ended.get_future()] {
    return end.wait_for(delay) == std::future_status::timeout && kill(victim, SIGKILL) == 0;
  });
  const bool hasFailed = lua_pcall(lua, 0, 0, 0) != LUA_OK;
  ended.set_value();
  if (!killer.get() && hasFailed) return lua_error(lua);
  const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - begin;
  EndChild(false);
  lua_pushboolean(lua, hasFailed);
  lua_pushnumber(lua, passed.count());
  return 2;
}

// Deletes the application's data, as resetting the device would do. Only the data of the local server are
// kept.
int Forget(lua_State* lua) {
  Restart(lua);
  auto data = std::find(options.begin(), options.end(), "--data");
  // If the application hasn't run yet, there is nothing to delete.
  if (!std::filesystem::exists(*std::next(data))) return 0;
  for (auto& entry : std::filesystem::directory_iterator(*std::next(data)))
    if (entry.path().filename() != "server") std::filesystem::remove_all(entry.path());
  return 0;
}

int AddOptions(lua_State* lua) {
  for (int i = 1; i <= lua_gettop(lua); ++i) options.push_back(luaL_checkstring(lua, i));
  return 0;
}

// Changes settings that the local server sends to the application. The server reads them anew for each
// request. So the script can call this even before the application's first start.
int SetServerSettings(lua_State* lua) {
  const std::string backEnd = luaL_checkstring(lua, 1);
  const Value changes = FromLua(lua, 2);
  luaL_argcheck(lua, std::ranges::count(server::BackEndPlaces(), backEnd, &server::BackEndPlace::folder), 1,
                "no such back end");
  luaL_argcheck(lua, changes.AsRecord(), 2, "a table of settings expected");
  const std::string& data = *std::next(std::ranges::find(options, "--data"));
  const std::string file = fmt::format("{}/server/content/{}/settings.json", data, backEnd);
  Value settings = ParseJson(ReadFile(file).ValueOr("{}")).ValueOr(Record());
  for (auto& [name, value] : *changes.AsRecord()) (*settings.AsRecord())[name] = value;
  if (!WriteFile(file, WriteJson(settings))) return luaL_error(lua, "cannot write %s", file.c_str());
  return 0;
}

// The script command picture(name) saves a screenshot in the folder that the environment variable SHOTS
// names. If this variable isn't set, it does nothing.
int KeepPicture(lua_State* lua) {
  const std::string name = luaL_checkstring(lua, 1);
  const char* folder = std::getenv("SHOTS");
  if (!folder) return 0;
  Value nothing;
  const std::string error = Ask("shot", {Value(Paths::Join(folder, name + ".png"))}, nothing);
  return error.empty() ? 0 : luaL_error(lua, "%s", error.c_str());
}

// The script command waitUntil. It is written in Lua, because it calls a function of the script again and
// again.
constexpr char WaitUntil[] = R"(
function waitUntil(condition, seconds, what)
  for _ = 1, (seconds or 10) * 10 do
    local answer = condition()
    if answer then return answer end
    wait(0.1)
  end
  error(("waited in vain for %s in the scene %s"):format(what or "the function's result", scene()), 2)
end
)";

int RunScript(const char* script, uint64_t seed) {
  lua_State* lua = luaL_newstate();
  luaL_openlibs(lua);
  luaL_dostring(lua, fmt::format("math.randomseed({})", seed).c_str());
  for (const char* name :
       {"wait",      "waitFor",     "waitScene", "tap",     "tapAt", "drag",        "points",
        "ask",       "enterText",   "text",      "exists",  "scene", "pref",        "setPref",
        "open",      "network",     "fail",      "focus",   "host",  "expectError", "shot",
        "log",       "allowErrors", "resize",    "script",  "film",  "microphone",  "touchable",
        "filesRead", "process",     "create",    "fullDisk"}) {
    lua_pushstring(lua, name);
    lua_pushcclosure(lua, Call, 1);
    lua_setglobal(lua, name);
  }
  lua_register(lua, "options", AddOptions);
  lua_register(lua, "serverSettings", SetServerSettings);
  lua_register(lua, "picture", KeepPicture);
  lua_register(lua, "restart", Restart);
  lua_register(lua, "kill", Kill);
  lua_register(lua, "killDuring", KillDuring);
  lua_register(lua, "forget", Forget);
  // The script's variable `data` is the path of the application's data folder, and `programs` the path of the
  // folder with the programs of this build.
  lua_pushstring(lua, std::next(std::find(options.begin(), options.end(), "--data"))->c_str());
  lua_setglobal(lua, "data");
  lua_pushstring(lua, std::filesystem::read_symlink("/proc/self/exe").parent_path().c_str());
  lua_setglobal(lua, "programs");
  luaL_dostring(lua, WaitUntil);
  bool failed = luaL_dofile(lua, script) != LUA_OK;
  if (failed) std::fprintf(stderr, "%s\n", lua_tostring(lua, -1));
  Value nothing;
  if (!failed && child) {
    Ask("quit", {}, nothing);
    if (int status = EndChild(true)) {
      std::fprintf(stderr, "%s: the application did not end well: %d\n", script, status);
      failed = true;
    }
  }
  if (child) EndChild(false);
  lua_close(lua);
  return failed;
}

}  // namespace

int main(int count, char** arguments) {
  signal(SIGPIPE, SIG_IGN);
  // Switches off the threads that draw pictures in software. They would only cost time, because so few
  // pictures are drawn.
  setenv("LP_NUM_THREADS", "0", false);
  if (count > 1 && std::string_view(arguments[1]) == "--serve") {
    // A script adds this option in order to start the application on a full disk.
    const auto others = std::remove(arguments, arguments + count, std::string_view("--full-disk"));
    simulatesFullDisk = others != arguments + count;
    count = static_cast<int>(others - arguments);
    auto settings = App::ReadArguments(count - 1, arguments + 1);
    if (!settings) {
      std::fprintf(stderr, "%s\n", settings.error().detail.c_str());
      return 2;
    }
    settings->visible = false;
    return ServePlayer(*settings, 3, 4);
  }
  // Chooses a time zone in which it is about noon now and whose clocks never change. So no day ends while a
  // script runs, and each local time exists exactly once. The application inherits the time zone.
  setenv("TZ", fmt::format("NOON{:+}", time(nullptr) / 3600 % 24 - 12).c_str(), true);
  auto settings = App::ReadArguments(std::max(0, count - 1), arguments + 1);
  if (count < 2 || !settings || AsksForHelp(count, arguments)) {
    PrintPlayHelp();
    return AsksForHelp(count, arguments) ? 0 : 2;
  }
  for (int i = 2; i < count; ++i) options.push_back(arguments[i]);
  std::string folder;
  if (std::find(options.begin(), options.end(), "--data") == options.end()) {
    folder = (std::filesystem::temp_directory_path() / "sprout-play-XXXXXX").string();
    if (!mkdtemp(folder.data())) {
      std::perror("play");
      return 2;
    }
    options.insert(options.end(), {"--data", folder});
  }
  int failed = RunScript(arguments[1], settings->seed.value_or(1));
  if (!folder.empty()) std::filesystem::remove_all(folder);
  return failed;
}
